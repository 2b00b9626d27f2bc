import { GDAward } from '../items/items.records';
import { GDPlayer } from './player.records';
import { addFields, address, entity, enumeration, int32, map, record, text } from './records';

// What the server can change without a new client: packages, shops, and how activities are set up.
// Names and descriptions are joined by their English, in the field of the same name with "_c".

export const EMActivityType = enumeration({
  NewServer: 1,
  SignIn: 2,
  Task: 3,
  Shop: 4,
  BlackMall: 5,
  WeeklyRotated: 6,
  FishUnlock: 7,
  Wheel: 8,
  DailyShop: 9,
  Harvest: 10,
  Group: 11,
  MergeServer: 12,
  Dig: 13,
});

/** A gift package. What it holds is told by position, from 0. */
export const GDPackageConfig = record({
  id: int32,
  /** The goods that sells it. */
  shopGoodsId: int32,
  item: map(int32, int32),
  itemIcon: map(int32, text),
  count: map(int32, int32),
  backGroundIcon: text,
  itemDesc: map(int32, text),
  packDesc: text,
  type: int32,
  paramter: int32,
  lastPackage: int32,
  showPrice: int32,
  showDiscount: int32,
  /** How much more it is worth, in percent. */
  showMutiple: int32,
  itemDesc_c: map(int32, text),
  packDesc_c: text,
});

export const GDShopGoodsConfig = record({
  goodsId: int32,
  /** Purchases until the next reset; -1: any number. */
  limit: [3, int32],
  icon: [7, text],
  /** The item that it gives. */
  showAwardType: [9, int32],
  showAwardCount: int32,
  name: text,
  desc: text,
  order: int32,
  quality: text,
  resBundle: text,
  /** What the player must hold to buy it: item id to count. */
  check: map(int32, int32),
  limitReset: text,
  name_c: text,
  desc_c: text,
});

export const GDShopConfig = record({
  shopId: int32,
  goods: map(int32, GDShopGoodsConfig),
  name: [4, text],
  desc: text,
  name_c: text,
  desc_c: text,
});

export const GDActivityBlackMallGoodsConfig = record({
  goodsId: int32,
  limit: [3, int32],
  /** Item id to amount; the first one counts. */
  price: [5, map(int32, int32)],
  /** Tenths of the full price, 3 to 8. */
  showDiscount: [8, int32],
  itemId: int32,
  itemCount: int32,
});

export const GDActivityBlackMallConfig = record({
  goods: map(int32, GDActivityBlackMallGoodsConfig),
  refreshPrice: map(int32, int32),
});

export const GDActivityTimeLimitedTaskItemConfig = record({
  taskId: int32,
  /** The progress at which it is done. */
  request: [3, int32],
  desc: [5, text],
  rewards: map(int32, GDAward),
  /** Tasks of one group come one after another; 0: none. */
  group: int32,
  desc_c: text,
});

export const GDActivityTimeLimitedTaskConfig = record({ tasks: map(int32, GDActivityTimeLimitedTaskItemConfig) });

export const GDActivityTimeLimitedShopConfig = record({ shopId: int32 });

export const GDActivitySignInDayConfig = record({ dayIndex: int32, rewards: map(int32, GDAward) });
export const GDActivitySignInConfig = record({ days: map(int32, GDActivitySignInDayConfig) });

/** A prize of a wheel or of a dig board. */
export const GDActivityWheelItemConfig = record({
  /** Its place among the others. */
  index: int32,
  /** The frame behind the icon. */
  bg: text,
  icon: text,
  name: text,
  desc: text,
  itemId: int32,
  itemCount: int32,
  /** How often a player can win it; 0: any number. */
  limit: int32,
  quality: int32,
  id: int32,
  name_c: text,
  desc_c: text,
});

export const GDActivityWheelConfig = record({ items: map(int32, GDActivityWheelItemConfig) });

export const GDActivityDailyShopConfig = record({
  /** Seconds until the next shop's turn. */
  duration: int32,
  shops: map(int32, int32),
});

export const GDActivityDigProgressRewardConfInfo = record({ rewardTier: int32, rewardPoolId: int32 });

export const GDActivityDigConfig = record({
  costItemId: int32,
  costItemCount: int32,
  items: map(int32, GDActivityWheelItemConfig),
  /** Keys of `items`, in the order in which they are shown. */
  previewRewardIds: map(int32, int32),
  progressRewardConf: map(int32, GDActivityDigProgressRewardConfInfo),
});

export const GDActivityNewPlayerConfig = record({ placeholder: int32 });
export const GDActivityWeeklyRotatedConfig = record({ placeholder: int32 });
export const GDActivityHarvestConfig = record({ placeholder: int32 });

export const GDDynamicSettings = record({
  /** Servers from this id on have the newer offer for the first payment. */
  firstChargeSafeModeServer: int32,
  /** Seconds without payment on iOS after the player came from another platform. */
  iosPlatformChangePunishTime: int32,
});

/** All of it. Activities are found by their configuration key. */
export const GDDynamicConfigList = entity({
  packages: map(int32, GDPackageConfig),
  activityBlackMall: map(text, GDActivityBlackMallConfig),
  activityTimeLimitedTask: map(text, GDActivityTimeLimitedTaskConfig),
  activityTimeLimitedShop: map(text, GDActivityTimeLimitedShopConfig),
  activitySignIn: map(text, GDActivitySignInConfig),
  activityNewPlayer: map(text, GDActivityNewPlayerConfig),
  activityWeeklyRotated: map(text, GDActivityWeeklyRotatedConfig),
  shops: map(int32, GDShopConfig),
  activityWheels: map(text, GDActivityWheelConfig),
  activityDailyShops: map(text, GDActivityDailyShopConfig),
  activityHarvest: map(text, GDActivityHarvestConfig),
  dynamicSettings: GDDynamicSettings,
  activityDig: map(text, GDActivityDigConfig),
});

addFields(GDPlayer, { dynamicConfigs: address(GDDynamicConfigList) });
