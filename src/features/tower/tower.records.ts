import { message } from '../../net/records';

/** Opens one more slot for cards. */
export const ReqOpenSlot = message();
export const RespOpenSlot = message();
