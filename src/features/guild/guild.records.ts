import { GDPlayer, GDUserInfo } from '../../net/player.records';
import { addFields, addRequests, address, boolean, entity, int32, map, message, text } from '../../net/records';

/** What everybody may see of a guild. */
export const GDGuildBaseInfo = entity({
  name: text,
  guildId: int32, // the number that players tell each other
  memberCount: int32,
  maxMemberCount: int32,
  autoAgree: boolean, // whoever applies is a member at once
  joinRequestLevel: int32, // the player's level that it takes to apply
});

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

addFields(GDUserInfo, { guildInfo: address(GDGuildBaseInfo) });
