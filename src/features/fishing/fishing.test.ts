import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDFishBaseData } from '../../generated/records';
import { UIMain } from '../../mainscreen/UIMain';
import { UIFishBait } from './UIFishBait';
import { UIFishChangeBait } from './UIFishChangeBait';
import { UIFishEntrustment } from './UIFishEntrustment';
import { UIFishGet } from './UIFishGet';
import { UIFishGround } from './UIFishGround';
import { UIFishMain } from './UIFishMain';

const MINNOW = 80_100_001;
const CRUCIAN = 80_100_002;
const KOI = 80_300_003;
const CARP = 80_200_001;
/** Enough main tasks for fishing. */
const START = { mainTasks: 10 };

async function enter(game: Game) {
  await game.tap('btnFish');
  await game.until(() => game.isOpen(UIFishMain));
  await game.pass(3500);
}

/** Until the catch hangs on the line and its panel is open. */
async function cast(game: Game) {
  await game.tap('btnFishing');
  await game.pass(8000);
  await game.until(() => game.isOpen(UIFishGet));
  await game.pass(500);
}

const silver = (game: Game) => game.app.fishManager.silverCoin;

test('a first cast: a new fish, sold for silver', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: MINNOW, length: 8 }] } });
  await enter(game);
  expect(game.isVisible('tipsNode')).toBe(true);
  await cast(game);
  expect([game.text('labName'), game.text('labLength'), game.isVisible('newFish')]).toEqual([
    '麦穗鱼',
    '长度: 8.00厘米',
    true,
  ]);
  await game.tap('btnSell');
  expect([game.panels.at(-1), silver(game)]).toEqual(['UIFishMain', 12]);
});

test('when the water cannot be loaded the curtain goes, the player hears of it, and can try again', async () => {
  const game = await play(START);
  const start = vi.spyOn(game.app.assetsManager, 'start').mockRejectedValueOnce(new Error('offline'));
  await game.tap('btnFish');
  await game.until(() => game.tips.length > 0);
  game.expectError('offline');
  expect(game.tips[0]).toContain('加载失败');
  start.mockRestore();
  await game.pass(3000);
  await enter(game);
  expect(game.panels.at(-1)).toBe('UIFishMain');
});

test('a precious fish is sold only after a question, and stays on the line meanwhile', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: KOI, length: 50 }] } });
  await enter(game);
  await cast(game);
  await game.tap('btnSell');
  await game.tap('btnCancel');
  await game.tap('btnClosed');
  expect([game.panels.at(-1), silver(game)]).toEqual(['UIFishMain', 0]);
  await game.tap('btnFishing');
  await game.tap('btnSell');
  await game.tap('btnConfirm');
  expect([game.panels.at(-1), silver(game) > 0]).toEqual(['UIFishMain', true]);
});

test('a second press while the line flies does nothing; after a lost connection the same fish bites, once', async () => {
  const game = await play({ ...START, fishing: { energy: 50, catches: [{ fish: CARP, length: 30 }] } });
  await enter(game);
  await game.tap('btnFishing');
  await game.tap('btnFishing');
  await game.pass(1500);
  expect(game.app.fishManager.energy).toBe(49);
  game.server.disconnect();
  await game.pass(9000);
  await game.until(() => game.isOpen(UIFishGet));
  expect([game.text('labName'), game.app.fishManager.energy]).toEqual(['鲤鱼', 49]);
});

test('the answer to a cast is lost: the wait goes on all the same', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: CARP, length: 30 }] } });
  await enter(game);
  game.server.trouble('FishStart', 'lost');
  await game.tap('btnFishing');
  await game.pass(22_000);
  game.expectError('NETWORK_ERROR');
  await game.until(() => game.isOpen(UIFishGet));
  expect(game.text('labName')).toBe('鲤鱼');
});

test('the tasks of a ground open it: the player goes there, with another bait', async () => {
  const catches = [...Array(2).fill({ fish: MINNOW, length: 5 }), { fish: CRUCIAN, length: 26 }];
  const game = await play({ ...START, fishing: { baits: 3, catches } });
  await enter(game);
  await game.tap('渔场');
  await game.tap('btnNext');
  expect(game.rows('UIItemsEx').map((row) => row.text('press'))).toEqual(['0/3', '0/1']);
  await game.tap('btnClosed');
  for (const _ of catches) {
    await cast(game);
    await game.tap('btnSell');
    await game.pass(300);
  }
  expect(game.app.redPointManager.FishSceneUnLock).toBe(true);
  await game.tap('渔场');
  await game.tap('btnNext');
  await game.pass(1500);
  await game.tap('btnUse');
  await game.pass(4000);
  expect([game.isOpen(UIFishGround), game.app.fishManager.fishBaseData?.sceneInUse]).toEqual([false, 2]);
  // Whoever knows two waters is offered the card.
  await game.tap('btnClosed');

  await game.tap('fishBaitIcon');
  await game.rows('baits')[1].tap('normal');
  expect(game.isOpen(UIFishChangeBait)).toBe(true);
  await game.tap('btnChange');
  expect(game.isOpen(UIFishBait)).toBe(true);
  await game.tap('btnClosed');
  expect(game.app.fishManager.curUseBaitId).toBe(30_400_002);
});

async function startAutomatic(game: Game) {
  await game.tap('btnEntrust');
  await game.until(() => game.isOpen(UIFishEntrustment));
  await game.tap('btnConfrim');
}

test('automatic fishing goes on behind the main screen, stops for a fish worth seeing, and then goes on', async () => {
  const common = { fish: MINNOW, length: 5 };
  const catches = [common, common, common, { fish: KOI, length: 40 }, common, common];
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.pass(12_000);
  expect(silver(game)).toBeGreaterThan(0);
  await game.tap('btnBack');
  for (let waited = 0; waited < 40 && !game.tips.includes('自动钓鱼已结束'); waited++) await game.pass(1000);
  expect([game.panels.at(-1), game.app.fishEntrustManager.fishHaveResult.value]).toEqual(['UIMain', true]);

  await enter(game);
  const before = silver(game);
  await game.tap('btnFishing');
  await game.tap('btnSell');
  await game.tap('btnConfirm');
  expect(silver(game)).toBeGreaterThan(before);
  await game.pass(12_000);
  const { isEntrustIng, fishHaveResult } = game.app.fishEntrustManager;
  expect([isEntrustIng.value, fishHaveResult.value]).toEqual([true, false]);
});

test('automatic fishing ends with the energy, and with the player', async () => {
  const game = await play({
    ...START,
    fishing: { card: true, grounds: 2, energy: 2, catches: Array(9).fill({ fish: MINNOW }) },
  });
  await enter(game);
  await startAutomatic(game);
  for (let waited = 0; waited < 40 && !game.tips.includes('钓鱼体力不足'); waited++) await game.pass(1000);
  expect([game.tips.at(-1), game.app.fishEntrustManager.isEntrustIng.value]).toEqual(['钓鱼体力不足', false]);

  game.server.change(() => {
    game.server.players[0].get(GDFishBaseData).fishEnergy = 50;
  });
  await startAutomatic(game);
  await game.pass(3000);
  await game.app.rootModel.backToLogin();
  game.app.rootModel.forgetPlayer();
  const { fishEnergy } = game.server.players[0].get(GDFishBaseData);
  await game.pass(30_000, 100);
  expect([game.isOpen(UIMain), game.server.players[0].get(GDFishBaseData).fishEnergy]).toEqual([false, fishEnergy]);
});

test('under a full page automatic fishing goes on, and the water takes it over again; a refusal ends it', async () => {
  const catches = Array(20).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.pass(3000);
  await game.tap('渔场');
  await game.pass(20_000, 50);
  const below = silver(game);
  expect(below).toBeGreaterThan(0);
  await game.tap('btnClosed');
  await game.pass(20_000, 50);
  expect(silver(game)).toBeGreaterThan(below);

  await game.tap('btnBack');
  await game.pass(2000);
  game.server.trouble('FishResultHandle', { refused: 'NOT_READY' });
  for (let waited = 0; waited < 20 && !game.tips.includes('自动钓鱼已结束'); waited++) await game.pass(1000);
  game.expectError('NOT_READY');
  const { isEntrustIng, fishHaveResult } = game.app.fishEntrustManager;
  expect([isEntrustIng.value, fishHaveResult.value]).toEqual([false, true]);
});
