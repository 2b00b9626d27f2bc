// What the operator's own tools read and change. Players are never told where these entities live.

import { boolean, entity, type Fields, int32, int64, map, message, text } from '../net/records';

/** Hours and days as the server counts them. */
const schedule = { startAt: map(int32, int32), endAt: map(int32, int32), weekDay: map(int32, boolean) };

/** What the tools find in place of the end: how long it takes, and when it begins. */
const found: Fields = {
  _startAt: map(int32, int32),
  duration: int32,
  weekdays: map(int32, boolean),
  startAtH: int32, // hour, minute and second of the start
  startAti: int32,
  startAts: int32,
};

export const ReqGMUpdateHunterSetting = message(schedule);
export const RespGMUpdateHunterSetting = message();
export const ReqGMGetHunterSetting = message();
export const RespGMGetHunterSetting = message({ activityHunterAddr: text, ...found });

/** When players hunt. */
export const GDGMHunterApi = entity(schedule, {
  requests: {
    GMUpdateHunterSetting: [ReqGMUpdateHunterSetting, RespGMUpdateHunterSetting],
    GMGetHunterSetting: [ReqGMGetHunterSetting, RespGMGetHunterSetting],
  },
});

/** Unlike the hunt's, it names the length and not the end. */
export const ReqGMUpdateTradeSetting = message({
  startAt: map(int32, int32),
  weekDay: map(int32, boolean),
  duration: int32,
});
export const RespGMUpdateTradeSetting = message();
export const ReqGMGetTradeSetting = message();
export const RespGMGetTradeSetting = message({ activityTradeAddr: text, ...found });

/** When boats trade. */
export const GDGMTradeApi = entity(schedule, {
  requests: {
    GMUpdateTradeSetting: [ReqGMUpdateTradeSetting, RespGMUpdateTradeSetting],
    GMGetTradeSetting: [ReqGMGetTradeSetting, RespGMGetTradeSetting],
  },
});

export const ReqGMRebuildCrossBattleGroup = message();
export const RespGMRebuildCrossBattleGroup = message();

/** Who meets whom in the peak arena. */
export const GDGMCrossBattleActivityApi = entity(
  {},
  { requests: { RebuildGroup: [ReqGMRebuildCrossBattleGroup, RespGMRebuildCrossBattleGroup] } },
);

export const GDGMGuildTaskActivityApi = entity();

/** Uids of players by their place in the list. */
const hosts = { anchors: map(int32, int64) };

export const ReqGMUpdateAnchorsSetting = message(hosts);
export const RespGMUpdateAnchorsSetting = message();
export const ReqGMGetAnchorsSetting = message();
export const RespGMGetAnchorsSetting = message(hosts);
export const ReqGMAddAnchorsSetting = message({ anchorUid: int64 });
export const RespGMAddAnchorsSetting = message({ result: int64 });
export const ReqGMDelAnchorsSetting = message({ anchorUid: int64 });
export const RespGMDelAnchorsSetting = message({ result: int64 });

/** Who may open rooms for others. */
export const GDGMAnchorWhiteListApi = entity(hosts, {
  requests: {
    GMUpdateAnchorsSetting: [ReqGMUpdateAnchorsSetting, RespGMUpdateAnchorsSetting],
    GMGetAnchorsSetting: [ReqGMGetAnchorsSetting, RespGMGetAnchorsSetting],
    GMAddAnchorsSetting: [ReqGMAddAnchorsSetting, RespGMAddAnchorsSetting],
    GMDelAnchorsSetting: [ReqGMDelAnchorsSetting, RespGMDelAnchorsSetting],
  },
});
