// How much work the client has until the player can log in.
import './onNode';
import { Debuger } from '../../src/app/Debuger';
import { UILogin } from '../../src/features/login/UILogin';
import { GameApplication } from '../../src/game/GameApplication';
import { openFirstScene } from '../../src/game/LaunchFirst';
import { endClient } from '../client';
import { pass } from '../player';

/** Milliseconds of the game's time that the way there may take. */
const PATIENCE = 10_000;
/** Between two looks at whether the player is there. */
const STEP = 50;

/**
 * Milliseconds of processor time from the first scene to the login panel, once the scripts are loaded: waiting doesn't
 * count, nor what else a busy machine does. Only the first time in a run tells what a player waits for.
 */
export async function benchStart(): Promise<Record<string, number>> {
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
