import { GDAward } from '../../../items/items.records';
import { address, boolean, entity, enumeration, int32, int64, map, message, text, words } from '../../../net/records';

/** The side of an order, as the player who has posted it sees it. */
export const EMFireworksOrderType = enumeration({ Sell: 1, Buy: 2 });

/** An order on the market. */
export const GDFireworksOrder = entity({
  orderId: text,
  orderType: int32, // EMFireworksOrderType
  playerId: text, // who has posted it
  playerName: words(32),
  actStartTime: int64, // the festival that it belongs to
  count: int32,
  price: int32, // of one piece, in coins
  itemId: int32,
  soldCount: int32, // of a sell order: what others have bought
  buyCount: int32, // of a buy order: what others have brought
  createTime: int64,
  isFinish: boolean, // closed to further trade
  isGot: boolean, // its player has ended it
});

export const ReqFireworksMarketBuyList = message();
export const RespFireworksMarketBuyList = message({ buyList: map(int32, address(GDFireworksOrder)) });

export const ReqFireworksMarketSellList = message();
export const RespFireworksMarketSellList = message({ sellList: map(int32, address(GDFireworksOrder)) });

/** The player's own orders. */
export const ReqFireworksMarketMyEntrust = message();
export const RespFireworksMarketMyEntrust = message({ myList: map(int32, address(GDFireworksOrder)) });

/** How one order stands now. */
export const ReqFireworksMarketEntrustInfo = message({ orderId: text });
export const RespFireworksMarketEntrustInfo = message({ entrust: address(GDFireworksOrder) });

/** Posts an order. */
export const ReqFireworksMarketCommitEntrust = message({
  orderType: int32, // EMFireworksOrderType
  itemId: int32,
  count: int32,
  price: int32,
});
export const RespFireworksMarketCommitEntrust = message();

/** Ends an own order, and brings what it has earned and what is left. */
export const ReqFireworksMarketFinishEntrust = message({ orderId: text });
export const RespFireworksMarketFinishEntrust = message({
  awards: map(int32, GDAward),
  order: address(GDFireworksOrder),
});

export const ReqFireworksMarketBuy = message({ orderId: text, count: int32 });
export const RespFireworksMarketBuy = message({ awards: map(int32, GDAward) });

export const ReqFireworksMarketSell = message({ orderId: text, count: int32 });
export const RespFireworksMarketSell = message({ awards: map(int32, GDAward) });

/** Buys from the market's keeper, who has no order. */
export const ReqFireworksMarketBuyNpc = message({ count: int32 });
export const RespFireworksMarketBuyNpc = message({ awards: map(int32, GDAward) });

/** An own order has changed. */
export const EvtFireworksEntrustUpdateNotify = message({ order: address(GDFireworksOrder) });
/** An own order is wholly traded. */
export const EvtFireworksEntrustFinishNotify = message({ orderId: text });
