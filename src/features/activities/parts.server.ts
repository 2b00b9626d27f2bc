import { make, on, onAny, type Player, refuse, serve } from '../../../server';
import {
  GDActivityBlackMall,
  GDActivityBlackMallGoods,
  GDActivitySignIn,
  GDActivityTimeLimitedShop,
  GDActivityTimeLimitedTasks,
  GDActivityTimeLimitedTasksItem,
} from '../../generated/records';
import { give, pay } from '../../items/items.server';
import { restock, settleGifts } from '../shops/shops.server';
import { keyOf, partsOf } from './calendar.server';

/** Events that tell how often they have happened at once. */
const IN_BULK: (keyof PlayerEvents)[] = ['catchFish', 'openBox'];

/** Goods on offer in a market, and free refreshes a day. */
const OFFER = 6;
const FREE_REFRESHES = 1;

export default [
  on('newActivity', (player, entity, key) => {
    if (entity instanceof GDActivityBlackMall) renewRefreshes(player, entity);
    if (entity instanceof GDActivityTimeLimitedShop) {
      restock(player, player.server.config.getActivityShopConfigConfigById(key)?.shopId ?? 0);
    }
    if (!(entity instanceof GDActivityTimeLimitedTasks)) return;
    for (const { id, activity } of player.server.config.ActivityTasksConfigList) {
      if (activity === key) entity.tasks.set(id, make(GDActivityTimeLimitedTasksItem, { taskId: id }));
    }
  }),

  on('activityEnds', (player, entity, left) => {
    const { config } = player.server;
    if (entity instanceof GDActivityTimeLimitedShop) {
      left.push(...settleGifts(player, config.getActivityShopConfigConfigById(entity.configKey)?.shopId ?? 0));
    }
    if (!(entity instanceof GDActivityTimeLimitedTasks)) return;
    for (const { process, rewardGot, taskId } of entity.tasks.values()) {
      const row = config.getActivityTasksConfigById(taskId);
      if (row && process >= row.request && !rewardGot) left.push(...row.rewards);
    }
  }),

  onAny((player, event, told) => {
    const { clock, config } = player.server;
    const times = timesOf(event, told);
    for (const { closeAt, tasks } of partsOf(player, GDActivityTimeLimitedTasks).values()) {
      if (closeAt <= clock.now()) continue;
      for (const task of tasks.values()) {
        if (config.getActivityTasksConfigById(task.taskId)?.counts !== event) continue;
        task.process += times;
      }
    }
  }),

  serve(GDActivitySignIn, {
    SignIn(player, _request, response, signIn) {
      const { clock, config } = player.server;
      const { days } = config.getActivitySignInConfigConfigById(keyOf(player, signIn)) ?? refuse('UNKNOWN_ENTITY');
      const next = days.findIndex((_rewards, index) => !signIn.rewardGot.get(index + 1));
      if (next < 0 || signIn.lastSignInAt >= clock.dayStart()) refuse('ALREADY_RECEIVED');
      signIn.rewardGot.set(next + 1, true);
      signIn.lastSignInAt = clock.now();
      response.awards = give(player, days[next]);
    },
  }),

  serve(GDActivityTimeLimitedTasks, {
    GetAwards(player, { taskId }, response, entity) {
      keyOf(player, entity);
      const task = entity.tasks.get(taskId) ?? refuse('UNKNOWN_ENTITY');
      const row = player.server.config.getActivityTasksConfigById(taskId) ?? refuse('UNKNOWN_ENTITY');
      if (task.rewardGot) refuse('ALREADY_RECEIVED');
      if (task.process < row.request) refuse('NOT_READY');
      task.rewardGot = true;
      response.awards = give(player, row.rewards);
    },
  }),

  serve(GDActivityBlackMall, {
    Refresh(player, _request, _response, mall) {
      const { config, random } = player.server;
      const row = config.getActivityBlackMarketConfigConfigById(keyOf(player, mall)) ?? refuse('UNKNOWN_ENTITY');
      if (mall.goods.size > 0) {
        if (mall.freeRefreshRemainTimes > 0) mall.freeRefreshRemainTimes--;
        else pay(player, mall.refreshCost.size ? mall.refreshCost : [row.refreshPrice]);
      }
      const offer = random.sample(row.goods, OFFER);
      mall.goods = new Map(offer.map(({ goodsId }, index) => [index + 1, make(GDActivityBlackMallGoods, { goodsId })]));
    },

    ResetFreeTimes(player, _request, _response, mall) {
      if (mall.nextResetFreeRefreshAt <= player.server.clock.now()) renewRefreshes(player, mall);
    },

    Buy(player, { goodsId }, response, mall) {
      const row = player.server.config.getActivityBlackMarketConfigConfigById(keyOf(player, mall));
      const goods = row?.goods.find((one) => one.goodsId === goodsId) ?? refuse('UNKNOWN_ENTITY');
      const state = [...mall.goods.values()].find((one) => one.goodsId === goodsId) ?? refuse('SOLD_OUT');
      if (goods.limit >= 0 && state.buyTimes >= goods.limit) refuse('SOLD_OUT');
      pay(player, [goods.price]);
      state.buyTimes++;
      response.awards = give(player, [goods.item]);
    },
  }),
];

/** How often an event has happened, by what it tells. */
export function timesOf(event: keyof PlayerEvents, [count]: readonly unknown[]) {
  return IN_BULK.includes(event) ? Number(count) : 1;
}

function renewRefreshes({ server }: Player, mall: GDActivityBlackMall) {
  mall.freeRefreshRemainTimes = FREE_REFRESHES;
  mall.nextResetFreeRefreshAt = server.clock.nextDay();
}
