// The local game server by itself, as `npm start` runs it.
import { createServer } from 'node:net';
import { startServer } from './start';

const { GAME_PORT = 8081, GAME_WORDS_PORT, GAME_START = '{}' } = process.env;
const server = await startServer({ port: Number(GAME_PORT), start: JSON.parse(GAME_START) });
console.log(`game server: ${server.url}`);

// What is typed into `npm start` arrives here.
if (GAME_WORDS_PORT) {
  createServer((socket) => {
    socket.on('data', (line) => console.log(server.hear(String(line))));
    socket.on('error', () => {});
  }).listen(Number(GAME_WORDS_PORT), '127.0.0.1');
}
