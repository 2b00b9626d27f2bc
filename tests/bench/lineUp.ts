// How long the script of a frame takes while a full line-up appears, and when all in it stand.
import './onNode';
import { stage } from '../../src/engine';
import { askForPlayer } from '../../src/features/profile/lookAtPlayer';
import { lineUp } from '../../src/features/turntable/stages/lineUp';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { FRAME, timeFrames } from './frames';
import { quantile } from './quantile';

const ROUNDS = 12;
const FRAMES = 600;
/** The first one with three monsters, each with a pet. */
const STAGE = 7;

/** Milliseconds of script. */
export async function benchLineUp(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ level: 60, mainTasks: 999, treasureHunt: 'run', pets: { 0: 90200004 } });

  const { staticConfig, turntableGameManager: manager } = app;
  const members = manager.gdTurntableTeamMemberArr(manager.getGDTurntableTeam());
  const hunters = await Promise.all(
    members.map(async ({ playerId, teamPos }) => ({ seat: teamPos, details: (await askForPlayer(app, playerId))! })),
  );
  const customsData = staticConfig.getTreasureHunterLevelConfigById(STAGE)!;
  const battleTargetMap = lineUp(app, hunters, customsData);

  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const appearing: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const panel = await app.guiManager.pushPanel('UITurntableGameLookCustoms', { battleTargetMap, customsData });
    for (let frame = 0; frame < 30; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      // All that follows from the frame.
      await new Promise((resolve) => setImmediate(resolve));
      appearing[frame] = Math.min(appearing[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
    panel?.onBtnClosedClick();
    await pass(100);
  }

  await app.guiManager.pushPanel('UITurntableGameLookCustoms', { battleTargetMap, customsData });
  await pass(2000);
  const standing = timeFrames(FRAMES);
  await end();
  return {
    'line-up of 12 appears, slowest frame, ms': Math.max(...appearing),
    'line-up of 12 stands, 99 of 100 frames, ms': quantile(standing, 0.99),
  };
}
