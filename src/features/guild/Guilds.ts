import { addressOf, make, type Player, type Server } from '../../../server';
import {
  EMChatMessageType,
  EMChatSessionType,
  EMGuildPost,
  GDChatGuildMessageInfo,
  GDChatMessage,
  GDChatSession,
  GDGuildBaseInfo,
  GDGuildInfo,
  GDGuildJoinRequests,
  GDGuildMember,
  GDGuildPlayer,
  GDGuildQR,
  GDHomeResource,
  GDPlayer,
  GDUserInfo,
} from '../../generated/records';
import { others } from '../../net/player.server';
import { foundedByOthers, type Words } from './foundedByOthers';

const MOST_MEMBERS = 100;
const MOST_MESSAGES = 200;
/** The first number of a guild. */
const FIRST_NUMBER = 1001;
/** Some adventures are only for members who have been there for a day. Here nobody has to wait. */
const AGO = 25 * 3_600_000;

/** The guilds of the local server: `server.get(Guilds)`. */
export class Guilds {
  readonly all: GDGuildInfo[] = [];
  /** Numbers are never given again. */
  private nextNumber = FIRST_NUMBER;

  constructor(private readonly server: Server) {
    for (const { name, notice, ...base } of foundedByOthers) {
      this.create({ ...base, name: this.say(name) }, this.say(notice));
    }
  }

  /** What others say, so that whoever plays can read it. */
  say([chinese, english]: Words, language = this.server.language) {
    return language.startsWith('zh') ? chinese : english;
  }

  /** A guild without members; who enters first should lead it. */
  create(base: Partial<GDGuildBaseInfo>, notice = ''): GDGuildInfo {
    const { clock, world } = this.server;
    const info = world.create(GDGuildBaseInfo, {
      guildId: this.nextNumber++,
      maxMemberCount: MOST_MEMBERS,
      joinRequestLevel: 1,
      isPublic: true,
      ...base,
    });
    const guild = world.create(GDGuildInfo, {
      baseInfo: addressOf(info),
      notice,
      chatSession: addressOf(world.create(GDChatSession, { type: EMChatSessionType.Guild })),
      maxMemberCount: info.maxMemberCount,
      createdAt: clock.now(),
      guildQRInfo: addressOf(world.create(GDGuildQR)),
    });
    this.all.push(guild);
    return guild;
  }

  of(player: Player): GDGuildInfo | undefined {
    return this.server.world.at(player.get(GDGuildPlayer).guild);
  }

  baseOf(guild: GDGuildInfo): GDGuildBaseInfo {
    return this.server.world.at(guild.baseInfo)!;
  }

  /** By the id of what everybody sees of it. */
  findByBase(id: string) {
    return this.all.find((guild) => this.baseOf(guild).id === id);
  }

  // ---- Members

  /** Those who have been there longest come first. */
  membersOf(guild: GDGuildInfo): Player[] {
    return this.server.players
      .filter(({ id }) => guild.members.has(id))
      .sort((a, b) => a.get(GDGuildMember).joinAt - b.get(GDGuildMember).joinAt);
  }

  leaderOf(guild: GDGuildInfo) {
    return this.membersOf(guild).find((player) => player.get(GDGuildMember).post === EMGuildPost.Leader);
  }

  deputyOf(guild: GDGuildInfo) {
    return this.membersOf(guild).find((player) => player.get(GDGuildMember).post === EMGuildPost.Deputy);
  }

  /** Players whom nobody plays, and who have no guild. */
  strangers(player: Player, count: number): Player[] {
    for (let seen = count; ; seen += count) {
      const free = others(player, seen).filter((other) => !this.of(other));
      if (free.length >= count) return free.slice(0, count);
    }
  }

  /** Guilds founded by others get their members when somebody first has to do with them. */
  gather(guild: GDGuildInfo, visitor: Player) {
    const { memberCount } = this.baseOf(guild);
    if (guild.members.size > 0) return;
    this.strangers(visitor, memberCount).forEach((player, index) => {
      this.enter(player, guild, [EMGuildPost.Leader, EMGuildPost.Deputy][index]);
    });
  }

  enter(player: Player, guild: GDGuildInfo, post = EMGuildPost.Member) {
    const base = this.baseOf(guild);
    const userInfo = player.get(GDUserInfo);
    const member = player.get(GDGuildMember);
    Object.assign(member, { userInfo: addressOf(userInfo), post, joinAt: this.server.clock.now() - AGO });
    guild.members.set(player.id, addressOf(member));
    base.memberCount = guild.members.size;
    player.get(GDGuildPlayer).guild = addressOf(guild);
    userInfo.guildInfo = addressOf(base);
    userInfo.guildMember = addressOf(member);
  }

  /** After a leader his deputy leads, else who has been there longest; with the last member the guild ends. */
  leave(player: Player, guild: GDGuildInfo) {
    const hasLed = this.leaderOf(guild) === player;
    const userInfo = player.get(GDUserInfo);
    guild.members.delete(player.id);
    this.baseOf(guild).memberCount = guild.members.size;
    player.get(GDGuildPlayer).guild = '';
    userInfo.guildInfo = '';
    userInfo.guildMember = '';
    this.removeHelpRequest(player, guild);
    player.emit('leaveGuild', guild);
    const heir = this.deputyOf(guild) ?? this.membersOf(guild)[0];
    if (!heir) this.dissolve(guild);
    else if (hasLed) this.lead(heir, guild);
  }

  private dissolve(guild: GDGuildInfo) {
    for (const id of guild.joinRequests.keys()) this.closeRequest(guild, id);
    this.all.splice(this.all.indexOf(guild), 1);
  }

  /** Makes a member the leader; who has led before is a plain member again. */
  lead(player: Player, guild: GDGuildInfo) {
    const before = this.leaderOf(guild);
    if (before) before.get(GDGuildMember).post = EMGuildPost.Member;
    player.get(GDGuildMember).post = EMGuildPost.Leader;
    guild.changeLeaderAt = this.server.clock.now();
    this.announce(guild, EMChatMessageType.GuildLeaderChanged, player);
  }

  // ---- Who wants to join

  openRequest(guild: GDGuildInfo, player: Player): GDGuildJoinRequests {
    const { clock, world } = this.server;
    const request = world.create(GDGuildJoinRequests, {
      userInfo: addressOf(player.get(GDUserInfo)),
      createdAt: clock.now(),
    });
    guild.joinRequests.set(request.id, addressOf(request));
    player.get(GDPlayer).requestingGuilds.set(this.baseOf(guild).id, addressOf(request));
    return request;
  }

  applicantOf(request: GDGuildJoinRequests) {
    return this.server.players.find((player) => addressOf(player.get(GDUserInfo)) === request.userInfo)!;
  }

  closeRequest(guild: GDGuildInfo, id: string) {
    const request = this.server.world.find(GDGuildJoinRequests, id)!;
    guild.joinRequests.delete(id);
    this.applicantOf(request).get(GDPlayer).requestingGuilds.delete(this.baseOf(guild).id);
    this.server.world.remove(request);
  }

  // ---- The chat

  private sessionOf(guild: GDGuildInfo) {
    return this.server.world.at(guild.chatSession)!;
  }

  messagesOf(guild: GDGuildInfo): GDChatMessage[] {
    return this.server.world.all(this.sessionOf(guild).messages.values());
  }

  /** Adds a message of a member. The chat keeps the last ones only. */
  write(guild: GDGuildInfo, sender: Player, values: Partial<GDChatMessage>): GDChatMessage {
    const { clock, world } = this.server;
    const message = world.create(GDChatMessage, {
      senderId: sender.id,
      senderUserInfo: addressOf(sender.get(GDUserInfo)),
      senderGuildPost: sender.get(GDGuildMember).post,
      createdAt: clock.now(),
      ...values,
    });
    this.sessionOf(guild).messages.set(message.id, addressOf(message));
    for (const old of this.messagesOf(guild).slice(0, -MOST_MESSAGES)) this.removeMessage(guild, old);
    return message;
  }

  /** Tells the members what has happened to one of them. */
  announce(guild: GDGuildInfo, type: EMChatMessageType, member: Player) {
    this.write(guild, member, {
      type,
      guildMessageInfo: make(GDChatGuildMessageInfo, {
        memberId: member.id,
        memberUserInfo: addressOf(member.get(GDUserInfo)),
        newPost: member.get(GDGuildMember).post,
      }),
    });
  }

  /** The player's request for help with his box. */
  helpRequestOf(player: Player, guild = this.of(player)) {
    if (!guild) return undefined;
    return this.messagesOf(guild).find(
      (message) => message.boxUpgradeHelpRequestInfo && message.senderId === player.id,
    );
  }

  /** It is the newest message again. */
  renew(guild: GDGuildInfo, message: GDChatMessage) {
    const { messages } = this.sessionOf(guild);
    messages.delete(message.id);
    messages.set(message.id, addressOf(message));
    message.createdAt = this.server.clock.now();
  }

  removeHelpRequest(player: Player, guild = this.of(player)) {
    const request = this.helpRequestOf(player, guild);
    if (request) this.removeMessage(guild!, request);
  }

  /** Calls for carriers end with what was to be carried. */
  endHomeCalls() {
    for (const guild of this.all) {
      for (const message of this.messagesOf(guild)) {
        const call = message.homeCollectHelpRequestInfo;
        if (call && !this.server.world.find(GDHomeResource, call.resourceId)) this.removeMessage(guild, message);
      }
    }
  }

  private removeMessage(guild: GDGuildInfo, message: GDChatMessage) {
    this.sessionOf(guild).messages.delete(message.id);
    this.server.world.remove(message);
  }
}
