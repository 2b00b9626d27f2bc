import { expect, test, vi } from 'vitest';
import { startServer } from '../../server/start';
import { TestClient } from '../../server/testClient';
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

test('before there is a player, nothing is saved', () => {
  const saves = new ClientSaveManager({ rootModel: { player: null } } as GameApplication);
  expect(saves.readServerData('tip', 'never')).toBe('never');
});
