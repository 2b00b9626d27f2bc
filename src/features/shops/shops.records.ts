import { GDAward } from '../../items/items.records';
import { EMBounsType, GDPlayer } from '../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  record,
  text,
} from '../../net/records';

/** What the player has bought of one goods, and what it costs him now. */
export const GDShopGoodsInfo = record({
  goodsId: int32,
  buyTimes: int32, // since the last reset
  nextResetAt: [4, int64], // 0: none
  /** Item id to amount; none: free. Real money counts in hundredths. */
  price: map(int32, int32),
  showDouble: boolean, // a badge: the next purchase gives twice as much
});

export const GDShopInfo = record({
  shopId: int32,
  goods: map(int32, GDShopGoodsInfo),
  nextResetAt: int64, // 0: none
});

/** The player's shops. */
export const GDShopData = entity({
  shops: map(int32, GDShopInfo),
  showBuyBoxBtn: [3, boolean],
});

addFields(GDPlayer, { shopData: address(GDShopData) });

/** Buys goods for what the player holds, or takes free ones. */
export const ReqShopBuy = message({
  count: [2, int32],
  goodsId: int32,
});
export const RespShopBuy = message({ awards: map(int32, GDAward) });

/** Buys goods for a video, or for diamonds in its place. */
export const ReqAdShopBuy = message({ goodsId: int32, bonusType: EMBounsType });
export const RespAdShopBuy = message({ awards: map(int32, GDAward) });

/** One more batch of coins for another try in the tower; its own entity takes the request. */
export const ReqBuyInGame = message();
export const RespBuyInGame = message();

export const EMPurchaseOrderStatus = enumeration({
  Waiting: 0,
  Confirming: 1,
  /** Paid; what it brings can be claimed. */
  Ready: 2,
  Finish: 3,
  Cancel: 4,
});

export const ReqGetPurchaseOrderReward = message();
export const RespGetPurchaseOrderReward = message({ awards: map(int32, GDAward) });

/** A purchase for real money. */
export const GDPurchaseOrder = entity(
  {
    goodsId: int32,
    platformOrderId: text, // the payment platform's own
    status: EMPurchaseOrderStatus,
    createdAt: int64,
    purchaseAt: int64,
    finishAt: int64,
    cancelAt: int64,
    platform: text,
  },
  { requests: { GetReward: [ReqGetPurchaseOrderReward, RespGetPurchaseOrderReward] } },
);

addFields(GDPlayer, { purchaseOrders: map(text, address(GDPurchaseOrder)) });

/** Begins a purchase for real money. */
export const ReqCreatePurchaseOrder = message({
  goodsId: int32,
  platform: text, // on which the client runs
  isNative: boolean, // as an app
});
export const RespCreatePurchaseOrder = message({ orderId: text });

/** Redeems a gift code. */
export const ReqUseGiftCard = message({
  code: text, // as the player typed it
});
export const RespUseGiftCard = message({ awards: map(int32, GDAward) });

addRequests(GDPlayer, {
  ShopBuy: [ReqShopBuy, RespShopBuy],
  AdShopBuy: [ReqAdShopBuy, RespAdShopBuy],
  CreatePurchaseOrder: [ReqCreatePurchaseOrder, RespCreatePurchaseOrder],
  UseGiftCard: [ReqUseGiftCard, RespUseGiftCard],
});
