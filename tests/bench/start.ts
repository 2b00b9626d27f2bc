// How much work the client has until the player can log in.
// By hand: npx tsx tests/bench/start.ts
import '../../src/engine/nodeCanvas';
import { fileURLToPath } from 'node:url';

/** Milliseconds of the game's time that the way there may take. */
const PATIENCE = 10_000;
/** Between two looks at whether the player is there. */
const STEP = 50;

/**
 * Milliseconds of processor time from the first scene to the login panel, once the scripts are loaded: waiting doesn't
 * count, nor what else a busy machine does. Only the first time in a run tells what a player waits for.
 */
export async function benchStart(): Promise<Record<string, number>> {
  const { setHost } = await import('../../src/engine/host');
  const { nodeHost } = await import('../../src/engine/nodeHost');
  setHost(nodeHost);
  const { endClient } = await import('../client');
  const { Debuger } = await import('../../src/app/Debuger');
  const { GameApplication } = await import('../../src/game/GameApplication');
  const { openFirstScene } = await import('../../src/game/LaunchFirst');
  const { UILogin } = await import('../../src/features/login/UILogin');
  const { pass } = await import('../player');
  Debuger.LogContent = () => {};
  const isThere = () => GameApplication.instance?.guiManager.getPanels().some((panel) => panel instanceof UILogin);

  const before = process.cpuUsage();
  const scene = await openFirstScene();
  for (let waited = 0; !isThere(); waited += STEP) {
    if (waited > PATIENCE) throw new Error('The client does not get to its login panel');
    await pass(STEP);
  }
  const { user, system } = process.cpuUsage(before);
  endClient([scene]);
  return { 'start to the login panel, ms': (user + system) / 1000 };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchStart());
  process.exit();
}
