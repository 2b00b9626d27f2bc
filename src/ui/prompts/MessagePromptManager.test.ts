import { beforeEach, expect, test } from 'vitest';
import { pass, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

let game: GameApplication;

beforeEach(async () => {
  game = await openScreen();
});

/** What can be read of the prompts on the screen. */
const prompt = () => {
  const line = stage.root.findByName('MessagePromptItem');
  return line?.activeInHierarchy ? textOf(seen('labContent')) : null;
};

test('prompts come one after the other, in the order of their calls', async () => {
  const { messagePromptManager: prompts } = game;
  prompts.onBoxCountIsMax();
  prompts.onNewFunctionOpen('宠物');
  prompts.onBoxCountIsMax();
  await pass(1000);
  expect(prompt()).toBe('宝箱已达上限');
  expect(stage.root.findByName('MessagePromptItem')!.x).toBe(0);
  await pass(2300);
  expect(prompt()).toBe('宠物已解锁');
  await pass(2300);
  expect(prompt()).toBe('宝箱已达上限');
  await pass(2300);
  expect(prompt()).toBeNull();
});

test('after a clear the prompt on the screen stays for its time, and new ones follow', async () => {
  const { messagePromptManager: prompts } = game;
  prompts.onBoxCountIsMax();
  prompts.onNewFunctionOpen('宠物');
  await pass(1000);
  prompts.clear();
  prompts.onNewFunctionOpen('坐骑');
  await pass(1000);
  expect(prompt()).toBe('宝箱已达上限');
  await pass(1300);
  expect(prompt()).toBe('坐骑已解锁');
});
