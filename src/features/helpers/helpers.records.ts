import { message } from '../../net/records';

/** Sets the player's own helper back to the first level. */
export const ReqReset = message();
export const RespReset = message();
