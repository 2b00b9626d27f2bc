import { GDPlayer } from '../../net/player.records';
import { addRequests, boolean, int32, message } from '../../net/records';

export const ReqUpgradeWingLevel = message();
/** An attempt can fail without being refused. */
export const RespUpgradeWingLevel = message({ success: boolean });

/** Moves the wing on to its next stage. */
export const ReqUpgradeWingStage = message();
export const RespUpgradeWingStage = message();

/** Works on the next level within the stage. */
export const ReqUpgradeWingStageLevel = message();
export const RespUpgradeWingStageLevel = message({
  gotExp: int32, // 0: it failed; above 1: more than usual
  index: int32,
});

addRequests(GDPlayer, {
  UpgradeWingLevel: [ReqUpgradeWingLevel, RespUpgradeWingLevel],
  UpgradeWingStage: [ReqUpgradeWingStage, RespUpgradeWingStage],
  UpgradeWingStageLevel: [ReqUpgradeWingStageLevel, RespUpgradeWingStageLevel],
});
