import { GDAward } from '../../items/items.records';
import { EMBounsType, GDPlayer } from '../../net/player.records';
import { addFields, address, entity, int32, int64, map, message } from '../../net/records';

export const ReqGetDroneAward = message({ bonusType: EMBounsType });
export const RespGetDroneAward = message({ awards: map(int32, GDAward) });
export const ReqDroneResetDailyRemainTimes = message();
export const RespDroneResetDailyRemainTimes = message();

/** What the player's drone carries, and how often it still lets him have it. */
export const GDDroneInfo = entity(
  {
    dailyRemainTimes: int32,
    dailyRemainTimeResetAt: int64, // 0: never
    lastGotAwardAt: int64,
    nextAward: map(int32, GDAward),
    diamondCost: int32,
  },
  {
    requests: {
      GetAward: [ReqGetDroneAward, RespGetDroneAward],
      ResetDailyRemainTimes: [ReqDroneResetDailyRemainTimes, RespDroneResetDailyRemainTimes],
    },
  },
);

addFields(GDPlayer, { drone: address(GDDroneInfo) });
