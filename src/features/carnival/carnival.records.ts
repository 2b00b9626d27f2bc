import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';

// ---- Signing in

export const ReqNewServerActivitySignIn = message();
export const RespNewServerActivitySignIn = message({ awards: map(int32, GDAward) });

export const GDNewServerSignInActivityDay = record({
  dayIndex: int32, // from 0
  rewards: map(int32, GDAward),
  rewardGot: boolean,
});

export const GDNewServerSignInActivityInfo = entity(
  {
    days: map(int32, GDNewServerSignInActivityDay),
    lastSignAt: int64, // 0: never
  },
  { requests: { SignIn: [ReqNewServerActivitySignIn, RespNewServerActivitySignIn] } },
);

// ---- Tasks

export const ReqGetNewServerTaskAwards = message({ taskId: int32 });
export const RespGetNewServerTaskAwards = message({ awards: map(int32, GDAward) });

export const GDNewServerTasksActivityTask = record({
  taskId: int32,
  progress: int32,
  request: int32, // the progress at which it is done
  desc: [5, text],
  rewards: map(int32, GDAward),
  rewardGot: boolean,
  desc_c: text, // in English
});

export const GDNewServerTasksActivityInfo = entity(
  { tasks: map(int32, GDNewServerTasksActivityTask) },
  { requests: { GetAwards: [ReqGetNewServerTaskAwards, RespGetNewServerTaskAwards] } },
);

// ---- The market, whose goods the player can have drawn anew

export const ReqBuyNewServerBlackMall = message({ goodsId: int32 });
export const RespBuyNewServerBlackMall = message({ awards: map(int32, GDAward) });
export const ReqRefreshNewServerBlackMall = message();
export const RespRefreshNewServerBlackMall = message();

/** What it sells stands in the configuration, under the same id. */
export const GDNewServerBlackMallActivityGoods = record({
  goodsId: int32,
  buyTimes: int32,
  limit: int32,
  price: [5, map(int32, int32)], // item id to amount; empty: free
  showDiscount: [8, int32], // tenths of the full price; 0: none
});

export const GDNewServerBlackMallActivityInfo = entity(
  {
    goods: map(int32, GDNewServerBlackMallActivityGoods),
    refreshPrice: map(int32, int32), // item id to amount
  },
  {
    requests: {
      Buy: [ReqBuyNewServerBlackMall, RespBuyNewServerBlackMall],
      Refresh: [ReqRefreshNewServerBlackMall, RespRefreshNewServerBlackMall],
    },
  },
);

/** The carnival with which a new game server opens. */
export const GDNewServerActivity = entity({
  endAt: int64,
  signIn: address(GDNewServerSignInActivityInfo),
  newServerTasks: address(GDNewServerTasksActivityInfo),
  newServerBlackMall: address(GDNewServerBlackMallActivityInfo),
  newServerShopId: int32, // sells its gift packs
});

addFields(GDPlayer, { newServerActivity: address(GDNewServerActivity) });
