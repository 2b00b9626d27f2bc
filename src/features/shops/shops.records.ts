import { GDAward } from '../../items/items.records';
import { EMBounsType, GDPlayer } from '../../net/player.records';
import { addRequests, boolean, int32, map, message, text } from '../../net/records';

/** Buys goods for what the player holds, or takes free ones. */
export const ReqShopBuy = message({
  count: [2, int32],
  goodsId: int32,
});
export const RespShopBuy = message({ awards: map(int32, GDAward) });

/** Buys goods for a video, or for diamonds in its place. */
export const ReqAdShopBuy = message({ goodsId: int32, bonusType: EMBounsType });
export const RespAdShopBuy = message({ awards: map(int32, GDAward) });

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
