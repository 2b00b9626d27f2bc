import { GDAward } from '../../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../../net/player.records';
import {
  addFields,
  addRequests,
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
  words,
} from '../../../net/records';
import { GDBattleReport } from '../../battles/battles.records';
import { GDGuildBaseInfo, GDGuildInfo, GDGuildPlayer } from '../guild.records';

// ---- What is on the map, and who does what there

/** Kinds of grounds. 1 to 7 are buildings, 8 to 11 resources. */
export const EMGuildBattleSlotType = enumeration({
  Hall: 1,
  MineField: 2,
  LumberMill: 3,
  Bread: 4,
  Blacksmith: 5,
  Hospital: 6,
  Guard: 7,
  Tree: 8,
  Ore: 9,
  River: 10,
  Land: 11,
  /** Held by one player; guards other grounds. */
  Stronghold: 12,
  /** Nothing to collect or hold. */
  Empty: 13,
});

export const EMGuildBattleCampType = enumeration({ None: 0, One: 1, Two: 2, Three: 3, Four: 4, Monster: 99 });

/** What a member does. */
export const EMGuildBattlePlayerStatusType = enumeration({
  /** Takes no part. */
  None: 0,
  Idle: 1,
  /** Holds a stronghold. */
  Attack: 2,
  Collect: 3,
  Explore: 4,
  /** Wrecks another guild's building. */
  Broken: 5,
  Repair: 6,
  Injured: 7,
  /** Has given up this battle. */
  Exit: 8,
  /** Attacks somebody who collects. */
  CollectAttack: 9,
});

export const EMGuildBattleAlarmType = enumeration({
  /** Another guild took a ground. */
  Lost: 1,
  /** Another guild wrecks a building. */
  Broken: 2,
  /** A building is wrecked. */
  Invalid: 3,
  /** Another guild's building was discovered. */
  OppBuild: 4,
  /** The battle ends soon. */
  ActEnd: 5,
  /** A member shares the place of a ground. */
  SlotMsg: 6,
});

/** Fights as the journal tells them, from the member's side. */
export const EMGuildBattleMemberLogType = enumeration({
  AttackPointWin: 1,
  AttackPointLose: 2,
  DefendPointWin: 3,
  DefendPointLose: 4,
  AttackBuildingWin: 5,
  AttackBuildingLose: 6,
  DefendBuildingWin: 7,
  DefendBuildingLose: 8,
  AttackResWin: 9,
  AttackResLose: 10,
  DefendResWin: 11,
  DefendResLose: 12,
});

// ---- The activity

/** The times of the current battle and its season. A battle and a season are named by their start. */
export const GDGuildBattleActivity = entity({
  signUpStartAt: int64, // 0: no sign-up is planned
  signUpEndAt: int64,
  matchStartAt: int64,
  matchEndAt: int64,
  battleStartAt: int64,
  battleEndAt: int64,
  rewardStartAt: int64,
  rewardEndAt: int64,
  seasonStartAt: int64, // 0: no season
  seasonEndAt: int64,
  battleStartPreAt: int64,
});

export const GDGuildBattleActivityApi = entity({});

/** What the battles hold of a guild. */
export const GDGuildBattleActivityGuild = entity({
  groundId: text, // where it fights; empty: it has no opponents
  battleStartAt: int64, // the battle that it has signed up for
  preGroundId: text, // of its last battle
  preGBGradeScore: int32, // before the last season was settled
  seasonFinishScore: int32, // and after it
  gradeScore: int32, // now
  // Its last battle
  preGBScore: int32,
  preGBRank: int32,
});

// ---- The ground

/** A guild's work at one ground in the fog. */
export const GDGuildBattleUnlockSlot = entity({
  unlockAt: int64, // the fog lifts then; -1: nobody explores
  playerId: text,
  index: int32,
});

export const GDGuildBattleGuildExplore = entity({
  unlockSlots: map(int32, address(GDGuildBattleUnlockSlot)),
  openSlots: map(int32, boolean), // grounds out of the fog
});

export const GDGuildBattleGroundSlot = entity({
  slotId: int32,
  slotType: EMGuildBattleSlotType,
  slotLevel: int32,
  slotResId: int32, // its row at this level; the next level has the next id
  maxStore: int32,
  curStore: int32,
  monsterIds: map(int32, int32), // that still hold it
  ownerGuildId: text,
  guildId: text, // whose member works there now
  playerInfo: address(GDUserInfo), // who works there, or holds it
  // Ends of the work
  collectEndAt: int64,
  repairEndAt: int64,
  brokenEndAt: int64,
  attackProtectEndAt: int64,
  scoreStartAt: int64,
  isBroken: boolean,
});

/** A member asks for the stronghold that another one holds. */
export const GDGuildBattleTakePointApply = entity({
  applyId: text,
  playerId: text, // who asks
  slotId: int32,
  createAt: int64,
});

export const GDGuildBattleGroundPlayer = entity({
  userInfo: address(GDUserInfo),
  status: EMGuildBattlePlayerStatusType,
  statusValue: text, // the ground where he is busy; of an injured: "<end>_<log type>"
  joinAt: int64,
  actionLogs: map(int32, int32), // how often he did what, by status
  energy: int32,
  energyRecoverLastTime: int64,
  taskApplyList: map(text, address(GDGuildBattleTakePointApply)), // that wait for his answer
  sendApplyLastTime: int64,
  SendSlotMsgLastTime: int64,
});

export const GDGuildBattleAlarm = entity({
  alarmType: EMGuildBattleAlarmType,
  slotId: int32,
  alarmExt: text, // the other guild's id, or the id of the member who shares a place
  createAt: int64,
});

export const GDGuildBattleMemberLog = entity({
  createAt: int64,
  slotId: int32,
  logType: EMGuildBattleMemberLogType,
  logExt: text, // whom it is about: "<guild id>_<player id>"
  reportId: text,
});

export const GDGuildBattleGroundGuild = entity({
  guildBaseInfo: address(GDGuildBaseInfo),
  members: map(text, address(GDGuildBattleGroundPlayer)), // by player id
  alarms: map(text, address(GDGuildBattleAlarm)),
  memberLogs: map(text, address(GDGuildBattleMemberLog)),
  // Who hasn't seen the newest
  alarmLogRedPoint: map(text, boolean),
  memberLogRedPoint: map(text, boolean),
});

export const GDGuildBattleGuildBase = entity({
  totalScore: int32,
  scoreUpdatedAt: int64,
  items: map(int32, int32),
  campId: EMGuildBattleCampType,
  hallSlotId: int32,
  guildUId: int32,
  gradeScore: int32, // before this battle
  finalGradeScore: int32, // after it
});

/** The ground of a battle. Guilds are found by the id of their `GDGuildBaseInfo`. */
export const GDGuildBattleGround = entity({
  groundId: text,
  battleStartAt: int64,
  battleEndAt: int64,
  seasonStartAt: int64,
  isFinish: boolean,
  guilds: map(text, address(GDGuildBattleGroundGuild)),
  guildsBase: map(text, address(GDGuildBattleGuildBase)),
  guildsExplore: map(text, address(GDGuildBattleGuildExplore)),
  groundSlots: map(int32, address(GDGuildBattleGroundSlot)),
});

// ---- What the player does there

const actsOn = { index: int32, guildId: text } as const;
const asks = { guildId: text } as const;

export const ReqGuildBattleExplore = message(actsOn);
export const RespGuildBattleExplore = message();
export const ReqGuildBattleCancelExplore = message(actsOn);
export const RespGuildBattleCancelExplore = message();
export const ReqGuildBattleSendTakePoint = message(actsOn);
export const RespGuildBattleSendTakePoint = message();
export const ReqGuildBattleHandleTakePoint = message({ applyId: text, agree: boolean, guildId: text });
export const RespGuildBattleHandleTakePoint = message();
export const ReqGuildBattleLeavePoint = message(actsOn);
export const RespGuildBattleLeavePoint = message();
export const ReqGuildBattleAttackPoint = message(actsOn);
export const RespGuildBattleAttackPoint = message({ report: GDBattleReport }); // null: there was nobody to fight
export const ReqGuildBattleAttackBuilding = message(actsOn);
export const RespGuildBattleAttackBuilding = message();
export const ReqGuildBattleCancelAttackBuilding = message(actsOn);
export const RespGuildBattleCancelAttackBuilding = message();
export const ReqGuildBattleRescueBuilding = message(actsOn);
export const RespGuildBattleRescueBuilding = message({ report: GDBattleReport });
export const ReqGuildBattleRepair = message(actsOn);
export const RespGuildBattleRepair = message();
export const ReqGuildBattleCancelRepair = message(actsOn);
export const RespGuildBattleCancelRepair = message();
export const ReqGuildBattleCollect = message(actsOn);
export const RespGuildBattleCollect = message();
export const ReqGuildBattleCancelCollect = message(actsOn);
export const RespGuildBattleCancelCollect = message();
export const ReqGuildBattleCollectAttack = message(actsOn);
export const RespGuildBattleCollectAttack = message({ report: GDBattleReport });
export const ReqGuildBattleSendSlotMsg = message(actsOn);
export const RespGuildBattleSendSlotMsg = message();
export const ReqGuildBattleEnergyRecover = message(asks);
export const RespGuildBattleEnergyRecover = message();
export const ReqGBGroundUpgrade = message({ slotId: int32, guildId: text });
export const RespGBGroundUpgrade = message({ upgradeResult: boolean });
export const ReqGuildBattleCloseRedPointAlarmLog = message(asks);
export const RespGuildBattleCloseRedPointAlarmLog = message();
export const ReqGuildBattleCloseRedPointMemberLog = message(asks);
export const RespGuildBattleCloseRedPointMemberLog = message();

/** The player on a battle ground. `index` is a ground's id, `guildId` the player's own guild. */
export const GDGuildBattlePlayer = entity(
  { groundId: text },
  {
    requests: {
      GuildBattleExplore: [ReqGuildBattleExplore, RespGuildBattleExplore],
      GuildBattleCancelExplore: [ReqGuildBattleCancelExplore, RespGuildBattleCancelExplore],
      GuildBattleSendTakePoint: [ReqGuildBattleSendTakePoint, RespGuildBattleSendTakePoint],
      GuildBattleHandleTakePoint: [ReqGuildBattleHandleTakePoint, RespGuildBattleHandleTakePoint],
      GuildBattleLeavePoint: [ReqGuildBattleLeavePoint, RespGuildBattleLeavePoint],
      GuildBattleAttackPoint: [ReqGuildBattleAttackPoint, RespGuildBattleAttackPoint],
      GuildBattleAttackBuilding: [ReqGuildBattleAttackBuilding, RespGuildBattleAttackBuilding],
      GuildBattleCancelAttackBuilding: [ReqGuildBattleCancelAttackBuilding, RespGuildBattleCancelAttackBuilding],
      GuildBattleRescueBuilding: [ReqGuildBattleRescueBuilding, RespGuildBattleRescueBuilding],
      GuildBattleRepair: [ReqGuildBattleRepair, RespGuildBattleRepair],
      GuildBattleCancelRepair: [ReqGuildBattleCancelRepair, RespGuildBattleCancelRepair],
      GuildBattleCollect: [ReqGuildBattleCollect, RespGuildBattleCollect],
      GuildBattleCancelCollect: [ReqGuildBattleCancelCollect, RespGuildBattleCancelCollect],
      GuildBattleCollectAttack: [ReqGuildBattleCollectAttack, RespGuildBattleCollectAttack],
      GuildBattleSendSlotMsg: [ReqGuildBattleSendSlotMsg, RespGuildBattleSendSlotMsg],
      GuildBattleEnergyRecover: [ReqGuildBattleEnergyRecover, RespGuildBattleEnergyRecover],
      GBGroundUpgrade: [ReqGBGroundUpgrade, RespGBGroundUpgrade],
      GuildBattleCloseRedPointAlarmLog: [ReqGuildBattleCloseRedPointAlarmLog, RespGuildBattleCloseRedPointAlarmLog],
      GuildBattleCloseRedPointMemberLog: [ReqGuildBattleCloseRedPointMemberLog, RespGuildBattleCloseRedPointMemberLog],
    },
  },
);

// ---- The player's own record

export const GDGBJoinRewardsRecord = record({ record: map(int32, boolean) }); // steps that were taken, from 1

export const ReqGuildBattleEffects = message();
export const RespGuildBattleEffects = message({ effects: map(int32, int32) }); // what the ground adds to attributes

export const EvtGuildBattleEnterNotify = message({ groundId: text });
export const EvtGuildBattleExitNotify = message({ groundId: text });
export const EvtGuildBattleEndNotify = message({ groundId: text });
export const EvtGuildBattleResNotify = message({ groundId: text, slotId: int32, awards: map(int32, GDAward) });
export const EvtGuildBattleScoreNotify = message({ groundId: text, slotId: int32, guildId: text, score: int32 });

/** The player's part in battles and seasons. */
export const GDGuildBattleSelf = entity(
  {
    groundId: text,
    battleStartAt: int64,
    seasonStartAt: int64,
    joinCount: int32, // in that season
    exitBattleAt: int64, // the battle that he has given up
    lastGotAwardAt: int64, // the battle whose award he took last
    battleGuildId: text, // for whom he fought
    joinRewardsRecord: map(int64, GDGBJoinRewardsRecord), // by the season's start
    lastGotSeasonAwardAt: int64,
    guildBattlePlayer: address(GDGuildBattlePlayer),
  },
  {
    requests: { GuildBattleEffects: [ReqGuildBattleEffects, RespGuildBattleEffects] },
    notifies: {
      GuildBattleEnterNotify: EvtGuildBattleEnterNotify,
      GuildBattleExitNotify: EvtGuildBattleExitNotify,
      GuildBattleEndNotify: EvtGuildBattleEndNotify,
      GuildBattleResNotify: EvtGuildBattleResNotify,
      GuildBattleScoreNotify: EvtGuildBattleScoreNotify,
    },
  },
);

addFields(GDPlayer, { guildBattleSelf: address(GDGuildBattleSelf) });

// ---- Signing up, entering, rankings

export const ReqGuildBattleSignUp = message({ battleStart: int64 });
export const RespGuildBattleSignUp = message();
export const ReqGuildBattleEnterGround = message({ battleStart: int64 });
export const RespGuildBattleEnterGround = message();
export const ReqGuildBattleExitGround = message();
export const RespGuildBattleExitGround = message();
export const ReqGuildBattleGroundInfo = message({ GroundId: text });
export const RespGuildBattleGroundInfo = message({ groundInfo: address(GDGuildBattleGround) });

/** A guild in the ranking of one battle. */
export const GDGBBattlefieldRank = record({
  guildId: int32, // the number that players tell each other
  name: words(32),
  serverId: int32,
  score: int32,
  gradeScore: int32, // before the battle
  finalGradeScore: int32, // after it
});
export const ReqGBBattlefieldRank = message({ groundId: text });
export const RespGBBattlefieldRank = message({ guildsRank: map(int32, GDGBBattlefieldRank) }); // by place, from 1

export const GDGBRankGuild = entity({ guildInfo: address(GDGuildBaseInfo), serverId: int32 });
export const GDGBSeasonRank = record({ guild: address(GDGBRankGuild), gradeScore: int32 });
export const ReqGBSeasonGradeRank = message();
export const RespGBSeasonGradeRank = message({ guildsRank: map(int32, GDGBSeasonRank) }); // by place, from 1

addRequests(GDGuildPlayer, {
  GuildBattleSignUp: [ReqGuildBattleSignUp, RespGuildBattleSignUp],
  GuildBattleEnterGround: [ReqGuildBattleEnterGround, RespGuildBattleEnterGround],
  GuildBattleExitGround: [ReqGuildBattleExitGround, RespGuildBattleExitGround],
  GuildBattleGroundInfo: [ReqGuildBattleGroundInfo, RespGuildBattleGroundInfo],
  GBBattlefieldRank: [ReqGBBattlefieldRank, RespGBBattlefieldRank],
  GBSeasonGradeRank: [ReqGBSeasonGradeRank, RespGBSeasonGradeRank],
});

addFields(GDGuildInfo, {
  guildBattleActivityGlobal: address(GDGuildBattleActivity),
  guildBattleActivityGuild: address(GDGuildBattleActivityGuild),
});
