import { GDPlayer, GDUserInfo } from '../../net/player.records';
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
  text,
  words,
} from '../../net/records';

/** What a member is in the guild; the higher, the more he may do. */
export const EMGuildPost = enumeration({ Member: 0, Deputy: 50, Leader: 100 });

export const EMGuildBanType = enumeration({ Normal: 0, Silence: 1, Ban: 2 });

/** What a leader does with a member's post. */
export const EMGuildCommand = enumeration({ HandOver: 1, AppointDeputy: 2, DismissDeputy: 3 });

/** What everybody may see of a guild. */
export const GDGuildBaseInfo = entity({
  name: words(32),
  guildId: int32, // the number that players tell each other
  memberCount: int32,
  maxMemberCount: int32,
  autoAgree: boolean, // whoever applies is a member at once
  joinRequestLevel: int32, // the player's level that it takes to apply
  isPublic: boolean, // it can be found by others
});

export const GDGuildMember = entity({
  userInfo: address(GDUserInfo),
  post: EMGuildPost,
  joinAt: int64,
});

/** One player's wish to join; its id is the request's. */
export const GDGuildJoinRequests = entity({
  userInfo: address(GDUserInfo),
  createdAt: int64,
});

/** The code of the group in which the members meet outside of the game. */
export const GDGuildQR = entity({
  qrAddr: text, // where its picture lies; empty: none
  qrUpdateTime: int64,
});

/** A guild, as its members know it. */
export const GDGuildInfo = entity({
  baseInfo: address(GDGuildBaseInfo),
  members: map(text, address(GDGuildMember)), // by the player's id
  notice: words(400, 20),
  joinRequests: map(text, address(GDGuildJoinRequests)),
  chatSession: text,
  maxMemberCount: int32,
  guildTaskActivityGuild: text,
  guildTaskActivityGlobal: text,
  createdAt: [10, int64],
  guildBattleActivityGlobal: text,
  guildBattleActivityGuild: text,
  /** How many battles each player has joined, by his id. */
  memberGBJoinCount: map(text, int32),
  changeLeaderAt: int64, // 0: the founder still leads
  guildQRInfo: address(GDGuildQR),
});

export const ReqAckGuildJoinRequest = message({ requestId: text, agree: boolean });
export const RespAckGuildJoinRequest = message();
export const ReqUpdateJoinSettings = message({ autoAgree: boolean, isPublic: boolean });
export const RespUpdateJoinSettings = message();
export const ReqUpdateJoinRequestLevel = message({ level: int32 });
export const RespUpdateJoinRequestLevel = message();
export const ReqUpdateNotice = message({ content: text });
export const RespUpdateNotice = message();

/** Publishes the code of the members' group. */
export const ReqUploadGuildQR = message({
  qrCode: text, // its picture, in Base64
});
export const RespUploadGuildQR = message();

export const ReqUpdateGuildMemberPost = message({ memberUserId: text, newPost: EMGuildPost });
export const RespUpdateGuildMemberPost = message();
export const ReqGuildLeaderCommand = message({ commandType: EMGuildCommand, playerId: text });
export const RespGuildLeaderCommand = message();
export const ReqKickGuildMember = message({ memberUserId: text });
export const RespKickGuildMember = message();

/** Leaves the guild; it ends with its last member. */
export const ReqLeaveGuild = message();
export const RespLeaveGuild = message();

/** Takes the lead from a leader who is never there. */
export const ReqChangeGuildLeader = message();
export const RespChangeGuildLeader = message();

/** The player's side of his guild. */
export const GDGuildPlayer = entity(
  {
    guild: address(GDGuildInfo), // empty: he has none
    guildTaskActivity: text,
    /** A reward of the guild race waits for him. */
    guildTaskActivityHasAward: boolean,
  },
  {
    requests: {
      AckJoinRequest: [ReqAckGuildJoinRequest, RespAckGuildJoinRequest],
      UpdateJoinSettings: [ReqUpdateJoinSettings, RespUpdateJoinSettings],
      UpdateJoinRequestLevel: [ReqUpdateJoinRequestLevel, RespUpdateJoinRequestLevel],
      UpdateNotice: [ReqUpdateNotice, RespUpdateNotice],
      UploadGuildQR: [ReqUploadGuildQR, RespUploadGuildQR],
      UpdateGuildMemberPost: [ReqUpdateGuildMemberPost, RespUpdateGuildMemberPost],
      GuildLeaderCommand: [ReqGuildLeaderCommand, RespGuildLeaderCommand],
      KickGuildMember: [ReqKickGuildMember, RespKickGuildMember],
      LeaveGuild: [ReqLeaveGuild, RespLeaveGuild],
      ChangeGuildLeader: [ReqChangeGuildLeader, RespChangeGuildLeader],
    },
  },
);

export const ReqCreateGuild = message({ guildName: text });
export const RespCreateGuild = message();

/** Looks for guilds. */
export const ReqSearchGuild = message({
  param: text, // a name or a number; empty: the guilds that the server proposes
});
export const RespSearchGuild = message({
  guilds: map(int32, address(GDGuildBaseInfo)), // in their order, from 0
});

/** Applies for membership. */
export const ReqSendGuildJoinRequest = message({
  guildId: text, // id of its GDGuildBaseInfo
});
export const RespSendGuildJoinRequest = message();

/** Has the server repair the player's membership. */
export const ReqFixPlayerGuildErr = message();
export const RespFixPlayerGuildErr = message();

addRequests(GDPlayer, {
  CreateGuild: [ReqCreateGuild, RespCreateGuild],
  SearchGuild: [ReqSearchGuild, RespSearchGuild],
  SendGuildJoinRequest: [ReqSendGuildJoinRequest, RespSendGuildJoinRequest],
  FixPlayerGuildErr: [ReqFixPlayerGuildErr, RespFixPlayerGuildErr],
});

addFields(GDPlayer, {
  guildPlayer: address(GDGuildPlayer),
  requestingGuilds: map(text, address(GDGuildJoinRequests)), // by the ids of GDGuildBaseInfo
});
addFields(GDUserInfo, { guildInfo: address(GDGuildBaseInfo), guildMember: address(GDGuildMember) });
