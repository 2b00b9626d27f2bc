import { GDPlayer } from '../../../net/player.records';
import { addRequests, boolean, entity, float32, int32, map, message, text } from '../../../net/records';

/** A crystal for the player's wings. */
export const GDWingCrystal = entity({
  exp: int32, // towards the next level
  level: int32, // from 0
  lock: boolean, // can't be fed to others
  templateId: int32, // row of CrystalConfig, and of ItemConfig
  inlay: int32, // the socket that holds it: row of CrystalSlotConfig; 0: none
  props: map(int32, float32), // what a small or medium one adds, by attribute
  skill: map(int32, float32), // the numbers of a big one's skill, from 0
  skillUpCalc: map(int32, float32), // what each of them has gathered towards its next steps
});

// `pos` is a socket: a row of CrystalSlotConfig.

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
  WingCrystalAddExp: [ReqWingCrystalAddExp, RespWingCrystalAddExp],
  WingCrystalLock: [ReqWingCrystalLock, RespWingCrystalLock],
  WingCrystalInlayUp: [ReqWingCrystalInlayUp, RespWingCrystalInlayUp],
  WingCrystalInlayDown: [ReqWingCrystalInlayDown, RespWingCrystalInlayDown],
});

// Nothing in the game asks for these.

/** More room for crystals. */
export const ReqWingCrystalExtCap = message();
export const RespWingCrystalExtCap = message();

export const ReqLock = message({ crystalId: text, isLock: boolean });
export const RespLock = message();
