import { GDAward } from '../../../items/items.records';
import { GDPlayer } from '../../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, text } from '../../../net/records';
import { GDRobbedLog, RespAttackPlayer } from '../arena.records';
import { GDBattleTarget } from '../battleTarget.records';
import { EMBattleRankAwardType } from '../ranking/ranks.records';

/** A season of the peak arena. */
export const GDCrossBattleActivity = entity({ roundId: int32, startAt: int64, endAt: int64 });

/** Attacks one of the current opponents. */
export const ReqCrossPlayer = message({
  playerId: text,
  newBattle: boolean, // asks for a report of the second kind
});
export const RespCrossPlayer = message(RespAttackPlayer.fields);

/** Strikes back at somebody of the log. */
export const ReqCrossRevenge = message({
  robbedLogId: text,
  newBattle: boolean, // asks for a report of the second kind
});
export const RespCrossRevenge = message(RespAttackPlayer.fields);

/** Asks for new opponents. They come as an update of `targets`. */
export const ReqRefreshCrossTarget = message();
export const RespRefreshCrossTarget = message();

/** Claims what the last day or week of the season has brought. */
export const ReqGetCrossBattleRankAward = message({ rankType: EMBattleRankAwardType });
export const RespGetCrossBattleRankAward = message({ awards: map(int32, GDAward) });

/** The player in the peak arena, where he meets those of other servers. */
export const GDPlayerCrossBattle = entity(
  {
    score: int32,
    battleTicket: int32,
    targets: [6, map(int32, address(GDBattleTarget))], // by place in the list, from 0
    robbedLog: map(int32, address(GDRobbedLog)),
    /** From when on it is open to him. */
    startAt: int64,
    hasDailyAward: [10, boolean],
    hasWeeklyAward: [12, boolean],
    activity: [14, address(GDCrossBattleActivity)],
    nextCanRefreshBattleTargetAt: int64,
    weeklyBattleRoundEndAt: int64,
    dailyBattleRoundEndAt: int64,
  },
  {
    requests: {
      AttackPlayer: [ReqCrossPlayer, RespCrossPlayer],
      Revenge: [ReqCrossRevenge, RespCrossRevenge],
      RefreshTargets: [ReqRefreshCrossTarget, RespRefreshCrossTarget],
      GetBattleRankAward: [ReqGetCrossBattleRankAward, RespGetCrossBattleRankAward],
    },
  },
);

addFields(GDPlayer, { crossBattle: address(GDPlayerCrossBattle) });
