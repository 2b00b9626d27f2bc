// Part of the protocol, but nobody sends them.

import { message, text } from '../net/records';

export const ReqFoo = message();
export const RespFoo = message();
export const ReqCreate = message();
export const RespCreate = message();
export const ReqExtCap = message();
export const RespExtCap = message();
export const ReqJoin = message({ teamId: text });
export const RespJoin = message();
export const ReqQuit = message();
export const RespQuit = message();
export const ReqRedeem = message();
export const RespRedeem = message();
export const ReqRefreshMatch = message();
export const ReqShare = message();
export const RespShare = message();
export const RespAddExp = message();
