import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { make, type Server } from '../../server';
import { startServer } from '../../server/start';
import { TestClient, testRules } from '../../server/testClient';
import { takeErrors } from '../../tests/errors';
import { nodeHost } from '../engine/nodeHost';
import { Scope } from '../engine/Scope';
import { GDPlayerEquips, GDServerPlayer, ReqAward } from '../generated/records';
import type { Address } from './addresses';
import { CreateEntity } from './EntityFactory';
import { emitNotify } from './tesselCodecUtils';

let server: Server;
beforeEach(async () => {
  server = await startServer({ rules: testRules });
});
afterEach(() => server.close());

/** How a promise ends, without waiting for it. */
function outcome(promise: Promise<unknown>) {
  const result: { value?: unknown; error?: unknown } = {};
  promise.then(
    (value) => (result.value = value),
    (error) => (result.error = error),
  );
  return result;
}

describe('requests', () => {
  test('the answer comes after the changes that the request has caused', async () => {
    const client = new TestClient();
    const equips = await client.login(server);
    const { transport } = client.tesselManager;
    const pendingAtUpdate: number[] = [];
    transport!.on('notify', () => pendingAtUpdate.push(transport!.pendingRequests.size));
    const seen: [number | undefined, number][] = [];
    const scope = new Scope({});
    scope.watch(
      () => equips.wingPowerLevels.get(0),
      (level) => seen.push([level, equips.wingCrystal.size]),
    );
    server.random.script(0.1, 0.9);
    expect(await equips.requestUpgradeWingPowerLevel(0)).toMatchObject({ success: true });
    expect(equips.wingPowerLevels.get(0)).toBe(2);
    expect(await equips.requestUpgradeWingPowerLevel(0)).toMatchObject({ success: false });
    expect(pendingAtUpdate).toEqual([1, 1, 1, 1]); // the equipment and a new crystal, twice
    // A watcher never sees a level without its crystal.
    expect(seen).toEqual([
      [2, 1],
      [3, 2],
    ]);
    scope.dispose();
  });

  test('the server refuses with an error code, at once also what it does not know', async () => {
    const client = new TestClient();
    const equips = await client.login(server);
    await expect(equips.requestUpgradeWingPowerLevel(9)).rejects.toThrow(new Error('WING_SLOT_CLOSED'));
    await expect(client.global.requestPing()).rejects.toThrow(new Error('UNKNOWN_REQUEST'));
    server.trouble('UpgradeWingPowerLevel', { refused: '' });
    await expect(equips.requestUpgradeWingPowerLevel(0)).rejects.toThrow(new Error('SERVER_ERROR'));
    await expect(equips.requestUpgradeWingPowerLevel(2 ** 40)).rejects.toThrow('Invalid value');
    const stranger = server.addPlayer().get(GDPlayerEquips);
    const unseen = client.tesselManager.getStatelessEntity<GDPlayerEquips>(`GDPlayerEquips#${stranger.id}@GameSpace#1`);
    await expect(unseen.requestUpgradeWingPowerLevel(0)).rejects.toThrow(new Error('UNKNOWN_ENTITY'));
  });

  test.each([
    ['WEB', new Error('NETWORK_ERROR')],
    ['IOS', 'NETWORK_ERROR'],
    ['WECHAT', 'NETWORK_ERROR'],
  ])('on %s a request without answer fails after 10 s, and the session goes on', async (platform, failure) => {
    const equips = await new TestClient(platform).login(server);
    server.trouble('UpgradeWingPowerLevel', { late: 11_000 });
    const late = outcome(equips.requestUpgradeWingPowerLevel(0));
    await nodeHost.advance(9_900);
    expect(late).toEqual({});
    await nodeHost.advance(200);
    expect(late).toEqual({ error: failure });
    await nodeHost.advance(2_000);
    expect(await equips.requestUpgradeWingPowerLevel(0)).toBeTruthy();
    expect(equips.wingPowerLevels.get(0)).toBe(3);
  });

  test('without a connection they fail with an empty error, and reports are dropped', async () => {
    const client = new TestClient();
    await expect(client.global.requestPing()).rejects.toEqual(new Error());
    client.tesselManager.report('A#1@B#1.Say', new ReqAward());
  });

  test('half an answer fails its request alone', async () => {
    const equips = await new TestClient().login(server);
    server.trouble('UpgradeWingPowerLevel', 'damaged');
    const damaged = outcome(equips.requestUpgradeWingPowerLevel(0));
    await expect(equips.requestUpgradeWingPowerLevel(1)).rejects.toThrow('WING_SLOT_CLOSED');
    expect(takeErrors()).toHaveLength(1);
    await nodeHost.advance(10_100);
    expect(damaged.error).toEqual(new Error('NETWORK_ERROR'));
  });
});

describe('a lost connection', () => {
  test('fails what is pending, and the next session goes on with the same entities', async () => {
    const client = new TestClient();
    const manager = client.tesselManager;
    const equips = await client.login(server);
    const lost = vi.fn();
    manager.on('error', lost);

    server.trouble('UpgradeWingPowerLevel', 'lost');
    const pending = outcome(equips.requestUpgradeWingPowerLevel(0));
    await nodeHost.settle();
    expect(pending.error).toEqual(new Error('NETWORK_ERROR'));
    expect(lost).toHaveBeenCalledTimes(1);
    expect(manager.connectedFlag()).toBe(false);
    expect(manager._retryNum).toBe(1);

    await manager.connect(server.url);
    expect(manager._retryNum).toBe(0);
    expect(manager.getEntity(manager.getAddress(equips)!)).toBe(equips);
    expect(manager.connectedFlag()).toBe(true);
  });

  test.each([
    // On native shells a close event alone means nothing; the missing heartbeats end the session.
    { platform: 'WEB', atOnce: true },
    { platform: 'WECHAT', atOnce: true },
    { platform: 'IOS', atOnce: false },
    { platform: 'ANDROID', atOnce: false },
    { platform: 'ANDROID_MIX', atOnce: false },
  ])('is noticed on $platform', async ({ platform, atOnce }) => {
    const client = new TestClient(platform);
    await client.login(server);
    server.disconnect();
    await nodeHost.settle();
    expect(client.tesselManager.connectedFlag()).toBe(!atOnce);
    await nodeHost.advance(12_000);
    expect(client.tesselManager.connectedFlag()).toBe(false);
    expect(client.steps.includes('trans_heartbeatLoop_0')).toBe(!atOnce);
  });

  test('counts once, also when the client itself drops it', async () => {
    const client = new TestClient();
    await client.login(server);
    const lost = vi.fn();
    client.tesselManager.on('error', lost);
    client.tesselManager.reconnect();
    await nodeHost.settle();
    expect([lost.mock.calls.length, client.tesselManager._retryNum]).toEqual([1, 1]);
  });

  test('heartbeats keep a quiet session alive', async () => {
    const client = new TestClient('IOS');
    await client.login(server);
    await nodeHost.advance(60_000, 1000);
    expect(client.tesselManager.connectedFlag()).toBe(true);
  });
});

describe('a connection attempt', () => {
  test.each(['WEB', 'IOS'])('fails on %s when the server turns it away', async (platform) => {
    const { tesselManager } = new TestClient(platform);
    server.maintenance = true;
    await expect(tesselManager.connect(server.url)).rejects.toEqual(new Error());
    server.maintenance = false;
    await tesselManager.connect(server.url);
    expect(tesselManager.connectedFlag()).toBe(true);
  });

  test('fails when no socket can be made', async () => {
    const client = new TestClient();
    await expect(client.tesselManager.connect('no address')).rejects.toEqual(new Error());
    expect(client.steps).toContain('trans_con_4');
    expect(client.tesselManager.transport).toBeUndefined();
  });

  test.each(['WEB', 'IOS'])('fails on %s at once without a network', async (platform) => {
    const { tesselManager } = new TestClient(platform);
    await expect(tesselManager.connect('ws://127.0.0.1:1')).rejects.toEqual(new Error());
  });

  test('fails after 10 s without a handshake; a request made meanwhile never leaves', async () => {
    const client = new TestClient('IOS');
    const silent = { onopen: null, onmessage: null, onclose: null, onerror: null, send() {}, close() {} };
    const openSocket = vi.spyOn(nodeHost, 'openSocket').mockReturnValueOnce(silent);
    const attempt = outcome(client.tesselManager.connect(server.url));
    openSocket.mockRestore();
    const request = outcome(client.global.requestLogin('', ''));
    client.tesselManager.makeHeartbeat();
    await nodeHost.advance(9_900);
    expect(attempt).toEqual({});
    await nodeHost.advance(200);
    expect(attempt.error).toEqual(new Error());
    expect(request.error).toBe('NETWORK_ERROR');
    expect(server.players).toHaveLength(0);
  });
});

describe('entities', () => {
  const address: Address<GDPlayerEquips> = 'GDPlayerEquips#1@GameSpace#1';
  const equipsWith = (...levels: [number, number][]) =>
    make(GDPlayerEquips, { wingPowerLevels: new Map(levels) }).__marshal();

  test('arrive under their address; a getter that looked for one runs again', () => {
    const { tesselManager } = new TestClient();
    const look = vi.fn();
    const scope = new Scope({});
    scope.watch(() => tesselManager.getEntity(address)?.wingPowerLevels.get(7), look);
    tesselManager.onNotify(`${address}.$update$`, equipsWith([7, 1]));
    return Promise.resolve().then(() => {
      expect(look).toHaveBeenCalledWith(1, undefined);
      const entity = tesselManager.getEntity(address)!;
      expect(tesselManager.getAddress(entity)).toBe(address);
      expect(tesselManager.getStatelessEntity(address)).toBe(entity);
      scope.dispose();
    });
  });

  test('keep what a partial update leaves out; a full one drops it', () => {
    const { tesselManager } = new TestClient();
    tesselManager.onNotify(`${address}.$update$`, equipsWith([7, 1], [8, 1]));
    const { wingPowerLevels } = tesselManager.getEntity(address)!;
    tesselManager.onNotify(`${address}.$update$`, equipsWith([7, 2]));
    expect(wingPowerLevels).toEqual(new Map([[7, 2], [8, 1]])); // biome-ignore format: one entry beside the other
    tesselManager.onNotify(`${address}.$update_clean$`, equipsWith([8, 3]));
    expect(wingPowerLevels).toEqual(new Map([[8, 3]]));
  });

  test('of unknown types and damaged updates are dropped', () => {
    const { tesselManager } = new TestClient();
    tesselManager.onNotify('GDNobody#1@GameSpace#1.$update$', new Uint8Array());
    expect(tesselManager.getEntity('GDNobody#1@GameSpace#1')).toBeNull();
    tesselManager.onNotify(`${address}.$update$`, equipsWith([7, 1]).subarray(0, -1));
    expect(takeErrors()).toHaveLength(1);
  });

  test.each(['GDPlayer#a.b@GameSpace#1', 'GDPlayer#1@Game Space#1', 'GDPlayer#1@GameSpace', 'GDPlayer#1', ''])(
    'have no address like "%s"',
    (wrong) => {
      const { tesselManager } = new TestClient();
      const error = vi.spyOn(console, 'error').mockImplementation(() => {});
      tesselManager.onNotify(`${wrong}.$update$`, new Uint8Array());
      expect(error).toHaveBeenCalledWith(`parse notify route failed: ${wrong}.$update$`);
      expect(() => tesselManager.getStatelessEntity(wrong)).toThrow('Invalid address');
      error.mockRestore();
    },
  );
});

describe('notifies', () => {
  /** A room that says something now and then. */
  class GDRoom extends GDServerPlayer {
    declare readonly __notifies: { said: [payload: ReqAward] };
    override __dispatchNotify(method: string, data: Uint8Array) {
      if (method === 'said') emitNotify(this, method, data, ReqAward);
    }
  }

  test('reach the listeners of their entity, after its changes', async () => {
    const client = new TestClient('WEB', (type) => (type === 'GDRoom' ? new GDRoom() : CreateEntity(type)));
    const equips = await client.login(server);
    const room = server.get(GDRoom);
    server.change(() => server.players[0].get(GDPlayerEquips).wingCrystal.set('room', 'GDRoom#server@GameSpace#1'));
    await nodeHost.settle();

    const seen = client.tesselManager.getEntity<GDRoom>(equips.wingCrystal.get('room')!)!;
    const heard: [string, number][] = [];
    const say = (key: string) =>
      server.change(() => {
        server.notify(room, 'said', make(ReqAward, { key }));
        room.level++;
      });
    say('to nobody');
    await nodeHost.settle();
    (seen as any).on('said', ({ key }: ReqAward) => heard.push([key, seen.level]));
    say('hello');
    await nodeHost.settle();
    expect(heard).toEqual([['hello', 2]]);
  });
});

describe("the server's clock", () => {
  test('is known from the first heartbeat on', async () => {
    const client = new TestClient();
    server.clock.set(nodeHost.now() - 2_000);
    await client.tesselManager.connect(server.url);
    await nodeHost.settle();
    expect(client.tesselManager.serverTime).toBe(nodeHost.now() - 2_000);
  });

  test('raises a flag when the device is far off, and lowers it when they agree or after 30 minutes', () => {
    const client = new TestClient();
    const { tesselManager } = client;
    const beat = (offset: number) => tesselManager.onHeartbeat(nodeHost.now() + offset);
    beat(500_000);
    expect(client.saved).toEqual([]); // the switch is off

    client.switches.add('TimeAdjust');
    beat(180_000);
    expect([client.saved, client.timeBansClosed]).toEqual([[], 1]);
    beat(180_001);
    const flaggedAt = nodeHost.now() + 180_001;
    beat(20_000);
    expect([client.saved, tesselManager.lastTimestamp]).toEqual([[flaggedAt], flaggedAt]);
    beat(-10_000);
    expect([client.saved, client.timeBansClosed]).toEqual([[flaggedAt, 0], 2]);

    tesselManager.lastTimestamp = nodeHost.now() - 1_800_001;
    beat(100_000); // too much for a flagged clock, but the flag has aged
    expect([tesselManager.lastTimestamp, client.timeBansClosed]).toEqual([0, 3]);
  });
});
