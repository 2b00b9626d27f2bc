// How long the script of a frame takes on the map of the guild battle with everybody at work there, dragged and at rest.
import './onNode';
import { fileURLToPath } from 'node:url';
import { addressOf } from '../../server';
import type { Row } from '../../src/app/data';
import { stage } from '../../src/engine';
import { nodeHost } from '../../src/engine/nodeHost';
import { GuildBattles } from '../../src/features/guild/battle/GuildBattles';
import { GDUserInfo, EMGuildBattlePlayerStatusType as Status } from '../../src/generated/records';
import type { StaticConfig } from '../../src/net/StaticConfig';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { quantile } from './quantile';
import { workTime } from './workTime';

const FRAME = 1 / 60;
/** There and back. */
const FRAMES = 240;
const ROUNDS = 8;
/** Units a frame: a fast finger. */
const STEP = 25;
/** Frames from one visit to the next. */
const VISIT = 15;
/** Pixels of a laptop's window, where most of the map is in view. */
const SCREEN = [1280, 720] as const;
/** Row of GuildBattleRes: a wheat field. */
const FIELD = 1_011_101;

/** The operator's map may have as many grounds as cells. */
function splitGrounds(config: StaticConfig) {
  const cells = config.GuildBattleGroundConfigList.flatMap((ground) =>
    Array.from({ length: ground.width * ground.height }, (_, cell): Row<'GuildBattleGround'> => {
      const line = ground.line + Math.floor(cell / ground.width);
      const column = ground.column + (cell % ground.width);
      const id = 100 * line + column;
      const sideSlots = [id - 100, id + 100, id - 1, id + 1];
      // Only the first one is a hall or a stronghold; the others are fields.
      const resId = cell > 0 && ground.width > 2 ? FIELD : ground.resId;
      return { ...ground, id, line, column, width: 1, height: 1, resId, sideSlots };
    }),
  );
  const ids = new Set(cells.map(({ id }) => id));
  const rows = cells.map((cell) => ({ ...cell, sideSlots: cell.sideSlots.filter((id) => ids.has(id)) }));
  const byId = new Map(rows.map((row) => [row.id, row]));
  Object.assign(config, {
    GuildBattleGroundConfigList: rows,
    GuildBattleGroundConfigMap: byId,
    getGuildBattleGroundConfigById: (id: number) => byId.get(id),
  });
}

/** Milliseconds of script in a frame: with the grounds of the game's own map, or with one for each cell. */
export async function benchGuildBattle(isSplit = false): Promise<Record<string, number>> {
  const { app, end, server } = await enterGame({ guildBattle: 'matched' });
  if (isSplit) for (const config of new Set([server.config, app.staticConfig])) splitGrounds(config);
  const { gbMapManager: map, guiManager } = app;
  const { height, width } = stage.root;
  stage.resize(...SCREEN);
  await pass(75_000, 1000);
  await map.reqEnterBattle();
  await pass(8000);
  const view = guiManager.findPanel('UIGuildBattleMap')!.map;
  // The worst case: no fog, and somebody at work on every ground.
  const [field] = server.get(GuildBattles).fields.values();
  const [worker] = field.parties[1].players.values();
  server.change(() => {
    const end = server.clock.now() + 600_000;
    // Nobody comes to drive them out.
    for (const { players } of field.parties)
      for (const one of players.values()) field.memberOf(one).status = Status.None;
    for (const slot of field.slots.values()) {
      for (const { explore } of field.parties) explore.openSlots.set(slot.slotId, true);
      Object.assign(slot, { playerInfo: addressOf(worker.get(GDUserInfo)), guildId: field.parties[1].info.id });
      slot.monsterIds.clear();
      if (slot.curStore > 0) slot.collectEndAt = end;
      else slot.brokenEndAt = end;
    }
  });
  await pass(2000);

  const { timestamps } = app.timerManager;
  const grounds = [...view.itemMap.keys()];
  /** Somebody comes to a ground, or leaves it. */
  const visit = (frame: number) => {
    const slot = map.getGroundInfo(grounds[frame % grounds.length])!;
    slot.guildId = slot.guildId ? '' : field.parties[1].info.id;
  };

  let cells = 0;
  let late = 0;
  /** Times of frames in which the map moves by so many units: others, and those in which a second begins. */
  const run = async (step: number) => {
    // Frame by frame, each as fast as in the round that disturbed it least.
    const frames: number[] = [];
    const seconds: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      for (let frame = 0; frame < FRAMES; frame++) {
        const way = -300 - step * Math.min(frame, FRAMES - frame);
        const start = workTime();
        const { second } = timestamps;
        nodeHost.stall(1000 * FRAME);
        if (frame % VISIT === 0) visit(frame);
        if (step) view.setMapPositon({ x: way, y: way });
        stage.step(FRAME);
        await Promise.resolve();
        await Promise.resolve();
        const time = workTime() - start;
        if (timestamps.second !== second) seconds.push(time);
        else frames[frame] = Math.min(frames[frame] ?? Number.POSITIVE_INFINITY, time);
        // The first round begins with a leap.
        if (round > 0) late = Math.max(late, [...map.activeItemSet].filter((id) => !view.itemMap.has(id)).length);
      }
      cells = Math.max(cells, view.itemMap.size);
    }
    const known = frames.filter((time) => time !== undefined);
    return { typical: quantile(known, 0.5), most: quantile(known, 0.99), second: quantile(seconds, 0.5) };
  };
  const dragged = await run(STEP);
  const resting = await run(0);
  const working = [...view.itemMap.values()].filter(({ aniNode }) => aniNode.active).length;
  if (working < view.itemMap.size / 2) throw new Error(`Only ${working} of ${view.itemMap.size} grounds have work`);
  await end();
  stage.resize(width, height);
  const name = isSplit ? 'guild battle of small grounds' : 'guild battle';
  return {
    [`${name}, grounds on the map at once`]: cells,
    [`${name}, grounds that come late`]: late,
    [`${name} dragged, typical frame, ms`]: dragged.typical,
    [`${name} dragged, 99 of 100 frames, ms`]: dragged.most,
    [`${name} dragged, a new second, ms`]: dragged.second,
    [`${name} at rest, 99 of 100 frames, ms`]: resting.most,
    [`${name} at rest, a new second, ms`]: resting.second,
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log({ ...(await benchGuildBattle()), ...(await benchGuildBattle(true)) });
  process.exit();
}
