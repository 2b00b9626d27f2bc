import { addressOf, make, on, type Player, refuse, serve } from '../../../server';
import {
  GDNewServerActivity,
  GDNewServerBlackMallActivityGoods,
  GDNewServerBlackMallActivityInfo,
  GDNewServerSignInActivityDay,
  GDNewServerSignInActivityInfo,
  GDNewServerTasksActivityInfo,
  GDNewServerTasksActivityTask,
  GDPlayer,
} from '../../generated/records';
import { give, pay, promised, toAwards } from '../../items/items.server';
import { activity, sendUnclaimed } from '../activities/calendar.server';

/** The key of its rows. */
const ROWS = 'newServer';
/** Goods on offer in the market. */
const OFFER = 9;

export default [
  activity('carnival', {
    days: 10,
    isForNewcomers: true,
    begin(player, { closeAt }) {
      const { config } = player.server;
      const [signIn, tasks, market] = partsOf(player);
      const days = config
        .getActivitySignInConfigConfigById(ROWS)!
        .days.map((items, dayIndex) => make(GDNewServerSignInActivityDay, { dayIndex, rewards: toAwards(items) }));
      Object.assign(signIn, { days: new Map(days.map((day) => [day.dayIndex, day])), lastSignAt: 0 });
      const rows = config.ActivityTasksConfigList.filter((row) => row.activity === ROWS);
      tasks.tasks = new Map(
        rows.map((row) => {
          const { id, request, desc, desc_c, rewards } = row as typeof row & { desc_c: string };
          const task = { taskId: id, request, desc, desc_c, rewards: toAwards(rewards) };
          return [id, make(GDNewServerTasksActivityTask, task)];
        }),
      );
      Object.assign(market, { goods: new Map(), refreshPrice: new Map([marketRow(player).refreshPrice]) });
      const carnival = Object.assign(player.get(GDNewServerActivity), {
        endAt: closeAt,
        signIn: addressOf(signIn),
        newServerTasks: addressOf(tasks),
        newServerBlackMall: addressOf(market),
        newServerShopId: config.getActivityShopConfigConfigById(ROWS)!.shopId,
      });
      player.get(GDPlayer).newServerActivity = addressOf(carnival);
    },
    end(player) {
      const tasks = [...player.get(GDNewServerTasksActivityInfo).tasks.values()];
      const left = tasks.filter(({ progress, request, rewardGot }) => progress >= request && !rewardGot);
      const rewards = left.flatMap((task) => promised(task.rewards));
      sendUnclaimed(player, rewards);
      player.get(GDNewServerActivity).endAt = 0;
      player.get(GDPlayer).newServerActivity = '';
    },
  }),

  on('openBox', (player, count) => {
    if (!isOpen(player)) return;
    for (const task of player.get(GDNewServerTasksActivityInfo).tasks.values()) task.progress += count;
  }),

  serve(GDNewServerSignInActivityInfo, {
    SignIn(player, _request, response) {
      const [signIn] = openPartsOf(player);
      const { clock } = player.server;
      const next = [...signIn.days.values()].find(({ rewardGot }) => !rewardGot);
      if (!next || signIn.lastSignAt >= clock.dayStart()) refuse('ALREADY_RECEIVED');
      next.rewardGot = true;
      signIn.lastSignAt = clock.now();
      response.awards = give(player, promised(next.rewards));
    },
  }),

  serve(GDNewServerTasksActivityInfo, {
    GetAwards(player, { taskId }, response) {
      const [, { tasks }] = openPartsOf(player);
      const task = tasks.get(taskId) ?? refuse('UNKNOWN_ENTITY');
      if (task.rewardGot) refuse('ALREADY_RECEIVED');
      if (task.progress < task.request) refuse('NOT_READY');
      task.rewardGot = true;
      response.awards = give(player, promised(task.rewards));
    },
  }),

  serve(GDNewServerBlackMallActivityInfo, {
    Refresh(player) {
      const [, , market] = openPartsOf(player);
      // The first offer is free.
      if (market.goods.size > 0) pay(player, market.refreshPrice);
      const offer = player.server.random.sample(marketRow(player).goods, OFFER);
      market.goods = new Map(
        offer.map(({ goodsId, limit, price, showDiscount = 0 }) => {
          const goods = { goodsId, limit, price: new Map([price]), showDiscount };
          return [goodsId, make(GDNewServerBlackMallActivityGoods, goods)];
        }),
      );
    },

    Buy(player, { goodsId }, response) {
      const [, , market] = openPartsOf(player);
      const goods = market.goods.get(goodsId) ?? refuse('SOLD_OUT');
      if (goods.buyTimes >= goods.limit) refuse('SOLD_OUT');
      pay(player, goods.price);
      goods.buyTimes++;
      response.awards = give(player, [marketRow(player).goods.find((row) => row.goodsId === goodsId)!.item]);
    },
  }),
];

function isOpen(player: Player) {
  return player.get(GDNewServerActivity).endAt > player.server.clock.now();
}

function partsOf(player: Player) {
  return [
    player.get(GDNewServerSignInActivityInfo),
    player.get(GDNewServerTasksActivityInfo),
    player.get(GDNewServerBlackMallActivityInfo),
  ] as const;
}

function openPartsOf(player: Player) {
  if (!isOpen(player)) refuse('ACTIVITY_OVER');
  return partsOf(player);
}

function marketRow({ server }: Player) {
  return server.config.getActivityBlackMarketConfigConfigById(ROWS)!;
}
