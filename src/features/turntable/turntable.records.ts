import { GDAward } from '../../items/items.records';
import { EMBounsType, GDPlayer, GDUserInfo } from '../../net/player.records';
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
  text,
} from '../../net/records';

export const EMTurntableTileType = enumeration({
  None: 0,
  /** Pays its reward, `multiple` times. */
  Item: 1,
  /** Pays one of its rewards. */
  Random: 2,
  /** Raises the `multiple` of an `Item` tile, until that one has paid. */
  Multiple: 3,
  /** Gives free spins. */
  Free: 4,
  /** Like `Item`, on the board of the hunt. */
  Boss: 5,
});

/** How a team takes players in. */
export const EMTurntableGameTeamApplyType = enumeration({
  /** The leader decides. */
  ShouDong: 1,
  /** At once. */
  ZiDong: 2,
});

/** One tile of a board. */
export const GDTurntableTile = record({
  position: int32, // from 0
  icon: text,
  name: text,
  desc: text,
  type: EMTurntableTileType,
  multiple: int32,
  targetMultiple: int32,
  itemRewards: map(int32, GDAward), // the tile shows how many of the one under 0
  bg: text,
  name_c: text, // in English
  desc_c: text,
});

// ---- Spins

export const ReqSpinTurntable = message();
export const RespSpinTurntable = message({
  newPosition: int32,
  step: int32, // what the die shows
  awards: map(int32, GDAward),
  gotFreeTimes: int32, // free spins that the move has brought
  multiplePosition: int32, // the tile whose `multiple` has grown
  multipleTimes: int32, // to so much; 0: none has grown
  lapAwards: map(int32, GDAward), // for a whole lap
  moveCD: int64, // when the next move may start
});

/** A spin on the board of the hunt. */
export const ReqSpinBoss = message();
export const RespSpinBoss = message({
  newPosition: int32,
  step: int32,
  awards: map(int32, GDAward),
  gotFreeTimes: int32,
  multiplePosition: int32,
  multipleTimes: int32,
  lapAwards: map(int32, GDAward),
  moveCD: int64,
});

/** Buys a free spin. */
export const ReqBuyTurntableFreeSpin = message({ bonusType: EMBounsType });
export const RespBuyTurntableFreeSpin = message();

// ---- Finding a team

export const ReqCreateTeam = message();
export const RespCreateTeam = message();

/** Teams that look for players. */
export const ReqListTeamMatch = message();
export const RespListTeamMatch = message({
  cdEndAt: int64, // until then the client asks for no other list
  teams: map(
    int32,
    address(() => GDTurntableTeam),
  ), // the largest number is shown first
});

export const ReqSpecTeamMatch = message({ teamId: int64 });
export const RespSpecTeamMatch = message({
  teams: map(
    int32,
    address(() => GDTurntableTeam),
  ),
});

/** Joins a team, or applies to its leader. */
export const ReqJoinTeam = message({ teamId: int64, applyType: EMTurntableGameTeamApplyType });
export const RespJoinTeam = message();

export const ReqJoinTeamByShare = message({ teamId: int64 });
export const RespJoinTeamByShare = message({
  applyeType: EMTurntableGameTeamApplyType, // by hand: he has applied; else he is a member now
});

export const ReqQuitTeam = message();
export const RespQuitTeam = message();

// ---- What fights have brought

export const ReqBossAward = message({
  key: text, // the record's id
});
export const RespBossAward = message({ awards: map(int32, GDAward) });

export const ReqBossAwardMulti = message({
  keys: map(text, boolean), // the records' ids, each with false
});
export const RespBossAwardMulti = message({ awards: map(int32, GDAward) });

/** Claims what the places in the rankings of past periods have brought. */
export const ReqBossRankAward = message();
export const RespBossRankAward = message({ awards: map(int32, GDAward) });

export const ReqGetBossRankAwardInfo = message();
export const RespGetBossRankAwardInfo = message();

/** The player's board. */
export const GDTurntable = entity(
  {
    position: int32, // of his piece, on the board that is shown
    tiles: map(int32, GDTurntableTile), // by their places, from 0
    completeRewardPreview: map(int32, GDAward), // for a whole lap
    freeTimes: int32, // free spins that he has
    spinCostGold: int32, // without one
    dailyFreeSpinBuyTimes: int32, // on the day of the last purchase
    lastBuyDailyFreeSpinAt: int64, // for diamonds; 0: never
    lastAdBuyDailyFreeSpinAt: int64, // for a video
    myTeam: address(() => GDTurntableMyTeam),
    tilesBoss: map(int32, GDTurntableTile), // takes the place of `tiles` while his team hunts
  },
  {
    requests: {
      Spin: [ReqSpinTurntable, RespSpinTurntable],
      SpinBoss: [ReqSpinBoss, RespSpinBoss],
      BuyFreeSpin: [ReqBuyTurntableFreeSpin, RespBuyTurntableFreeSpin],
      CreateTeam: [ReqCreateTeam, RespCreateTeam],
      ListTeamMatch: [ReqListTeamMatch, RespListTeamMatch],
      SpecTeamMatch: [ReqSpecTeamMatch, RespSpecTeamMatch],
      JoinTeam: [ReqJoinTeam, RespJoinTeam],
      JoinTeamByShare: [ReqJoinTeamByShare, RespJoinTeamByShare],
      QuitTeam: [ReqQuitTeam, RespQuitTeam],
      BossAward: [ReqBossAward, RespBossAward],
      BossAwardMulti: [ReqBossAwardMulti, RespBossAwardMulti],
      BossRankAward: [ReqBossRankAward, RespBossRankAward],
    },
  },
);

addFields(GDPlayer, { turntable: address(GDTurntable) });

// ---- A team

export const GDTurntableTeamMember = entity({
  playerId: text,
  userInfo: address(GDUserInfo),
  teamPos: int32, // his seat, 1 to 3
  isLeader: boolean,
  mapPos: int32, // in a hunt, the tile that he stands on
});

/** Somebody who wants to join. */
export const GDTurntableTeamApply = entity({
  userInfo: address(GDUserInfo),
  time: int64,
});

/** One hunt of a team. */
export const GDTurntableTeamBoss = entity({
  coin: int32, // gathered by all, spent by the leader
  openBossId: int32, // the last stage that can be attacked
  players: [4, map(text, boolean)], // who takes part, by their ids
});

/** One fight. Its id is what its awards are claimed by. */
export const GDTurntableBossRecord = entity({
  isWin: [2, boolean],
  progress: int32, // row of TreasureHunterLevel
  time: int64,
  awards: map(int32, int32), // how many of each item
  url: [7, text], // path of the battle's report
});

export const GDTurntableTeam = entity({
  member: map(text, address(GDTurntableTeamMember)), // by the player's id
  levelLimit: int32,
  applyType: EMTurntableGameTeamApplyType,
  matchEntTime: int64, // until then it is on the list of those who look for players
  boss: address(GDTurntableTeamBoss),
  bossEndTime: int64, // when the hunt ends, or has ended; 0: there was none
  teamId: int64, // the number that players tell each other
  bossCdTime: [10, int64], // until then it can't start another one
  needApprove: boolean, // somebody new has applied
  recordAwardKeys: map(text, boolean), // ids of the fights that have brought something
  bossStageEndAt: int64, // until then the fights and their awards are kept; 0: no end is set
});

// ---- What a member asks for

export const ReqKick = message({ playerId: text });
export const RespKick = message();
export const ReqSwap = message({ from: int32, to: int32 }); // seats
export const RespSwap = message();

/** Puts the team on the list of those who look for players. */
export const ReqMatchIn = message();
export const RespMatchIn = message();

export const ReqListApprove = message();
export const RespListApprove = message({ list: map(int32, address(GDTurntableTeamApply)) });
export const ReqDoApprove = message({ playerId: text, allow: boolean });
export const RespDoApprove = message();
export const ReqCancelAllApprove = message();
export const RespCancelAllApprove = message();

/** Starts a hunt. */
export const ReqEnterBoss = message();
export const RespEnterBoss = message();

export const ReqAttack = message({
  specId: int32, // row of TreasureHunterLevel
});
export const RespAttack = message({
  isWin: boolean,
  url: text, // path of the battle's report
});

export const ReqTransferLeader = message({ playerId: text });
export const RespTransferLeader = message();
export const ReqSetting = message({ levelLimit: int32, applyType: EMTurntableGameTeamApplyType });
export const RespSetting = message();
export const ReqListRecord = message();
export const RespListRecord = message({ list: map(int32, address(GDTurntableBossRecord)) });
export const ReqWatchRecord = message({ key: text });
export const RespWatchRecord = message();

/** What a member can do in his team; nobody else has one. */
export const GDTurntableTeamPlayer = entity(
  {},
  {
    requests: {
      Kick: [ReqKick, RespKick],
      Swap: [ReqSwap, RespSwap],
      MatchIn: [ReqMatchIn, RespMatchIn],
      ListApprove: [ReqListApprove, RespListApprove],
      DoApprove: [ReqDoApprove, RespDoApprove],
      CancelAllApprove: [ReqCancelAllApprove, RespCancelAllApprove],
      EnterBoss: [ReqEnterBoss, RespEnterBoss],
      Attack: [ReqAttack, RespAttack],
      TransferLeader: [ReqTransferLeader, RespTransferLeader],
      Setting: [ReqSetting, RespSetting],
      ListRecord: [ReqListRecord, RespListRecord],
    },
  },
);

// ---- The player's own hunts

export const GDTurntableMyTeamStage = record({
  bossAward: [3, map(text, boolean)], // ids of the fights whose awards he has claimed; false: he fought for nothing
  score: int32, // in the running period
  dailyExpireAt: [6, int64], // when the day of these two ends
  dailyEnterCnt: int32, // hunts that he has taken part in
  dailyCreateCnt: int32, // teams that he has founded
  bossAwardLimit: [10, boolean], // he has claimed as much as he can
});

export const GDTurntableMyTeam = entity({
  stageExpireAt: int64, // when the ranking's period ends; 0: no end is set
  needAward: int32, // rankings of past periods whose awards wait
  stage: GDTurntableMyTeamStage,
  team: address(GDTurntableTeam), // empty: he has none
  teamPlayer: address(GDTurntableTeamPlayer),
});
