import { expect, test, vi } from 'vitest';
import { startServer } from '../../server/start';
import { TestClient } from '../../server/testClient';
import { play } from '../../tests/play';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { ClientSaveManager } from './ClientSaveManager';

test('values are kept by the server, under the player', async () => {
  const server = await startServer();
  const player = await new TestClient().play(server);
  const saves = new ClientSaveManager({ rootModel: { player } } as GameApplication);
  const done = vi.fn();

  expect([saves.readServerData('tip', false), saves.readServerData('tip', '')]).toEqual([false, '']);
  saves.saveServerData('tip', true, done);
  expect(saves.readServerData('tip', false)).toBe(false);
  await nodeHost.settle();
  expect(done).toHaveBeenCalledOnce();
  expect([saves.readServerData('tip', false), saves.readServerData('tip', '')]).toEqual([true, 'true']);

  saves.savaServerDataMap(
    new Map<string, string | number | boolean>([
      ['fish', 3],
      ['tip', false],
    ]),
  );
  await nodeHost.settle();
  expect(Object.fromEntries(player.clientSave)).toEqual({ [`${player.id}/tip`]: 'false', [`${player.id}/fish`]: '3' });
  expect(saves.readServerData('fish', true)).toBe(false);
  await server.close();
});

test('what was lost with the connection is saved when the player is back, but not over what he has saved since', async () => {
  const game = await play();
  const { clientSaveManager: saves, rootModel } = game.app;
  const done = vi.fn();
  game.server.trouble('UpdateClientSave', { late: 11_000 });
  saves.saveServerData('tab', 'old');
  saves.saveServerData('tab', 'new');
  await game.pass(12_000, 100);
  expect(saves.readServerData('tab', '')).toBe('new');

  game.server.disconnect();
  saves.saveServerData('music', false, done);
  await game.until(() => rootModel.isInGame);
  await game.pass(0);
  expect([saves.readServerData('music', true), done.mock.calls.length]).toEqual([false, 1]);
});

test('before there is a player, nothing is saved', () => {
  const saves = new ClientSaveManager({ rootModel: { player: null } } as GameApplication);
  expect(saves.readServerData('tip', 'never')).toBe('never');
});
