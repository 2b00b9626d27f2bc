import { addressOf, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import {
  EMChatMessageType,
  EMGuildCommand,
  EMGuildPost,
  type GDGuildInfo,
  GDGuildJoinRequests,
  GDGuildMember,
  GDGuildPlayer,
  GDPlayer,
  GDPlayerBaseInfo,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { pay } from '../../items/items.server';
import { Guilds } from './Guilds';
import { LONGEST_NAME, LONGEST_NOTICE } from './rules';

declare global {
  interface PlayerEvents {
    /** He is in a guild now, as its founder or as a member. */
    joinGuild: [post: EMGuildPost];
    /** He has left his guild, or was removed. */
    leaveGuild: [guild: GDGuildInfo];
    /** He waits for a guild's leader to accept him. */
    applyToGuild: [guild: GDGuildInfo, request: GDGuildJoinRequests];
  }
}

/** Guilds in one answer to a search. */
const BATCH = 8;
const { Member, Deputy, Leader } = EMGuildPost;

/** Where the next proposals begin. */
class Proposals {
  next = 0;
}

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).guildPlayer = addressOf(player.get(GDGuildPlayer));
  }),

  veteran({ items: { guildRaceTicket: 600 }, guild: { post: Leader, members: 24, applications: 3 } }),

  serve(GDPlayer, {
    CreateGuild(player, { guildName }) {
      const guilds = player.server.get(Guilds);
      const name = guildName.trim();
      if (guilds.of(player)) refuse('GUILD_ALREADY');
      if (!name || [...name].length > LONGEST_NAME) refuse('NAME_INVALID');
      if (guilds.all.some((guild) => guilds.baseOf(guild).name === name)) refuse('NAME_TAKEN');
      pay(player, [[EMValueItemId.Diamond, player.server.config.SettingConfig.guildCreateCost]]);
      join(player, guilds.create({ name }), Leader);
    },

    SearchGuild(player, { param }, response) {
      const guilds = player.server.get(Guilds);
      const open = guilds.all.map((guild) => guilds.baseOf(guild)).filter(({ isPublic }) => isPublic);
      const found = param
        ? open.filter(({ name, guildId }) => name.includes(param) || String(guildId) === param)
        : propose(player, open);
      response.guilds = new Map(found.slice(0, BATCH).map((base, index) => [index, addressOf(base)]));
    },

    SendGuildJoinRequest(player, { guildId }) {
      const guilds = player.server.get(Guilds);
      const guild = guilds.findByBase(guildId) ?? refuse('GUILD_GONE');
      const { autoAgree, joinRequestLevel } = guilds.baseOf(guild);
      if (guilds.of(player)) refuse('GUILD_ALREADY');
      if (player.get(GDPlayer).requestingGuilds.has(guildId)) refuse('GUILD_APPLIED');
      if (player.get(GDPlayerBaseInfo).level < joinRequestLevel) refuse('LEVEL_NOT_ENOUGH');
      refuseFull(player, guild);
      guilds.gather(guild, player);
      if (autoAgree) join(player, guild, Member);
      else player.emit('applyToGuild', guild, guilds.openRequest(guild, player));
    },

    /** Here memberships don't break. */
    FixPlayerGuildErr() {},
  }),

  serve(GDGuildPlayer, {
    AckJoinRequest(player, { requestId, agree }) {
      const { server } = player;
      const guilds = server.get(Guilds);
      const guild = guildOf(player, Leader);
      const request = server.world.find(GDGuildJoinRequests, requestId);
      if (!request || !guild.joinRequests.has(requestId)) refuse('GUILD_REQUEST_GONE');
      const applicant = guilds.applicantOf(request);
      if (agree && !guilds.of(applicant)) refuseFull(player, guild);
      // Whoever has found another guild is off the list, whatever the leader thinks of him.
      guilds.closeRequest(guild, requestId);
      if (!agree) return;
      if (guilds.of(applicant)) refuse('GUILD_JOINED_ELSEWHERE');
      join(applicant, guild, Member);
    },

    UpdateJoinSettings(player, { autoAgree, isPublic }) {
      const guild = guildOf(player, Leader);
      Object.assign(player.server.get(Guilds).baseOf(guild), { autoAgree, isPublic });
    },

    UpdateJoinRequestLevel(player, { level }) {
      const guild = guildOf(player, Leader);
      if (level < 1 || !player.server.config.getRoleLevelConfigById(level)) refuse('NOT_READY');
      player.server.get(Guilds).baseOf(guild).joinRequestLevel = level;
    },

    UpdateNotice(player, { content }) {
      const guild = guildOf(player, Leader);
      if ([...content].length > LONGEST_NOTICE) refuse('GUILD_TEXT_TOO_LONG');
      guild.notice = content;
    },

    UploadGuildQR(player, { qrCode }) {
      const { clock, files, httpUrl, world } = player.server;
      const guild = guildOf(player, Leader);
      const code = world.at(guild.guildQRInfo)!;
      if (!qrCode) refuse('NOT_READY');
      if (code.qrUpdateTime >= clock.dayStart()) refuse('TIMES_USED_UP');
      // Each picture has a name of its own, as clients keep what they have downloaded.
      const name = `guild-${guild.id}-${clock.now()}.png`;
      files.set(name, Buffer.from(qrCode, 'base64'));
      Object.assign(code, { qrAddr: httpUrl + name, qrUpdateTime: clock.now() });
    },

    UpdateGuildMemberPost(player, { memberUserId, newPost }) {
      const guild = guildOf(player, Leader);
      const member = fellow(player, guild, memberUserId);
      if (newPost === Leader) player.server.get(Guilds).lead(member, guild);
      else setPost(member, guild, newPost, EMChatMessageType.GuildPostChange);
    },

    GuildLeaderCommand(player, { commandType, playerId }) {
      const guilds = player.server.get(Guilds);
      const guild = guildOf(player, Leader);
      const member = fellow(player, guild, playerId);
      if (commandType === EMGuildCommand.HandOver) guilds.lead(member, guild);
      else if (commandType === EMGuildCommand.AppointDeputy) {
        setPost(member, guild, Deputy, EMChatMessageType.GuildDeputyAppoint);
      } else if (commandType === EMGuildCommand.DismissDeputy) {
        if (guilds.deputyOf(guild) !== member) refuse('NOT_READY');
        setPost(member, guild, Member, EMChatMessageType.GuildDeputyDismiss);
      } else refuse('UNKNOWN_REQUEST');
    },

    KickGuildMember(player, { memberUserId }) {
      const guilds = player.server.get(Guilds);
      const guild = guildOf(player, Deputy);
      const member = fellow(player, guild, memberUserId);
      if (member.get(GDGuildMember).post >= player.get(GDGuildMember).post) refuse('GUILD_NOT_YOUR_POST');
      guilds.announce(guild, EMChatMessageType.GuildKick, member);
      guilds.leave(member, guild);
    },

    LeaveGuild(player) {
      const guilds = player.server.get(Guilds);
      const guild = guildOf(player);
      guilds.announce(guild, EMChatMessageType.GuildLeave, player);
      guilds.leave(player, guild);
    },

    ChangeGuildLeader(player) {
      const { clock, config } = player.server;
      const guilds = player.server.get(Guilds);
      const guild = guildOf(player);
      const leader = guilds.leaderOf(guild);
      if (leader === player) refuse('NOT_READY');
      const leadsFor = clock.now() - (guild.changeLeaderAt || guild.createdAt);
      if (leadsFor < config.SettingConfig.guildLeaderChangeTime * 1000) refuse('TOO_OFTEN');
      if (leader?.isOnline) refuse('GUILD_LEADER_ONLINE');
      guilds.lead(player, guild);
    },
  }),

  on('joinGuild', (player, post) => {
    const guilds = player.server.get(Guilds);
    if (post !== Leader) guilds.announce(guilds.of(player)!, EMChatMessageType.GuildJoin, player);
  }),
];

/** The player's guild; refused to those below this post. */
export function guildOf(player: Player, post = Member): GDGuildInfo {
  const guild = player.server.get(Guilds).of(player) ?? refuse('GUILD_NONE');
  if (player.get(GDGuildMember).post < post) refuse('GUILD_NOT_YOUR_POST');
  return guild;
}

/** Another member of his guild. */
function fellow(player: Player, guild: GDGuildInfo, id: string): Player {
  const member = player.server.playerOf(id);
  if (!member || member === player || !guild.members.has(id)) refuse('GUILD_MEMBER_GONE');
  return member;
}

function join(player: Player, guild: GDGuildInfo, post: EMGuildPost) {
  const guilds = player.server.get(Guilds);
  const request = player.get(GDPlayer).requestingGuilds.get(guilds.baseOf(guild).id);
  if (request) guilds.closeRequest(guild, player.server.world.at(request)!.id);
  guilds.enter(player, guild, post);
  player.emit('joinGuild', post);
}

function refuseFull(player: Player, guild: GDGuildInfo) {
  const { maxMemberCount, memberCount } = player.server.get(Guilds).baseOf(guild);
  if (memberCount >= maxMemberCount) refuse('GUILD_FULL');
}

/** There is one deputy at most. */
function setPost(member: Player, guild: GDGuildInfo, post: EMGuildPost, event: EMChatMessageType) {
  const guilds = member.server.get(Guilds);
  if (post === Deputy && guilds.deputyOf(guild)) refuse('GUILD_HAS_DEPUTY');
  member.get(GDGuildMember).post = post;
  guilds.announce(guild, event, member);
}

/** Each time the next ones, until they begin anew. */
function propose<T>(player: Player, all: readonly T[]): T[] {
  const proposals = player.get(Proposals);
  const start = proposals.next;
  proposals.next = start + BATCH < all.length ? start + BATCH : 0;
  return all.slice(start, start + BATCH);
}
