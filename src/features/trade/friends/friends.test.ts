import { expect, test } from 'vitest';
import { comeBackLate } from '../../../../tests/late';
import { type Game, play } from '../../../../tests/play';
import { StringDefine } from '../../../app/StringDefine';
import { GDPlayer, GDPlayerTrade, type GDTradeInvite, GDUserInfo } from '../../../generated/records';
import { others } from '../../../net/player.server';
import { FakeMiniGame } from '../../../platform/fakes';
import { PlatformType } from '../../../platform/IPlatform';
import { TradeBaseType } from '../TradeBaseType';
import { UITrade } from '../UITrade';
import { UITradeReadyWindow } from '../UITradeReadyWindow';
import { UITradeHelp } from './UITradeHelp';
import { UITradeHelpInfo } from './UITradeHelpInfo';
import { UITradeHelpsProItem } from './UITradeHelpsProItem';
import { TradeInviteProType } from './UITradeHelpsProItemData';

const { CangKu, MaoYiBi } = TradeInviteProType;
/** Turning a card over takes no longer: seven guesses at most. */
const REVEAL = 5500;

type Friend = [type: TradeInviteProType, num: number, isUse?: boolean];

/** Friends by what they bring; null: the player hasn't looked yet. */
async function meet(friends: (Friend | null)[], start: PlayerStart = {}) {
  const game = await play({ mainTasks: 99, tradeFriends: friends.length, ...start });
  game.server.change(() => {
    friends.forEach((friend, index) => {
      if (!friend) return;
      const [type, num, isUse = false] = friend;
      Object.assign(helpersOf(game)[index], { isActivate: true, isUse, type, num });
    });
  });
  await game.pass(100);
  return game;
}

function helpersOf({ server: { players, world } }: Game, player = players[0]): GDTradeInvite[] {
  return world.all(player.get(GDPlayerTrade).invite.values());
}

test('a friend’s card is turned over, he takes another’s place, and the next round begins with more', async () => {
  const game = await meet([[CangKu, 2, true], [CangKu, 3, true], null]);
  await game.open(UITrade);
  await game.tap('UITradeHelpPlayerItems');
  expect(game.rows('proUIItemsEx').map((row) => row.text('labProValue'))).toEqual(['+2', '+3']);
  await game.rows('helpsUIItemsEx')[2].tap();
  expect([game.text('labDesc'), game.isVisible('objNoPro')]).toEqual(['选择助手(2/2)', true]);

  game.server.random.script(0.9, 0.999); // coins, as many as can be
  await game.tap('btnLook');
  await game.pass(1000);
  await expect(game.tap('btnTiHuan')).rejects.toThrow();
  await game.pass(REVEAL);
  const { num } = helpersOf(game)[2];
  const { objPro } = game.panel(UITradeHelpInfo);
  expect([objPro.node.active, objPro.labProValue.string, num > 100]).toEqual([true, `+${num}`, true]);

  await game.tap('btnTiHuan');
  await game.rows('UIItemsEx')[0].tap();
  expect(game.panels).toEqual(['UIMain', 'UITrade', 'UITradeHelp']);
  expect(helpersOf(game).map(({ isUse }) => isUse)).toEqual([false, true, true]);
  await game.open(UITradeReadyWindow, { func: () => {}, type: TradeBaseType.trade });
  expect([game.text('labNum'), game.text('labCangKu')]).toEqual([String(1000 + num), '103']);
});

test.each([
  [
    'btnSelect',
    1,
    [
      [CangKu, 2, true],
      [CangKu, 3],
    ],
  ],
  ['btnQuXiaoSelect', 0, [[CangKu, 2, true]]],
  [
    'btnTiHuan',
    2,
    [
      [CangKu, 2, true],
      [CangKu, 3, true],
      [CangKu, 4],
    ],
  ],
] as [string, number, Friend[]][])('during a round %s changes nothing', async (button, index, friends) => {
  const game = await meet(friends, { trading: {} });
  await game.open(UITradeHelp);
  await game.rows('helpsUIItemsEx')[index].tap();
  await game.tap(button);
  expect([game.tips, game.panels.at(-1)]).toEqual([['本轮已开启，结束后才能更改'], 'UITradeHelpInfo']);
});

test('the answer to a look gets lost: the card is turned over all the same, also during a round', async () => {
  const game = await meet([null], { trading: {} });
  await game.open(UITradeHelp);
  await game.rows('helpsUIItemsEx')[0].tap();
  game.server.trouble('ActivateInviteBuff', 'lost');
  await game.tap('btnLook');
  await game.pass(20_000, 50);
  game.takeComplaints();
  expect([game.isVisible('objPro'), game.isVisible('btnSelect')]).toEqual([true, true]);
});

test('what friends bring is coloured by its worth', async () => {
  const room = [2, 3, 8, 9].map((num): Friend => [CangKu, num]);
  const coins = [100, 101, 450, 451].map((num): Friend => [MaoYiBi, num]);
  const game = await meet([...room, ...coins]);
  const { helpsUIItemsEx } = await game.open(UITradeHelp);
  const colours = helpsUIItemsEx.items.flatMap((row) => row.getComponentsInChildren(UITradeHelpsProItem));
  const { qualityColorDict } = StringDefine;
  const worth = [1, 2, 4, 5].map((quality) => qualityColorDict[quality]);
  expect(colours.slice(0, 8).map(({ labProValue }) => labProValue.color)).toEqual([...worth, ...worth]);
});

// ---- Invitations

test.each([
  [PlatformType.WECHAT, (game: Game) => `id=${game.app.rootModel.player!.id}&shareType=trade`],
  [PlatformType.BYTE, (game: Game) => `trade=${game.app.rootModel.player!.id}`],
] as const)('a card names who invites, until all places are taken (%s)', async (type, query) => {
  const host = new FakeMiniGame(type);
  const game = await play({ mainTasks: 99, tradeFriends: 11, platform: host });
  await game.open(UITradeHelp);
  await game.rows('helpsUIItemsEx')[11].tap();
  expect(host.cards.at(-1)!.query).toContain(query(game));

  game.server.change(() => {
    const [player] = game.server.players;
    const friend = others(player, 12)[11];
    friend.request(friend.get(GDPlayerTrade), 'AcceptInvite', { targetId: player.id });
  });
  await game.pass(100);
  expect(game.text('labYaoQingDesc')).toBe('(12/12)');
  await game.tap('btnYaoQingGray');
  expect([game.tips, host.cards.length]).toEqual([['好友助手已满'], 1]);
});

test('who opens a friend’s card helps him, once he has shown his name; nobody helps himself', async () => {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  const game = await play({ mainTasks: 99, platform: host });
  const { server } = game;
  const [player] = server.players;
  const [inviter] = others(player, 1);
  const open = async ({ id, uid }: { id: string; uid: number }) => {
    host.bringToFront({ uid: String(uid), id, shareType: 'trade' });
    await game.pass(500);
  };
  await open(player);
  expect(game.tips).toEqual(['无法成为自己的助手']);
  server.change(() => {
    player.get(GDPlayer).authed = false;
  });
  await game.pass(100);
  for (let times = 0; times < 2; times++) await open(inviter);
  expect(game.panels).toEqual(['UIMain', 'UIConfirmAuthorization']);
  expect(helpersOf(game, inviter)).toEqual([]);
  host.buttons.at(-1)!.fire('onTap', { userInfo: {} });
  await game.pass(1000);
  const [helper] = helpersOf(game, inviter);
  expect(server.world.at(helper.userInfo)).toBe(player.get(GDUserInfo));
});

test('a card that starts the game is answered as soon as the server tells of the trade', async () => {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  const game = await play({ mainTasks: 99, platform: host });
  const [player] = game.server.players;
  const [inviter] = others(player, 1);
  player.get(GDPlayer).authed = true;
  host.launch = { uid: String(inviter.uid), id: inviter.id, shareType: 'trade' };
  game.app.rootModel.delTokenItem();
  await comeBackLate(game, 1000, ['trade']);
  await game.pass(2000);
  expect(helpersOf(game, inviter)).toHaveLength(1);
});
