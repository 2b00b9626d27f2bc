import { GDAward, GDEquipProperty } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
import { addFields, address, boolean, entity, float32, int32, int64, map, message, text } from '../../net/records';
import { GDBattleReport } from '../battles/battles.records';

/** The hunt's rounds, one after the other. */
export const GDHunterActivity = entity({
  activityRoundId: int32, // another one for each round
  startAt: int64,
  endAt: int64,
  weekDay: map(int32, boolean), // days on which there are rounds
});

/** One hunter of a group, as all of them see him. */
export const GDHunterGroupMember = entity({
  playerId: text,
  userInfo: address(GDUserInfo),
  targetTop1: int32, // targets that he was the first to reach
  targetTop2: int32,
  targetTop3: int32,
  openCardCount: int32,
  score: int32, // at `lastUpdateScoreAt`
  level: int32, // as a hunter
  lastUpdateScoreAt: int64,
  scoreSpeed: int32, // points for every 5 seconds since then
  stage: int32,
});

/** Somebody of the group has come to a stage. */
export const GDHunterLog = entity({
  createdAt: int64,
  playerId: text,
  stage: int32,
});

/** Those who hunt together. */
export const GDHunterGroup = entity({
  members: map(text, address(GDHunterGroupMember)),
  groupCards: map(int32, int32),
  logs: map(text, address(GDHunterLog)),
  level: int32, // row of HuntLevel: how many targets there are
  createdAt: int64,
  endAt: int64, // 0: with the round
});

/** A piece that only a hunter wears, and only in one hunt. */
export const GDHunterEquip = entity({
  templateId: int32, // row of ItemConfig
  properties: map(int32, GDEquipProperty),
  level: int32,
});

/** Fights the next stage. */
export const ReqHunterAttack = message({
  first: boolean, // since the player has come to watch
});
export const RespHunterAttack = message({
  report: GDBattleReport,
  awards: map(int32, GDAward),
  progress: int32, // the stage that is fought, from 1
});

/** Opens a box. The piece from it waits in `tempEquip`. */
export const ReqHunterOpenBox = message();
export const RespHunterOpenBox = message();

export const ReqHunterWrapTempEquip = message();
export const RespHunterWrapTempEquip = message();

export const ReqHunterDestoryTempEquip = message();
export const RespHunterDestoryTempEquip = message();

/** Turns over 1 or 10 cards: free ones first, the others for diamonds. */
export const ReqHunterOpenCard = message({ count: int32 });
export const RespHunterOpenCard = message({
  cards: map(int32, int32), // rows of HuntCard by their order
});

export const ReqHunterGetTargetAward = message({ targetId: int32 });
export const RespHunterGetTargetAward = message({ awards: map(int32, GDAward) });

export const ReqHunterGetAllTargetAward = message();
export const RespHunterGetAllTargetAward = message({ awards: map(int32, GDAward) });

/** The player's hunter in one hunt. */
export const GDHunter = entity(
  {
    progress: int32, // stages cleared
    score: int32, // at `lastUpdateScoreAt`
    scoreSpeed: int32, // points for every 5 seconds
    lastUpdateScoreAt: int64,
    cards: map(int32, int32), // how many he has turned over of each row of HuntCard
    freeCardCount: int32,
    equips: map(int32, address(GDHunterEquip)),
    tempEquip: address(GDHunterEquip), // from the last box, not yet decided about
    totalAttributes: map(int32, float32),
    targetsAwardGot: map(int32, boolean), // by rows of HuntTask
    targetsRank: map(int32, int32), // his place among those who have reached a target, from 1
    teamCards: map(int32, int32), // like `cards`, of the whole group
    nextAttackAt: int64,
  },
  {
    requests: {
      Attack: [ReqHunterAttack, RespHunterAttack],
      OpenBox: [ReqHunterOpenBox, RespHunterOpenBox],
      WrapTempEquip: [ReqHunterWrapTempEquip, RespHunterWrapTempEquip],
      DestoryTempEquip: [ReqHunterDestoryTempEquip, RespHunterDestoryTempEquip],
      OpenCard: [ReqHunterOpenCard, RespHunterOpenCard],
      GetTargetAward: [ReqHunterGetTargetAward, RespHunterGetTargetAward],
      GetAllTargetAward: [ReqHunterGetAllTargetAward, RespHunterGetAllTargetAward],
    },
  },
);

/** Joins the running round, with a new hunter. */
export const ReqJoinHunter = message();
export const RespJoinHunter = message({
  attributes: map(int32, float32), // what the player's own have become
});

export const ReqGetHunterFinalAward = message();
export const RespGetHunterFinalAward = message({
  awards: map(int32, GDAward),
  gotExp: int32,
});

/** What a player has of all his hunts. */
export const GDPlayerHunter = entity(
  {
    level: int32,
    exp: int32,
    // Of the hunt that he joined last:
    currentRount: address(GDHunter),
    currentGroup: address(GDHunterGroup),
    activity: address(GDHunterActivity),
    currentRoundId: int32, // 0: he has never joined
    finalAwardGot: boolean,
    hunterTicket: int32,
    roundJoinTimes: [10, int32], // in that round
    roundJoinLimit: int32,
    hasFinalAward: boolean,
  },
  {
    requests: {
      Join: [ReqJoinHunter, RespJoinHunter],
      GetFinalAward: [ReqGetHunterFinalAward, RespGetHunterFinalAward],
    },
  },
);

addFields(GDPlayer, { hunter: address(GDPlayerHunter) });
