import { message } from '../../net/records';

export const ReqRefreshActivity = message();
export const RespRefreshActivity = message();
