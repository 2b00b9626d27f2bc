import { GDAward } from '../../items/items.records';
import { addRequests, address, entity, int32, map, message, text } from '../../net/records';
import { GDAcctAideWorker, GDPlayerAide } from './helpers.records';

/** A helper on sale. */
export const GDAideAuction = entity({ workerId: text, price: int32 });

/** A page of the market, from 0. Type 1 brings those with the skill `val` first, type 2 orders by the attribute `val`. */
export const ReqAuctionList = message({ type: int32, val: int32, page: int32 });
/** By their places on the page. */
export const RespAuctionList = message({ list: map(int32, address(GDAcctAideWorker)) });

export const ReqAuctionBuy = message({ workerId: text });
export const RespAuctionBuy = message();

export const ReqAuctionUp = message({ workerId: text, price: int32 });
export const RespAuctionUp = message();

/** Takes an own helper off the market, also after his time there. */
export const ReqAuctionDown = message({ workerId: text });
export const RespAuctionDown = message();

/** Takes what a sold helper has brought. */
export const ReqAuctionIncomeGain = message({ workerId: text });
export const RespAuctionIncomeGain = message({ awards: map(int32, GDAward) });

export const ReqAuctionSort = message({ type: int32 });
export const RespAuctionSort = message({ list: text });
export const ReqAuctionClaimBack = message({ workerId: text });
export const RespAuctionClaimBack = message();

addRequests(GDPlayerAide, {
  AuctionList: [ReqAuctionList, RespAuctionList],
  AuctionBuy: [ReqAuctionBuy, RespAuctionBuy],
  AuctionUp: [ReqAuctionUp, RespAuctionUp],
  AuctionDown: [ReqAuctionDown, RespAuctionDown],
  AuctionIncomeGain: [ReqAuctionIncomeGain, RespAuctionIncomeGain],
  AuctionSort: [ReqAuctionSort, RespAuctionSort],
  AuctionClaimBack: [ReqAuctionClaimBack, RespAuctionClaimBack],
});
