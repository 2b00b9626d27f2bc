import { addressOf, on, type Player, refuse, serve } from '../../../../server';
import { GDFireworksAct, GDFireworksTask, EMFireworksTaskType as Type } from '../../../generated/records';
import { give, summed } from '../../../items/items.server';
import { sendUnclaimed } from '../../activities/calendar.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { runningState } from '../festival.server';

export default [
  on('fireworks', (player, state) => {
    if (state === FireworksTimeState.normal) beginTasks(player);
    if (state !== FireworksTimeState.actEnd) return;
    const left = tasksOf(player).flatMap((task) => settle(player, task));
    sendUnclaimed(player, left);
  }),

  on('fire', (player, count) => advance(player, Type.Fire, count)),
  on('compose', (player) => advance(player, Type.Compose, 1)),
  on('fireworksCost', (player, coins) => advance(player, Type.ShopCost, coins)),

  on('paid', (player, goods) => {
    const row = player.server.config.FireworksTaskConfigList.find(({ shopGoodsId }) => shopGoodsId === goods.id);
    const task = row && tasksOf(player).find(({ taskId }) => taskId === row.id);
    if (task) task.isUnlock = true;
  }),

  serve(GDFireworksAct, {
    FireworksGetTaskAward(player, { taskId }, response) {
      runningState(player);
      const task = tasksOf(player).find((task) => task.taskId === taskId) ?? refuse('UNKNOWN_ENTITY');
      if (!task.isUnlock) refuse('NOT_UNLOCKED');
      const due = settle(player, task);
      if (!due.length) refuse('ALREADY_RECEIVED');
      response.awards = give(player, summed(due));
    },
  }),
];

function tasksOf(player: Player) {
  return player.server.world.all(player.get(GDFireworksAct).tasks.values());
}

/** What the steps bring that he has reached. He can't have it again. */
function settle({ server }: Player, { awardStatus, count, isUnlock, taskId }: GDFireworksTask) {
  const due: [itemId: number, count: number][] = [];
  const { stepAwards, stepCount } = server.config.getFireworksTaskConfigById(taskId)!;
  for (const [step, needed] of stepCount.entries()) {
    if (!isUnlock || count < needed || awardStatus.get(step + 1)) continue;
    awardStatus.set(step + 1, true);
    const numbers = stepAwards[step].split(',').map(Number);
    for (let i = 0; i < numbers.length; i += 2) due.push([numbers[i], numbers[i + 1]]);
  }
  return due;
}

function beginTasks(player: Player) {
  const { config, world } = player.server;
  for (const task of tasksOf(player)) world.remove(task);
  player.get(GDFireworksAct).tasks = new Map(
    config.FireworksTaskConfigList.map(({ id, type, shopGoodsId }) => {
      const task = world.create(GDFireworksTask, { taskId: id, type, isUnlock: !shopGoodsId });
      return [id, addressOf(task)];
    }),
  );
}

function advance(player: Player, type: Type, count: number) {
  for (const task of tasksOf(player)) if (task.type === type) task.count += count;
}
