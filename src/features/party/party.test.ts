import { ref } from '@vue/reactivity';
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { Sprite } from '../../engine';
import { GDAnchorSelf, GDTradeMember } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { UITradeGame } from '../trade/board/UITradeGame';
import { EMAncherType } from './EMAncherType';
import { UIActivityAnchorMain } from './UIActivityAnchorMain';

/** How long hosts wait whom nobody plays, and the countdown. */
const WAIT = 18_000;
const coins = (game: Game) => game.app.rootModel.getItemCount(EMValueItemId.AnchorTradeCoin);

/** From the main screen through the menu. */
async function goToParties(game: Game) {
  await game.tap('btnMenu');
  await game.pass(1500, 50);
  await game.tap('btn_Ancher');
}

async function enterRoom(game: Game, number: number | string) {
  await goToParties(game);
  await game.type('editBoxCnt', String(number));
  await game.tap('btnEnterRoom');
}

test('a guest enters, the party starts, he trades, and reads his place once', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1001);
  expect([game.panels.at(-1), game.text('labRoomNum'), game.text('labPeopleCount')]).toEqual([
    'UIActivityAnchorMain',
    '1001',
    '人数：4/8',
  ]);
  await game.pass(WAIT, 50);
  await game.until(() => game.isOpen(UITradeGame));
  expect(game.panels).toEqual(['UIMain', 'UITradeGame']);
  expect(coins(game)).toBe(1000);

  // A party has coins of its own.
  const coin = game.find('iconMoney1').getComponent(Sprite)!.frame;
  await game.tap('btnTeam');
  const icon = game.find('iconScore').getComponent(Sprite)!;
  await game.until(() => !!icon.frame && icon.frame === coin);
  await game.tap('btnClosed');

  const [offer] = game.app.activityAnchorManager.makeAnchorTradeMapData().getShopList();
  await game.rows('objShopItems')[0].tap();
  await game.tap('btnBuy');
  expect([coins(game), game.text('labCangKu2')]).toEqual([1000 - offer.price, '1/100']);
  await game.tap('btnAddCangKu');
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect(game.text('labCangKu2')).toBe('1/120');
  await game.pass(34_000, 50);
  const before = coins(game);
  await game.rows('UIItemsEx')[0].tap();
  const worth = Number(game.text('labNeedMoney'));
  await game.tap('btnSell');
  expect([coins(game) - before, game.text('labCangKu2')]).toEqual([worth, '0/120']);

  await game.pass(300_000, 100);
  await game.tap('确定');
  expect(game.panels).toEqual(['UIMain']);
  expect(game.app.checkManager.isRed('Anchor')).toBe(true);
  await goToParties(game);
  const place = game.app.activityAnchorManager.makeAnchorTradeMapData().getBestRank();
  expect([game.text('labTitle'), game.text('labBestRank')]).toEqual(['派对结算', String(place)]);
  await game.tap('确认');
  await game.tap('btnClosed');
  expect(game.app.checkManager.isRed('Anchor')).toBe(false);
  await goToParties(game);
  expect(game.panels.at(-1)).toBe('UIActivityAnchorEnter');
});

test('the board opens with the game, and the first boat comes in when it is there', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1001);
  const board = game.app.activityAnchorManager.makeAnchorTradeMapData();
  const getBoat = board.getBoat.bind(board);
  const isThere = ref(false);
  board.getBoat = () => (isThere.value ? getBoat() : null);
  await game.pass(WAIT + 3000, 50);
  expect([game.panels, game.rows('objShopItems')]).toEqual([['UIMain', 'UITradeGame'], []]);
  isThere.value = true;
  await game.until(() => game.rows('objShopItems').length > 0 && !game.isVisible('objCurtain'));
  // The next one is announced before it is known.
  isThere.value = false;
  await game.pass(500);
  expect(game.isVisible('objCurtain')).toBe(false);
});

test('a host opens a room, guests come, one is removed, and the game starts without the host', async () => {
  const game = await play({ mainTasks: 99, host: true });
  await goToParties(game);
  expect(game.text('labCreateCount')).toBe('今日主持剩余5次');
  await game.type('roomIdNum', '1.25');
  await game.tap('btnCreateRoom');
  await game.type('roomIdNum', '1234');
  await game.type('inputLvLimt', '10');
  await game.tap('btnCreateRoom');
  expect(game.tips).toEqual(['请输入正确的房间号', '请先选择游戏模式']);
  await game.tap('选择模式');
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.tap('btnCreateRoom');

  expect([game.panels.at(-1), game.text('labRoomNum'), game.text('labLvlimit')]).toEqual([
    'UIActivityAnchorMain',
    '****',
    '等级限制：10级',
  ]);
  await game.tap('btnTurn');
  expect(game.text('labRoomNum')).toBe('1234');
  await game.tap('btnStart');
  game.expectError('PARTY_EMPTY');
  await game.pass(6000, 50);
  expect(game.text('labPeopleCount')).toBe('人数：2/8');
  const seats = () =>
    game.rows('UIListView').map((seat) => (seat.isVisible('objItem') ? seat.text('labPlayerName') : ''));
  const [first, second] = seats();
  await game.rows('UIListView')[0].tap('btnExit');
  await game.tap('确定');
  expect([seats().slice(0, 2), first]).toEqual([[second, ''], expect.not.stringContaining(second)]);

  await game.tap('btnStart');
  await game.tap('btnStart');
  expect(game.text('labCountdown')).toBe('3');
  await game.until(() => game.isOpen(UITradeGame));
  expect(game.panels).toEqual(['UIMain', 'UITradeGame']);
  await game.rows('objShopItems')[0].tap();
  await game.tap('btnAddCangKu');
  expect(game.tips.slice(-2)).toEqual(['主持人无法购买货物', '主持人无法扩充货仓']);

  await game.pass(330_000, 200);
  await game.tap('确定');
  expect([game.panels, game.app.checkManager.isRed('Anchor')]).toEqual([['UIMain'], true]);
  await goToParties(game);
  expect([game.text('labTitle'), game.text('labBestRank')]).toEqual(['派对结算', '无']);
});

test('a number that nobody has is refused; a guest who is removed reads by whom', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 4321);
  game.expectError('PARTY_NO_ROOM');
  expect([game.tips, game.panels.at(-1)]).toEqual([['没有这个房间'], 'UIActivityAnchorEnter']);
  await game.type('editBoxCnt', '1002');
  await game.tap('btnEnterRoom');
  const host = game.app.activityAnchorManager.roomGroup!.roomName;
  await game.pass(WAIT, 50);
  expect(game.text('labBtnContent')).toBe(`你已被${host}请出房间`);
  await game.tap('确定');
  expect([game.panels, game.app.checkManager.isRed('Anchor')]).toEqual([['UIMain'], false]);
});

test('a room is closed while the guest plays on: the dot leads him to the news, once', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1003);
  await game.tap('btnClosed');
  await game.pass(WAIT, 50);
  expect([game.panels, game.app.checkManager.isRed('Anchor')]).toEqual([['UIMain'], true]);
  await goToParties(game);
  expect(game.text('labBtnContent')).toBe('房间已解散');
  await game.tap('确定');
  await game.tap('btnClosed');
  expect(game.app.checkManager.isRed('Anchor')).toBe(false);
  await goToParties(game);
  expect(game.panels.at(-1)).toBe('UIActivityAnchorEnter');
});

test('the connection breaks during the game: the menu leads back to the board, with the same goods', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1001);
  await game.pass(WAIT, 50);
  await game.until(() => game.isOpen(UITradeGame));
  await game.rows('objShopItems')[0].tap();
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  game.server.disconnect();
  await game.pass(3000, 50);
  game.takeComplaints();
  await goToParties(game);
  expect([game.panels.at(-1), game.text('labCangKu2')]).toEqual(['UITradeGame', '1/100']);
});

test.each([
  [1001, 'UITradeGame', null],
  [1002, 'UIConfirm', '你已被请出房间'],
  [1003, 'UIConfirm', '房间已解散'],
])('room %i follows what has happened while the connection was lost', async (room, panel, text) => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, room);
  game.server.disconnect();
  game.server.clock.advance(WAIT);
  await game.until(() => game.panels.at(-1) === panel);
  game.takeComplaints();
  if (!text) return;
  expect(game.text('labBtnContent')).toBe(text);
  await game.tap('确定');
  expect(game.panels).toEqual(['UIMain']);
});

test('who closes the menu while it asks for his room isn’t led there any more', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1002);
  await game.tap('btnClosed');
  game.server.trouble('RoomInfo', { slow: 2000 });
  await goToParties(game);
  await game.tap('nodeMask');
  await game.pass(3000, 50);
  expect(game.panels).toEqual(['UIMain']);
  await goToParties(game);
  expect(game.panels.at(-1)).toBe('UIActivityAnchorMain');
});

test('who closes the menu and presses again while it asks for his room gets there', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1002);
  await game.tap('btnClosed');
  game.server.trouble('RoomInfo', { slow: 5000 });
  await goToParties(game);
  await game.tap('nodeMask');
  await game.pass(500);
  await goToParties(game);
  await game.pass(6000, 50);
  expect(game.panels.at(-1)).toBe('UIActivityAnchorMain');
});

test('what has become of a party is told once, whatever rooms the guest has been in since', async () => {
  const game = await play({ mainTasks: 99 });
  const now = game.server.clock.now();
  const readAfter = async (change: Partial<GDAnchorSelf>) => {
    game.server.change(() => Object.assign(game.server.players[0].get(GDAnchorSelf), change));
    await game.pass(100);
    await goToParties(game);
    const text = game.isOpen(UIConfirm) ? game.text('labBtnContent') : null;
    if (text) await game.tap('确定');
    await game.tap('btnClosed');
    return text;
  };
  expect(await readAfter({ lastRoomId: 1002, lastKickedAt: now - 3_600_000 })).toBe('你已被请出房间');
  expect(await readAfter({ lastRoomId: 1001 })).toBeNull();
  expect(await readAfter({ lastRoomId: 1003, lastDisbandedAt: now })).toBe('房间已解散');
  expect(await readAfter({})).toBeNull();
});

test('a guest is removed while his room still loads: he reads it there', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1002);
  await game.tap('btnClosed');
  await game.pass(WAIT, 50);
  await game.open(UIActivityAnchorMain, { type: EMAncherType.Players, roomId: 1002 });
  expect(game.text('labBtnContent')).toBe('你已被请出房间');
  await game.tap('确定');
  expect(game.panels).toEqual(['UIMain']);
});

test.each([
  'lost',
  { late: 11_000 }, // the line holds
] as const)('the answers to entering and leaving get lost (%j): he comes and goes all the same', async (trouble) => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('EnterRoom', trouble);
  await enterRoom(game, 1001);
  await game.pass(11_000, 50);
  expect(game.panels).toEqual(['UIMain', 'UIActivityAnchorMain']);
  game.server.trouble('LeaveRoom', trouble);
  await game.tap('btn_exit');
  await game.tap('确定');
  await game.pass(12_000, 50);
  expect(game.panels).toEqual(['UIMain']);
  game.takeComplaints();
});

test.each([
  ['in a room', (game: Game) => enterRoom(game, 1002)],
  ['at the door', goToParties],
])('who becomes a host %s reads it, and opens rooms from then on', async (_, go) => {
  const game = await play({ mainTasks: 99 });
  await go(game);
  game.server.hear('host');
  await game.until(() => game.panels.at(-1) === 'UIConfirm');
  expect(game.text('labBtnContent')).toBe('你在派对中的身份已改变');
  await game.tap('确定');
  expect(game.panels).toEqual(['UIMain']);
  await goToParties(game);
  await game.type('roomIdNum', '2345');
  await game.tap('选择模式');
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.tap('btnCreateRoom');
  await game.tap('btn_disband');
  await game.tap('确定');
  expect([game.panels, game.app.checkManager.isRed('Anchor')]).toEqual([['UIMain'], false]);
});

test('a guest is removed while he is asked whether he wants to leave', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1002);
  await game.tap('btn_exit');
  await game.pass(WAIT, 50);
  expect(game.text('labBtnContent')).toContain('请出房间');
  await game.tap('确定');
  expect(game.panels).toEqual(['UIMain']);
});

test('among equally rich traders the earlier trade counts, then who has come first', async () => {
  const game = await play({ mainTasks: 99 });
  await enterRoom(game, 1001);
  await game.pass(WAIT, 50);
  const board = game.app.activityAnchorManager.makeAnchorTradeMapData();
  const { world } = game.server;
  const members = board.getTeamList().map(({ id }) => world.find(GDTradeMember, id)!);
  game.server.change(() => {
    members.forEach((member, index) => {
      Object.assign(member, { assets: 500, tradeTime: index < 2 ? 7 : 9, enterRoomTime: 100 - index });
    });
  });
  await game.pass(100);
  expect(board.getTeamList().map(({ id }) => id)).toEqual(
    [
      1,
      0,
      ...members
        .map((_, index) => index)
        .slice(2)
        .reverse(),
    ].map((index) => members[index].id),
  );
});
