import { addressOf, make, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import {
  GDEquipProperty,
  GDGloryInfo,
  GDGloryTask,
  GDPlayer,
  GDPlayerBaseInfo,
  GDUserInfo,
} from '../../generated/records';
import { updateProperties } from '../../net/player.server';
import { GEAR_SLOTS } from '../equipment/gear';
import { describeGloryTask, type GloryTaskKind, levelAttributes, RANKS, rankOf, TOP_GLORY } from './glory.data';

declare global {
  interface PlayerEvents {
    /** He has claimed what a task of his handbook brings. */
    claimGlory: [];
  }
  interface PlayerStart {
    /** His glory level; the tasks of those before are done. */
    glory?: number;
  }
}

export default [
  onNewPlayer((player, { glory = 0 }) => {
    const info = player.get(GDGloryInfo);
    player.get(GDPlayer).glory = addressOf(info);
    // Those whom nobody plays have come as far as their level lets expect.
    const level = player.account ? glory : Math.floor(player.get(GDPlayerBaseInfo).level / 4);
    while (info.level < Math.min(level, TOP_GLORY)) {
      for (const { attribute, value } of rowsOf(player, info.level)) addTo(info, attribute, value);
      rise(player, info);
    }
    beginLevel(player, info);
  }),

  veteran({ glory: 4 }),

  on('openBox', (player, count) => advance(player, 'openBox', count)),
  on('levelUp', countLevel),
  on('wear', (player, slot) => {
    if (GEAR_SLOTS.includes(slot)) advance(player, 'wear', 1);
  }),

  on('properties', (player, add) => {
    for (const [type, value] of player.get(GDGloryInfo).gloryAttributes) add(type, value);
  }),

  on('lookedAt', (player, shown) => {
    const { gloryAttributes } = player.get(GDGloryInfo);
    shown.gloryProperties = new Map(
      [...gloryAttributes].map(([type, value]) => [type, make(GDEquipProperty, { type, value })]),
    );
  }),

  serve(GDGloryInfo, {
    GetTaskAward(player, { taskId }, _response, info) {
      const task = info.tasks.get(taskId) ?? refuse('NOT_READY');
      if (task.rewardGot) refuse('ALREADY_RECEIVED');
      if (task.currentProgress < task.requestProgress) refuse('NOT_READY');
      task.rewardGot = true;
      for (const [type, value] of task.attributes) addTo(info, type, value);
      updateProperties(player);
      player.emit('claimGlory');
    },

    Upgrade(player, _request, _response, info) {
      if (info.level >= TOP_GLORY) refuse('NOT_READY');
      if ([...info.tasks.values()].some(({ rewardGot }) => !rewardGot)) refuse('GLORY_TASKS_LEFT');
      rise(player, info);
      beginLevel(player, info);
      updateProperties(player);
    },
  }),
];

const rowsOf = ({ server }: Player, level: number) =>
  server.config.GloryTaskConfigList.filter((row) => row.level === level);

function addTo({ gloryAttributes }: GDGloryInfo, type: number, value: number) {
  gloryAttributes.set(type, (gloryAttributes.get(type) ?? 0) + value);
}

function rise(player: Player, info: GDGloryInfo) {
  info.level++;
  player.get(GDUserInfo).gloryLevel = info.level;
  for (const [type, value] of levelAttributes(info.level)) addTo(info, type, value);
}

/** Deals the tasks that lead from the player's level to the next one; there are none at the top. */
function beginLevel(player: Player, info: GDGloryInfo) {
  const rows = rowsOf(player, info.level);
  info.title = rankOf(info.level);
  info.desc = RANKS[info.title - 1]?.[0] ?? '';
  info.attributes = new Map(rows.length ? levelAttributes(info.level + 1) : []);
  info.tasks = new Map(
    rows.map(({ id: taskId, kind, target: requestProgress, attribute, value }) => {
      const [desc, desc_c] = describeGloryTask(kind, requestProgress);
      const attributes = new Map([[attribute, value]]);
      return [taskId, make(GDGloryTask, { taskId, requestProgress, attributes, desc, desc_c })];
    }),
  );
  if (isGrown(player)) countLevel(player);
}

/** Who can gain no more levels has gained all that any task asks for. */
function countLevel(player: Player) {
  advance(player, 'levelUp', isGrown(player) ? Number.POSITIVE_INFINITY : 1);
}

const isGrown = (player: Player) =>
  !player.server.config.getRoleLevelConfigById(player.get(GDPlayerBaseInfo).level + 1);

function advance(player: Player, kind: GloryTaskKind, times: number) {
  const { config } = player.server;
  for (const task of player.get(GDGloryInfo).tasks.values()) {
    if (config.getGloryTaskConfigById(task.taskId)?.kind !== kind) continue;
    task.currentProgress = Math.min(task.currentProgress + times, task.requestProgress);
  }
}
