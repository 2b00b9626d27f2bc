import { afterEach, expect, test } from 'vitest';
import { nodeHost } from '../src/engine/nodeHost';
import { GDGlobal, GDItem, GDPlayerEquips } from '../src/generated/records';
import { globalEntity } from '../src/net/globalEntity';
import { takeErrors } from '../tests/errors';
import { addressOf, onLogin, onNewDay, onNewPlayer, type Server, serve, serveAnyone, veteran, word } from '.';
import { startServer } from './start';
import { TestClient, testRules } from './testClient';

const HOUR = 3_600_000;

let server: Server;
afterEach(() => server.close());

test('a client sees what it has been told of: what that names, and what others do with it', async () => {
  server = await startServer({ rules: testRules });
  const client = new TestClient();
  const equips = await client.login(server);
  const item = (name: string) => client.tesselManager.getEntity<GDItem>(equips.wingCrystal.get(name) ?? '');

  const crystal = server.world.create(GDItem, { templateId: 5 });
  const hidden = server.world.create(GDItem);
  const { wingCrystal } = server.players[0].get(GDPlayerEquips);
  server.change(() => {
    for (const name of ['c', 'a', 'b']) wingCrystal.set(name, addressOf(crystal));
  });
  await nodeHost.settle();
  expect([...equips.wingCrystal.keys()]).toEqual(['c', 'a', 'b']);
  expect(item('a')?.templateId).toBe(5);
  expect(client.tesselManager.getEntity(addressOf(hidden))).toBeNull();

  server.clock.after(1000, () => {
    crystal.templateId = 6;
    wingCrystal.delete('c');
  });
  await nodeHost.advance(999);
  expect(item('a')?.templateId).toBe(5);
  await nodeHost.advance(1);
  expect(item('a')?.templateId).toBe(6);
  expect([...equips.wingCrystal.keys()]).toEqual(['a', 'b']);
});

test('others play by the same rules', async () => {
  server = await startServer({ rules: testRules });
  const other = server.addPlayer();
  const equips = other.get(GDPlayerEquips);
  other.request(equips, 'UpgradeWingPowerLevel', { slot: 0 });
  expect(equips.wingPowerLevels.get(0)).toBe(2);
  expect(() => other.request(equips, 'UpgradeWingPowerLevel', { slot: 1 })).toThrow('WING_SLOT_CLOSED');
});

test('a fault in a rule is answered, and reported', async () => {
  server = await startServer({
    rules: [
      serveAnyone(GDGlobal, {
        Ping() {
          throw new TypeError('a fault');
        },
      }),
    ],
  });
  const client = new TestClient();
  await client.tesselManager.connect(server.url);
  await expect(client.global.requestPing()).rejects.toThrow('SERVER_ERROR');
  expect(takeErrors()).toEqual([new TypeError('a fault')]);
});

test('rules that contradict each other keep the server from starting', async () => {
  server = await startServer({ rules: [] });
  const rule = serve(GDPlayerEquips, { UpgradeWingPowerLevel() {} });
  await expect(startServer({ rules: [rule, rule] })).rejects.toThrow(
    'Two rules answer GDPlayerEquips.UpgradeWingPowerLevel',
  );
});

test('days change at midnight of UTC+8, on the way through any time', async () => {
  const log: string[] = [];
  server = await startServer({
    rules: [
      onNewPlayer((_player, { level }) => log.push(`new at level ${level}`)),
      onNewDay(({ server }) => log.push(new Date(server.clock.now()).toISOString())),
      onLogin(() => log.push('login')),
    ],
  });
  server.clock.set(Date.UTC(2026, 0, 5, 15, 59));
  server.addPlayer({ level: 3 });
  server.clock.advance(25 * HOUR);
  expect(log).toEqual([
    'new at level 3',
    '2026-01-05T15:59:00.000Z',
    '2026-01-05T16:00:00.000Z',
    '2026-01-06T16:00:00.000Z',
  ]);
  expect(server.clock.dayStart(Date.UTC(2026, 0, 5, 20), 5)).toBe(Date.UTC(2026, 0, 4, 21));
});

test('an account finds its servers and its players again', async () => {
  server = await startServer({ start: { servers: [3, 6], level: 12 } });
  const { tesselManager } = new TestClient();
  await tesselManager.connect(server.url);
  const signIn = (who: string) =>
    globalEntity(tesselManager).requestPlatformLogin('', who, 0, '{}', -1, '', '', '', '');

  const { token } = await signIn('somebody');
  expect((await signIn('somebody')).token).toBe(token);
  const mine = await globalEntity(tesselManager).requestListServers(token, true);
  expect([...mine.servers.keys()]).toEqual([3, 6]);
  const all = await globalEntity(tesselManager).requestListServers(token, false);
  const infos = [...all.servers.values()].map((address) => tesselManager.getEntity(address)!);
  expect(new Set(infos.map(({ displayGroup }) => displayGroup))).toEqual(new Set([0, 1, 2]));

  const role = tesselManager.getEntity(all.roles.get(6)!)!;
  expect([role.serverId, role.level]).toEqual([6, 12]);
  await nodeHost.advance(1000);
  await globalEntity(tesselManager).requestSelectServer(6, token, '1.0');
  expect(role.lastLoginAt).toBe(nodeHost.now());
  expect(server.players).toHaveLength(2);

  await expect(globalEntity(tesselManager).requestSelectServer(2, token, '1.0')).rejects.toThrow('SERVER_MAINTAINING');
  await expect(globalEntity(tesselManager).requestListServers('guess', true)).rejects.toThrow('TOKEN_INVALID');
});

test('whoever plays alone puts the clock forward, and uses the words of the features', async () => {
  const ripen = word('ripen', 'ripens all beds', ({ players }, bed) => `${players.length} gardens, bed ${bed}`);
  server = await startServer({ rules: [...testRules, ripen] });
  const start = server.clock.now();
  server.hear('+30m\n');
  server.hear(' +1d');
  expect(server.clock.now() - start).toBe(24.5 * HOUR);
  expect(server.hear('ripen 3')).toBe('0 gardens, bed 3');
  expect(server.hear('what')).toContain('ripen: ripens all beds');
});

test('veterans begin with all that the features give them; what a test says counts more', async () => {
  const starts: PlayerStart[] = [];
  const keep = onNewPlayer((_player, start) => void starts.push(start));
  const rules = [...testRules, veteran({ level: 60, items: { gold: 5 } }), veteran({ items: { box: 7 } }), keep];
  server = await startServer({ rules });
  server.addPlayer({ isVeteran: true, level: 3, items: { gold: 1 } });
  server.addPlayer({ level: 2 });
  expect(starts).toEqual([{ isVeteran: true, level: 3, items: { gold: 1, box: 7 } }, { level: 2 }]);
});
