import { type GDGuildBattleGroundPlayer, EMGuildBattlePlayerStatusType as Status } from '../../../../generated/records';

const RESTING: number[] = [Status.None, Status.Idle, Status.Injured, Status.Exit];

/** How often a member has done something for his guild in this battle. */
export function actionsOf({ actionLogs }: GDGuildBattleGroundPlayer) {
  let count = 0;
  for (const [status, times] of actionLogs) if (!RESTING.includes(status)) count += times;
  return count;
}
