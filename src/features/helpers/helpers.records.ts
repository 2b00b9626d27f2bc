import { ReqPlatformLogin } from '../../net/global.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  address,
  boolean,
  entity,
  int32,
  int64,
  map,
  message,
  record,
  text,
  words,
} from '../../net/records';

// A helper has one id everywhere, that of his account: requests name him by it.

/** What an employment brought. */
export const GDAcctAideWorkerSalaryDetail = record();

/** A helper: another player, or one of those whom nobody plays. */
export const GDAcctAideWorker = entity({
  accountId: text, // the same as `id`
  level: int32,
  exp: int32,
  accNickName: words(32),
  accAvatarUrl: text, // empty: `helperNPCIcon`
  avatar: [8, map(int32, int32)], // what he wears: items by their slots
  attr: map(int32, int32), // by row of AideAttribute
  skill: map(int32, int32), // levels by row of AideSkill
  isNpc: boolean,
  lastFiredTime: int64,
  lastFiredMaster: text,
  isAuth: boolean,
  playerIdMaster: text, // his employer's player id; empty: he has none
  tplId: int32,
  salaryRows: [18, map(int32, GDAcctAideWorkerSalaryDetail)],
  salaryDaily: int32, // a day's wage
  auctionEndTime: [21, int64], // 0: not on sale
  auctionPrice: int32, // 0 while he is listed: sold
  salaryToday: int32, // what he can claim
  salaryTodayExpireAt: int64,
  salaryValidAt: int64,
  salaryDailyVal: int32,
});

/** What ties a helper to the player. */
export const GDPlayerAideWorker = record({
  id: [0, text],
  isBind: boolean, // only who isn't bound can be sold
  auctionEndTime: int64, // 0: not on sale
});

/** A helper at his post. */
export const GDAideDeployment = record({
  sys: int32, // row of AideDeployment
  deployWorker: text,
  deployCdEndAt: int64, // until then he stays there
  idx: int32, // 0, 1 or 2
});

/** How far the player's helpers have explored an area. */
export const GDAideArea = entity({
  percent: int32,
  exploreFinishTime: int64,
  exploreWorker: map(int32, address(GDAcctAideWorker)), // who is there
  eventStatus: int32, // of Expedition
  eventId: int32, // row of AideEvent
  helpCnt: int32, // friends who have helped with it
});

/** A keepsake for whoever opens its link first. */
export const GDAideGift = entity({
  time: int64, // when it was sent
  /** Who has it: empty as long as nobody does, the giver himself once he has taken it back. */
  targetPlayerId: text,
  itemId: int32,
  itemNum: int32,
  targetName: words(200), // the other player's, or the address of his profile
});

/** Takes the player with this uid as employer. */
export const ReqActivateCode = message({ code: int64 });
export const RespActivateCode = message({ result: int32 });

/** Takes whoever has sent the invitation as employer. A login shows that the player has opened it himself. */
export const ReqActivateShare = message({ targetId: text, ...ReqPlatformLogin.fields });
export const RespActivateShare = message({ result: int32 });

export const ReqBind = message({ workerId: text });
export const RespBind = message();
export const ReqUnbind = message({ workerId: text });
export const RespUnbind = message();
/** Ends an employment: that of a helper, or with his own id the player's own. */
export const ReqFire = message({ workerId: text });
export const RespFire = message();
export const ReqUpLevel = message({ workerId: text });
export const RespUpLevel = message();

/** The player's wage as a helper. */
export const ReqSalary = message();
export const RespSalary = message();
/** Sets the player's own helper back to the first level. */
export const ReqReset = message();
export const RespReset = message();

export const ReqDeployUp = message({ workerId: text, sys: int32, idx: int32 });
export const RespDeployUp = message();
export const ReqDeployDown = message({ workerId: text, sys: int32, idx: int32 });
export const RespDeployDown = message();

export const ReqAideInfo = message({ uid: int32 });
export const RespAideInfo = message({ result: text });
export const ReqAccAideInfo = message({ uid: int32 });
export const RespAccAideInfo = message({ result: text });

/** All that the player has to do with helpers. */
export const GDPlayerAide = entity(
  {
    worker: map(text, GDPlayerAideWorker), // by helper
    workerAcc: map(text, address(GDAcctAideWorker)), // by helper
    area: map(int32, address(GDAideArea)), // by row of AideExplore; only those that he has explored
    me: address(GDAcctAideWorker), // the player as somebody's helper
    aideCoin: [6, int32],
    deployment: map(text, GDAideDeployment),
    auctionListCD: [9, int64],
    auctionIncomeLogs: map(text, int32), // what sold helpers have brought, until he takes it
    banTo: int64,
    banReason: text,
    giftSendList: map(text, address(GDAideGift)),
    giftRecvList: map(text, address(GDAideGift)),
    dailyExpireAt: int64, // until then the counters below count
    dailyGiftSendCnt: int32,
    dailyEventHelpCnt: int32,
  },
  {
    requests: {
      ActivateCode: [ReqActivateCode, RespActivateCode],
      ActivateShare: [ReqActivateShare, RespActivateShare],
      Bind: [ReqBind, RespBind],
      Unbind: [ReqUnbind, RespUnbind],
      Fire: [ReqFire, RespFire],
      UpLevel: [ReqUpLevel, RespUpLevel],
      Salary: [ReqSalary, RespSalary],
      Reset: [ReqReset, RespReset],
      DeployUp: [ReqDeployUp, RespDeployUp],
      DeployDown: [ReqDeployDown, RespDeployDown],
    },
  },
);

addFields(GDPlayer, { aide: address(GDPlayerAide) });
