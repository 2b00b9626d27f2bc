// How long the script of a frame takes while the map of the guild battle is dragged, everybody at work on it.
// By hand: npx tsx tests/bench/guildBattle.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';

const FRAME = 1 / 60;
/** There and back. */
const FRAMES = 240;
const ROUNDS = 8;
/** Units a frame: a fast finger. */
const STEP = 25;

/** Milliseconds of script in a frame, and until the whole screen is there. */
export async function benchGuildBattle(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ guildBattle: 'battle' });
  const { stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  const { gbMapManager: map, guiManager } = app;
  await pass(500);
  await map.reqEnterBattle();
  await pass(8000);
  const screen = guiManager.getPanels().find((panel) => panel.constructor.name === 'UIGuildBattleMap');
  if (!screen) throw new Error('The map is not open');
  const view = (
    screen as unknown as { map: import('../../src/features/guild/battle/map/GuildBattleMapView').GuildBattleMapView }
  ).map;
  // The worst case: nothing is hidden, and there is work everywhere.
  map.godView = true;
  const { openSlots } = app.tesselManager.getEntity(map.gbGroundInfo!.guildsExplore.get(map.selfGuildId))!;
  for (const { id } of map.getMapList) {
    openSlots.set(id, true);
    const slot = map.getGroundInfo(id)!;
    slot.collectEndAt = app.timerManager.timestamps.second + 600_000;
    slot.playerInfo = app.rootModel.player!.userInfo;
  }
  await pass(2000);

  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (let frame = 0; frame < FRAMES; frame++) {
      const way = -300 - STEP * Math.min(frame, FRAMES - frame);
      const start = performance.now();
      view.setMapPositon({ x: way, y: way });
      stage.step(FRAME);
      await Promise.resolve();
      frames[frame] = Math.min(frames[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
  }
  const cells = view.itemMap.size;
  await end();
  frames.sort((a, b) => a - b);
  return {
    'guild battle, grounds in view': cells,
    'guild battle dragged, typical frame, ms': frames[FRAMES >> 1],
    'guild battle dragged, 99 of 100 frames, ms': frames[Math.floor(FRAMES * 0.99)],
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchGuildBattle());
  process.exit();
}
