import { expect, test, vi } from 'vitest';
import { play } from '../../tests/play';
import { nodeHost } from '../engine/nodeHost';
import { send } from '../ui/helpers/send';
import { parseTransportPackage, TransportAction } from './packages';

test('a line that has gone silent is given up, and the player can play on', async () => {
  const game = await play();
  // As when a phone changes its network: nothing gets through any more, either way, and nobody says so.
  const socket = game.app.tesselManager.transport!.socket!;
  socket.onmessage = () => {};
  socket.send = () => {};
  await game.pass(40_000, 100);
  const answer = send(() => game.app.rootModel.player!.requestGetServerTime());
  await game.pass(11_000, 100);
  game.takeComplaints();
  expect(await answer).not.toBeNull();
});

test('who comes back from another app goes on telling the server that he is there', async () => {
  const game = await play();
  await game.pass(5000, 100);
  nodeHost.stall(15_000);
  await game.pass(1000);
  const sent = vi.spyOn(game.app.tesselManager.transport!.socket!, 'send');
  await game.pass(60_000, 100);
  const kinds = sent.mock.calls.map(([frame]) => parseTransportPackage(frame).action);
  expect(kinds).toContain(TransportAction.Heartbeat);
});

test('an answer that has come while the phone slept counts', async () => {
  const game = await play();
  const socket = game.app.tesselManager.transport!.socket!;
  const hear = socket.onmessage!;
  const arrived: (Uint8Array | string)[] = [];
  socket.onmessage = (data) => void arrived.push(data);
  const answer = send(() => game.app.rootModel.player!.requestGetServerTime());
  await nodeHost.settle();
  nodeHost.stall(15_000);
  // When it wakes, its timers may run first.
  await game.pass(1);
  socket.onmessage = hear;
  for (const data of arrived) hear(data);
  await game.pass(100);
  game.takeComplaints();
  expect(await answer).not.toBeNull();
});

test('the same request goes once, but again after one that says something else', async () => {
  const game = await play();
  const request = vi.spyOn(game.app.tesselManager.transport!, 'request');
  const player = game.app.rootModel.player!;
  const save = (value: string) => player.requestUpdateClientSave(new Map([['x', value]]));
  const saves = [save('on'), save('on'), save('off'), save('on')];
  const ends = await Promise.allSettled(saves);
  // Who comes second is told so.
  expect(ends.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled', 'fulfilled']);
  const saved = request.mock.calls.filter(([route]) => route.includes('UpdateClientSave'));
  expect([saved.length, player.clientSave.get('x')]).toEqual([3, 'on']);
});
