import { GDAward } from '../../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../../net/player.records';
import { addRequests, address, entity, enumeration, int32, int64, map, message } from '../../../net/records';

/** What a list ranks players by. */
export const EMRankType = enumeration({
  Level: 0,
  /** In the robbery arena. */
  Score: 1,
  Chapter: 2,
  RogueTower: 3,
  /** The peak arena. */
  CrossBattle: 4,
  /** The boss of the treasure hunt. */
  TurntableBoss: 5,
});

export const EMBattleRankAwardType = enumeration({ Daily: 0, Weekly: 1 });

/** A player in a rank list. Its id is the player's. */
export const GDRankPlayer = entity({
  userInfo: address(GDUserInfo),
  level: int32,
  score: int32, // in the robbery arena
  rogueTowerLayer: int32, // 0: none reached
  crossBattleScore: int32,
  turntableBossScore: int32,
});

/** Reads a part of a rank list. */
export const ReqGetRank = message({
  rankType: EMRankType,
  count: int32,
  start: int32, // place of the first one wanted, from 0
});
export const RespGetRank = message({
  players: map(int32, address(GDRankPlayer)), // by place, from 0
  /** The own place, from 0. Without one: 0 in the list by `Score`, -1 in all others. */
  selfRank: int32,
  battleRoundEndAt: int64,
  percent: int32, // the player is among the best so many percent
});

/** Reads the own place alone. */
export const ReqGetSelfRank = message({ rankType: EMRankType });
export const RespGetSelfRank = message({
  selfRank: int32, // from 0; negative: none
  percent: int32,
});

/** Claims what the arena's ranking brought in the last day or week. */
export const ReqGetBattleRankAward = message({ rankType: EMBattleRankAwardType });
export const RespGetBattleRankAward = message({ awards: map(int32, GDAward) });

export const ReqGetBattleRankReward = message({ rankId: int32 });
export const RespGetBattleRankReward = message({ awards: map(int32, GDAward) });

addRequests(GDPlayer, {
  GetRank: [ReqGetRank, RespGetRank],
  GetSelfRank: [ReqGetSelfRank, RespGetSelfRank],
  GetBattleRankAward: [ReqGetBattleRankAward, RespGetBattleRankAward],
  GetBattleRankReward: [ReqGetBattleRankReward, RespGetBattleRankReward],
});
