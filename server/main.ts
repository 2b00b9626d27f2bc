// The local game server by itself, as `npm start` runs it.
import { startServer } from './start';

const server = await startServer({ port: Number(process.env.GAME_PORT ?? 8081) });
console.log(`game server: ${server.url}`);
