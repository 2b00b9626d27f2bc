import { GDAward } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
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
import { GDBattleReport } from '../battles/battles.records';

/** For whom a group of workers pulls. */
export const EMHomeGroupSide = enumeration({ Owner: 0, Enemy: 1 });

export const EMHomeLogType = enumeration({
  /** Something to collect has appeared in the player's home. */
  Drop: 0,
  /** He has carried something away from another's home. */
  Self: 1,
  /** Somebody has carried something away from his. */
  Enemy: 2,
});

/** Which side of a field a view shows. */
export const EMHomeResItemSideType = enumeration({ Owner: 1, Enemy: 2 });

/** How tired the workers are, by how much they have collected today. */
export const EMHomeWorkerState = enumeration({ UnKnow: 0, Normal: 1, Fatigued: 2, Overdraw: 3 });

// ---- Homes

/** A beaten intruder's workers pull with less than their whole strength for a while. */
export const GDHomeLowMoral = record({
  endAt: int64,
  aideBuff: float32, // what a helper takes off it
});

/** A player's home, as whoever visits it sees it. */
export const GDHome = entity({
  resources: map(
    text,
    address(() => GDHomeResource),
  ),
  userInfo: address(GDUserInfo),
  visitors: map(text, text),
  lowMoral: map(text, GDHomeLowMoral), // by the intruder's player id
  centerLv: int32,
});

/** Something to collect, at the middle of a rope: who pulls it to his end gets it. */
export const GDHomeResource = entity({
  templateId: int32, // row of HomeResource
  pool: int32,
  /** At `lastUpdatedAt`; 0: at the owner's end, 10000: at the intruder's. */
  position: float32,
  speed: float32, // a second; below 0: the owner gains
  lastUpdatedAt: int64,
  ownerGroup: address(() => GDHomeWorkerGroup), // empty: nobody pulls there
  enemyGroup: address(() => GDHomeWorkerGroup),
  ownerUserInfo: address(GDUserInfo),
  finishAt: [10, int64], // 0: nobody pulls
  ownerPlayerId: text,
  ownerPlayerUid: int64,
  /** What fatigue leaves of each side's speed. */
  ownerSpeedFactor: float32,
  enemySpeedFactor: float32,
  /** Guild members who help: player ids, and what they have sent. */
  ownerHelpers: map(text, text),
  enemyHelpers: [17, map(text, text)],
  /** Workers hired for this pull alone, and those of helpers. */
  ownerCasualWorker: int32,
  enemyCasualWorker: int32,
  enemyLowMoralEndAt: int64, // 0: their morale is fine
  enemyLowMoralEndSpeed: float32,
  aideBuffLowMoral: float32,
});

/** The workers that a player has sent to a field. */
export const GDHomeWorkerGroup = entity({
  resource: address(GDHomeResource),
  userInfo: address(GDUserInfo),
  workers: map(
    text,
    address(() => GDHomeWorker),
  ),
  playerId: text,
  resourceId: text,
  ownerPlayerId: text, // whose home the field lies in
  isHelper: boolean,
  side: EMHomeGroupSide,
});

export const GDHomeWorker = entity({ templateId: int32 });

export const GDHomeVisitor = entity({ playerId: text, userInfo: address(GDUserInfo) });

/** What the player has won and not yet taken. */
export const GDHomeFinishedResource = entity({
  finishAt: [2, int64],
  resourceTemplateId: int32,
  workers: map(int32, text),
  ownerPlayerId: text,
  ownerUserInfo: address(GDUserInfo),
});

export const GDHomeLog = entity({
  createdAt: int64,
  type: EMHomeLogType,
  resourceTemplateId: int32,
  ownerUserInfo: address(GDUserInfo),
  enemyUserInfo: address(GDUserInfo),
});

// ---- Homes from outside

export const GDResourcePreview = record({ templateId: int32 });

/** What can be seen of a home without going there. */
export const GDHomePreview = entity({
  userInfo: address(GDUserInfo),
  resources: map(int32, GDResourcePreview),
  level: int32,
});

// ---- What the player asks for

export const ReqAttackHomeBoss = message({ newBattle: boolean });
export const RespAttackHomeBoss = message({ report: GDBattleReport, awards: map(int32, GDAward) });

/** Fights the player whose workers pull at a field of the own home. */
export const ReqBeatBack = message({ resourceId: [2, text], targetPlayerId: text, newBattle: boolean });
export const RespBeatBack = message({ report: GDBattleReport, awards: map(int32, GDAward) });

export const ReqCancelHomeHelp = message({ workerGroupId: text });
export const RespCancelHomeHelp = message();

export const ReqCenterUpLv = message();
export const RespCenterUpLv = message();

/** From now on these workers of the player pull at the field, and no others of his. */
export const ReqCollectHomeResource = message({
  ownerPlayerId: text,
  resourceId: text,
  workers: map(int32, text), // ids, numbered from 1
  casualWorkerInc: [6, int32], // how many more to hire
});
export const RespCollectHomeResource = message();

export const ReqGetHomeResourceReward = message({ finishedResourceId: text });
export const RespGetHomeResourceReward = message({ awards: map(int32, GDAward) });

/** Sends one worker to a field where a guild member pulls. */
export const ReqHelpHomeCollect = message({
  resourceOwnerId: text,
  resourceId: text,
  targetPlayerId: text,
  workerId: text,
});
export const RespHelpHomeCollect = message();

export const ReqLeaveHome = message();
export const RespLeaveHome = message();

/** 0: for diamonds, 1: after a video, 2: for diamonds in place of the video. */
export const ReqRefresh = message({ refreshType: int32 });
export const RespRefresh = message();

export const ReqRefreshRandomEnemy = message();
export const RespRefreshRandomEnemy = message();

export const ReqResetCollectCount = message();
export const RespResetCollectCount = message();

/** Buildings count from 1 here. */
export const ReqTrainingUpLv = message({ type: int32 });
export const RespTrainingUpLv = message();

/** Buys a worker; the client sends 1. */
export const ReqUpgradeHome = message({ ver: int32 });
export const RespUpgradeHome = message();

export const ReqVisitHome = message({ ownerPlayerId: text });
export const RespVisitHome = message();

// ---- What he is told

export const EvtResourceDrop = message({ templateId: int32 });
export const EvtResourceRobbed = message({ templateId: int32, enemyUserInfo: address(GDUserInfo) });

/** All about the player's home but the home itself. */
export const GDPlayerHome = entity(
  {
    currentHome: address(GDHome), // where he is; empty before his first visit
    workers: map(text, address(GDHomeWorker)),
    groups: map(text, address(GDHomeWorkerGroup)),
    level: int32, // workers bought
    logs: map(text, address(GDHomeLog)),
    finishedResources: map(text, address(GDHomeFinishedResource)),
    enemies: map(text, address(GDHomePreview)),
    randomEnemies: map(text, address(GDHomePreview)),
    nextRefreshRandomEnemiesAt: [10, int64],
    speedFactor: float32, // what fatigue leaves of his workers' speed
    dailyCollectCount: int32,
    dailyResetCollectCount: int32,
    /** The stage that all four buildings have completed. */
    trainingLv: [15, int32],
    /** The level of the home. */
    centerLv: int32,
    lowMoral: map(text, GDHomeLowMoral), // by the intruder's player id
    bossProgress: int32, // the last boss beaten
    refreshCnt: [21, int32], // new fields bought today
    refreshCntExpireAt: int64,
    trainingLv1: int32,
    trainingLv2: int32,
    trainingLv3: int32,
    trainingLv4: int32,
    homeLevelUpCost: int32, // food for the next worker; 0: there is none
    refreshAdCnt: int32, // free new fields today
    refreshAdCntExpireAt: int64,
    refreshAdCdEndAt: int64,
    banHomeTo: int64,
    banHomeReason: text,
  },
  {
    requests: {
      AttackHomeBoss: [ReqAttackHomeBoss, RespAttackHomeBoss],
      BeatBack: [ReqBeatBack, RespBeatBack],
      CancelHomeHelp: [ReqCancelHomeHelp, RespCancelHomeHelp],
      CenterUpLv: [ReqCenterUpLv, RespCenterUpLv],
      CollectHomeResource: [ReqCollectHomeResource, RespCollectHomeResource],
      GetHomeResourceReward: [ReqGetHomeResourceReward, RespGetHomeResourceReward],
      HelpHomeCollect: [ReqHelpHomeCollect, RespHelpHomeCollect],
      LeaveHome: [ReqLeaveHome, RespLeaveHome],
      Refresh: [ReqRefresh, RespRefresh],
      RefreshRandomEnemy: [ReqRefreshRandomEnemy, RespRefreshRandomEnemy],
      ResetCollectCount: [ReqResetCollectCount, RespResetCollectCount],
      TrainingUpLv: [ReqTrainingUpLv, RespTrainingUpLv],
      UpgradeHome: [ReqUpgradeHome, RespUpgradeHome],
      VisitHome: [ReqVisitHome, RespVisitHome],
    },
    notifies: { ResourceDrop: EvtResourceDrop, ResourceRobbed: EvtResourceRobbed },
  },
);

addFields(GDPlayer, { home: address(GDPlayerHome) });
