import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  record,
} from '../../net/records';

export const EMPetQuality = enumeration({ White: 1, Green: 2, Blue: 3, Purple: 4, Yellow: 5, Orange: 6, Red: 7 });
export const EMPetBattleLocation = enumeration({
  Offensive: 1,
  Defensive: 2,
  /** The player chooses its row. */
  BalancedType: 3,
});
export const EMPetBattlePos = enumeration({ Front: 1, Back: 2 });
export const EMPetBattleType = enumeration({ Close: 1, Long: 2 });
export const EMPetAtkType = enumeration({ Single: 1, MultiNormal: 2, MultiRand: 3, All: 4 });
export const EMPetAtkShowType = enumeration({ Once: 1, Sort: 2 });
export const EMPetAtkCamp = enumeration({ Our: 1, Enemy: 2 });
export const EMPetType = enumeration({ Nature: 1, Element: 2, Ghost: 3, Human: 4 });

// ---- What the player has

/** One pet. Its id stays with it wherever it stands. */
export const GDPetData = entity({
  templateId: int32, // row of PetConfig
  level: int32,
  curExp: int64, // within the level
  quality: EMPetQuality,
  locked: boolean,
  battlePos: int32, // EMPetBattlePos; 0: that of its kind
});

export const GDPetBaseData = entity({
  petTicket: int32,
  petSlotMax: int32, // cells of the board that are open
  petFreeEggRecoverLastTime: int64, // from when the next free egg is counted; 0: none is on its way
});

/** The place at the player's side. */
export const GDPetInBattle = entity({ petData: GDPetData });

/** A kind that the player has had. */
export const GDPetAtlas = entity({
  templateId: int32, // row of PetConfig
  gotAward: boolean,
  isNew: boolean,
});

// ---- Requests for the board: cells are numbered from 1 to 16, help places from 1

export const ReqPetMove = message({ fromSlot: int32, toSlot: int32 });
export const RespPetMove = message();
/** Merges two pets, or feeds the first to the second. */
export const ReqPetFuse = message({ fromSlot: int32, toSlot: int32 });
export const RespPetFuse = message();
export const ReqPetMysteryUse = message({ fromSlot: int32, toSlot: int32 });
export const RespPetMysteryUse = message();

/** The pet of a cell goes into battle; the one that fought takes its cell. */
export const ReqPetSetBattle = message({ slot: int32 });
export const RespPetSetBattle = message();
export const ReqPetUnsetBattle = message({ slot: int32 });
export const RespPetUnsetBattle = message();

/** The pet of a cell goes to help; the one that helped there takes its cell. */
export const ReqPetSetHelp = message({ slot: int32, helpSlot: int32 });
export const RespPetSetHelp = message();
export const ReqPetUnsetHelp = message({ slot: int32, helpSlot: int32 });
export const RespPetUnsetHelp = message();
export const ReqPetMoveInHelp = message({ fromSlot: int32, toSlot: int32 });
export const RespPetMoveInHelp = message();
export const ReqPetMoveBattleToHelp = message({ toSlot: int32 });
export const RespPetMoveBattleToHelp = message();
export const ReqPetMoveHelpToBattle = message({ fromSlot: int32 });
export const RespPetMoveHelpToBattle = message();

/** `slot` is a cell, a help place with `inHelp`, or 0 with `inBattle`. */
export const ReqPetLock = message({ slot: int32, inBattle: boolean, inHelp: boolean });
export const RespPetLock = message();
export const ReqPetUnlock = message({ slot: int32, inBattle: boolean, inHelp: boolean });
export const RespPetUnlock = message();
export const ReqPetBattlePosSwitch = message({ slot: int32, inBattle: boolean, pos: EMPetBattlePos, inHelp: boolean });
export const RespPetBattlePosSwitch = message();

// ---- Requests for new pets and for what they bring

export const ReqFreeEggOpen = message();
export const RespFreeEggOpen = message({
  awards: map(int32, GDAward),
  freeSlot: int32, // the new pet's cell
});
export const ReqPetEggBuy = message({ id: int32 }); // row of PetEggConfig
export const RespPetEggBuy = message({
  awards: map(int32, GDAward),
  freeSlot: int32, // the new pet's cell
});
export const ReqPetAtlasGetAwards = message({ templateId: int32 });
export const RespPetAtlasGetAwards = message({ awards: map(int32, GDAward) });
export const ReqPetDebrisExchange = message({ index: int32 }); // row of PetDebrisConfig
export const RespPetDebrisExchange = message({
  resSlot: int32, // the new pet's cell
  awards: map(int32, GDAward),
});
export const ReqFreeEggExchange = message({ num: int32 });
export const RespFreeEggExchange = message({ awards: map(int32, GDAward) });

// ---- Known to the protocol, but never sent

export const ReqPetSetBattlePos = message({ pos: int32 });
export const ReqPetStateSwitch = message({ slot: int32, inBattle: boolean, state: int32 });
export const RespPetStateSwitch = message();
export const ReqPetAtlasCleanRed = message({ templateId: int32 });
export const ReqPetBuySlot = message();
export const RespPetBuySlot = message();
export const ReqPetEggFreeGet = message();

// ---- What has happened on the board

/** The pet of one cell is gone; what came of it stands in the other. */
export const EvtPetFuseNotify = record({
  fromSlot: int32,
  toSlot: int32,
  eat: boolean, // it was fed; only then the levels count
  oldLevel: int32,
  oldExp: int64,
  newLevel: int32,
  newExp: int64,
  awards: map(int32, GDAward),
});
export const EvtPetMoveNotify = record({ fromSlot: int32, toSlot: int32 });
export const EvtPetSetBattleNotify = record({ slot: int32 });
export const EvtPetUnsetBattleNotify = record({ slot: int32 });
export const EvtPetSetHelpNotify = record({ slot: int32, helpSlot: int32 });
export const EvtPetUnsetHelpNotify = record({ slot: int32, helpSlot: int32 });
export const EvtPetMysteryUseNotify = record({ fromSlot: int32, toSlot: int32 });
export const EvtPetMoveInHelpNotify = record({ fromSlot: int32, toSlot: int32 });
export const EvtPetMoveHelpToBattleNotify = record({ fromSlot: int32 });
export const EvtPetMoveBattleToHelpNotify = record({ toSlot: int32 });

/** The player's pets. Places without one have no entry. */
export const GDPlayerPet = entity(
  {
    petBase: address(GDPetBaseData),
    petAtlases: map(int32, address(GDPetAtlas)), // by row of PetConfig
    petSlots: map(int32, address(GDPetData)), // by cell
    petInBattle: address(GDPetInBattle),
    petInHelp: map(int32, address(GDPetData)), // by help place
  },
  {
    requests: {
      PetMove: [ReqPetMove, RespPetMove],
      PetFuse: [ReqPetFuse, RespPetFuse],
      PetLock: [ReqPetLock, RespPetLock],
      PetUnlock: [ReqPetUnlock, RespPetUnlock],
      PetBattlePosSwitch: [ReqPetBattlePosSwitch, RespPetBattlePosSwitch],
      PetSetBattle: [ReqPetSetBattle, RespPetSetBattle],
      PetUnsetBattle: [ReqPetUnsetBattle, RespPetUnsetBattle],
      PetMysteryUse: [ReqPetMysteryUse, RespPetMysteryUse],
      PetSetHelp: [ReqPetSetHelp, RespPetSetHelp],
      PetUnsetHelp: [ReqPetUnsetHelp, RespPetUnsetHelp],
      PetMoveInHelp: [ReqPetMoveInHelp, RespPetMoveInHelp],
      PetMoveHelpToBattle: [ReqPetMoveHelpToBattle, RespPetMoveHelpToBattle],
      PetMoveBattleToHelp: [ReqPetMoveBattleToHelp, RespPetMoveBattleToHelp],
      FreeEggOpen: [ReqFreeEggOpen, RespFreeEggOpen],
      PetEggBuy: [ReqPetEggBuy, RespPetEggBuy],
      GetAwards: [ReqPetAtlasGetAwards, RespPetAtlasGetAwards],
      PetDebrisExchange: [ReqPetDebrisExchange, RespPetDebrisExchange],
      FreeEggExchange: [ReqFreeEggExchange, RespFreeEggExchange],
    },
    notifies: {
      PetMoveNotify: EvtPetMoveNotify,
      PetFuseNotify: EvtPetFuseNotify,
      PetSetBattleNotify: EvtPetSetBattleNotify,
      PetUnsetBattleNotify: EvtPetUnsetBattleNotify,
      PetSetHelpNotify: EvtPetSetHelpNotify,
      PetUnsetHelpNotify: EvtPetUnsetHelpNotify,
      PetMysteryUseNotify: EvtPetMysteryUseNotify,
      PetMoveInHelpNotify: EvtPetMoveInHelpNotify,
      PetMoveHelpToBattleNotify: EvtPetMoveHelpToBattleNotify,
      PetMoveBattleToHelpNotify: EvtPetMoveBattleToHelpNotify,
    },
  },
);

addFields(GDPlayer, { playerPet: address(GDPlayerPet) });
