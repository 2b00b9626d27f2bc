import { addressOf, make, onNewDay, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import type { ItemCount, Row } from '../../app/data';
import {
  EMPurchaseOrderStatus,
  type GDAward,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPurchaseOrder,
  GDShopData,
  GDShopGoodsInfo,
  GDShopInfo,
} from '../../generated/records';
import { EMItemType, EMSpecialItemType, EMValueItemId } from '../../items/enums';
import { give, held, type Items, listed, pay, payBonus } from '../../items/items.server';
import { EMShopType } from './EMShopType';
import { goldUnit } from './goldUnit';

type Goods = Row<'ShopGoods'>;

/** Goods on their way to a player. */
export interface Purchase {
  readonly goods: Goods;
  readonly count: number;
  /** What the player gets; the feature whose goods these are may have something else in mind. */
  items: Items;
  /** What it has given him already, in place of the items. */
  awards?: Map<number, GDAward>;
}

declare global {
  interface PlayerEvents {
    /** He has paid for goods: what they set going begins now, also when he fetches what they bring later. */
    paid: [goods: Row<'ShopGoods'>];
    /**
     * He gets what he has paid for. The feature that they belong to does what they stand for:
     * `if (purchase.goods.shop === EMShopType.WingCrytalShop) purchase.awards = drawCrystals(player, purchase.count);`
     */
    buy: [purchase: Purchase];
  }
}

/** What the player has bought there is kept in entities of their own. */
const KEPT_ELSEWHERE: number[] = [EMShopType.FishShop, EMShopType.FireworksCoinShop];
/** Milliseconds until the server hears of a payment. */
const PAYMENT_TIME = 1000;

/** What becomes of orders; a test may stop them. */
export class Payments {
  arePaid = true;
}

export default [
  onNewPlayer((player) => {
    const data = player.get(GDShopData);
    player.get(GDPlayer).shopData = addressOf(data);
    for (const { id } of player.server.config.ShopConfigList) {
      if (!KEPT_ELSEWHERE.includes(id)) data.shops.set(id, make(GDShopInfo, { shopId: id }));
    }
    for (const goods of player.server.config.ShopGoodsConfigList) {
      data.shops.get(goods.shop)?.goods.set(goods.id, stateOf(goods));
    }
  }),

  onNewDay(resetGoods),

  veteran({ counters: { totalOpenBox: 1000 } }),

  serve(GDPlayer, {
    ShopBuy(player, { goodsId, count }, response) {
      const { goods, info } = findGoods(player, goodsId);
      if (count < 1 || specialOf(player, goods) !== undefined) refuse('NOT_READY');
      checkOffer(player, goods, info, count);
      pay(
        player,
        [...info.price].map(([itemId, amount]) => [itemId, amount * count] as const),
      );
      countBought(player, goods, count);
      response.awards = deliver(player, goods, count);
    },

    AdShopBuy(player, { goodsId, bonusType }, response) {
      const { goods, info } = findGoods(player, goodsId);
      if (specialOf(player, goods) !== EMSpecialItemType.Ad) refuse('NOT_READY');
      checkOffer(player, goods, info, 1);
      payBonus(player, bonusType);
      countBought(player, goods, 1);
      response.awards = deliver(player, goods, 1);
    },

    CreatePurchaseOrder(player, { goodsId, platform }, response, { purchaseOrders }) {
      const { clock, world } = player.server;
      const { goods, info } = findGoods(player, goodsId);
      if (specialOf(player, goods) !== EMSpecialItemType.Cash) refuse('NOT_READY');
      checkOffer(player, goods, info, 1);
      const order = world.create(GDPurchaseOrder, { goodsId, platform, createdAt: clock.now() });
      purchaseOrders.set(order.id, addressOf(order));
      response.orderId = order.id;
      clock.after(PAYMENT_TIME, () => {
        if (player.server.get(Payments).arePaid) confirmPayment(player, order);
      });
    },
  }),

  serve(GDPurchaseOrder, {
    GetReward(player, _request, response, order) {
      if (!player.get(GDPlayer).purchaseOrders.has(order.id)) refuse('UNKNOWN_ENTITY');
      if (order.status !== EMPurchaseOrderStatus.Ready) refuse('ALREADY_RECEIVED');
      order.status = EMPurchaseOrderStatus.Finish;
      order.finishAt = player.server.clock.now();
      response.awards = deliver(player, findGoods(player, order.goodsId).goods, 1);
    },
  }),
];

/** The payment platform tells the server that an order is paid. Its goods count as bought from now on. */
export function confirmPayment(player: Player, order: GDPurchaseOrder) {
  if (order.status !== EMPurchaseOrderStatus.Waiting) return;
  order.status = EMPurchaseOrderStatus.Ready;
  order.purchaseAt = player.server.clock.now();
  countBought(player, findGoods(player, order.goodsId).goods, 1);
}

/** All goods of a shop are there again, also those that are sold once. */
export function restock(player: Player, shop: number) {
  for (const info of player.get(GDShopData).shops.get(shop)?.goods.values() ?? []) info.buyTimes = 0;
}

/** Free goods of a shop that his level has opened, and that he hasn't fetched. He can't have them again. */
export function settleGifts(player: Player, shop: number): ItemCount[] {
  const gifts = player.server.config.ShopGoodsConfigList.filter((goods) => goods.shop === shop && !goods.price);
  return gifts.flatMap((goods) => {
    const { check, limit = 0 } = goods;
    const { info } = findGoods(player, goods.id);
    const left = limit - info.buyTimes;
    if (!check || held(player, check[0]) < check[1] || left < 1) return [];
    info.buyTimes = limit;
    return [...contentsOf(player, goods, left)].map(([itemId, count]): ItemCount => [itemId, count]);
  });
}

function stateOf({ id, price }: Goods) {
  return make(GDShopGoodsInfo, { goodsId: id, price: new Map(price ? [price] : []) });
}

function findGoods(player: Player, goodsId: number) {
  const goods = player.server.config.getShopGoodsConfigById(goodsId) ?? refuse('UNKNOWN_ENTITY');
  const info = player.get(GDShopData).shops.get(goods.shop)?.goods.get(goodsId) ?? refuse('UNKNOWN_ENTITY');
  return { goods, info };
}

/** What it costs that isn't an item: a video or real money. */
function specialOf(player: Player, { price }: Goods): EMSpecialItemType | undefined {
  const item = price && player.server.config.getItemConfigById(price[0]);
  return item?.type === EMItemType.Special ? item.subtype : undefined;
}

function checkOffer(player: Player, { check, limit = -1 }: Goods, { buyTimes }: GDShopGoodsInfo, count: number) {
  if (check && held(player, check[0]) < check[1]) refuse('LEVEL_NOT_ENOUGH');
  if (limit > 0 && buyTimes + count > limit) refuse('SOLD_OUT');
}

function countBought(player: Player, goods: Goods, count: number) {
  findGoods(player, goods.id).info.buyTimes += count;
  player.emit('paid', goods);
}

/** Gives the player what he has bought. */
function deliver(player: Player, goods: Goods, count: number): Map<number, GDAward> {
  const purchase: Purchase = { goods, count, items: contentsOf(player, goods, count) };
  player.emit('buy', purchase);
  return purchase.awards ?? give(player, purchase.items);
}

/** A package holds what its row says, all other goods the item that they show. */
function contentsOf(player: Player, { id, showAwardType, showAwardCount }: Goods, count: number): Items {
  const { config } = player.server;
  const pack = config.PackageConfigList.find(({ shopGoodsId }) => shopGoodsId === id);
  if (pack) return [...listed(pack.item, pack.count)].map(([itemId, each]) => [itemId, each * count] as const);
  const unit = showAwardType === EMValueItemId.Gold ? goldUnit(config, player.get(GDPlayerBaseInfo).level) : 1;
  return [[showAwardType, showAwardCount * unit * count]];
}

/** Purchases count for a day, a week from Monday on, or a month. */
function resetGoods(player: Player) {
  const { clock, config } = player.server;
  const today = new Date(clock.dayStart() + SERVER_ZONE);
  const begins = { day: true, week: today.getUTCDay() === 1, month: today.getUTCDate() === 1, never: false };
  const { shops } = player.get(GDShopData);
  for (const { id, shop, limit, limitReset } of config.ShopGoodsConfigList) {
    const info = shops.get(shop)?.goods.get(id);
    if (!info || !limit || !limitReset || limitReset === 'never') continue;
    if (begins[limitReset]) info.buyTimes = 0;
    info.nextResetAt = nextReset(clock.nextDay(), limitReset);
  }
  for (const shop of shops.values()) {
    const resets = [...shop.goods.values()].map(({ nextResetAt }) => nextResetAt).filter(Boolean);
    shop.nextResetAt = resets.length ? Math.min(...resets) : 0;
  }
}

const DAY = 86_400_000;
const SERVER_ZONE = 8 * 3_600_000;

/** The first midnight from `midnight` on at which such a limit begins anew. */
function nextReset(midnight: number, limitReset: 'day' | 'week' | 'month') {
  const begins = (time: number) => {
    const date = new Date(time + SERVER_ZONE);
    return limitReset === 'day' || (limitReset === 'week' ? date.getUTCDay() === 1 : date.getUTCDate() === 1);
  };
  let time = midnight;
  while (!begins(time)) time += DAY;
  return time;
}
