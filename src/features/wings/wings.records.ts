import { GDPlayer } from '../../net/player.records';
import { addRequests, boolean, int32, map, message, text } from '../../net/records';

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

// ---- Crystals. `pos` is a socket: a row of CrystalSlotConfig.

/** Feeds other crystals to one. */
export const ReqWingCrystalAddExp = message({
  crystalId: text,
  costIds: map(int32, text), // the others, from 0
});
export const RespWingCrystalAddExp = message();

/** Keeps a crystal from being fed to another. */
export const ReqWingCrystalLock = message({ crystalId: text, isLock: boolean });
export const RespWingCrystalLock = message();

/** Puts a crystal into an empty socket. */
export const ReqWingCrystalInlayUp = message({ pos: int32, crystalId: text });
export const RespWingCrystalInlayUp = message();

/** Takes a crystal out of its socket. */
export const ReqWingCrystalInlayDown = message({ pos: int32, crystalId: text });
export const RespWingCrystalInlayDown = message();

addRequests(GDPlayer, {
  UpgradeWingLevel: [ReqUpgradeWingLevel, RespUpgradeWingLevel],
  UpgradeWingStage: [ReqUpgradeWingStage, RespUpgradeWingStage],
  UpgradeWingStageLevel: [ReqUpgradeWingStageLevel, RespUpgradeWingStageLevel],
  WingCrystalAddExp: [ReqWingCrystalAddExp, RespWingCrystalAddExp],
  WingCrystalLock: [ReqWingCrystalLock, RespWingCrystalLock],
  WingCrystalInlayUp: [ReqWingCrystalInlayUp, RespWingCrystalInlayUp],
  WingCrystalInlayDown: [ReqWingCrystalInlayDown, RespWingCrystalInlayDown],
});
