import { GDAward } from '../../items/items.records';
import { address, entity, int32, int64, map, message, record, text } from '../../net/records';
import { GDTradeMember } from '../trade/trade.records';

/** What the boat offers of one kind of goods. */
export const GDAnchorTradeBoatShop = record({
  id: [0, text],
  goodsId: int32, // row of TradeGoods
  price: int32, // for one
  rumourId: int32, // row of TradeRumor that this price has settled; 0: none
  rumourType: int32, // 1: it was true, 2: false, 3: the opposite came about
});

/** The rumour that the boat brings. */
export const GDAnchorTradeBoatInfo = entity({
  rumourId: int32, // row of TradeRumor; 0: none
  expireTime: int64, // 0: never
  _startTime: int64,
});

export const GDAnchorTradeBoat = entity({
  seq: int64, // which visit of the game this is; purchases and sales name it
  goodsExpireTime: int64, // when it leaves
  info: address(GDAnchorTradeBoatInfo),
  shopGoods: map(text, GDAnchorTradeBoatShop),
});

/** What lies in the warehouse of one kind of goods. */
export const GDAnchorTradeRoundBag = entity({
  goodsID: int32, // row of TradeGoods
  goodsCnt: int32, // 0: all of it is sold
  avgPrice: int64, // paid for one
});

export const ReqAnchorTradeBuy = message({ boatSeq: int64, goodsId: int32, goodsCnt: int32 });
export const RespAnchorTradeBuy = message();

export const ReqAnchorTradeSell = message({ boatSeq: int64, goodsId: int32, goodsCnt: int32 });
export const RespAnchorTradeSell = message({ awards: map(int32, GDAward) });

/** Buys so many extensions of the warehouse. */
export const ReqAnchorTradeExtCap = message({ cnt: int32 });
export const RespAnchorTradeExtCap = message();

/** A player's trade at a party. The host has one as well, to watch the boats. */
export const GDAnchorTrade = entity(
  {
    capExtCnt: int32, // extensions of the warehouse bought
    coin: int64,
    bag: map(int32, address(GDAnchorTradeRoundBag)),
    members: map(text, address(GDTradeMember)), // the guests
    boat: address(GDAnchorTradeBoat),
    endAt: int64,
    roomId: int64,
  },
  {
    requests: {
      Buy: [ReqAnchorTradeBuy, RespAnchorTradeBuy],
      Sell: [ReqAnchorTradeSell, RespAnchorTradeSell],
      ExtCap: [ReqAnchorTradeExtCap, RespAnchorTradeExtCap],
    },
  },
);
