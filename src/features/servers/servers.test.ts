import { expect, test } from 'vitest';
import { type Game, launch, play } from '../../../tests/play';
import { globalEntity } from '../../net/globalEntity';
import { UILogin } from '../login/UILogin';
import { GameServers } from './servers.server';
import { UIRollServer } from './UIRollServer';

/** What the server list shows an account with roles on these servers. */
async function openList(servers: number[]) {
  const game = await play({ servers, level: 12 });
  const { rootModel, rollServerManager } = game.app;
  await game.open(
    UIRollServer,
    await rollServerManager.getLastLoginServerId(rootModel.getTokenItem()!, null, game, false),
  );
  return game;
}

const titles = (game: Game) => game.rows('roleItems').map((row) => row.text('title'));

test('the own servers come first, and a page for each group of servers', async () => {
  const game = await openList([3, 6]);
  expect(game.rows('serverItems').map((tab) => tab.text())).toEqual(['最近登录', '服务器三', '服务器二', '服务器一']);
  expect(titles(game)).toEqual(['3  龙息谷', '6  金麦镇']);
  expect(game.rows('roleItems').map((row) => row.texts('labLevel'))).toEqual([['Lv.12'], ['Lv.12']]);

  await game.tap('服务器三');
  expect(titles(game)).toEqual(['7  云顶城', '6  金麦镇']);
  const [fresh, known] = game.rows('roleItems');
  expect([fresh.text('flagLabel'), fresh.text('noneTip'), fresh.isVisible('severMeFlag')]).toEqual([
    '新服',
    '暂无角色',
    false,
  ]);
  expect([known.text('flagLabel'), known.isVisible('noneTip'), known.isVisible('severMeFlag')]).toEqual([
    '火爆',
    false,
    true,
  ]);
});

test('a picked server is the one that the next login enters', async () => {
  const game = await openList([3]);
  await game.tap('服务器二');
  await game.tap('5  霜语峰');
  expect(game.text('labBtnContent')).toContain('从头开始');
  await game.tap('btnConfirm');
  expect(game.panels).toEqual(['UILogin']);
  await game.login();
  expect(game.app.rollServerManager.nowServerId).toBe(5);
  expect(game.server.players.map(({ serverId }) => serverId)).toEqual([3, 5]);
});

test('a server under maintenance stays closed, the current one is entered already', async () => {
  const game = await openList([3]);
  await game.tap('服务器一');
  await game.tap('2  月影林');
  expect(game.tips).toEqual(['服务器维护中，请稍后再来']);
  await game.tap('最近登录');
  await game.tap('3  龙息谷');
  expect([game.isOpen(UIRollServer), game.isOpen(UILogin)]).toEqual([false, false]);
});

test('a server can be picked long after the list was opened; without a network the player reads so', async () => {
  const game = await launch({ servers: [3, 6] });
  const { server } = game;
  server.change(() => {
    const { serverGroup } = server.get(GameServers).list[2];
    server.world.at(serverGroup)!.maintaining = true;
  });
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  await game.until(() => game.isOpen(UIRollServer));
  server.maintenance = true;
  server.disconnect();
  await game.pass(100);
  await game.tap('6  金麦镇');
  expect(game.text('labBtnContent')).toBe('网络连接异常, 请检查网络.');
  await game.tap('btnConfirm');
  server.maintenance = false;
  await game.tap('6  金麦镇');
  await game.login();
  expect(game.app.rollServerManager.nowServerId).toBe(6);
});

test('a server that closes while the list is open shows it', async () => {
  const game = await openList([3]);
  const [row] = game.rows('roleItems');
  expect(row.isVisible('flagLabel')).toBe(false);
  const { server } = game;
  const info = server.get(GameServers).list[2];
  server.change(() => {
    server.world.at(info.serverGroup)!.maintaining = true;
  });
  await game.pass(0);
  expect([row.text('title'), row.text('flagLabel')]).toEqual(['3  龙息谷', '维护中']);
});

test('an account without a role is offered every server, the newest first', async () => {
  const game = await launch();
  const { rootModel, rollServerManager, tesselManager } = game.app;
  await rootModel.connect();
  const { token } = await globalEntity(tesselManager).requestPlatformLogin('', 'new', 0, '{}', -1, '', '', '', '');
  const servers = await rollServerManager.getLastLoginServerId(token, null, game, true);
  expect(servers.map(({ serverInfo }) => serverInfo.serverId)).toEqual([7, 6, 5, 4, 3, 2, 1]);
  expect(rollServerManager.serverPlayerNum).toBe(0);

  await game.open(UIRollServer, servers);
  expect(game.isVisible('objEmpty')).toBe(true);
  await game.tap('服务器三');
  expect(game.isVisible('objEmpty')).toBe(false);
});
