import { GDAward } from '../../../items/items.records';
import { GDPlayer } from '../../../net/player.records';
import { addRequests, int32, int64, map, message, text } from '../../../net/records';

/** Claims the reward of the last battle. */
export const ReqGBSettlementRewards = message({ groundId: text });
export const RespGBSettlementRewards = message({
  awards: map(int32, GDAward),
  // The guild in that battle
  preGBScore: int32,
  preGBRank: int32,
  preGBGradeScore: int32, // before it
  gradeScore: int32, // now
});

/** Claims a reward for having joined so many battles of a season. */
export const ReqGBSeasonJoinRewards = message({
  index: int32, // which one, from 1
  seasonStartAt: int64,
});
export const RespGBSeasonJoinRewards = message({ awards: map(int32, GDAward) });

/** Claims the reward at the end of a season. */
export const ReqGBSeasonSettlementRewards = message({ seasonStartAt: int64 });
export const RespGBSeasonSettlementRewards = message({ awards: map(int32, GDAward) });

addRequests(GDPlayer, {
  GBSettlementRewards: [ReqGBSettlementRewards, RespGBSettlementRewards],
  GBSeasonJoinRewards: [ReqGBSeasonJoinRewards, RespGBSeasonJoinRewards],
  GBSeasonSettlementRewards: [ReqGBSeasonSettlementRewards, RespGBSeasonSettlementRewards],
});
