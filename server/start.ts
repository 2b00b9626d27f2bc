import { host } from '../src/engine/host';
import serverRules from '../src/generated/serverRules';
import { machineTime } from './Clock';
import { loadGameData } from './gameData';
import { Server, type ServerOptions } from './Server';

/**
 * Starts a local game server of its own: with its own clock, luck, accounts and players.
 * In a test it lives in the test's time, elsewhere in the machine's.
 */
export async function startServer({ port = 0, ...options }: Partial<ServerOptions> & { port?: number } = {}) {
  const { staticConfig, dynamicVersion } = await loadGameData();
  const time = host ?? machineTime;
  const server = new Server({
    rules: serverRules,
    config: staticConfig,
    dynamicVersion,
    time,
    seed: time.now(),
    start: {},
    ...options,
  });
  await server.listen(port);
  return server;
}
