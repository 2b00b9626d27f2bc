import { afterEach, expect, test, vi } from 'vitest';
import type { Server } from '../../server';
import { startServer } from '../../server/start';
import { TestClient, testRules } from '../../server/testClient';
import { nodeHost } from '../engine/nodeHost';
import { parseTransportPackage, TransportAction } from './packages';

let server: Server;
afterEach(() => server.close());

test('packages are numbered and acknowledged; heartbeats take no number', async () => {
  server = await startServer({ rules: testRules });
  const sent: [action: string, seq: number, isAcknowledged: boolean][] = [];
  const client = new TestClient();
  const openSocket = vi.spyOn(nodeHost, 'openSocket').mockImplementationOnce((url) => {
    const socket = nodeHost.openSocket(url);
    const send = socket.send.bind(socket);
    socket.send = (frame) => {
      const { action, ack, seq, payload } = parseTransportPackage(frame);
      sent.push([TransportAction[action], seq, ack === client.tesselManager.transport!.sSeq]);
      if (action === TransportAction.Handshake) expect([ack, ...payload]).toEqual(new Array(38).fill(0));
      send(frame);
    };
    return socket;
  });

  const equips = await client.login(server);
  client.tesselManager.makeHeartbeat();
  await equips.requestUpgradeWingPowerLevel(0);
  await nodeHost.advance(7_000);
  await equips.requestUpgradeWingPowerLevel(0);
  expect(sent).toEqual([
    ['Handshake', 0, true],
    ['Request', 1, true],
    ['Heartbeat', 1, true],
    ['Request', 2, true],
    ['Heartbeat', 2, true],
    ['Request', 3, true],
  ]);
  expect(client.tesselManager.transport!.sSeq).toBeGreaterThan(5);
  openSocket.mockRestore();
});
