import { addressOf, make, on, onNewDay, onNewPlayer, type Player, refuse, serve } from '../../../../server';
import { GDFireworksAct, GDFireworksShop, GDPlayer, GDShopGoodsInfo } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { give, pay } from '../../../items/items.server';
import { EMShopType } from '../../shops/EMShopType';
import { restock } from '../../shops/shops.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { runningState } from '../festival.server';
import { payCoins } from '../workshop/making.server';

declare global {
  interface PlayerEvents {
    /** He has spent so many coins in the festival's shop. */
    fireworksCost: [coins: number];
  }
}

type Order = [goodsId: number, count: number];

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).fireworksShopGoods = addressOf(player.get(GDFireworksShop));
    lay(player);
  }),

  onNewDay((player) => {
    const { fireworksShopGoods } = player.get(GDFireworksShop);
    for (const { id, limitReset } of goodsOf(player)) {
      if (limitReset === 'day') fireworksShopGoods.get(id)!.buyTimes = 0;
    }
  }),

  on('fireworks', (player, state) => {
    if (state !== FireworksTimeState.normal) return;
    lay(player);
    restock(player, EMShopType.FireworksGift);
    restock(player, EMShopType.FireworksTaskShop);
  }),

  serve(GDFireworksAct, {
    FireworksShopInfo(player) {
      runningState(player);
    },

    FireworksQuickBuy(player, { shopItems }, response) {
      const numbers = shopItems.split(',').map(Number);
      const orders = numbers.flatMap((goodsId, index): Order[] =>
        index % 2 === 0 ? [[goodsId, numbers[index + 1]]] : [],
      );
      response.awards = buy(player, orders);
    },
  }),

  serve(GDFireworksShop, {
    FireworksShopBuy(player, { goodsId, count }, response) {
      response.awards = buy(player, [[goodsId, count]]);
    },
  }),
];

const goodsOf = (player: Player) =>
  player.server.config.ShopGoodsConfigList.filter(({ shop }) => shop === EMShopType.FireworksCoinShop);

function lay(player: Player) {
  player.get(GDFireworksShop).fireworksShopGoods = new Map(
    goodsOf(player).map(({ id, price }) => [
      id,
      make(GDShopGoodsInfo, { goodsId: id, price: new Map(price ? [price] : []) }),
    ]),
  );
}

/** All of it, or nothing. */
function buy(player: Player, orders: readonly Order[]) {
  runningState(player);
  const { fireworksShopGoods } = player.get(GDFireworksShop);
  const bought = orders.map(([goodsId, count]) => {
    const goods = goodsOf(player).find(({ id }) => id === goodsId) ?? refuse('UNKNOWN_ENTITY');
    const info = fireworksShopGoods.get(goodsId)!;
    if (!Number.isInteger(count) || count < 1) refuse('NOT_READY');
    if (goods.limit && info.buyTimes + count > goods.limit) refuse('SOLD_OUT');
    return { goods, info, count };
  });
  if (new Set(bought.map(({ goods }) => goods)).size < bought.length) refuse('NOT_READY');
  const costs = bought.flatMap(({ goods, count }) => (goods.price ? [[goods.price[0], goods.price[1] * count]] : []));
  const coins = costs.reduce((sum, [itemId, cost]) => sum + (itemId === EMValueItemId.FireBindCoin ? cost : 0), 0);
  payCoins(player, coins);
  pay(
    player,
    costs.flatMap(([itemId, cost]) => (itemId === EMValueItemId.FireBindCoin ? [] : [[itemId, cost] as const])),
  );
  for (const { info, count } of bought) info.buyTimes += count;
  player.emit('fireworksCost', coins);
  return give(
    player,
    bought.map(({ goods, count }) => [goods.showAwardType, goods.showAwardCount * count]),
  );
}
