import { GDAward, GDPropertyData } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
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
} from '../../net/records';
import { GDShopGoodsInfo } from '../shops/shops.records';

export const EMFishQuality = enumeration({ White: 1, Green: 2, Blue: 3, Purple: 4, Orange: 5 });

/** What becomes of a catch. */
export const EMFishResultHandle = enumeration({ Sell: 1, FishBox: 2 });

/** Rows of FishType. The aquarium takes all but the last. */
export const EMFishType = enumeration({ Small: 1, Middle: 2, Big: 3, Organism: 4, Rubbish: 5 });

/** Which fishing a view serves. */
export const UIFishBaseType = enumeration({ fish: 0, holidayIsLand: 1 });

/** The pieces of tackle. */
export const EMFishSlot = enumeration({ Rod: 1, Fishhook: 2, Wire: 3, Float: 4, Bait: 5 });

export const EMFishEquipQuality = enumeration({
  White: 1,
  Green: 2,
  Blue: 3,
  Purple: 4,
  Yellow: 5,
  Orange: 6,
  Red: 7,
  PoolBlue: 8,
  Pink: 9,
});

/** Of a re-rolled attribute. */
export const EMFishRecoinQuality = enumeration({ White: 1, Green: 2, Blue: 3, Purple: 4, Orange: 5, Red: 6 });

/** What a task counts, and what its `needValue` names. */
export const EMTaskType = enumeration({
  /** A chapter that he has passed. */
  PassChapter: 1,
  TimesOfAttackingChapter: 2,
  /** Fish of a type: row of FishType. */
  FishingType: 11,
  /** One kind of fish, by its item. */
  FishingCustom: 12,
  FishingItem: 13,
  /** Fish of this length or longer, in centimetres. */
  FishingLength: 14,
  /** Fish of this quality or better. */
  FishingQuality: 15,
  /** On the holiday island: catches handed in, those of a quality, and points of all matches. */
  FishActCount: 21,
  FishActQualityCount: 22,
  FishActScore: 23,
});

/** One caught fish. */
export const GDFishData = entity({
  templateId: int32, // row of Fish, and of Item
  type: EMFishType,
  length: float32, // centimetres
});

/** What hangs on the line. */
export const GDFishResult = record({
  fishData: GDFishData, // none, or without an id: there is nothing to decide about
  triggerMiss: boolean,
  triggerBroken: boolean, // the line has given way
  newAtlas: boolean, // the first one of its kind
  oldLen: float32, // the longest of its kind before this one
});

/** A task with its progress: in a map of tasks, or an order by itself. */
export const GDFishTask = entity({
  taskId: int32, // row of FishTask; of an order: row of FishOrderTask
  taskType: EMTaskType,
  needValue: int32, // see EMTaskType
  needCount: int32,
  curCount: int32,
  isGotAward: boolean, // of orders
});

/** A ground that the player can fish in, or is about to open. */
export const GDFishSceneData = entity({
  sceneId: int32, // row of FishScene
  isUnlock: boolean,
  unlockTasks: map(text, GDFishTask),
});

/** A piece of tackle. */
export const GDFishEquip = entity({
  templateId: int32, // row of FishEquip
  level: int32, // within the quality, from 1
  quality: EMFishEquipQuality,
  baseProperties: map(int32, GDPropertyData), // by their position, from 1; before level and quality count
  randProperties: map(int32, GDPropertyData),
  breakTasks: map(text, GDFishTask), // by the task's id
});

/** A kind of fish that the player has caught. */
export const GDFishAtlas = entity({
  templateId: int32, // row of Fish
  maxLen: float32,
  isNew: boolean, // he hasn't looked at it yet
});

/** A set of fish kinds. */
export const GDFishFetter = entity({
  templateId: int32, // row of FishFetter
  isGotAward: boolean,
});

export const ReqFishCommitFishBoxUpgradeOrder = message();
export const RespFishCommitFishBoxUpgradeOrder = message();

export const ReqFishUpgradeFishBoxLevel = message();
export const RespFishUpgradeFishBoxLevel = message();

export const ReqFishReduceFishBoxUpgradeTime = message({
  bonusType: int32, // EMBounsType; None: paid with tickets
  useBoostTicketCount: int32,
});
export const RespFishReduceFishBoxUpgradeTime = message();

export const ReqFishBoxSell = message({ fishId: text });
export const RespFishBoxSell = message({ awards: map(int32, GDAward) });

/** The aquarium. */
export const GDFishBoxData = entity(
  {
    fishBoxLevel: int32, // row of FishBox
    fishBoxUpgrading: boolean,
    fishBoxUpgradeFinishAt: int64,
    fishBoxUpgradeUpgradeOrder: int32, // orders bought for the next level
    lastReduceFishBoxUpgradeTimeByAd: int64,
    showFishes: map(text, GDFishData),
  },
  {
    requests: {
      FishCommitFishBoxUpgradeOrder: [ReqFishCommitFishBoxUpgradeOrder, RespFishCommitFishBoxUpgradeOrder],
      FishUpgradeFishBoxLevel: [ReqFishUpgradeFishBoxLevel, RespFishUpgradeFishBoxLevel],
      FishReduceFishBoxUpgradeTime: [ReqFishReduceFishBoxUpgradeTime, RespFishReduceFishBoxUpgradeTime],
      FishBoxSell: [ReqFishBoxSell, RespFishBoxSell],
    },
  },
);

export const ReqSilverShopBuy = message({ goodsId: int32, count: int32 });
export const RespSilverShopBuy = message({ awards: map(int32, GDAward) });

/** Once a day, for nothing. */
export const ReqSilverShopAutoRefresh = message();
export const RespSilverShopAutoRefresh = message();

export const ReqSilverShopManualRefresh = message();
export const RespSilverShopManualRefresh = message();

/** What is to be had for silver today. */
export const GDFishSilverShop = entity(
  { lastRefreshAt: int64, silverShopGoods: map(int32, GDShopGoodsInfo) },
  {
    requests: {
      Buy: [ReqSilverShopBuy, RespSilverShopBuy],
      AutoRefresh: [ReqSilverShopAutoRefresh, RespSilverShopAutoRefresh],
      ManualRefresh: [ReqSilverShopManualRefresh, RespSilverShopManualRefresh],
    },
  },
);

export const ReqFishStart = message();
export const RespFishStart = message();

export const ReqFishEnd = message();
export const RespFishEnd = message({ awards: map(int32, GDAward) });

/** Decides about the catch. */
export const ReqFishResultHandle = message({ handle: EMFishResultHandle });
export const RespFishResultHandle = message({ awards: map(int32, GDAward) });

export const ReqFishBaitChoose = message({ templateId: int32 });
export const RespFishBaitChoose = message();

export const ReqFishSceneChoose = message({ sceneId: int32 });
export const RespFishSceneChoose = message();

/** A new day has begun. */
export const ReqFishSysRefresh = message();
export const RespFishSysRefresh = message();

/** Hands the catch in for the order that asks for it. */
export const ReqFishOrderCommit = message();
export const RespFishOrderCommit = message();

export const ReqFishOrderGetAward = message({ index: int32 });
export const RespFishOrderGetAward = message({ awards: map(int32, GDAward) });

export const ReqFishOrderRefresh = message({ index: int32 });
export const RespFishOrderRefresh = message();

export const ReqFishOrderReset = message();
export const RespFishOrderReset = message();

export const ReqFishEquipUpgrade = message({ slot: int32 });
export const RespFishEquipUpgrade = message();

export const ReqFishEquipBreak = message({ slot: int32 });
export const RespFishEquipBreak = message();

export const ReqFishEquipRecoin = message({
  slot: int32,
  useDiamond: boolean, // in place of pearls
});
export const RespFishEquipRecoin = message();

/** Keeps what was rolled, or what there was before. */
export const ReqFishEquipRecoinHandle = message({ useRecoin: boolean });
export const RespFishEquipRecoinHandle = message();

export const ReqFishAtlasNewClear = message({ templateId: int32 });
export const RespFishAtlasNewClear = message();

/** The player's fishing. */
export const GDFishBaseData = entity(
  {
    silver: int32,
    pearl: int32,
    refreshTicket: int32, // replace one order each
    sceneInUse: int32, // row of FishScene
    baitInUse: int32, // row of Item; 0: none
    fishingStartTime: int64, // 0: no cast is open
    fishingEndTime: int64, // when the last cast has its catch
    fishingResult: GDFishResult,
    fishEnergy: int32, // at `energyRecoverLastTime`
    energyRecoverLastTime: int64, // 0: none is missing
    fishOrderRefreshLastTime: int64,
    recoinLastSlot: int32, // what `recoinProperties` were rolled for
    recoinProperties: map(int32, GDPropertyData),
    fishUnlockActivityLevel: int32,
    fishOrderResetCoin: int32, // replace all orders
    dailyExpireAt: int64,
    dailyOrderAwardCnt: int32,
  },
  {
    requests: {
      FishStart: [ReqFishStart, RespFishStart],
      FishEnd: [ReqFishEnd, RespFishEnd],
      FishResultHandle: [ReqFishResultHandle, RespFishResultHandle],
      FishBaitChoose: [ReqFishBaitChoose, RespFishBaitChoose],
      FishSceneChoose: [ReqFishSceneChoose, RespFishSceneChoose],
      FishSysRefresh: [ReqFishSysRefresh, RespFishSysRefresh],
      FishOrderCommit: [ReqFishOrderCommit, RespFishOrderCommit],
      FishOrderGetAward: [ReqFishOrderGetAward, RespFishOrderGetAward],
      FishOrderRefresh: [ReqFishOrderRefresh, RespFishOrderRefresh],
      FishOrderReset: [ReqFishOrderReset, RespFishOrderReset],
      FishEquipUpgrade: [ReqFishEquipUpgrade, RespFishEquipUpgrade],
      FishEquipBreak: [ReqFishEquipBreak, RespFishEquipBreak],
      FishEquipRecoin: [ReqFishEquipRecoin, RespFishEquipRecoin],
      FishEquipRecoinHandle: [ReqFishEquipRecoinHandle, RespFishEquipRecoinHandle],
      FishAtlasNewClear: [ReqFishAtlasNewClear, RespFishAtlasNewClear],
    },
  },
);

addFields(GDPlayer, {
  fishBase: address(GDFishBaseData),
  fishAtlases: map(int32, address(GDFishAtlas)),
  fishFetters: map(int32, address(GDFishFetter)),
  fishEquips: map(int32, address(GDFishEquip)),
  fishOrders: map(int32, address(GDFishTask)),
  fishBox: address(GDFishBoxData),
  fishScenes: map(int32, address(GDFishSceneData)),
  fishSilverShop: address(GDFishSilverShop),
});
