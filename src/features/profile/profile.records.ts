import { GDPlayer } from '../../net/player.records';
import { addRequests, int64, message, text } from '../../net/records';

/** Asks for all that can be seen of another player. */
export const ReqGetPlayerDetails = message({ playerId: text });
export const RespGetPlayerDetails = message({
  info: text, // address of his GDBattleTarget
});

/** The same, by the number that players tell each other. */
export const ReqGetPlayerDetailsByUid = message({ uid: int64 });
export const RespGetPlayerDetailsByUid = message({
  info: text, // address of his GDBattleTarget
});

addRequests(GDPlayer, {
  GetPlayerDetails: [ReqGetPlayerDetails, RespGetPlayerDetails],
  GetPlayerDetailsByUid: [ReqGetPlayerDetailsByUid, RespGetPlayerDetailsByUid],
});
