import { GDAward } from '../../../items/items.records';
import { GDPlayer } from '../../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message } from '../../../net/records';
import { GDBattleReport } from '../battles.records';

/** Fights the next boss. */
export const ReqAttackWildBoss = message({
  newBattle: boolean, // asks for a report of the second kind
});
export const RespAttackWildBoss = message({ report: GDBattleReport, awards: map(int32, GDAward) });

/** Takes the sweep reward of the last boss defeated. */
export const ReqSweepWildBoss = message({});
export const RespSweepWildBoss = message({ awards: map(int32, GDAward) });

/** How far the player has come with the wild bosses. */
export const GDWildBossInfo = entity(
  {
    progress: int32, // id of the last boss defeated; 0: none
    sweepingTimes: int32, // in the day of `lastRefreshSweepingTimesAt`
    lastRefreshSweepingTimesAt: int64, // 0: never
  },
  {
    requests: {
      Attack: [ReqAttackWildBoss, RespAttackWildBoss],
      Sweep: [ReqSweepWildBoss, RespSweepWildBoss],
    },
    notifies: {},
  },
);

addFields(GDPlayer, { wildBossInfo: address(GDWildBossInfo) });
