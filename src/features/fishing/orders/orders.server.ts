import { addressOf, on, onNewDay, type Player, refuse, serve, veteran } from '../../../../server';
import { EMTaskType, GDFishBaseData, GDFishTask, GDPlayer } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { give, pay } from '../../../items/items.server';
import { EMAideSkillId } from '../../helpers/EMAideSkillId';
import { helpersAdd } from '../../helpers/posts.server';
import { sendAward } from '../../mail/mail.server';
import { countsFor } from '../countsFor';

declare global {
  interface FishingStart {
    /** Rows of FishOrderTask. */
    orders?: number[];
  }
}

const DAY = 86_400_000;
const ORDERS_A_DAY = 4;
/** All others are for fish that the player hands in. */
const COUNTED: number[] = [EMTaskType.FishingItem, EMTaskType.FishingLength, EMTaskType.FishingQuality];

export default [
  onNewDay((player) => {
    sendForgotten(player);
    deal(player, ordersOfDay(player));
  }),

  // Whoever says what a player fishes with says what is ordered, too.
  on('begun', (player, { fishing }) => {
    if (fishing) deal(player, fishing.orders ?? []);
  }),

  veteran({ fishing: { orders: [1, 6, 8, 9] } }),

  on('fish', (player, fish) => {
    for (const order of ordersOf(player)) {
      if (!COUNTED.includes(order.taskType) || order.curCount >= order.needCount) continue;
      if (countsFor(player.server.config, order, fish)) order.curCount++;
    }
  }),

  serve(GDFishBaseData, {
    FishOrderGetAward(player, { index }, response) {
      const order = orderAt(player, index);
      if (order.curCount < order.needCount) refuse('NOT_READY');
      if (order.isGotAward) refuse('ALREADY_RECEIVED');
      order.isGotAward = true;
      response.awards = give(player, awardOf(player, order));
    },

    FishOrderRefresh(player, { index }) {
      const order = orderAt(player, index);
      if (order.curCount >= order.needCount) refuse('NOT_READY');
      pay(player, [[Value.RefreshTicket, player.server.config.SettingConfig.refreshOrderCostRefreshTicket]]);
      const taken = ordersOf(player).map(({ taskId }) => taskId);
      fill(player, order, player.server.random.pick(others(player, taken)));
    },

    FishOrderReset(player) {
      if (ordersOf(player).some(({ isGotAward }) => !isGotAward)) refuse('FISH_ORDERS_OPEN');
      pay(player, [[Value.FishOrderResetCoin, player.server.config.SettingConfig.fishOrderRefreshCostCount]]);
      deal(player, player.server.random.sample(others(player, []), ORDERS_A_DAY));
    },
  }),
];

function ordersOf(player: Player): GDFishTask[] {
  return player.server.world.all(player.get(GDPlayer).fishOrders.values());
}

function orderAt(player: Player, index: number): GDFishTask {
  return player.server.world.at(player.get(GDPlayer).fishOrders.get(index)) ?? refuse('UNKNOWN_ENTITY');
}

/** With what helpers add to it. */
function awardOf(player: Player, { taskId }: GDFishTask): [itemId: number, count: number][] {
  const { awardCount, awardType } = player.server.config.getFishOrderTaskConfigById(taskId)!;
  const more = helpersAdd(player, EMAideSkillId.AddFishOrderAward);
  return awardType.map((itemId, i) => [itemId, awardCount[i] + Math.floor(awardCount[i] * more)]);
}

/** An award that he hasn't claimed comes by letter. */
function sendForgotten(player: Player) {
  const done = ordersOf(player).filter(({ curCount, isGotAward, needCount }) => curCount >= needCount && !isGotAward);
  sendAward(
    player,
    done.flatMap((order) => awardOf(player, order)),
    {
      title: ['渔场订单奖励', 'Fishing Order Rewards', '漁場訂單獎勵'],
      content: [
        '今天有了新的订单，这是你昨天完成、还没有领取的奖励。',
        'New orders are in! Here are the rewards you didn’t claim yesterday.',
        '今天有了新的訂單，這是你昨天完成、還沒有領取的獎勵。',
      ],
    },
  );
}

/** Rows that aren't among these. */
function others(player: Player, taken: number[]) {
  return player.server.config.FishOrderTaskConfigList.map(({ id }) => id).filter((id) => !taken.includes(id));
}

/** All players find the same ones. */
function ordersOfDay(player: Player) {
  const { clock, config } = player.server;
  const rows = config.FishOrderTaskConfigList;
  const first = Math.floor(clock.dayStart() / DAY) * ORDERS_A_DAY;
  return Array.from({ length: ORDERS_A_DAY }, (_, index) => rows[(first + index) % rows.length].id);
}

function deal(player: Player, tasks: number[]) {
  const { clock, world } = player.server;
  player.get(GDFishBaseData).fishOrderRefreshLastTime = clock.now();
  const orders = tasks.map((taskId) => fill(player, world.create(GDFishTask), taskId));
  player.get(GDPlayer).fishOrders = new Map(orders.map((order, index) => [index + 1, addressOf(order)]));
}

function fill(player: Player, order: GDFishTask, taskId: number) {
  const { taskType, needValue, needCount } = player.server.config.getFishOrderTaskConfigById(taskId)!;
  return Object.assign(order, { taskId, taskType, needValue, needCount, curCount: 0, isGotAward: false });
}
