import { expect, test } from 'vitest';
import { openItemScreen } from '../../../tests/itemScreen';
import { mount } from '../../../tests/mount';
import { isVisible } from '../../../tests/player';
import { Label, ProgressBar } from '../../engine';
import { TaskRow } from '../../ui/kit';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { View } from '../../ui/View';
import { EMRewardState } from '../enums';
import { claimParts, showClaim } from './showClaim';

class Row extends View.with({ labTitle: Label, slider: ProgressBar, labSlider: Label, UIItemsEx, ...claimParts }) {}

test.each([
  ['CanGetReward', 'btnGetReward'],
  ['NoCanReward', 'btnGetRewardGray'],
  ['GetRewardSucc', 'objGetRewardSucc'],
] as const)('the row of a task in the state %s shows only %s', async (state, part) => {
  await openItemScreen();
  const row = mount(TaskRow({ onClick: '' })).addComponent(Row);
  row.onLayout();
  showClaim(row, EMRewardState[state]);
  expect(Object.keys(claimParts).filter((name) => isVisible(row[name as keyof typeof claimParts]))).toEqual([part]);
});
