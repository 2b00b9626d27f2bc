import { expect, type MockInstance, onTestFinished, test, vi } from 'vitest';
import { addressOf, make } from '../../../server';
import { comeBackLate } from '../../../tests/late';
import { type Game, play } from '../../../tests/play';
import { bundles, DESIGN, Defer, stage } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import {
  EMFishSlot,
  GDFishBaseData,
  GDFishData,
  GDFishResult,
  GDFishSceneData,
  GDPlayer,
  GDPropertyData,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { UIShowGetItems } from '../../items/rewards/UIShowGetItems';
import { UIMain } from '../../mainscreen/UIMain';
import { UILogin } from '../login/UILogin';
import { UIPackageFishCard } from '../packages/UIPackageFishCard';
import { UIFishAquariumInfo } from './aquarium/UIFishAquariumInfo';
import { UIFishAquariumMain } from './aquarium/UIFishAquariumMain';
import type { WishedCatch } from './drawCatch';
import { UIFishOrder } from './orders/UIFishOrder';
import { UIFishBait } from './UIFishBait';
import { UIFishChangeBait } from './UIFishChangeBait';
import { UIFishEntrustment } from './UIFishEntrustment';
import { UIFishGet } from './UIFishGet';
import { UIFishGround } from './UIFishGround';
import { UIFishMain } from './UIFishMain';
import { UIFishSellConfirm } from './UIFishSellConfirm';

const BOOT = 80_500_001;
const MINNOW = 80_100_001;
const CRUCIAN = 80_100_002;
const KOI = 80_300_003;
const CARP = 80_200_001;
/** Enough main tasks for fishing. */
const START = { mainTasks: 99 };

async function enter(game: Game) {
  await game.tap('btnFish');
  await game.until(() => game.isOpen(UIFishMain));
  await game.pass(5000);
  // Offered once to whoever knows two waters.
  if (game.isOpen(UIPackageFishCard)) await game.tap('btnClosed');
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

test('a tap on what his tackle does tells what that is, until there is a catch to look at', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: MINNOW, length: 8 }] } });
  await enter(game);
  await game.tap('btnFishing');
  await game.rows('proList')[2].tap();
  expect(game.isVisible('更不容易脱钩。')).toBe(true);
  await game.pass(8000);
  await game.until(() => game.isOpen(UIFishGet));
  expect(game.isVisible('更不容易脱钩。')).toBe(false);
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

test('whoever loses his connection on the way to the water can fish when he arrives', async () => {
  bundles.clear();
  onTestFinished(() => {
    nodeHost.downloadTime = 0;
  });
  const game = await play({ ...START, fishing: { catches: [{ fish: MINNOW, length: 8 }] } });
  nodeHost.downloadTime = 1000;
  await game.tap('btnFish');
  await game.pass(1500);
  game.server.disconnect();
  for (let waited = 0; waited < 60 && !game.isOpen(UIFishMain); waited++) await game.pass(500);
  await game.pass(5000);
  await cast(game);
  expect(game.panel(UIFishMain).pond.fishGanNode.active).toBe(true);
});

test('who leaves the game on his way to the water doesn’t arrive there', async () => {
  const game = await play(START);
  const line = new Defer<boolean>();
  const start = vi.spyOn(game.app.assetsManager, 'start').mockReturnValueOnce(line.promise);
  await game.tap('btnFish');
  await game.until(() => start.mock.calls.length > 0);
  start.mockRestore();
  await game.app.rootModel.backToLogin();
  line.resolve(true);
  await game.pass(3000);
  expect([game.panels, game.tips]).toEqual([['UILogin'], []]);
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

test('a precious fish is kept, swims in the aquarium, and is sold there after a question', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: KOI, length: 50 }] } });
  await enter(game);
  await cast(game);
  await game.tap('btnAddBox');
  await game.until(() => game.isOpen(UIFishAquariumInfo));
  await game.pass(1000);
  await game.tap('放入');
  await game.pass(300);
  expect(game.isOpen(UIFishGet)).toBe(false);
  await game.tap('btnClosed');

  await game.tap('水族箱');
  await game.tap('进入');
  await game.until(() => game.isOpen(UIFishAquariumMain));
  expect(game.isVisible('objEmpty')).toBe(false);
  await game.tap('详情');
  await game.until(() => game.isOpen(UIFishAquariumInfo));
  game.panel(UIFishAquariumInfo).list.scrollTo(12);
  await game.pass(1000);
  await game.tap('出售');
  await game.until(() => game.isOpen(UIFishSellConfirm));
  expect(silver(game)).toBe(0);
  await game.tap('btnConfirm');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(silver(game)).toBeGreaterThan(0);
});

test('the board over the water follows the orders while fish are handed in; rubbish is no fish', async () => {
  // Two small fish, and two of 20 centimetres.
  const catches = [{ fish: BOOT, length: 30 }, ...Array(2).fill({ fish: MINNOW, length: 8 })];
  const game = await play({ ...START, activities: ['banquet'], fishing: { orders: [1, 7], catches } });
  await enter(game);
  const board = () => game.rows('orderList').map((row) => row.isVisible('labProgress') && row.text('labProgress'));
  expect(board()).toEqual(['0/2', '0/2']);
  await cast(game);
  await game.tap('btnSell');
  expect([board(), game.app.activityFishManager.getLevel()]).toEqual([['0/2', '0/2'], 0]);
  for (const left of ['1/2', false]) {
    await game.pass(500);
    await cast(game);
    await game.tap('提交订单');
    await game.pass(300);
    expect(board()).toEqual([left, '0/2']);
  }
  expect(game.rows('orderList')[0].isVisible('finishNode')).toBe(true);

  await game.tap('btnOrderFold');
  await game.pass(600);
  expect(game.isVisible('btnOrders')).toBe(false);
  await game.tap('btnOrderFold');
  await game.pass(600);
  await game.tap('btnOrders');
  expect(game.panels.at(-1)).toBe('UIFishOrder');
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

test('the answer to a sale is lost: the fish is sold once, and its panel is gone', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: MINNOW, length: 8 }] } });
  await enter(game);
  await cast(game);
  game.server.trouble('FishResultHandle', 'lost');
  await game.tap('btnSell');
  await game.pass(22_000);
  game.expectError('NETWORK_ERROR');
  await game.until(() => game.app.rootModel.isInGame && !game.isOpen(UIFishGet));
  expect([game.panels.at(-1), silver(game)]).toEqual(['UIFishMain', 12]);
});

async function answersToNewDay({ mock }: MockInstance<Game['app']['tesselManager']['request']>) {
  const asked = mock.results.filter((_, index) => mock.calls[index][0].endsWith('FishSysRefresh'));
  const answers = await Promise.allSettled(asked.map(({ value }) => value));
  return answers.map(({ status }) => status);
}

test('a new day is asked for until the server has heard of it, also when it began while the player was cut off', async () => {
  const game = await play(START);
  const { tesselManager } = game.app;
  const request = vi.spyOn(tesselManager, 'request');
  await game.pass(1000);
  tesselManager.transport!.socket!.send = () => {};
  game.server.clock.advance(86_400_000);
  tesselManager.onHeartbeat(game.server.clock.now());
  await game.pass(2000);
  game.server.disconnect();
  await game.until(() => game.app.rootModel.isInGame);
  await game.pass(12_000, 100);
  game.takeComplaints();
  expect(await answersToNewDay(request)).toEqual(['rejected', 'fulfilled']);
});

test.each([
  { answer: { refused: 'SERVER_ERROR' } as const, days: [['rejected', 'fulfilled'], ['fulfilled']] },
  { answer: { slow: 3000 }, days: [['fulfilled'], ['fulfilled']] },
])('each new day is asked for once, or again after a refusal: $answer', async ({ answer, days }) => {
  const game = await play(START);
  const request = vi.spyOn(game.app.tesselManager, 'request');
  game.server.trouble('FishSysRefresh', answer);
  for (const asked of days) {
    request.mockClear();
    await game.pass(43_190_000, 600_000);
    await game.pass(20_000);
    expect(await answersToNewDay(request)).toEqual(asked);
    await game.pass(43_190_000, 600_000);
  }
});

test('the catch stays under water until it has bitten, also for who comes back while an answer is on its way', async () => {
  const fishing = { orders: [1, 2], catches: [{ fish: KOI, length: 40 }] };
  const game = await play({ ...START, items: { refreshTicket: 5 }, fishing });
  await enter(game);
  await game.tap('btnFishing');
  await game.pass(500);
  await game.tap('btnOrders');
  await game.until(() => game.isOpen(UIFishOrder));
  await game.pass(400);
  game.server.trouble('FishOrderRefresh', { late: 3000 });
  await game.tap('swapCost');
  await game.tap('确定');
  await game.tap('btnClosed');
  await game.pass(450);
  await game.tap('btnFishing');
  await game.pass(300);
  expect([game.app.fishManager.inFishingTime(), game.isOpen(UIFishGet)]).toEqual([true, false]);
});

/** He casts, and looks at his orders until something has happened. */
async function castAndLeave(caught: WishedCatch) {
  const game = await play({ ...START, fishing: { orders: [1, 2], catches: [caught] } });
  await enter(game);
  await game.tap('btnFishing');
  await game.tap('btnOrders');
  await game.until(() => game.isOpen(UIFishOrder));
  await game.pass(20_000);
  await game.tap('btnClosed');
  await game.pass(1000);
  return game;
}

test('who was elsewhere reads on his return that the fish got away, until the next cast', async () => {
  const game = await castAndLeave({ miss: true });
  expect(game.text('tipsNode')).toContain('鱼儿溜走了……');
  await game.tap('btnFishing');
  expect(game.isVisible('tipsNode')).toBe(false);
});

test('who was elsewhere when a fish bit reads that it waits for a tap', async () => {
  const game = await castAndLeave({ fish: MINNOW, length: 5 });
  expect(game.text('tipsNode')).toBe('点击查看渔获');
  await game.tap('btnFishing');
  await game.until(() => game.isOpen(UIFishGet));
});

test('the water tells of no loss when a later cast has brought something under a full page', async () => {
  const catches = [{ miss: true }, { fish: MINNOW, length: 5 }, { fish: MINNOW, length: 5 }];
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 3, catches } });
  await enter(game);
  await startAutomatic(game);
  game.server.trouble('FishEnd', { slow: 3000 });
  const bite = game.app.fishManager.fishBaseData!.fishingEndTime + 1500 - game.server.clock.now();
  await game.pass(bite);
  await game.tap('渔场');
  await game.pass(60_000, 50);
  await game.tap('btnClosed');
  await game.pass(1000);
  expect([silver(game) > 0, game.isVisible('obj_fishing'), game.isVisible('tipsNode')]).toEqual([true, false, false]);
});

test.each<{ how: string; first: WishedCatch; sign: string }>([
  { how: 'puts his first catch aside', first: { fish: MINNOW, length: 5 }, sign: '点击查看渔获' },
  { how: 'has lost his first fish', first: { miss: true }, sign: '鱼儿溜走了……\n点击池塘开始钓鱼' },
  { how: 'has lost it, and the answer too', first: { miss: true }, sign: '鱼儿溜走了……\n点击池塘开始钓鱼' },
])('a newcomer who $how reads what has happened, and that he has to tap the water', async ({ how, first, sign }) => {
  const game = await play({ ...START, fishing: { catches: [first] } });
  await enter(game);
  if (how.includes('answer')) game.server.trouble('FishEnd', 'lost');
  await game.tap('btnFishing');
  await game.pass(10_000);
  if (game.isOpen(UIFishGet)) await game.tap('btnClosed');
  await game.pass(30_000, 50);
  if (how.includes('answer')) game.expectError('NETWORK_ERROR');
  expect(game.text('tipsNode')).toBe(sign);
});

test('a fish without an id is none: the player reads that it got away', async () => {
  const game = await play({ ...START, fishing: { catches: [{ miss: true }] } });
  await enter(game);
  await game.tap('btnFishing');
  await game.pass(1500);
  game.server.change(() => {
    const nothing = make(GDFishResult, { triggerMiss: true, fishData: make(GDFishData, {}) });
    game.server.players[0].get(GDFishBaseData).fishingResult = nothing;
  });
  await game.pass(12_000);
  expect(game.text('tipsNode')).toContain('鱼儿溜走了……');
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
  await game.tap('前往渔场');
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

test('who has lost his energy while he changed his bait reads so, and nothing is cast', async () => {
  const game = await play({ ...START, fishing: { energy: 1 } });
  const base = game.server.players[0].get(GDFishBaseData);
  await enter(game);
  // He has none of it left.
  game.server.change(() => Object.assign(base, { baitInUse: 30_400_002 }));
  await game.pass(100);
  game.server.trouble('FishBaitChoose', { slow: 1000 });
  await game.tap('btnFishing');
  game.server.change(() => Object.assign(base, { fishEnergy: 0 }));
  await game.pass(1200);
  expect([game.tips, base.fishingStartTime]).toEqual([['体力不足'], 0]);
});

test('the panel of a catch closes after an order, also when the server refuses it', async () => {
  const game = await play({ ...START, fishing: { orders: [1], catches: [{ fish: MINNOW, length: 5 }] } });
  await enter(game);
  await cast(game);
  game.server.trouble('FishOrderCommit', { refused: 'NOT_READY' });
  await game.tap('提交订单');
  await game.pass(500);
  game.expectError('NOT_READY');
  expect([game.panels.at(-1), game.text('tipsNode')]).toEqual(['UIFishMain', '点击查看渔获']);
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

test('a fish that stops automatic fishing waits for a tap, though the connection broke', async () => {
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches: [{ fish: KOI, length: 40 }] } });
  await enter(game);
  await startAutomatic(game);
  await game.pass(1000);
  game.server.clock.advance(20_000);
  game.server.disconnect();
  await game.pass(12_000);
  expect(game.text('tipsNode')).toBe('点击查看渔获');
  await game.tap('btnFishing');
  await game.until(() => game.isOpen(UIFishGet));
});

test('what automatic fishing finds is shown in two panels at most, however long the player was away', async () => {
  const catches = Array(40).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 90, catches } });
  const { server } = game;
  const setChance = (value: number) =>
    server.change(() => {
      const rod = server.world.at(server.players[0].get(GDPlayer).fishEquips.get(EMFishSlot.Rod))!;
      rod.randProperties = new Map([[1, make(GDPropertyData, { type: EMPropertyType.MoneyFisher, value })]]);
    });
  await enter(game);
  await startAutomatic(game);
  await game.pass(1000);
  await game.tap('btnBack');
  await game.pass(2000);
  setChance(1);
  const finds = game.app.rootModel.getItemCount(EMValueItemId.Pearl);
  await game.until(() => game.isOpen(UIShowGetItems));
  // The panel that is open goes by itself only while he looks.
  game.panel(UIShowGetItems).unscheduleAllCallbacks();
  await game.pass(60_000, 100);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Pearl) - finds).toBeGreaterThan(4);
  setChance(0);
  await game.tap('btnClosed');
  await game.pass(500);
  await game.tap('btnClosed');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain']);
});

test('automatic fishing goes on after a login at which the fish card comes a moment late', async () => {
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 90 } });
  await enter(game);
  await startAutomatic(game);
  await game.tap('btnBack');
  await game.pass(1000);
  await comeBackLate(game, 200, ['monthCards']);
  await game.pass(1000);
  expect(game.app.fishEntrustManager.isEntrustIng.value).toBe(true);
});

test('automatic fishing goes on as soon as its data comes', async () => {
  const catches = Array(40).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.pass(3000);
  await game.tap('btnBack');
  await game.pass(1000);
  await comeBackLate(game, 1000, ['fishBase']);
  const base = game.server.players[0].get(GDFishBaseData);
  const lastCast = base.fishingEndTime;
  await game.pass(60_000, 50);
  expect(base.fishingEndTime).toBeGreaterThan(lastCast);
});

test('automatic fishing keeps his bait after a login at which his bag comes late', async () => {
  const game = await play({ ...START, fishing: { card: true, grounds: 2, baits: 9 } });
  const base = game.server.players[0].get(GDFishBaseData);
  game.server.change(() => Object.assign(base, { baitInUse: 30_400_002 }));
  await enter(game);
  await startAutomatic(game);
  await game.pass(1000);
  await game.tap('btnBack');
  await game.pass(1000);
  const { fishEnergy } = base;
  await comeBackLate(game, 5000, ['playerItems']);
  await game.pass(12_000, 50);
  expect([base.baitInUse, base.fishEnergy < fishEnergy]).toEqual([30_400_002, true]);
});

test('automatic fishing goes on for who is on his way to the water before his fishing has come', async () => {
  const catches = Array(9).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.app.rootModel.backToLogin();
  await game.pass(1000);
  const me = game.server.players[0].get(GDPlayer);
  const { fishBase } = me;
  me.fishBase = '';
  await game.login();
  await game.tap('btnFish');
  await game.pass(8000);
  game.server.change(() => Object.assign(me, { fishBase }));
  await game.pass(20_000, 50);
  expect([game.isVisible('obj_fishing'), silver(game) > 0]).toEqual([true, true]);
});

test('no catch is announced any more once it was sold on another device', async () => {
  const fishing = { card: true, grounds: 2, catches: [{ fish: KOI, length: 40 }] };
  const game = await play({ ...START, fishing });
  await enter(game);
  await startAutomatic(game);
  await game.pass(500);
  await game.tap('btnBack');
  const { fishHaveResult } = game.app.fishEntrustManager;
  await game.until(() => fishHaveResult.value);
  game.server.change(() => {
    game.server.players[0].get(GDFishBaseData).fishingResult = null;
  });
  await game.pass(500);
  expect(fishHaveResult.value).toBe(false);
});

test('a tap on the words of a rule of automatic fishing switches it', async () => {
  const game = await play({ ...START, fishing: { card: true, grounds: 2 } });
  await game.open(UIFishEntrustment);
  await game.tap('自动提交订单');
  expect(game.app.fishEntrustManager.submitOrder.value).toBe(true);
});

test.each(
  [
    { request: 'FishStart', trouble: 'lost' as const, error: 'NETWORK_ERROR' },
    { request: 'FishEnd', trouble: { refused: 'NOT_READY' }, error: 'NOT_READY' },
    { request: 'FishResultHandle', trouble: 'lost' as const, error: 'NETWORK_ERROR' },
  ].flatMap((failure) => ['on the water', 'behind the main screen'].map((place) => ({ ...failure, place }))),
)(
  'automatic fishing $place stays on when $request fails ($error), and goes on after a reconnection',
  async ({ request, trouble, error, place }) => {
    const catches = Array(20).fill({ fish: MINNOW, length: 5 });
    const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 50, catches } });
    await enter(game);
    await startAutomatic(game);
    if (place !== 'on the water') await game.tap('btnBack');
    await game.pass(1000);
    game.server.trouble(request, trouble);
    await game.pass(40_000, 50);
    game.expectError(error);
    expect(game.app.fishEntrustManager.isEntrustIng.value).toBe(true);
    const before = silver(game);
    game.server.disconnect();
    await game.pass(20_000, 50);
    expect(silver(game)).toBeGreaterThan(before);
  },
);

test('automatic fishing goes on by itself after an answer that took too long', async () => {
  const catches = Array(20).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 50, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.tap('btnBack');
  await game.pass(1000);
  game.server.trouble('FishEnd', { late: 12_000 });
  await game.pass(25_000, 50);
  game.expectError('NETWORK_ERROR');
  const before = silver(game);
  await game.pass(20_000, 50);
  expect(silver(game)).toBeGreaterThan(before);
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

test('under a full page automatic fishing goes on, and the water takes it over again', async () => {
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
});

test('automatic fishing on the water goes on by itself after an answer that took too long', async () => {
  const catches = Array(20).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 50, catches } });
  await enter(game);
  await startAutomatic(game);
  for (const request of ['FishStart', 'FishEnd', 'FishResultHandle']) {
    game.server.trouble(request, { late: 12_000 });
    await game.pass(25_000, 50);
    game.expectError('NETWORK_ERROR');
    const before = silver(game);
    await game.pass(20_000, 50);
    expect(silver(game)).toBeGreaterThan(before);
  }
});

test('a step behind the main screen whose answer is lost after he has come to the water leaves it to the water', async () => {
  const catches = Array(20).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 50, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.tap('btnBack');
  game.server.trouble('FishEnd', { late: 20_000 });
  await game.pass(8000);
  await enter(game);
  await game.pass(15_000, 50);
  game.expectError('NETWORK_ERROR');
  expect([game.isOpen(UIFishMain), game.app.fishEntrustManager.showFishPanel.value]).toEqual([true, true]);
});

test('automatic fishing goes on after a rare fish was kept, though the connection broke while he thought', async () => {
  const catches = [{ fish: KOI, length: 40 }, ...Array(9).fill({ fish: MINNOW, length: 5 })];
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches } });
  await enter(game);
  await startAutomatic(game);
  await game.pass(8000);
  await game.until(() => game.isOpen(UIFishGet));
  game.server.disconnect();
  await game.pass(5000);
  await game.tap('btnAddBox');
  await game.until(() => game.isOpen(UIFishAquariumInfo));
  await game.pass(1000);
  await game.tap('放入');
  await game.pass(12_000, 50);
  expect([game.app.fishEntrustManager.isEntrustIng.value, silver(game) > 0]).toEqual([true, true]);
  await game.tap('btnClosed');
  expect(game.isVisible('obj_fishing')).toBe(true);
});

test('whoever stops automatic fishing while it sells a fish sees no further cast', async () => {
  const catches = Array(3).fill({ fish: MINNOW, length: 5 });
  const game = await play({ ...START, fishing: { card: true, grounds: 2, energy: 50, catches } });
  await enter(game);
  game.server.trouble('FishResultHandle', { late: 2000 });
  await startAutomatic(game);
  for (let waited = 0; waited < 100 && silver(game) === 0; waited++) await game.pass(100);
  await game.tap('btnFishing');
  await game.pass(5000);
  expect([game.isVisible('obj_fishing'), game.app.fishManager.energy]).toEqual([false, 49]);
});

test('a damaged answer leaves the catch on the line, where the player sees it', async () => {
  const game = await play({ ...START, fishing: { catches: [{ fish: BOOT, length: 30 }] } });
  await enter(game);
  game.server.trouble('FishEnd', 'damaged');
  await game.tap('btnFishing');
  await game.pass(22_000, 50);
  game.expectError(/NETWORK_ERROR|DataView/);
  expect(game.isVisible('fishImg')).toBe(true);
  await game.tap('btnFishing');
  expect(game.isOpen(UIFishGet)).toBe(true);
});

test('a rare fish that the player has switched off is sold by itself, also when he comes back', async () => {
  const koi = { fish: KOI, length: 40 };
  const game = await play({ ...START, fishing: { card: true, grounds: 2, catches: Array(9).fill(koi) } });
  await enter(game);
  await cast(game);
  await game.tap('btnSell');
  await game.tap('btnConfirm');
  await game.pass(500);
  expect(game.isVisible('entrustRedNode')).toBe(true);
  await game.tap('btnEntrust');
  await game.tap('指定委托');
  await game.rows('list')[0].rows('fishes')[0].tap('switchBtn');
  await game.tap('btnClosed');
  expect(game.isVisible('entrustRedNode')).toBe(false);
  await game.tap('btnConfrim');
  const before = silver(game);
  await game.pass(12_000, 50);
  const sold = silver(game);
  expect(sold).toBeGreaterThan(before);

  await game.app.rootModel.backToLogin();
  await game.until(() => game.isOpen(UILogin));
  await game.login();
  await game.pass(20_000, 50);
  expect([game.panels, silver(game) > sold]).toEqual([['UIMain'], true]);
});

test('the tackle box stays as the player has put it, whatever covers the water or changes the window', async () => {
  const game = await play(START);
  await enter(game);
  await game.tap('btnEquipFold');
  await game.pass(600);
  await game.tap('渔场');
  await game.tap('btnClosed');
  expect(game.isVisible('btnAllPro')).toBe(false);
  onTestFinished(() => stage.resize(DESIGN.width, DESIGN.height));
  stage.resize(DESIGN.width, DESIGN.height + 400);
  await game.tap('btnEquipFold');
  await game.pass(600);
  expect(game.isVisible('btnAllPro')).toBe(true);
});

test('a second press while the tackle box folds doesn’t bring back the orders', async () => {
  const game = await play({ ...START, fishing: { orders: [1, 2] } });
  await enter(game);
  await game.tap('btnOrderFold');
  await game.pass(600);
  await game.tap('btnEquipFold');
  await game.tap('btnEquipFold');
  await game.pass(1000);
  expect(game.isVisible('btnOrders')).toBe(false);
});

test('a ground opens on its own page only', async () => {
  const game = await play({ ...START, fishing: { grounds: 3 } });
  const { effect } = await game.open(UIFishGround);
  const shown: boolean[] = [];
  for (let page = 2; page <= 4; page++) {
    await game.tap('btnNext');
    await game.pass(100);
    shown.push(effect.node.active);
  }
  expect(shown).toEqual([true, true, false]);
});

test('what opens a ground is told once the one before it is open, whatever the server has sent', async () => {
  const game = await play({ ...START, fishing: { grounds: 1 } });
  game.server.change(() => {
    const { fishScenes } = game.server.players[0].get(GDPlayer);
    const { unlockTasks } = game.server.world.at(fishScenes.get(2))!;
    fishScenes.set(3, addressOf(game.server.world.create(GDFishSceneData, { sceneId: 3, unlockTasks })));
  });
  await game.pass(100);
  await game.open(UIFishGround);
  await game.tap('btnNext');
  expect([game.isVisible('list'), game.isVisible('errorTips')]).toEqual([true, false]);
  await game.tap('btnNext');
  expect([game.isVisible('list'), game.isVisible('errorTips')]).toEqual([false, true]);
});

test('from a ground that only a newer version of the game knows there is a way to the others', async () => {
  const game = await play({ ...START, fishing: { grounds: 3 } });
  game.server.change(() => {
    game.server.players[0].get(GDFishBaseData).sceneInUse = 99;
  });
  await game.pass(100);
  await game.open(UIFishGround);
  await game.tap('前往渔场');
  await game.pass(3000);
  expect(game.app.fishManager.fishBaseData?.sceneInUse).toBe(1);
});
