import { beforeEach, expect, test } from 'vitest';
import { pass, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** An appearance of the weapon's slot. */
const SWORD_LOOK = 20800001;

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

test('one that takes longer to read stays longer', async () => {
  const name = 'Something new with quite a long name';
  game.messagePromptManager.onNewFunctionOpen(name);
  await pass(3000);
  expect(prompt()).toBe(`${name}已解锁`);
  await pass(1500);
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

test('the next player neither reads what the last one was to read, nor gets his marks', async () => {
  const { messagePromptManager: prompts, playerScope } = game;
  prompts.onBoxCountIsMax();
  prompts.onGetNewHuanHua(SWORD_LOOK);
  await pass(1000);
  expect(prompts.showWeaponHuanHuaRedMap.value.size).toBe(1);
  playerScope.dispose();
  await pass(3000);
  expect([prompt(), prompts.showWeaponHuanHuaRedMap.value.size]).toEqual([null, 0]);
  prompts.onNewFunctionOpen('宠物');
  await pass(1000);
  expect(prompt()).toBe('宠物已解锁');
});
