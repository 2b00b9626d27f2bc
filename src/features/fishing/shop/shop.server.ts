import { addressOf, make, onNewPlayer, type Player, refuse, serve } from '../../../../server';
import { GDFishSilverShop, GDPlayer, GDShopGoodsInfo } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { give, pay } from '../../../items/items.server';
import { EMShopType } from '../../shops/EMShopType';

/** Beside the gift of the day. */
const GOODS_A_DAY = 5;
const DAY = 86_400_000;

export default [
  onNewPlayer((player) => {
    const shop = player.get(GDFishSilverShop);
    player.get(GDPlayer).fishSilverShop = addressOf(shop);
    lay(player, shop, goodsOfDay(player));
  }),

  serve(GDFishSilverShop, {
    Buy(player, { goodsId, count }, response, shop) {
      const goods = player.server.config.getShopGoodsConfigById(goodsId) ?? refuse('UNKNOWN_ENTITY');
      const info = shop.silverShopGoods.get(goodsId) ?? refuse('UNKNOWN_ENTITY');
      if (count < 1 || info.buyTimes + count > (goods.limit ?? 0)) refuse('SOLD_OUT');
      pay(
        player,
        [...info.price].map(([itemId, price]) => [itemId, price * count]),
      );
      info.buyTimes += count;
      response.awards = give(player, [[goods.showAwardType, goods.showAwardCount * count]]);
    },

    AutoRefresh(player, _request, _response, shop) {
      if (shop.lastRefreshAt >= player.server.clock.dayStart()) refuse('TOO_OFTEN');
      lay(player, shop, goodsOfDay(player));
    },

    ManualRefresh(player, _request, _response, shop) {
      pay(player, [[Value.RefreshTicket, 1]]);
      const gift = [...shop.silverShopGoods.values()][0];
      const [, ...others] = goodsOf(player);
      lay(player, shop, player.server.random.sample(others, GOODS_A_DAY));
      // One gift a day, however often there are new goods.
      shop.silverShopGoods.get(gift.goodsId)!.buyTimes = gift.buyTimes;
    },
  }),
];

/** The gift, and all others. */
function goodsOf(player: Player) {
  return player.server.config.ShopGoodsConfigList.filter((goods) => goods.shop === EMShopType.FishShop);
}

/** All players find the same ones. */
function goodsOfDay(player: Player) {
  const [, ...others] = goodsOf(player);
  const day = Math.floor(player.server.clock.dayStart() / DAY);
  return Array.from({ length: GOODS_A_DAY }, (_, index) => others[(day + index) % others.length]);
}

function lay(player: Player, shop: GDFishSilverShop, others: ReturnType<typeof goodsOf>) {
  const goods = [goodsOf(player)[0], ...others];
  shop.silverShopGoods = new Map(
    goods.map(({ id, price }) => [id, make(GDShopGoodsInfo, { goodsId: id, price: new Map(price ? [price] : []) })]),
  );
  shop.lastRefreshAt = player.server.clock.now();
}
