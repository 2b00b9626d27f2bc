import { GDPlayer } from '../../net/player.records';
import { addRequests, address, int64, message, text } from '../../net/records';
import { GDBattleTarget } from '../arena/battleTarget.records';

/** Asks for all that can be seen of another player. */
export const ReqGetPlayerDetails = message({ playerId: text });
export const RespGetPlayerDetails = message({
  info: address(GDBattleTarget),
});

/** The same, by the number that players tell each other. */
export const ReqGetPlayerDetailsByUid = message({ uid: int64 });
export const RespGetPlayerDetailsByUid = message({
  info: address(GDBattleTarget),
});

addRequests(GDPlayer, {
  GetPlayerDetails: [ReqGetPlayerDetails, RespGetPlayerDetails],
  GetPlayerDetailsByUid: [ReqGetPlayerDetailsByUid, RespGetPlayerDetailsByUid],
});
