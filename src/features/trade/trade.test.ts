import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDPlayerTrade, GDTradeActivity, GDTradeBoat, GDTradeBoatInfo, GDTradeDaily } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UITradeGame } from './board/UITradeGame';
import { UITradeGameGoodsSell } from './board/UITradeGameGoodsSell';
import { UITradeGameResult } from './board/UITradeGameResult';
import { TradeBaseType } from './TradeBaseType';
import { openTrade } from './trade.server';
import { extensionCost, proceeds, wholeCoins } from './tradeRules';
import { UITrade } from './UITrade';
import { UITradeReadyWindow } from './UITradeReadyWindow';

const type = TradeBaseType.trade;
const BOAT = 30_000;
/** How long boats need to change places, and the curtain to open. */
const CHANGE = 4000;
const coins = (game: Game) => game.app.rootModel.getItemCount(EMValueItemId.TradeCoin);
const openBoard = (game: Game) => game.open(UITradeGame, { isPlayEffect: false, type });
const boatOf = (game: Game) => game.server.world.find(GDTradeBoat, game.app.tradeManager.getBoat()!.id)!;

test('a trader joins, buys cheap, hears a rumour, and sells dear to the next boat', async () => {
  const game = await play({ mainTasks: 99, items: { diamond: 150 } });
  await game.tap('btnFuBtn');
  await game.pass(300);
  await game.tap('btnTrade');
  expect(game.text('labPlayTime')).toBe('剩余进入次数 3');
  await game.tap('btnActiveJoin');
  await game.tap('直接参加');
  await game.tap('btnSelect');
  expect([game.text('labNum'), game.text('labCangKu')]).toEqual(['3000', '100']);
  await game.tap('btnEnter');
  expect(game.panels.at(-1)).toBe('UITradeGame');
  expect([game.app.rootModel.getItemCount(EMValueItemId.Diamond), game.isVisible('objWaiting')]).toEqual([50, true]);
  await game.pass(CHANGE, 50);

  // The rumour: what he buys will be dear.
  const { tradeManager } = game.app;
  const [row] = game.app.staticConfig.TradeRumorConfigList.filter(({ goods, rises }) => {
    return rises && tradeManager.getShopPrice(goods) > 20;
  });
  const name = game.app.staticConfig.getTradeGoodsConfigById(row.goods)!.name;
  const price = tradeManager.getShopPrice(row.goods);
  const goods = game.rows('objShopItems').find((one) => one.text('labName') === name)!;
  await goods.tap();
  for (let more = 0; more < 9; more++) await game.tap('btnAdd');
  expect(game.text('cost')).toBe(String(10 * price));
  await game.tap('btnBuy');
  expect([coins(game), game.text('labCangKu2'), goods.text('labHeld')]).toEqual([3000 - 10 * price, '10/100', '10']);

  await game.tap('btnAddCangKu');
  await game.tap('btnBuy');
  expect([game.text('labNext'), coins(game)]).toEqual(['140', 2700 - 10 * price]);
  await game.tap('btnClosed');

  const before = coins(game);
  const [stock] = game.rows('UIItemsEx');
  await stock.tap();
  await game.tap('btnMax');
  const worth = Number(game.text('labNeedMoney'));
  await game.tap('btnSell');
  expect([coins(game) - before, game.rows('UIItemsEx').length, game.tips.at(-1)]).toEqual([worth, 0, '出售成功']);
});

test.each([
  [0, '果然', (price: number, usual: number) => price > 1.5 * usual],
  [0.7, '传言是假的', (price: number, usual: number) => price === usual],
  [0.9, '不涨反跌', (price: number, usual: number) => price < 0.7 * usual],
])('the next boat shows what has become of a rumour (%f)', async (draw, news, isSo) => {
  const game = await play({ mainTasks: 99, trading: {} });
  const { staticConfig, tradeManager } = game.app;
  await openBoard(game);
  await game.pass(CHANGE, 50); // so that each look is at a boat that has arrived
  let told = staticConfig.getTradeRumorConfigById(tradeManager.getYaoYanInfo()!.rumourId)!;
  while (!told.rises) {
    await game.pass(BOAT, 50);
    told = staticConfig.getTradeRumorConfigById(tradeManager.getYaoYanInfo()!.rumourId)!;
  }
  expect(game.text('labYaoYan')).toBe(told.desc);
  game.server.random.script(draw);
  await game.pass(BOAT, 50);
  const { price } = staticConfig.getTradeGoodsConfigById(told.goods)!;
  expect(game.text('labNews')).toContain(news);
  expect(isSo(tradeManager.getShopPrice(told.goods), price)).toBe(true);
});

test('the boat leaves while a player sells: the dialog goes with it, and the goods stay', async () => {
  const game = await play({ mainTasks: 99, trading: { goods: { 4: 20 } } });
  await openBoard(game);
  await game.rows('UIItemsEx')[0].tap();
  expect(game.isOpen(UITradeGameGoodsSell)).toBe(true);
  game.server.trouble('Sell', { slow: 2000 });
  await game.pass(BOAT - 1000, 50);
  await game.tap('btnSell');
  await game.until(() => !game.isOpen(UITradeGameGoodsSell));
  expect(game.tips).toEqual(['贸易商船走了...']);
  await game.pass(CHANGE, 50);
  game.expectError('TRADE_BOAT_GONE');
  expect([game.text('labCangKu2'), coins(game)]).toEqual(['20/100', 1000]);
});

test.each([
  ['UIItemsEx', 'btnSell', 'Sell', '0/100'],
  ['objShopItems', 'btnBuy', 'Buy', '2/100'],
])(
  'a deal from %s is done though its answer gets lost, and isn’t offered again',
  async (list, button, request, load) => {
    const game = await play({ mainTasks: 99, trading: { goods: { 4: 1 } } });
    await openBoard(game);
    game.server.trouble(request, 'lost');
    await game.rows(list)[0].tap();
    await game.tap(button);
    if (game.panels.at(-1) === 'UIShowGetItems') await game.tap('btnClosed');
    expect([game.panels.at(-1), game.text('labCangKu2')]).toEqual(['UITradeGame', load]);
    await game.pass(11_000, 50);
    game.takeComplaints();
  },
);

test('nothing on the stall can be tapped while boats change places, and then it has the new goods', async () => {
  const game = await play({ mainTasks: 99, trading: {} });
  await openBoard(game);
  const prices = () => game.rows('objShopItems').map((row) => row.text('UICostIdNum'));
  await game.pass(BOAT - 1000, 50);
  const before = prices();
  await game.pass(1200, 50);
  await expect(game.rows('objShopItems')[0].tap()).rejects.toThrow();
  expect(prices()).toEqual(before);
  await game.pass(CHANGE, 50);
  expect(prices()).toEqual(game.app.tradeManager.getShopList().map(({ price }) => String(price)));
  expect(prices()).not.toEqual(before);
});

test('who has joined before the first boat is there waits behind the curtain', async () => {
  const game = await play({ mainTasks: 99, trading: {} });
  const boat = vi.spyOn(game.app.tradeManager, 'getBoat').mockReturnValue(null);
  await game.open(UITradeGame, { isPlayEffect: true, type });
  await game.pass(CHANGE, 50);
  expect(game.isVisible('objWaiting')).toBe(true);
  boat.mockRestore();
});

test('the notice slides away with the boat, and tells nothing of the next one yet', async () => {
  const game = await play({ mainTasks: 99, trading: {} });
  const { UITradeGameYaoYan: notice } = await openBoard(game);
  const told = game.text('labYaoYan');
  await game.pass(BOAT - 1000, 50);
  await game.until(() => game.isVisible('objCurtain'));
  await game.pass(50);
  expect([notice.labYaoYan.string, notice.anim.x < 300]).toEqual([told, true]);
});

test('another rumour about the same boat: the notice slides away with the old one first', async () => {
  const game = await play({ mainTasks: 99, trading: {} });
  const { UITradeGameYaoYan: notice } = await openBoard(game);
  const old = notice.labYaoYan.string;
  const info = game.server.world.find(GDTradeBoatInfo, game.app.tradeManager.getYaoYanInfo()!.id)!;
  game.server.change(() => {
    info.rumourId = info.rumourId === 1 ? 2 : 1;
  });
  await game.until(() => notice.anim.x > 0);
  expect(notice.labYaoYan.string).toBe(old);
  await game.pass(1000, 50);
  expect([notice.labYaoYan.string === old, notice.anim.x]).toEqual([false, 0]);
});

test('goods that are free need no coins; a full warehouse takes nothing more', async () => {
  const game = await play({ mainTasks: 99, trading: { coins: 1, goods: { 1: 99 } } });
  await openBoard(game);
  const { goodsId } = game.app.tradeManager.getShopList()[0];
  await game.rows('objShopItems')[0].tap();
  expect(game.tips.at(-1)).toBe('贸易币不足，无法买入');
  game.server.change(() => {
    boatOf(game).shopGoods.get(String(goodsId))!.price = 0;
  });
  await game.pass(100);
  expect(game.rows('objShopItems')[0].isVisible('objFree')).toBe(true);
  await game.rows('objShopItems')[0].tap();
  await game.tap('btnBuy');
  expect(game.text('labCangKu2')).toBe('100/100');
  await game.rows('objShopItems')[0].tap();
  expect(game.tips.at(-1)).toBe('货仓已满，无法买入');
});

test('the round ends on the board: it closes with its dialogs, and the place brings its reward', async () => {
  const game = await play({ mainTasks: 99, trading: { coins: 90_000, goods: { 4: 20 }, endsIn: 20 } });
  await game.open(UITrade);
  await game.tap('btnActiveEnter');
  await game.rows('UIItemsEx')[0].tap();
  await game.pass(20_000, 50);
  await game.until(() => game.isOpen(UITradeGameResult));
  expect(game.panels).toEqual(['UIMain', 'UITrade', 'UITradeGameResult']);
  expect(game.text('labBestRank')).toBe('1');
  expect(game.rows('UIItemsExContent')).toHaveLength(3);
  expect(game.app.rootModel.getItemCount(EMValueItemId.TradeMedal)).toBe(60);
  await game.tap('btnRank');
  expect(game.rows('traders')[0].text('labScore')).toBe('9万');
  await game.tap('btnClosed');
  await game.tap('确认');
  expect([game.panels.at(-1), game.isVisible('btnActiveJoin')]).toEqual(['UITrade', true]);
});

test('the answer with the award gets lost: he sees his place all the same, and is paid once', async () => {
  const game = await play({ mainTasks: 99, trading: { coins: 90_000, endsIn: 5 } });
  game.server.trouble('FinalAward', 'lost');
  await game.open(UITrade);
  await game.pass(20_000, 50);
  game.takeComplaints();
  expect([game.text('labBestRank'), game.rows('UIItemsExContent').length]).toEqual(['1', 3]);
  expect(game.app.rootModel.getItemCount(EMValueItemId.TradeMedal)).toBe(60);
  await game.tap('确认');
  expect(game.isVisible('btnActiveJoin')).toBe(true);
});

test('who leaves and comes back while his award is on its way sees one result', async () => {
  const game = await play({ mainTasks: 99, trading: { endsIn: 1 } });
  await game.pass(3000);
  game.server.trouble('FinalAward', { slow: 2000 });
  await game.open(UITrade);
  await game.tap('btnClosed');
  await game.open(UITrade);
  await game.tap('btnActiveEnter');
  await game.pass(500);
  expect(game.isVisible('waiting')).toBe(true);
  await game.until(() => game.isOpen(UITradeGameResult));
  await game.tap('确认');
  await game.pass(3000);
  expect(game.panels).toEqual(['UIMain', 'UITrade']);
});

test('a refused award is claimed again with the button', async () => {
  const game = await play({ mainTasks: 99, trading: { endsIn: 5 } });
  await game.open(UITrade);
  // By the office, and then by the result.
  const refusing = vi.spyOn(game.server, 'takeTrouble').mockImplementation((method) => {
    return method === 'FinalAward' ? { refused: 'NOT_READY' } : undefined;
  });
  await game.pass(7000, 50);
  expect(refusing.mock.calls.filter(([method]) => method === 'FinalAward')).toHaveLength(2);
  refusing.mockRestore();
  game.expectError('NOT_READY');
  await game.tap('确认');
  expect([game.isVisible('objBtnJoin'), game.text('labActiveEnter')]).toEqual([false, '查看结算']);
  await game.tap('btnActiveEnter');
  expect(game.isOpen(UITradeGameResult)).toBe(true);
  expect(game.app.tradeManager.getRound()!.finalAward).toBe(1);
});

test('the answer to joining gets lost: the next press leads into the round, and costs nothing more', async () => {
  const game = await play({ mainTasks: 99, items: { diamond: 500 }, tradeFriends: 0 });
  await game.open(UITradeReadyWindow, {
    func: () => game.app.guiManager.pushPanel('UITradeGame', { isPlayEffect: true, type }),
    type,
  });
  await game.tap('btnSelect');
  game.server.trouble('Join', 'lost');
  await game.tap('btnEnter');
  await game.pass(20_000, 50);
  game.takeComplaints();
  await game.tap('btnEnter');
  expect(game.panels).toEqual(['UIMain', 'UITradeGame']);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(400);
});

test.each([
  [
    'has joined too often today',
    '参加次数不足',
    (game: Game) => (game.server.players[0].get(GDTradeDaily).joinCnt = 3),
  ],
  [
    'comes too late',
    '已过进入时间',
    (game: Game) => (game.server.get(GDTradeActivity).limitAt = game.server.clock.now() - 1),
  ],
])('who %s reads why he can’t join', async (_, tip, change) => {
  const game = await play({ mainTasks: 99 });
  await game.open(UITrade);
  game.server.change(() => change(game));
  await game.pass(1100);
  await game.tap('btnActiveJoinGray');
  expect([game.tips, game.panels.at(-1)]).toEqual([[tip], 'UITrade']);
});

test('the harbour office tells when boats trade again, or that none are expected', async () => {
  const game = await play({ mainTasks: 99 });
  const activity = game.server.get(GDTradeActivity);
  const startAt = game.server.clock.now() + 3_600_000;
  game.server.change(() => Object.assign(activity, { startAt, endAt: startAt + 1 }));
  await game.open(UITrade);
  expect([game.text('labCD'), game.isVisible('btnActiveJoin')]).toEqual(['01:00:00', false]);
  game.server.change(() => Object.assign(activity, { startAt: 0, endAt: 0 }));
  await game.pass(1000);
  expect([game.text('labOpenTimeDesc'), game.isVisible('labCD')]).toEqual(['近期没有商船靠岸', false]);
});

test('a round begins with what the friends who help have promised, and nobody is exchanged during it', async () => {
  const game = await play({ mainTasks: 99, tradeFriends: 3 });
  const { tradeManager } = game.app;
  const info = tradeManager.getTradeInfo()!;
  game.server.random.script(0, 0.5, 0.9, 0.5); // one brings room, the other coins
  for (const index of [0, 1]) await info.requestActivateInviteBuff(index);
  await info.requestUseInviteBuff(tradeManager.getUseInviteBuffMap().set(0, true).set(1, true));
  const promised = tradeManager.getInitTradeBiAndWarehousesCount(false);
  expect(promised).toEqual([1300, 106]);
  await info.requestJoin(0);
  expect([coins(game), tradeManager.getBagMaxCount()]).toEqual(promised);
  await expect(info.requestUseInviteBuff(new Map([[0, false]]))).rejects.toThrow('TRADE_RUNNING');
});

test('an award that nobody has claimed comes by letter when the season ends', async () => {
  const game = await play({ mainTasks: 99, mails: 0, trading: { endsIn: 60 } });
  const { clock } = game.server;
  game.server.change(() => openTrade(game.server, clock.now() - 1000, clock.now() + 90_000));
  game.server.clock.advance(91_000);
  const [player] = game.server.players;
  const round = game.server.world.at(player.get(GDPlayerTrade).round)!;
  expect(round.finalAward).toBe(1);
  await game.until(() => game.app.mailManager.mails.length === 1);
});

test('shares and prices are free of what binary fractions add', () => {
  const float = Math.fround;
  expect([proceeds(100, 1, float(0.29)), proceeds(7, 3, 0.25), proceeds(12, 4)]).toEqual([29, 5, 48]);
  const prices = [10, 20, 30];
  const costs = [0, 2, 3, 7].map((bought) => wholeCoins(extensionCost(prices, bought, float(0.1), float(0.2))));
  expect(costs).toEqual([9, 27, 21, 21]);
  expect(extensionCost(prices, 2, 0.15)).toBe(25.5);
});

test('a warehouse that can’t grow any more says so, also to who tries', async () => {
  const game = await play({ mainTasks: 99, trading: {} });
  const { SettingConfig } = game.app.staticConfig;
  const { maxTradeWarehouses } = SettingConfig;
  Object.assign(SettingConfig, { maxTradeWarehouses: 100 });
  await openBoard(game);
  await game.tap('btnAddCangKu');
  expect([game.isVisible('已无法扩充'), game.tips, game.panels.at(-1)]).toEqual([
    true,
    ['货仓已满，无法买入'],
    'UITradeGame',
  ]);
  Object.assign(SettingConfig, { maxTradeWarehouses });
});
