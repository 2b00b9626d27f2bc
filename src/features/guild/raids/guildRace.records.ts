import { GDAward } from '../../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  int32,
  int64,
  map,
  message,
  text,
} from '../../../net/records';
import { GDGuildBaseInfo, GDGuildInfo, GDGuildPlayer } from '../guild.records';

/** The player's fights against the training boss today. */
export const GDGuildBoss = entity({
  bossDailyCnt: int32,
  bossDailyCntExpireAt: int64, // the count begins anew then
});

/** The times of the race between guilds. */
export const GDGuildTaskActivity = entity({
  roundId: int32,
  signUpEndAt: int64,
  startAt: int64,
  endAt: int64,
});

/** What a guild has to do with a round. */
export const GDGuildTaskActivityInfo = entity({
  roundId: [2, int32],
  signUp: boolean,
  joined: boolean,
});

/** A task that a member has taken. */
export const GDGuildTaskActivityTask = entity({
  taskTemplateId: int32,
  progress: int32,
  request: int32, // done when the progress has come so far
});

export const GDGuildTaskActivityMember = entity({
  userInfo: address(GDUserInfo),
  score: int32,
  buyTaskTimes: int32,
  completeTaskCount: int32,
  failureTaskCount: int32,
  currentTask: address(GDGuildTaskActivityTask),
});

/** A place on the guild's board, and the task that it offers. */
export const GDGuildTaskActivityFreeTask = entity({
  refreshEndAt: int64, // the next task comes then; 0: it is there
  taskTemplateId: int32,
  index: int32,
});

export const GDGuildTaskActivityGuild = entity({
  guildBaseInfo: address(GDGuildBaseInfo),
  members: map(text, address(GDGuildTaskActivityMember)),
  freeTasks: [4, map(int32, address(GDGuildTaskActivityFreeTask))],
});

/** A guild among its rivals. */
export const GDGuildTaskActivityGuildBase = entity({
  guildBaseInfo: address(GDGuildBaseInfo),
  totalScore: int32,
});

/** Guilds that race against each other. */
export const GDGuildTaskActivityGroup = entity({
  guilds: map(int32, address(GDGuildTaskActivityGuildBase)),
});

export const ReqGuildClaimTask = message({
  taskIndex: int32, // of its place on the board
  useDiamond: boolean,
});
export const RespGuildClaimTask = message();
/** Hands in the task that is done. */
export const ReqGuildCommitTask = message();
export const RespGuildCommitTask = message();
/** Gives the task up. */
export const ReqGuildCancelTask = message();
export const RespGuildCancelTask = message();
export const ReqGuildRefreshTask = message({
  taskIndex: int32,
  useBoostTicketCount: [3, int32],
});
export const RespGuildRefreshTask = message();
export const ReqGuildBuyTaskAmount = message();
export const RespGuildBuyTaskAmount = message();

/** The player in the race. */
export const GDGuildTaskActivityPlayer = entity(
  {
    info: address(GDGuildTaskActivityInfo),
    group: address(GDGuildTaskActivityGroup),
    member: address(GDGuildTaskActivityMember),
  },
  {
    requests: {
      ClaimTask: [ReqGuildClaimTask, RespGuildClaimTask],
      CommitTask: [ReqGuildCommitTask, RespGuildCommitTask],
      CancelTask: [ReqGuildCancelTask, RespGuildCancelTask],
      RefreshTask: [ReqGuildRefreshTask, RespGuildRefreshTask],
      BuyTaskAmount: [ReqGuildBuyTaskAmount, RespGuildBuyTaskAmount],
    },
  },
);

export const ReqSignUpGuildTaskActivity = message();
export const RespSignUpGuildTaskActivity = message();
export const ReqGetGuildTaskActivityAward = message();
export const RespGetGuildTaskActivityAward = message({ awards: map(int32, GDAward) });

addRequests(GDGuildPlayer, {
  SignUpGuildTaskActivity: [ReqSignUpGuildTaskActivity, RespSignUpGuildTaskActivity],
  GetGuildTaskActivityAward: [ReqGetGuildTaskActivityAward, RespGetGuildTaskActivityAward],
});

addFields(GDPlayer, { guildBoss: address(GDGuildBoss) });
addFields(GDGuildPlayer, { guildTaskActivity: address(GDGuildTaskActivityPlayer) });
addFields(GDGuildInfo, {
  guildTaskActivityGuild: address(GDGuildTaskActivityGuild),
  guildTaskActivityGlobal: address(GDGuildTaskActivity),
});
