import { addressOf, on, onLogin, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import type { EMFunctionType } from '../../app/EMFunctionType';
import { GEAR_SLOTS } from '../../features/equipment/gear';
import { GDMainTaskInfo, GDPlayer, GDPlayerBaseInfo, GDPlayerEquips } from '../../generated/records';
import { give } from '../../items/items.server';
import { isChapterCleared } from '../../net/player.server';
import { describeTask, type MainTaskKind } from './mainTask.data';

declare global {
  interface PlayerStart {
    /** Main tasks completed, from the first one on. */
    mainTasks?: number;
  }
  interface PlayerEvents {
    openBox: [count: number];
    /** He can use a function from now on. */
    unlocked: [type: EMFunctionType];
  }
}

/** Where the player stands. Opened boxes are counted from the task's beginning instead. */
const STANDING: Partial<Record<MainTaskKind, (player: Player) => number>> = {
  wear: (player) => [...player.get(GDPlayerEquips).equips.keys()].filter((slot) => GEAR_SLOTS.includes(slot)).length,
  level: (player) => player.get(GDPlayerBaseInfo).level,
  boxLevel: (player) => player.get(GDPlayerBaseInfo).boxLevel,
  chapter: (player) => player.server.config.ChapterConfigList.filter(({ id }) => isChapterCleared(player, id)).length,
};

export default [
  onNewPlayer((player, { mainTasks = 0 }) => {
    const info = player.get(GDMainTaskInfo);
    player.get(GDPlayer).mainTaskInfo = addressOf(info);
    for (const { id } of player.server.config.MainTaskConfigList.slice(0, mainTasks)) {
      info.completedMainTasks.set(id, true);
    }
    beginNext(player);
    for (const id of info.completedMainTasks.keys()) unlock(player, id);
  }),

  veteran({ mainTasks: 10_000 }),

  on('begun', updateMainTask),
  on('levelUp', updateMainTask),
  on('wear', updateMainTask),
  on('boxLevelUp', updateMainTask),
  onLogin(updateMainTask),

  on('openBox', (player, count) => {
    const info = player.get(GDMainTaskInfo);
    if (taskOf(player)?.kind === 'openBox') info.progress = Math.min(info.progress + count, info.request);
    updateMainTask(player);
  }),

  serve(GDMainTaskInfo, {
    GetAward(player, _request, response, info) {
      const task = taskOf(player) ?? refuse('NOT_READY');
      if (info.progress < info.request) refuse('NOT_READY');
      info.completedMainTasks.set(task.id, true);
      response.awards = give(player, task.reward);
      beginNext(player);
      unlock(player, task.id);
      updateMainTask(player);
    },
  }),
];

function unlock(player: Player, taskId: number) {
  for (const type of player.server.config.getMainTaskConfigById(taskId)!.unlock) player.emit('unlocked', type);
}

/** To be called when something has changed that a main task may ask for. */
export function updateMainTask(player: Player) {
  const info = player.get(GDMainTaskInfo);
  const task = taskOf(player);
  const standing = task && STANDING[task.kind];
  if (standing) info.progress = Math.min(standing(player), info.request);
}

function taskOf(player: Player) {
  return player.server.config.getMainTaskConfigById(player.get(GDMainTaskInfo).mainTaskId);
}

function beginNext(player: Player) {
  const info = player.get(GDMainTaskInfo);
  const next = player.server.config.MainTaskConfigList.find(({ id }) => !info.completedMainTasks.get(id));
  info.mainTaskId = next?.id ?? 0;
  if (!next) return;
  info.progress = 0;
  info.request = next.targetValue1;
  [info.desc, info.desc_c] = describeTask(next.kind, next.targetValue1);
  info.reward = new Map(next.reward);
  info.guideIndex = next.guide;
}
