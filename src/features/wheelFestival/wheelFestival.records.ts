import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';
import { GDBattleReport } from '../battles/battles.records';

// The festival is the server's alone so far: no screen shows it.

export const GDWheelFestivalSignInActivityDay = record({
  dayIndex: int32,
  rewards: map(int32, GDAward),
  rewardGot: boolean,
});

export const GDWheelFestivalSignInActivityInfo = entity({
  days: map(int32, GDWheelFestivalSignInActivityDay),
  lastSignAt: int64,
});

/** A slot of the wheel. */
export const GDWheelFestivalItem = record({
  index: int32,
  bg: text,
  icon: text,
  name: text,
  desc: text,
  itemId: int32,
  itemCount: int32,
  limit: int32,
  quality: int32,
  name_c: text,
  desc_c: text,
});

export const ReqWheelFestivalBattle = message({
  index: int32,
  newBattle: boolean, // the report is for the newer playback
});
export const RespWheelFestivalBattle = message({ report: GDBattleReport, awards: map(int32, GDAward) });
export const ReqWheelFestivalBattleReset = message();
export const RespWheelFestivalBattleReset = message();
export const ReqWheelFestivalBuy = message({ count: int32 });
export const ReqWheelFestivalGetGoods = message();
export const ReqWheelFestivalInfo = message();
export const RespWheelFestivalInfo = message({ startTime: int64, endTime: int64 });
export const ReqWheelFestivalSignIn = message();

export const GDWheelFestival = entity(
  {
    actStart: int64,
    buyCount: int32,
    limitBuyCounts: map(int32, int32), // by slot
    battleLastTime: int64,
    battleStatus: map(int32, int32), // by battle
    signInTimes: int32,
    lastSignInAt: int64,
    festivalSignIn: address(GDWheelFestivalSignInActivityInfo),
    battleResetTime: int64,
    victoryMedal: int32,
    festivalCoin: int32,
  },
  { requests: { WheelFestivalBattle: [ReqWheelFestivalBattle, RespWheelFestivalBattle] } },
);

addFields(GDPlayer, { wheelFestival: address(GDWheelFestival) });
