import { expect, test } from 'vitest';
import { make } from '../../../../server';
import { play } from '../../../../tests/play';
import { EMFishSlot, EMFishType, GDFishBaseData, GDFishData, GDPropertyData } from '../../../generated/records';
import { EMPropertyType } from '../../../items/enums';
import { UIFishEquip } from './UIFishEquip';
import { FishEquipTrainTab, UIFishEquipTrain } from './UIFishEquipTrain';

const { Rod, Wire } = EMFishSlot;
const { Small } = EMFishType;

/** Throws of the server: a rare attribute, then a common one of the least quality. */
const RARE = [0, 0, 0.9, 0, 0];

test('a rod is levelled to its last level, and breaks through when its fish are caught', async () => {
  const game = await play({ items: { pearl: 500 }, fishing: { tackle: { level: 4 } } });
  const { fishManager } = game.app;
  const rod = fishManager.getEquipData(Rod)!;
  await game.open(UIFishEquip, Rod);
  await game.tap('进入');
  await game.until(() => game.isOpen(UIFishEquipTrain));
  const held = fishManager.pearl;
  const price = Number(game.text('labCost'));
  await game.tap('强化', 1);
  expect([rod.level, fishManager.pearl]).toEqual([5, held - price]);

  await game.tap('去进阶');
  await game.tap('btnBreakUp');
  expect(game.tips).toEqual(['突破任务尚未完成']);
  game.server.change(() => {
    const fish = make(GDFishData, { templateId: 80100001, type: Small, length: 20 });
    for (let i = 0; i < 2; i++) game.server.players[0].emit('fish', fish);
  });
  await game.pass(100);
  await game.tap('btnBreakUp');
  expect([rod.quality, rod.level]).toEqual([2, 1]);
  expect(game.text('labDesc')).toMatch('级可突破');
});

test('tackle calls for the player once its tasks are done and its level is the last one, until it is advanced', async () => {
  const game = await play({ mainTasks: 99, items: { pearl: 500 }, fishing: { tackle: { level: 4 } } });
  const { redPointManager } = game.app;
  const catchTwo = () => {
    const fish = make(GDFishData, { templateId: 80100001, type: Small, length: 20 });
    for (let i = 0; i < 2; i++) game.server.players[0].emit('fish', fish);
  };
  game.server.change(catchTwo);
  await game.open(UIFishEquipTrain, { type: Rod });
  expect([game.isVisible('redPoint'), redPointManager.FishEquipCanBreak]).toEqual([false, false]);
  await game.tap('强化', 1);
  expect([game.isVisible('redPoint'), redPointManager.FishEquipCanBreak]).toEqual([true, true]);
  await game.tap('去进阶');
  await game.tap('btnBreakUp');
  expect([game.isVisible('redPoint'), redPointManager.FishEquipCanBreak]).toEqual([false, false]);
});

test('who has the best quality isn’t promised another one', async () => {
  const game = await play({ fishing: { tackle: { level: 4, quality: 6 } } });
  await game.open(UIFishEquipTrain, { type: Rod, tab: FishEquipTrainTab.break });
  expect(game.text('labDesc')).toBe('已达到最高品质');
});

test('a rare roll is only replaced by another one, of whatever piece, when the player agrees', async () => {
  const game = await play({ items: { pearl: 500 } });
  const { fishManager } = game.app;
  await game.open(UIFishEquipTrain, { type: Rod, tab: FishEquipTrainTab.rebirth });
  game.server.random.script(...RARE);
  const button = game.find('btnRebirth', 1);
  const { x } = button;
  await game.tap(button);
  await game.pass(500);
  // A second press in the same place doesn't take what it has rolled.
  expect(button.x).toBe(x);
  expect(game.rows('newList')[0].text('labSpProName')).toBe('[清道夫]');
  await game.tap('btnClosed');

  await game.open(UIFishEquipTrain, { type: Wire, tab: FishEquipTrainTab.rebirth });
  expect(game.rows('newList')).toEqual([]);
  await game.tap('btnRebirth', 1);
  await game.tap('取消');
  expect(fishManager.fishBaseData!.recoinLastSlot).toBe(Rod);
  await game.tap('btnClosed');

  await game.open(UIFishEquipTrain, { type: Rod, tab: FishEquipTrainTab.rebirth });
  await game.tap('替换');
  await game.pass(500);
  expect(game.rows('oldList')[0].text('labSpProName')).toBe('[清道夫]');
  expect(game.rows('newList')).toEqual([]);
});

test('a roll about which he has decided raises no question, though the server still names its attributes', async () => {
  const game = await play({ items: { pearl: 500 } });
  game.server.change(() => {
    const base = game.server.players[0].get(GDFishBaseData);
    base.recoinLastSlot = 0;
    base.recoinProperties = new Map([[1, make(GDPropertyData, { type: EMPropertyType.Sweeper, value: 1 })]]);
  });
  await game.pass(100);
  await game.open(UIFishEquipTrain, { type: Rod, tab: FishEquipTrainTab.rebirth });
  await game.tap('btnRebirth', 1);
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UIFishEquipTrain');
});

test('a roll whose answer is lost is there after reconnecting, and paid once', async () => {
  const game = await play({ items: { pearl: 500 } });
  const { fishManager } = game.app;
  const held = fishManager.pearl;
  await game.open(UIFishEquipTrain, { type: Rod, tab: FishEquipTrainTab.rebirth });
  const price = Number(game.text('labCost'));
  game.server.trouble('FishEquipRecoin', 'lost');
  await game.tap('btnRebirth', 1);
  await game.until(() => game.app.rootModel.isInGame && fishManager.fishBaseData?.recoinLastSlot === Rod);
  await game.pass(1000);
  expect(fishManager.pearl).toBe(held - price);
  expect(game.rows('newList')).toHaveLength(2);
  game.expectError('NETWORK_ERROR');
});

test('who logs in while the last player still waits for an answer can level his tackle at once', async () => {
  const game = await play({ items: { pearl: 500 } });
  const rod = { type: Rod };
  await game.open(UIFishEquipTrain, rod);
  game.server.trouble('FishEquipUpgrade', { late: 5000 });
  await game.tap('强化', 1);
  await game.app.rootModel.backToLogin();
  await game.pass(500);
  await game.login();
  await game.open(UIFishEquipTrain, rod);
  await game.tap('强化', 1);
  expect(game.text('labLv')).toMatch('Lv.3');
});
