import { ReqPlatformLogin } from '../../net/global.records';
import { addRequests, int32, message, text } from '../../net/records';
import { GDPlayerAide } from './helpers.records';

export const ReqSendGift = message({ itemId: int32, itemNum: int32 });
export const RespSendGift = message({ giftId: text });

export const ReqRecvGift = message({ ...ReqPlatformLogin.fields, senderPlayerId: [11, text], giftId: text });
export const RespRecvGift = message();

/** A gift that nobody has opened in time comes back. */
export const ReqTakeBackGift = message({ giftId: text });
export const RespTakeBackGift = message();

addRequests(GDPlayerAide, {
  SendGift: [ReqSendGift, RespSendGift],
  RecvGift: [ReqRecvGift, RespRecvGift],
  TakeBackGift: [ReqTakeBackGift, RespTakeBackGift],
});
