import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocketServer } from 'ws';
import { NodeHost } from './nodeHost';

test('timers and frames run in the order of their times, and only when the time moves', async () => {
  const host = new NodeHost();
  const start = host.now();
  const log: string[] = [];
  const note = (what: string) => log.push(`${what}@${host.now() - start}`);
  const frame = () => {
    note('frame');
    host.requestFrame(frame);
  };
  host.requestFrame(frame);
  host.setTimeout(() => note('late'), 40);
  host.setTimeout(() => host.setTimeout(() => note('chained'), 10), 10);
  host.clearTimeout(host.setTimeout(() => note('cancelled'), 5));
  await new Promise((resolve) => setImmediate(resolve));
  expect(log).toEqual([]);
  await host.advance(45);
  expect(log).toEqual(['frame@17', 'chained@20', 'frame@33', 'late@40']);
  log.length = 0;
  await host.advance(1000);
  expect(log).toHaveLength(60);
  expect(host.now() - start).toBe(1045);
});

test('what a server answers is there before the time goes on', async () => {
  const host = new NodeHost();
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  server.on('connection', (socket) => {
    socket.on('message', (data: Buffer) => {
      socket.send(Uint8Array.of(data[0] + 1));
      // Pushed by a timer of the server, which lives in the same time.
      host.setTimeout(() => socket.send('pushed'), 50);
    });
  });
  await new Promise((resolve) => server.on('listening', resolve));

  const heard: unknown[] = [];
  const socket = host.openSocket(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`);
  socket.onopen = () => socket.send(Uint8Array.of(1));
  // Three rounds of question and answer within one moment.
  socket.onmessage = (data) => {
    heard.push(data);
    if (typeof data !== 'string' && data[0] < 4) socket.send(data);
  };
  socket.onclose = () => heard.push('closed');
  await host.advance(1);
  expect(heard).toEqual([Uint8Array.of(2), Uint8Array.of(3), Uint8Array.of(4)]);
  await host.advance(60);
  expect(heard.slice(3)).toEqual(['pushed', 'pushed', 'pushed']);

  for (const client of server.clients) client.terminate();
  await host.settle();
  expect(heard.at(-1)).toBe('closed');
  server.close();
});

test('a refused connection closes', async () => {
  const host = new NodeHost();
  const socket = host.openSocket('ws://127.0.0.1:1');
  const heard: string[] = [];
  socket.onerror = () => heard.push('error');
  socket.onclose = () => heard.push('close');
  await host.settle();
  expect(heard).toEqual(['error', 'close']);
});

test('built files are fetched as from the web server, and have arrived when the time goes on', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'public-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  await writeFile(join(folder, 'names.json'), '{"name":"红"}');
  const host = new NodeHost(folder);
  let name = '';
  host
    .fetch('/names.json?v=2')
    .then((answer) => answer.json())
    .then((json) => {
      name = json.name;
    });
  await host.settle();
  expect(name).toBe('红');
  expect((await host.fetch('/bundles/none/index.json')).status).toBe(404);
});
