import { expect, test, vi } from 'vitest';
import { launch, openPage, play } from '../../../tests/play';
import { withoutPictures } from '../../../tests/withoutPictures';
import { nodeHost } from '../../engine/nodeHost';
import { GDGlobal, GDPlayer, GDPlayerBaseInfo, GDServerPlayer } from '../../generated/records';
import { UIMain } from '../../mainscreen/UIMain';
import { UIWait } from '../../ui/dialogs/UIWait';
import { GameServers } from '../servers/servers.server';
import { UIRollServer } from '../servers/UIRollServer';
import { UILogin } from './UILogin';

const LOST = '网络连接异常, 请检查网络.';

test('the game starts when the agreement is accepted, which is remembered', async () => {
  const game = await launch({ level: 20 });
  await game.tap('btnLogin');
  expect(game.tips).toEqual(['请先阅读并同意用户协议与隐私政策']);
  expect(game.app.tesselManager.transport).toBeUndefined();

  await game.login();
  expect(game.app.playerManager.level).toBe(20);
  expect(game.isOpen(UILogin)).toBe(false);

  await game.app.rootModel.backToLogin();
  expect(game.isVisible('obj_duihao')).toBe(true);
});

test('until the login panel is there, only the loading bar asks for patience', async () => {
  withoutPictures('late');
  const game = await openPage();
  const seen = new Set<string | undefined>();
  await game.until(() => {
    for (const name of game.app ? game.panels : []) seen.add(name);
    return seen.has('UILogin');
  });
  expect([...seen]).toEqual(['UILogin']);
});

/** He has pressed the button, and no picture comes. */
async function loginWithoutPictures() {
  withoutPictures('late');
  const game = await launch();
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  await game.pass(1000);
  return game;
}

test('the main screen waits for its pictures, but not for long', async () => {
  const game = await loginWithoutPictures();
  expect(game.isOpen(UIMain)).toBe(false);
  await game.pass(1500);
  expect(game.isOpen(UIMain)).toBe(true);
});

test('a refused login can be tried again', async () => {
  const game = await launch();
  game.server.trouble('PlatformLogin', { refused: 'SERVER_ERROR' });
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  expect(game.tips).toEqual(['服务器开小差了，请稍后再试']);
  await game.login();
});

test('a server that is away is told of, and the login can be tried again', async () => {
  const game = await launch();
  game.server.maintenance = true;
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  expect(game.isVisible(LOST)).toBe(true);
  await game.tap('确定');
  game.server.maintenance = false;
  await game.login();
});

test('nobody is sent to look at his line when the operator’s settings are missing', async () => {
  const game = await launch();
  const fetch = nodeHost.fetch.bind(nodeHost);
  const missing = vi.spyOn(nodeHost, 'fetch').mockImplementation(async (url, init) => {
    return url.includes('Dynamic.json') ? new Response('<!doctype html>') : fetch(url, init);
  });
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  await game.until(() => game.isVisible('游戏配置读取失败，请稍后再试'));
  game.expectError('Dynamic.json is missing, or no JSON');
  missing.mockRestore();
  await game.tap('确定');
  await game.login();
});

test('who loses the connection while the settings load can log in again', async () => {
  const game = await launch();
  const fetch = nodeHost.fetch.bind(nodeHost);
  const slow = vi.spyOn(nodeHost, 'fetch').mockImplementation(async (url, init) => {
    await new Promise<void>((resolve) => nodeHost.setTimeout(resolve, 500));
    return fetch(url, init);
  });
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  game.server.disconnect();
  await game.until(() => game.isVisible(LOST));
  slow.mockRestore();
  await game.tap('确定');
  await game.login();
  expect(game.app.tesselManager.connectedFlag()).toBe(true);
});

test('an account with a ban is told until when it stays out', async () => {
  const game = await play();
  const [player] = game.server.players;
  player.account!.banLoginTo = game.server.clock.now() + 3_600_000;
  await game.app.rootModel.backToLogin();
  await game.tap('btnLogin');
  // First with the token, then as on the first day.
  game.expectError('The login with the token failed');
  expect(game.text('labBtnContent')).toMatch(
    /^由于游戏行为违规，账号已被封停，解封时间为：\n\d{4}年\d\d月\d\d日 \d\d:\d\d:\d\d$/,
  );
});

test('nothing that the server sends is lost with the connection', async () => {
  const game = await play({ items: { gold: 500 } });
  const heard = vi.fn();
  game.app.rootModel.on('reconnect', heard);
  const { player } = game.app.rootModel;
  const requests = [1, 2, 3].map(() => player!.requestGetServerTime());
  game.server.disconnect();
  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).gold = 700;
  });
  const ends = await Promise.all(requests.map((request) => request.catch((error) => error.message)));
  expect(ends).toEqual(['NETWORK_ERROR', 'Asked already', 'Asked already']);

  await game.until(() => heard.mock.calls.length > 0);
  expect(game.isOpen(UIWait)).toBe(false);
  expect(game.app.playerManager.player.gold).toBe(700);
  expect(game.app.rootModel.player).toBe(player);
});

test('who has played elsewhere meanwhile comes back as who he was', async () => {
  const game = await play({ servers: [3, 6] });
  const { rootModel, rollServerManager } = game.app;
  const { player } = rootModel;
  const other = game.server.players.find(({ serverId }) => serverId !== rollServerManager.nowServerId)!;
  await game.pass(5000);
  other.get(GDServerPlayer).lastLoginAt = game.server.clock.now();
  game.server.disconnect();
  await game.pass(1000);
  expect([rootModel.isInGame, rootModel.player]).toEqual([true, player]);

  const tell = vi.spyOn(game.app.guiTipsManager, 'showTips');
  // The server has let the other role in, but the client doesn't hear of it, too late, or only half of it.
  for (const trouble of ['lost', { late: 11_000 }, 'damaged'] as const) {
    game.server.trouble('SelectServer', trouble);
    const choice = rootModel.waitFor(rootModel.selectServer(other.serverId));
    await game.pass(12_000, 50);
    await choice;
    expect([rootModel.isInGame, rootModel.player, game.server.sessionsOf(other)]).toEqual([true, player, []]);
    expect(tell).toHaveBeenCalledExactlyOnceWith('lostAnswer');
    tell.mockClear();
  }
});

test('who leaves the game while the client brings him back has left it', async () => {
  const game = await play();
  const { rootModel } = game.app;
  const heard = vi.fn();
  rootModel.on('reconnect', heard);
  game.server.trouble('ListServers', { late: 1000 });
  game.server.disconnect();
  await game.pass(500);
  await rootModel.backToLogin();
  await game.pass(2000);
  expect([rootModel.player, heard.mock.calls.length, game.panels]).toEqual([null, 0, ['UILogin']]);
  await game.login();
});

test('while the server is away the player is asked before each new attempt', async () => {
  const game = await play();
  game.server.maintenance = true;
  game.server.disconnect();
  for (let attempt = 0; attempt < 2; attempt++) {
    await game.until(() => game.isVisible(LOST));
    expect(game.panels.filter((name) => name === 'UIConfirm')).toHaveLength(1);
    if (attempt === 1) game.server.maintenance = false;
    await game.tap('确定');
  }
  await game.until(() => !game.app.rootModel.reconnecting);
  expect(game.app.tesselManager.connectedFlag()).toBe(true);
});

test('nothing that covers the screen keeps the player from answering, and all of it leaves', async () => {
  const game = await play();
  const { guiManager, panelTransitionManager, showItemTipsManager } = game.app;
  await showItemTipsManager.showItemTips2('宝箱', '装着宝物', { x: 375, y: 600 });
  panelTransitionManager.showTransition();
  guiManager.showSceneChangeAction(new Promise(() => {}), '去钓鱼');
  await game.pass(2000);
  game.server.maintenance = true;
  game.server.disconnect();
  await game.until(() => game.isVisible(LOST));
  game.server.maintenance = false;
  await game.tap('确定');
  await game.pass(2000);
  expect(game.panels).toEqual(['UIMain']);
  // A finger gets at what lies on the main screen.
  await game.tap('btnMap');
});

test('who has logged out is not brought back, but where he still plays, in another tab, he is', async () => {
  const game = await play();
  const { rootModel, tesselManager } = game.app;
  const { player } = rootModel;
  // The tabs of a browser share it.
  rootModel.delTokenItem();
  game.server.disconnect();
  await game.pass(1000);
  expect([rootModel.isInGame, rootModel.player]).toEqual([true, player]);

  await rootModel.backToLogin();
  game.server.disconnect();
  await game.pass(1000);
  expect(tesselManager.transport).toBeUndefined();
  expect(game.panels).toEqual(['UILogin']);
});

test('without any server the login fails, in place of a list with nothing to pick', async () => {
  const game = await launch();
  game.server.get(GameServers).list.length = 0;
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  game.expectError('The server list is empty');
  expect([game.panels, game.isVisible(LOST)]).toEqual([['UILogin', 'UIConfirm'], true]);
});

/** Closes the game server that the player was on last. */
function closeServer(game: Awaited<ReturnType<typeof play>>, isClosed = true) {
  const { server } = game;
  const [info] = server.get(GameServers).list.filter(({ serverId }) => serverId === server.players[0].serverId);
  server.change(() => {
    server.world.at(info.serverGroup)!.maintaining = isClosed;
  });
}

test('maintenance during the game leads to the login panel with the server list', async () => {
  const game = await play();
  const heard = vi.fn();
  game.app.rootModel.on('reconnect', heard);
  closeServer(game);
  game.server.disconnect();
  await game.until(() => game.isOpen(UIRollServer));
  expect(game.panels).toEqual(['UILogin', 'UIRollServer']);
  expect(game.app.rootModel.player).toBeNull();
  await game.pass(1000);
  expect(heard).not.toHaveBeenCalled();

  await game.tap('btnClsoed');
  closeServer(game, false);
  await game.login();
  expect(game.isOpen(UIMain)).toBe(true);
});

test('the connection breaks while the main screen waits for its pictures: it opens once he is back', async () => {
  const game = await loginWithoutPictures();
  game.server.maintenance = true;
  game.server.disconnect();
  await game.pass(3000);
  expect(game.isOpen(UIMain)).toBe(false);
  game.server.maintenance = false;
  await game.tap('确定');
  await game.until(() => game.isOpen(UIMain));
});

test('his server closes while the main screen waits for its pictures: he is before the login again', async () => {
  const game = await loginWithoutPictures();
  closeServer(game);
  game.server.disconnect();
  await game.pass(3000);
  expect(game.panels).toEqual(['UILogin', 'UIRollServer']);
});

test.each([
  ['a new account forgets the token', '?user=b', 'b', null],
  ['the same account keeps it', '?user=a', 'a', 'old'],
  ['no account keeps it', '', 'a', 'old'],
  ['a token is for this visit', '?token=new&user=b', 'a', 'old'],
])('the page’s address: %s', async (_, query, account, token) => {
  const game = await launch();
  nodeHost.storage.setItem('__VEL_DORN_LOCAL_ACCOUNT__', 'a');
  nodeHost.storage.setItem('__VEL_DORN_TOKEN__', 'old');
  vi.stubGlobal('location', { search: query });
  // Stops before the road stores anything itself.
  game.server.trouble('ListServers', { refused: 'SERVER_ERROR' });
  game.server.trouble('PlatformLogin', { refused: 'SERVER_ERROR' });
  await game.app.rootModel.connect();
  await expect(game.app.rootModel.doLogin()).rejects.toThrow('SERVER_ERROR');
  if (token) game.expectError('The login with the token failed');
  expect(nodeHost.storage.getItem('__VEL_DORN_LOCAL_ACCOUNT__')).toBe(account);
  expect(nodeHost.storage.getItem('__VEL_DORN_TOKEN__')).toBe(token);
});

test('no event that is traced would let its reader log in', async () => {
  const game = await launch({}, '?invite=123&user=somebody');
  const trace = vi.spyOn(game.app.platform, 'traceLog');
  const platformLogin = vi.spyOn(GDGlobal.prototype, 'requestPlatformLogin');
  await game.login();
  const [, loginData, inviter] = platformLogin.mock.lastCall!;
  expect(inviter).toBe(123);
  const events = JSON.stringify(trace.mock.calls);
  expect(events).toContain('connect_11_login_end');
  for (const secret of ['somebody', loginData, game.app.rootModel.getTokenItem()]) expect(events).not.toContain(secret);
});

test('who has followed a stranger’s link is himself again the next time', async () => {
  const game = await play();
  const { id } = game.app.rootModel.player!;
  const stranger = game.server.accounts.signIn('stranger', game.server.clock.now());
  const { id: other } = game.server.addPlayer({}, 1, stranger).get(GDPlayer);
  const visit = async (search: string) => {
    vi.stubGlobal('location', { search });
    await game.app.rootModel.backToLogin();
    await game.login();
    return game.app.rootModel.player!.id;
  };
  expect([await visit(`?token=${stranger.token}`), await visit('')]).toEqual([other, id]);
});

test.each(['1e30', '-1', '1.5', 'abc'])('an invitation by nobody (%s) keeps nobody out', async (invite) => {
  const game = await launch({}, `?invite=${invite}`);
  const logIn = vi.spyOn(GDGlobal.prototype, 'requestPlatformLogin');
  await game.login();
  expect(logIn.mock.lastCall![2]).toBe(0);
});

test('a second login reaches the same player', async () => {
  const game = await play();
  const { player } = game.app.rootModel;
  await game.app.rootModel.backToLogin();
  expect(game.isOpen(UILogin)).toBe(true);
  await game.login();
  expect(game.app.rootModel.player).toBe(player);
  expect(game.server.players).toHaveLength(1);
});
