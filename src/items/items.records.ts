import { GDPlayer, GDPlayerItems } from '../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  enumeration,
  float32,
  int32,
  int64,
  map,
  message,
  record,
  text,
} from '../net/records';

/** What a worn piece is worn as. The first twelve can be enchanted. */
export const EMEquipSlot = enumeration({
  Helmet: 1,
  Armor: 2,
  Legs: 3,
  Boot: 4,
  Necklace: 5,
  Belt: 6,
  Bracer: 7,
  Weapon: 8,
  Shoulders: 9,
  Glove: 10,
  Artifact: 11,
  Shield: 12,
  GemSlot: 13,
  Mythic: 14,
  Wing: 15,
  Title: 16,
  Mounts: 17,
  Pet: 18,
});

/** The colour of one cell of a gem. */
export const EMGemColor = enumeration({
  /** A position of the gem's shape without a cell. */
  Empty: -1,
  None: 0,
  Red: 1,
  Yellow: 2,
  Blue: 3,
  Green: 4,
  Rainbow: 100,
});

/** One attribute of a piece of equipment or a mount. */
export const GDEquipProperty = record({
  type: int32, // row of AttributeConfig
  value: float32,
});

export const GDEquipInfo = record({
  properties: map(int32, GDEquipProperty),
  level: int32,
  mythicsProperties: map(int32, GDEquipProperty),
  openBoxMulti: int32,
});

export const GDGemInfo = record({
  /** Rows of the shape from top to bottom, one a line; `1` is a cell, `0` none. */
  shape: text,
  /** Colours of the cells, numbered from 0 in reading order. */
  colors: map(int32, EMGemColor),
});

export const GDMythicItemInfo = record({
  level: int32, // 0: owned, but not activated
  progress: int32, // towards the next level
});

export const GDMountsItemInfo = record({
  level: int32,
  properties: map(int32, float32),
  score: float32,
  mountsProperties: map(int32, GDEquipProperty),
});

export const GDTitleItemInfo = record({
  /** Epoch milliseconds; -1: permanent, 0: not in effect. */
  activateEndTime: int64,
});

/** Something the player owns: a stack of one template, or a single piece with the part that belongs to its kind. */
export const GDItem = entity({
  templateId: int32, // row of ItemConfig
  count: int32,
  equipInfo: GDEquipInfo,
  gemInfo: GDGemInfo,
  mythicInfo: GDMythicItemInfo,
  mountsInfo: GDMountsItemInfo,
  titleInfo: GDTitleItemInfo,
});

/** One reward. */
export const GDAward = record({
  templateId: int32, // row of ItemConfig
  count: int32,
  itemId: text, // the item that the reward created or changed
  extId: int32, // row of the feature's own reward table
});

/** One attribute, with the quality that it was re-rolled to. */
export const GDPropertyData = record({ type: int32, value: float32, recoinQuality: int32 });

export const ReqAward = message({ key: text });
export const RespAward = message();

/** The enchantment of one slot. */
export const GDEnchantsInfo = record({
  slot: EMEquipSlot,
  level: int32,
  /** End of the active period in epoch milliseconds; 0: none was started. */
  endAt: int64,
  progress: int32,
  requestProgress: int32, // what the next level needs
});

export const ReqUpgradeWingPowerLevel = message({ slot: int32 });
/** An attempt can fail without being refused. */
export const RespUpgradeWingPowerLevel = message({ success: boolean });

/** What the player wears. */
export const GDPlayerEquips = entity(
  {
    equips: map(EMEquipSlot, text), // item ids
    enchants: map(EMEquipSlot, GDEnchantsInfo),
    /** The look chosen for a slot (row of ItemConfig); without one, the worn item shows itself. */
    appearances: map(EMEquipSlot, int32),
    unlockedAppearances: map(int32, boolean), // by row of ItemConfig
    wingPowerLevels: map(int32, int32), // by number from 0
    wingCrystal: map(text, text), // the values are addresses
  },
  { requests: { UpgradeWingPowerLevel: [ReqUpgradeWingPowerLevel, RespUpgradeWingPowerLevel] } },
);

export const ReqWearEquip = message({ equipId: text });
export const RespWearEquip = message();

addRequests(GDPlayer, { WearEquip: [ReqWearEquip, RespWearEquip] });
addFields(GDPlayer, { playerEquips: address(GDPlayerEquips) });
addFields(GDPlayerItems, { items: map(text, address(GDItem)) }); // by item id
