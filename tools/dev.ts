// npm start: the local game server and the client, both following the sources.
// npm start -- --still: neither starts again when a source changes.
import { spawn } from 'node:child_process';
import { type AddressInfo, createServer as listen } from 'node:net';
import { createServer } from 'vite';

// The configuration runs under tsx, which needs no file extensions.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';
// Whoever tries the game reads it in his own language.
process.env.VITE_LANGUAGES ??= 'on';
const PORT = Number(process.env.PORT ?? 5173);
const GAME_PORT = await freePort();

const isStill = process.argv.includes('--still');

const watch = isStill ? [] : ['watch', '--clear-screen=false', '--include=src/generated/gameData.json'];
const server = ['node_modules/tsx/dist/cli.mjs', ...watch, 'server/main.ts'];
const game = spawn(process.execPath, server, { stdio: 'inherit', env: { ...process.env, GAME_PORT: `${GAME_PORT}` } });
process.on('exit', () => game.kill());
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

// The page reaches the game through its own address, so a phone in the same network can play too.
const proxy = {
  '/ws': { target: `ws://127.0.0.1:${GAME_PORT}`, ws: true },
  '/reports': `http://127.0.0.1:${GAME_PORT}`,
};
const client = await createServer({
  server: { port: PORT, host: true, proxy, ...(isStill && { hmr: false, watch: null }) },
});
await client.listen();
client.printUrls();

/** A port that nobody listens on. The game server keeps it when it starts again. */
function freePort() {
  return new Promise<number>((resolve) => {
    const probe = listen().listen(0, '127.0.0.1', () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => resolve(port));
    });
  });
}
