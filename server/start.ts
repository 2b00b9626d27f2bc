import { type Host, host } from '../src/engine/host';
import serverRules from '../src/generated/serverRules';
import { machineTime, type Time } from './Clock';
import { loadGameData } from './gameData';
import { Server, type ServerOptions } from './Server';

/**
 * Starts a local game server of its own: with its own clock, luck, accounts and players.
 * In a test it lives in the test's time, elsewhere in the machine's.
 */
export async function startServer({ port = 0, ...options }: Partial<ServerOptions> & { port?: number } = {}) {
  const { staticConfig, dynamicVersion } = await loadGameData();
  const time = host ? timeAround(host) : machineTime;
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

/** The time that a test owns, also while the client's clock is set wrong. */
function timeAround(host: Host): Time {
  const begin = host.now() - host.uptime();
  return {
    now: () => begin + host.uptime(),
    setTimeout: (run, ms) => host.setTimeout(run, ms),
    clearTimeout: (timer) => host.clearTimeout(timer),
  };
}
