import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';
import { activity } from './activityEntity';

// ---- Signing in

export const ReqSignInActivitySignIn = message();
export const RespSignInActivitySignIn = message({ awards: map(int32, GDAward) });

/** One reward a day; a day that is missed only delays the others. */
export const GDActivitySignIn = activity(
  {
    lastSignInAt: int64, // 0: never
    rewardGot: map(int32, boolean), // by `dayIndex`
  },
  { SignIn: [ReqSignInActivitySignIn, RespSignInActivitySignIn] },
);

// ---- Tasks

export const GDActivityTimeLimitedTasksItem = record({ taskId: int32, process: int32, rewardGot: boolean });

export const ReqActivityTasksAwards = message({ taskId: int32 });
export const RespActivityTasksAwards = message({ awards: map(int32, GDAward) });
/** Claims all at once. No page does so yet. */
export const ReqActivityTasksGetAllAwards = message();

export const GDActivityTimeLimitedTasks = activity(
  { tasks: map(int32, GDActivityTimeLimitedTasksItem) },
  { GetAwards: [ReqActivityTasksAwards, RespActivityTasksAwards] },
);

// ---- Shops: the configuration says which; what was bought is kept with the player's shops

export const GDActivityTimeLimitedShop = activity();
/** Shops that take turns. */
export const GDActivityDailyShops = activity();

// ---- The market, whose goods the player can have drawn anew

export const GDActivityBlackMallGoods = record({ goodsId: int32, buyTimes: int32 });

export const ReqActivityBlackMallBuy = message({ goodsId: int32 });
export const RespActivityBlackMallBuy = message({ awards: map(int32, GDAward) });
export const ReqActivityBlackMallRefresh = message();
export const RespActivityBlackMallRefresh = message();
/** Asks for the free refreshes of a new day. */
export const ReqActivityBlackMallResetFreeTimes = message();
export const RespActivityBlackMallResetFreeTimes = message();

export const GDActivityBlackMall = activity(
  {
    goods: map(int32, GDActivityBlackMallGoods), // by place
    freeRefreshRemainTimes: int32,
    nextResetFreeRefreshAt: int64,
    /** Item id to amount; empty: what the configuration says. */
    refreshCost: map(int32, int32),
  },
  {
    Buy: [ReqActivityBlackMallBuy, RespActivityBlackMallBuy],
    Refresh: [ReqActivityBlackMallRefresh, RespActivityBlackMallRefresh],
    ResetFreeTimes: [ReqActivityBlackMallResetFreeTimes, RespActivityBlackMallResetFreeTimes],
  },
);

// ---- The lucky wheel

export const GDActivityWheelBuyResult = record({
  index: int32,
  /** The prize, by its key in the configuration. */
  slot: int32,
  awards: map(int32, GDAward), // what it gave has the key 0
});

export const ReqActivityWheelBuy = message({ count: int32 });
export const RespActivityWheelBuy = message({
  awards: map(int32, GDAward),
  result: map(int32, GDActivityWheelBuyResult), // one for each draw
});

export const GDActivityWheel = activity(
  {
    limitBuyCounts: map(int32, int32), // by prize: how often the player has won it
    buyTimes: int32,
  },
  { WheelBuy: [ReqActivityWheelBuy, RespActivityWheelBuy] },
);

// ---- The board whose holes are dug up

/** 0 while it is closed, then the prize that it held, by its key in the configuration. */
export const GDActivityDigHole = record({ confPoolId: int32 });
/** A step of the progress whose reward the player has. */
export const GDActivityDigProgressInfo = record({ rewardTime: int64 });

export const ReqActivityOpenHole = message({
  id: int32, // its place, from 0
  all: boolean, // every one that is closed
});
/** `extId` of an award is the prize's key in the configuration. */
export const RespActivityOpenHole = message({ awards: map(int32, GDAward) });
export const ReqActivityReceiveReward = message({ no: int32 });
export const RespActivityReceiveReward = message({ awards: map(int32, GDAward) });
export const ReqActivityResetHole = message();
export const RespActivityResetHole = message();

/** Has no time of its own: its festival has. */
export const GDActivityDig = entity(
  {
    digHole: map(int32, GDActivityDigHole),
    digProgressVal: int32,
    progressInfoList: map(int32, GDActivityDigProgressInfo), // by step, from 0
  },
  {
    requests: {
      OpenHole: [ReqActivityOpenHole, RespActivityOpenHole],
      ReceiveReward: [ReqActivityReceiveReward, RespActivityReceiveReward],
      ResetHole: [ReqActivityResetHole, RespActivityResetHole],
    },
  },
);

// ---- What belongs together, and where all of them are found

/** A festival: its parts are the kinds and keys of one number each. */
export const GDActivityGroup = activity({
  subActivityTypes: map(int32, int32), // `EMActivityType`
  subActivityKeys: map(int32, text),
});

/**
 * All activities of the player, the maps by `configKey`. The text fields are addresses: the feature that such an activity
 * belongs to says whose, with `addFields`.
 */
export const GDPlayerActivity = entity({
  blackMalls: map(text, address(GDActivityBlackMall)),
  timeLimitedTasks: map(text, address(GDActivityTimeLimitedTasks)),
  timeLimitedShops: map(text, address(GDActivityTimeLimitedShop)),
  signIn: map(text, address(GDActivitySignIn)),
  newPlayer: text,
  weeklyRotated: text,
  fishUnlock: text,
  wheels: map(text, address(GDActivityWheel)),
  dailyShops: map(text, address(GDActivityDailyShops)),
  harvest: text,
  mergeServer: text,
  groups: map(text, address(GDActivityGroup)),
  dig: map(text, address(GDActivityDig)),
});

addFields(GDPlayer, { activity: address(GDPlayerActivity) });
