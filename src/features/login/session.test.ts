import { expect, test, vi } from 'vitest';
import { type Game, launch, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDPlayer, GDPlayerBaseInfo, RespPlatformLogin } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { FakeMiniGame } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { chooseServer, getServerInfo, serverList } from './getServerInfo';

test.each([
  [PlatformType.WEB, false, 'develop', 'test'],
  [PlatformType.WEB, true, 'product', 'product'],
  [PlatformType.IOS, true, 'product', 'product_plus_audit_native'],
  [PlatformType.ANDROID_MIX, false, 'product', 'product_plus'],
  [PlatformType.QQ, true, 'product', 'product_plus_qq_audit'],
  [PlatformType.HW, false, 'product', 'product_plus_hw'],
  [PlatformType.BYTE, true, 'product', 'product_plus_audit'],
])('%s, under review: %s, build %s: the players’ server is %s', (type, isAudit, env, expected) => {
  expect(chooseServer(type, isAudit, env)).toBe(expected);
});

test('a server can be named by its host in development only', () => {
  expect(getServerInfo('10.0.0.7', 'develop')?.wsUrl).toBe('ws://10.0.0.7:8081/ws');
  expect(getServerInfo('10.0.0.7', 'product')).toBe(serverList.get('dev'));
  expect(getServerInfo('constructor', 'develop')).toBe(serverList.get('dev'));
});

/** What the account registered with, and the placement of its rewarded videos. */
const options = (scene: number, params = {}) => JSON.stringify({ scene, params });
test.each([
  ['nothing', '', 0, 'tellgrim_mix-7', '0'],
  ['no launch', '{}', 0, 'tellgrim_mix-7', '1'],
  ['a damaged text', '{"scene":', 0, 'tellgrim_mix-7', '1'],
  ['a scene', options(1007), 0, 'scene', '2'],
  ['no scene', options(0, { channel: 'a' }), 0, 'channel', '2'],
  ['either name of the sub-channel', options(1, { subchannel: 'b' }), 0, 'sub', '2'],
  ['the last moment of a campaign', options(1), 200_000, 'time', '2'],
  ['a moment later', options(1), 200_001, 'before', undefined],
])('videos for who registered with %s', async (_, regLaunchOptions, regAt, placement, step) => {
  const { app } = await launch();
  const any = { scene: [], channel: ['0'], subChannel: [], minRegisterAt: 0, maxRegisterAt: 0 };
  Object.assign(app.staticConfig, {
    AdPointMatchConfigList: [
      { ...any, scene: [0, 1007], adPoint: 'scene' },
      { ...any, channel: ['a'], adPoint: 'channel' },
      { ...any, subChannel: ['b'], adPoint: 'sub' },
      { ...any, scene: [0], minRegisterAt: 100, maxRegisterAt: 200, adPoint: 'time' },
    ],
  });
  const trace = vi.spyOn(app.platform, 'traceLog');
  Object.assign(app.platform, { type: PlatformType.WECHAT, adVideoUnit: 'before' });
  app.rootModel.changeAdVideoUnit(Object.assign(new RespPlatformLogin(), { regAt, regLaunchOptions }));
  expect(app.platform.adVideoUnit).toBe(placement);
  expect(trace.mock.lastCall?.[1].c_step_str).toBe(step);
});

test.each([
  ['from elsewhere', { gameTp: 'wechat', system: 'ios' }, false],
  ['from the Android app', { gameTp: 'app', system: 'android' }, false],
  ['from the iOS app', { gameTp: 'app', system: 'ios' }, true],
])('on iOS an account %s may pay at once: %s', async (_, registered, mayPay) => {
  const game = await play();
  const { rootModel, platform, dynamicConfigManager } = game.app;
  Object.assign(rootModel, registered);
  platform.type = PlatformType.IOS;
  rootModel.initCanPayIos();
  expect(rootModel.isCanPayIos()).toBe(mayPay);
  game.app.timerManager.timestamps.second += dynamicConfigManager.getSettings().iosPlatformChangePunishTime * 1000;
  expect(rootModel.isCanPayIos()).toBe(true);
});

/** A player with some friends' features, which hear of invitations. */
async function invitable(authed: boolean) {
  const game = await play({ platform: new FakeMiniGame(PlatformType.BYTE) });
  game.server.change(() => {
    game.server.players[0].get(GDPlayer).authed = authed;
  });
  await game.pass(0);
  const requestActivateShare = vi.fn();
  const { helperManager, turntableGameManager } = game.app;
  for (const manager of [helperManager, turntableGameManager]) Object.assign(manager, { requestActivateShare });
  return { game, rootModel: game.app.rootModel, requestActivateShare };
}

test('friends can be helped by those who show their names', async () => {
  const { game, rootModel, requestActivateShare } = await invitable(false);
  rootModel.helperInvited('friend', '7');
  rootModel.helperInvited('other friend', '8');
  await game.pass(0);
  expect(game.panels.filter((name) => name === 'UIConfirmAuthorization')).toHaveLength(1);
  await game.tap('btnAuthIos');
  expect(requestActivateShare.mock.calls).toEqual([['friend', 7]]);
  rootModel.helperInvited('other friend', '8');
  await game.pass(0);
  expect(requestActivateShare).toHaveBeenLastCalledWith('other friend', 8);
});

test('nobody can help himself, or hunt before he has learnt it', async () => {
  const { game, rootModel, requestActivateShare } = await invitable(true);
  const isOpen = vi.spyOn(game.app.functionManager, 'IsOpen').mockReturnValue(true);
  const { id } = rootModel.player!;
  rootModel.helperInvited(id, '7');
  rootModel.turntableInvited(id, '7', '3');
  await game.pass(0);
  expect(game.tips).toEqual(['无法成为自己的助手', '无法成为自己的助手']);
  isOpen.mockImplementation((type) => type !== EMFunctionType.Turntable);
  rootModel.turntableInvited(id, '7', '3');
  await game.pass(0);
  expect(game.text('labBtnContent')).toBe('加入队伍失败\n尚未解锁寻宝之旅');
  expect(requestActivateShare).not.toHaveBeenCalled();
});

/** Answers of the running game, by what the player has and has done. */
test.each<[string, PlayerStart, (game: Game) => unknown, unknown]>([
  ['amounts', { items: { gold: 500 } }, ({ app }) => app.rootModel.getItemCount(EMValueItemId.Gold), 500],
  ['enough', { items: { gold: 500 } }, ({ app }) => app.rootModel.IsEnough(EMValueItemId.Gold, 500), true],
  ['no end time', {}, ({ app }) => app.rootModel.getCD(0), { isCDIng: false, cdTime: 0 }],
  ['tickets', {}, ({ app }) => app.rootModel.getMaxTicketCount(), 30],
  ['the arena', {}, ({ app }) => app.rootModel.isCanPvp(), false],
  ['features of this server', {}, ({ app }) => app.rootModel.isZvoZero(), true],
])('the player’s %s', async (_, start, read, expected) => {
  expect(read(await play(start))).toEqual(expected);
});

test('who can’t pay reads what he lacks', async () => {
  const game = await play({ items: { gold: 500, diamond: 0 } });
  const costs = [
    { costId: EMValueItemId.Gold, costNum: 500 },
    { costId: EMValueItemId.Diamond, costNum: 1 },
  ];
  expect(game.app.rootModel.IsEnoughList(costs, true)).toBe(false);
  await game.pass(0);
  expect(game.tips).toEqual(['钻石不足']);
});

test('chapters open one after the other', async () => {
  const game = await play();
  const { app, server } = game;
  const chapters = [
    { id: 1, contain: [11, 12] },
    { id: 2, contain: [21, 22] },
  ];
  Object.assign(app.staticConfig, { ChapterConfigList: chapters });
  const { chapters: progress } = app.rootModel.player!;
  const fight = (chapterId: number, defeatedMonster: number) =>
    progress.set(chapterId, { chapterId, defeatedMonster } as never);
  const now = () => [
    app.rootModel.getCanPlayMaxChapterId(),
    ...chapters.map((chapter) => app.rootModel.getCurMonsterIdByChapterId(chapter as never)),
  ];
  progress.clear();
  expect(now()).toEqual([1, 11, 21]);
  fight(1, 1);
  expect(now()).toEqual([1, 12, 21]);
  fight(1, 2);
  expect(now()).toEqual([2, 12, 21]);
  fight(2, 2);
  expect(now()).toEqual([2, 12, 22]);
  expect(server.players[0].get(GDPlayerBaseInfo).level).toBe(1);
});
