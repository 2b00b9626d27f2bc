import { addressOf, on, type Player, refuse, serve } from '../../../../server';
import { GDFireworksAct, GDFireworksTask, EMFireworksTaskType as Type } from '../../../generated/records';
import { give } from '../../../items/items.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { runningState } from '../festival.server';

export default [
  on('fireworks', (player, state) => {
    if (state === FireworksTimeState.normal) beginTasks(player);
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
      const row = player.server.config.getFireworksTaskConfigById(taskId) ?? refuse('UNKNOWN_ENTITY');
      const task = tasksOf(player).find((task) => task.taskId === taskId) ?? refuse('UNKNOWN_ENTITY');
      if (!task.isUnlock) refuse('NOT_UNLOCKED');
      const due = row.stepCount.flatMap((needed, step) =>
        task.count >= needed && !task.awardStatus.get(step + 1) ? [step] : [],
      );
      if (!due.length) refuse('ALREADY_RECEIVED');
      const sums = new Map<number, number>();
      for (const step of due) {
        task.awardStatus.set(step + 1, true);
        const numbers = row.stepAwards[step].split(',').map(Number);
        for (let i = 0; i < numbers.length; i += 2) sums.set(numbers[i], (sums.get(numbers[i]) ?? 0) + numbers[i + 1]);
      }
      response.awards = give(player, sums);
    },
  }),
];

function tasksOf(player: Player) {
  const { world } = player.server;
  return [...player.get(GDFireworksAct).tasks.values()].map((address) => world.find(GDFireworksTask, address)!);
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
