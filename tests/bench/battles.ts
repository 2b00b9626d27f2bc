// How long the script of a frame takes while six fight against six.
import './onNode';
import { Debuger } from '../../src/app/Debuger';
import { stage } from '../../src/engine';
import { default as samples } from '../../src/features/battles/battles.gallery';
import { GameApplication } from '../../src/game/GameApplication';
import { openFirstScene } from '../../src/game/LaunchFirst';
import { endClient } from '../client';
import { pass } from '../player';

const FRAME = 1 / 60;
const ROUNDS = 5;

/** Milliseconds of script in a typical frame, and in the slowest but one of a hundred. */
export async function benchBattles(): Promise<Record<string, number>> {
  Debuger.LogContent = () => {};

  const { instance: former } = GameApplication;
  const scene = await openFirstScene();
  const isThere = () =>
    GameApplication.instance !== former && GameApplication.instance.guiManager.getPanels().length > 0;
  while (!isThere()) await pass(50);
  const game = GameApplication.instance;
  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const times: number[] = [];
  const { random } = Math;
  Math.random = () => 0.5;
  for (let round = 0; round < ROUNDS; round++) {
    const panel = (await samples['battle, six a side'](game))!;
    while (panel.battleTeamMap.size < 12) await pass(50);
    for (let frame = 0; !panel.isOver; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      // With all that was waiting for it.
      await new Promise((resolve) => setImmediate(resolve));
      times[frame] = Math.min(times[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
    game.guiManager.closeAllPanel();
  }
  Math.random = random;
  endClient([scene]);
  times.sort((a, b) => a - b);
  return {
    'fight of six against six, typical frame, ms': times[times.length >> 1],
    'fight of six against six, 99 of 100 frames, ms': times[Math.floor(times.length * 0.99)],
  };
}
