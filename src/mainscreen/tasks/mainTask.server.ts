import { addressOf, onAny, onLogin, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import { EMFunctionType } from '../../app/EMFunctionType';
import { isStuck } from '../../features/battles/chapters/chapters.server';
import { GEAR_SLOTS } from '../../features/equipment/gear';
import { Ropes } from '../../features/home/Ropes';
import {
  EMEquipSlot,
  GDMainTaskInfo,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
  GDWildBossInfo,
} from '../../generated/records';
import { give } from '../../items/items.server';
import { isChapterCleared } from '../../net/player.server';
import { EMGuide } from '../guide/guide.data';
import { describeTask, GET_CHESTS, GET_STRONGER, type MainTaskKind } from './mainTask.data';

declare global {
  interface PlayerStart {
    /** Main tasks completed, from the first one on. */
    mainTasks?: number;
  }
  interface PlayerEvents {
    /** He can use a function from now on. */
    unlocked: [type: EMFunctionType];
  }
}

/** Where the player stands. Of all other kinds it is counted how often they have happened. */
const STANDING: Partial<Record<MainTaskKind, (player: Player) => number>> = {
  beatBoss: (player) => player.get(GDWildBossInfo).progress,
  mount: (player) => Number(player.get(GDPlayerEquips).equips.has(EMEquipSlot.Mounts)),
  stage: (player) => [...player.get(GDPlayer).chapters.values()].reduce((sum, one) => sum + one.defeatedMonster, 0),
  wear: (player) => [...player.get(GDPlayerEquips).equips.keys()].filter((slot) => GEAR_SLOTS.includes(slot)).length,
  level: (player) => player.get(GDPlayerBaseInfo).level,
  boxLevel: (player) => player.get(GDPlayerBaseInfo).boxLevel,
  chapterReward: (player) => [...player.get(GDPlayer).chapters.values()].filter(({ rewardGot }) => rewardGot).length,
  chapter: (player) => player.server.config.ChapterConfigList.filter(({ id }) => isChapterCleared(player, id)).length,
};

/** These are done by winning on the stages of the adventure. */
const FOUGHT_FOR: readonly MainTaskKind[] = ['stage', 'chapter'];

/** These tell how often at once. */
const COUNTED: readonly (keyof PlayerEvents)[] = ['openBox', 'catchFish'];

/** How often each event has happened to the player, so that nobody has to do a first thing twice. */
class Deeds {
  readonly counts = new Map<string, number>();
}

export default [
  onNewPlayer((player, { mainTasks = 0 }) => {
    const info = player.get(GDMainTaskInfo);
    player.get(GDPlayer).mainTaskInfo = addressOf(info);
    for (const { id, kind, targetValue1 } of player.server.config.MainTaskConfigList.slice(0, mainTasks)) {
      info.completedMainTasks.set(id, true);
      player.get(Deeds).counts.set(kind, targetValue1);
    }
    beginNext(player);
    for (const id of info.completedMainTasks.keys()) unlock(player, id);
  }),

  veteran({ mainTasks: 10_000 }),

  onLogin(updateMainTask),

  onAny((player, event, [times]) => {
    const { counts } = player.get(Deeds);
    counts.set(event, (counts.get(event) ?? 0) + (COUNTED.includes(event) ? Number(times) : 1));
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

function updateMainTask(player: Player) {
  const info = player.get(GDMainTaskInfo);
  const task = taskOf(player);
  if (!task) return;
  info.progress = Math.min(progressIn(player, task.kind), info.request);
  const isDone = info.progress === info.request;
  // Whoever was beaten isn't sent into the same fight again before he can win it.
  const isSentToChests = !isDone && FOUGHT_FOR.includes(task.kind) && isStuck(player);
  const words = hasChests(player) ? GET_STRONGER : GET_CHESTS;
  [info.desc, info.desc_c] = isSentToChests ? words : describeTask(task.kind, task.targetValue1);
  const guide = isSentToChests || task.kind === 'openBox' ? wayToChests(player, task.guide) : task.guide;
  // Nobody has to be led to what he has done, or only waits for.
  const isWaiting = [EMGuide.Home, EMGuide.HomeBoxes].includes(guide) && !hasFreeWorker(player);
  info.guideIndex = isDone || isWaiting ? 0 : guide;
}

const hasChests = (player: Player) =>
  player.get(GDPlayerBaseInfo).boxCount > 0 || Boolean(player.get(GDPlayerItems).tempEquipId);

/** To the next chest, or to where more of them can be had. */
function wayToChests(player: Player, taskGuide: EMGuide) {
  if (!hasChests(player)) return hasUnlocked(player, EMFunctionType.Home) ? EMGuide.HomeBoxes : EMGuide.BuyBoxes;
  // A piece that waits comes before more chests.
  const isAutomatic = taskGuide === EMGuide.AutomaticBoxes && !player.get(GDPlayerItems).tempEquipId;
  return isAutomatic ? taskGuide : EMGuide.OpenBox;
}

function hasUnlocked(player: Player, type: EMFunctionType) {
  const { completedMainTasks } = player.get(GDMainTaskInfo);
  const task = player.server.config.MainTaskConfigList.find(({ unlock }) => unlock.includes(type));
  return !task || (completedMainTasks.get(task.id) ?? false);
}

const hasFreeWorker = (player: Player) => player.server.get(Ropes).freeWorkers(player).length > 0;

function progressIn(player: Player, kind: MainTaskKind) {
  return STANDING[kind]?.(player) ?? player.get(Deeds).counts.get(kind) ?? 0;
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
  info.reward = new Map(next.reward);
}
