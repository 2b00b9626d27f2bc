import { addressOf, make, on, type Player, refuse, type Server, serve } from '../../../../server';
import {
  EMFireworksOrderType,
  EvtFireworksEntrustFinishNotify,
  EvtFireworksEntrustUpdateNotify,
  GDFireworksAct,
  GDFireworksOrder,
  GDUserInfo,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { give, type Items, pay } from '../../../items/items.server';
import { others } from '../../../net/player.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { startOf, stateOf } from '../festival.server';
import { withoutFee } from './withoutFee';

const { Buy, Sell } = EMFireworksOrderType;
const { FireBindCoin, FireCoin, Fireworks } = EMValueItemId;

/** How many orders of others there are at a time. */
const CROWD: Record<EMFireworksOrderType, number> = { [Sell]: 8, [Buy]: 5 };
/** The most pieces that one of them is about. */
const MOST_PIECES = 20;
/** When others have traded half of a player's order, and when all of it, in ms. */
const HALF_TIME = 5000;
const WHOLE_TIME = 15_000;

/** The orders of all players that aren't ended. */
class Market {
  orders: GDFireworksOrder[] = [];
}

export default [
  on('fireworks', (player, state) => {
    // Afterwards nobody could fetch what is his.
    if (state === FireworksTimeState.actEnd) for (const order of entrustsOf(player)) end(player, order);
  }),

  serve(GDFireworksAct, {
    FireworksMarketBuyList(player, _request, response) {
      response.buyList = listed(offersFor(player, Buy));
    },

    FireworksMarketSellList(player, _request, response) {
      response.sellList = listed(offersFor(player, Sell));
    },

    FireworksMarketMyEntrust(player, _request, response) {
      response.myList = listed(entrustsOf(player));
    },

    FireworksMarketEntrustInfo(player, { orderId }, response) {
      const order = player.server.world.find(GDFireworksOrder, orderId) ?? refuse('FIREWORKS_ORDER_GONE');
      response.entrust = addressOf(order);
    },

    // ---- Trades

    FireworksMarketBuy(player, { orderId, count }, response) {
      const order = openOrder(player, orderId, Sell, count);
      pay(player, [[FireCoin, count * order.price]]);
      trade(player.server, order, count);
      response.awards = give(player, [[Fireworks, count]]);
    },

    FireworksMarketBuyNpc(player, { count }, response) {
      refuseWhenClosed(player);
      if (count < 1) refuse('NOT_READY');
      pay(player, [[FireCoin, count * player.server.config.FireworksBaseConfig.npcSellPrice]]);
      response.awards = give(player, [[Fireworks, count]]);
    },

    FireworksMarketSell(player, { orderId, count }, response) {
      const order = openOrder(player, orderId, Buy, count);
      pay(player, [[Fireworks, count]]);
      trade(player.server, order, count);
      response.awards = give(player, [[FireBindCoin, count * withoutFee(player.server.config, order.price)]]);
    },

    // ---- Own orders

    FireworksMarketCommitEntrust(player, { orderType, itemId, count, price }) {
      const { clock, config } = player.server;
      const { npcBuyPrice, npcSellPrice, submitGridNum, submitMaxNum } = config.FireworksBaseConfig;
      refuseWhenClosed(player);
      if (itemId !== Fireworks || (orderType !== Buy && orderType !== Sell)) refuse('NOT_READY');
      if (count < 1 || count > submitMaxNum || price < npcBuyPrice || price > npcSellPrice) refuse('NOT_READY');
      if (entrustsOf(player).length >= submitGridNum) refuse('FIREWORKS_NO_SLOT');
      pay(player, [orderType === Buy ? [FireCoin, count * price] : [Fireworks, count]]);
      const order = post(player, orderType, count, price);
      player.get(GDFireworksAct).myOrders.set(order.orderId, orderType);
      tell(player.server, order);
      clock.after(HALF_TIME, () => tradeUpTo(player.server, order, Math.ceil(count / 2)));
      clock.after(WHOLE_TIME, () => tradeUpTo(player.server, order, count));
    },

    FireworksMarketFinishEntrust(player, { orderId }, response) {
      const order = entrustsOf(player).find((own) => own.orderId === orderId) ?? refuse('ALREADY_RECEIVED');
      response.awards = end(player, order);
      response.order = addressOf(order);
    },
  }),
];

const listed = (orders: GDFireworksOrder[]) => new Map(orders.map(addressOf).entries());
const tradedOf = ({ buyCount, orderType, soldCount }: GDFireworksOrder) => (orderType === Buy ? buyCount : soldCount);

function refuseWhenClosed({ server }: Player) {
  if (stateOf(server) !== FireworksTimeState.normal) refuse('ACTIVITY_OVER');
}

/** The player's own orders that he hasn't ended. */
function entrustsOf(player: Player) {
  const { myOrders } = player.get(GDFireworksAct);
  return [...myOrders.keys()].map((id) => player.server.world.find(GDFireworksOrder, id)!);
}

/** What the player finds on one side of the market. Others see to it that there is enough. */
function offersFor(player: Player, side: EMFireworksOrderType) {
  const { server } = player;
  if (stateOf(server) !== FireworksTimeState.normal) return [];
  const market = server.get(Market);
  market.orders = market.orders.filter(({ actStartTime, isFinish }) => !isFinish && actStartTime === startOf(server));
  const offers = market.orders.filter(({ orderType, playerId }) => orderType === side && playerId !== player.id);
  const { npcBuyPrice, npcSellPrice } = server.config.FireworksBaseConfig;
  const free = others(player, CROWD[Sell] + CROWD[Buy]).filter(
    ({ id }) => !market.orders.some(({ playerId }) => playerId === id),
  );
  for (const seller of free.slice(0, Math.max(0, CROWD[side] - offers.length))) {
    const price = server.random.int(npcBuyPrice + 1, npcSellPrice - 1);
    offers.push(post(seller, side, server.random.int(2, MOST_PIECES), price));
  }
  return offers;
}

function post(player: Player, orderType: EMFireworksOrderType, count: number, price: number) {
  const { server } = player;
  const order = server.world.create(GDFireworksOrder, {
    orderType,
    playerId: player.id,
    playerName: player.get(GDUserInfo).name,
    actStartTime: startOf(server),
    itemId: Fireworks,
    createTime: server.clock.now(),
    count,
    price,
  });
  order.orderId = order.id;
  server.get(Market).orders.push(order);
  return order;
}

/** Somebody else's order, if so many pieces of it are still to be had. */
function openOrder(player: Player, orderId: string, side: EMFireworksOrderType, count: number) {
  refuseWhenClosed(player);
  const order = player.server.world.find(GDFireworksOrder, orderId) ?? refuse('FIREWORKS_ORDER_GONE');
  if (order.orderType !== side || order.playerId === player.id || count < 1) refuse('NOT_READY');
  if (order.isFinish || tradedOf(order) + count > order.count) refuse('FIREWORKS_ORDER_GONE');
  return order;
}

function trade(server: Server, order: GDFireworksOrder, count: number) {
  if (order.orderType === Buy) order.buyCount += count;
  else order.soldCount += count;
  order.isFinish = tradedOf(order) >= order.count;
  tell(server, order);
}

/** Others trade with a player's order until so much of it is done. */
function tradeUpTo(server: Server, order: GDFireworksOrder, count: number) {
  const missing = count - tradedOf(order);
  if (!order.isFinish && missing > 0 && stateOf(server) === FireworksTimeState.normal) trade(server, order, missing);
}

/** Tells its player how an order stands. */
function tell(server: Server, order: GDFireworksOrder) {
  const owner = server.playerOf(order.playerId);
  if (!owner?.account) return;
  const act = owner.get(GDFireworksAct);
  owner.notify(act, 'FireworksEntrustUpdateNotify', make(EvtFireworksEntrustUpdateNotify, { order: addressOf(order) }));
  if (!order.isFinish || order.isGot) return;
  owner.notify(act, 'FireworksEntrustFinishNotify', make(EvtFireworksEntrustFinishNotify, { orderId: order.orderId }));
}

/** Gives its player what an order has brought, and what is left of it. */
function end(player: Player, order: GDFireworksOrder) {
  const traded = tradedOf(order);
  const left = order.count - traded;
  const items: Items =
    order.orderType === Buy
      ? [
          [Fireworks, traded],
          [FireCoin, left * order.price],
        ]
      : [
          [FireBindCoin, withoutFee(player.server.config, traded * order.price)],
          [Fireworks, left],
        ];
  Object.assign(order, { isFinish: true, isGot: true });
  player.get(GDFireworksAct).myOrders.delete(order.orderId);
  tell(player.server, order);
  return give(player, items);
}
