import { EMEquipSlot, GDEquipProperty } from '../../items/items.records';
import { GDFinalProperties, GDPlayer, GDUserInfo } from '../../net/player.records';
import { addFields, address, entity, float32, int32, int64, map, text } from '../../net/records';

/** One piece that a battle target wears. */
export const GDBattleTargetEquip = entity({
  templateId: int32, // row of ItemConfig
  level: int32,
  properties: map(int32, GDEquipProperty),
  enchantsLevel: int32,
  enchantsEndAt: int64, // end of the enchantment's active period; 0: none was started
  mythicsProperties: map(int32, GDEquipProperty),
  mountsProperties: map(int32, GDEquipProperty),
});

/** Another player with all that can be seen of him: as an opponent, or in his profile. Its id is the player's. */
export const GDBattleTarget = entity({
  userInfo: address(GDUserInfo),
  score: int32,
  equips: map(EMEquipSlot, address(GDBattleTargetEquip)),
  level: int32,
  gold: int32,
  protectEndAt: int64,
  offlineGold: int32,
  lastUpdateOfflineGoldAt: int64,
  offlineGoldSpeed: float32,
  offlineGoldMax: int32,
  doubleOfflineGoldEndAt: int64,
  playerProperties: map(int32, GDEquipProperty),
  /** The look chosen for a slot (row of ItemConfig). */
  appearances: map(EMEquipSlot, int32),
  gloryProperties: map(int32, GDEquipProperty),
  fishProperties: map(int32, float32),
  fishFinalProperties: map(int32, float32),
  fishBoxProperties: map(int32, float32),
  fishBoxLevel: int32,
  finalProperties: address(GDFinalProperties),
  /** In the peak arena. */
  crossScore: int32,
  crossProtectEndAt: int64,
  mythicsQualityLv: map(int32, int32),
  wingCrystalInfo: map(int32, text), // addresses
  wingStage: int32,
  /** 1: the player stands before his pet in team battles. */
  petBattleGroundPos: int32,
  titleList: map(int32, int64), // ends by row of TitleConfig
});

addFields(GDPlayer, { battleTargets: map(int32, address(GDBattleTarget)) }); // by place in the list, from 0
