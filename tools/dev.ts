// npm start: the local game server and the client, both following the sources. Words for the server can be typed.
// npm start -- veteran: new players begin with every function unlocked and plenty of everything.
// npm start -- --host: others in the same network can play too.
// npm start -- --still: neither starts again when a source changes.
import { spawn } from 'node:child_process';
import { type AddressInfo, connect, createServer as listen } from 'node:net';
import { createInterface } from 'node:readline';
import { createServer } from 'vite';
import { client } from './client';

// Whoever tries the game reads it in his own language.
process.env.VITE_LANGUAGES ??= 'on';
const PORT = Number(process.env.PORT ?? 5173);
const GAME_PORT = await freePort();
const GAME_WORDS_PORT = await freePort();

const has = (word: string) => process.argv.includes(word);

const watch = has('--still') ? [] : ['watch', '--clear-screen=false', '--include=src/generated/gameData.json'];
const game = spawn(process.execPath, ['node_modules/tsx/dist/cli.mjs', ...watch, 'server/main.ts'], {
  // It would start anew at every Return, and its players would be gone.
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    ...process.env,
    GAME_PORT: `${GAME_PORT}`,
    GAME_WORDS_PORT: `${GAME_WORDS_PORT}`,
    GAME_START: JSON.stringify({
      isVeteran: has('veteran'),
      activities: has('veteran') ? 'all' : 'inTurn',
      fireworks: [7 * 86_400, 86_400],
    }),
  },
});
process.on('exit', () => game.kill());
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

createInterface({ input: process.stdin }).on('line', (line) => {
  if (!line.trim()) return;
  const socket = connect(GAME_WORDS_PORT, '127.0.0.1', () => socket.end(line));
  socket.on('error', () => console.error('The game server is still starting.'));
});

// The page reaches the game through its own address, so a phone in the same network can play too.
const proxy = {
  '/ws': { target: `ws://127.0.0.1:${GAME_PORT}`, ws: true },
  '/game/gallery': `http://127.0.0.1:${GAME_PORT}`,
  '/reports': `http://127.0.0.1:${GAME_PORT}`,
  '/verification': `http://127.0.0.1:${GAME_PORT}`,
};
const page = await createServer({
  ...client,
  server: { port: PORT, host: has('--host'), proxy, ...(has('--still') && { hmr: false, watch: null }) },
});
await page.listen();
page.printUrls();

/** A port that nobody listens on. The game server keeps it when it starts again. */
function freePort() {
  return new Promise<number>((resolve) => {
    const probe = listen().listen(0, '127.0.0.1', () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => resolve(port));
    });
  });
}
