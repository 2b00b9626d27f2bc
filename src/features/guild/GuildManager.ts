import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMGuildPost,
  type GDChatMessage,
  type GDGuildBaseInfo,
  type GDGuildJoinRequests,
  type GDGuildMember,
} from '../../generated/records';
import type { Address } from '../../net/addresses';
import type { TesselEntity } from '../../net/tesselCodecUtils';

const POST_ICONS: Partial<Record<EMGuildPost, string>> = {
  [EMGuildPost.Leader]: 'guild_leader',
  [EMGuildPost.Deputy]: 'guild_deputy',
};
/** Under these the player's save keeps when the newest chat message and application that he has seen were made. */
const SEEN_CHAT = 'newGuildChat';
const SEEN_APPLICATION = 'newGuildApp';

/** Knows the player's guild. Keeps no copies: whatever asks in a watch runs again when the server changes something. */
export class GuildManager {
  /** The player has the chat before him: nothing in it is news. */
  readonly isChatOpen = ofPlayer(() => false);

  constructor(private readonly game: GameApplication) {}

  // ---- The guild

  /** The player's side of his guild, which takes his requests; there is one also without a guild. */
  getMyGuildPlayer() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.guildPlayer);
  }

  getMyGuildInfo() {
    return this.game.tesselManager.getEntity(this.getMyGuildPlayer()?.guild);
  }

  getGuildInfo() {
    return this.getMyGuildInfo();
  }

  isHaveUnion(): boolean {
    return this.getMyGuildInfo() !== null;
  }

  /** The player's side while he is in a guild. */
  getInfo() {
    return this.isHaveUnion() ? this.getMyGuildPlayer() : null;
  }

  /** What everybody sees of the guild. */
  getGuildBaseInfo() {
    return this.game.tesselManager.getEntity(this.getMyGuildInfo()?.baseInfo);
  }

  /** The number that players tell each other. */
  getGuildId() {
    return this.getGuildBaseInfo()?.guildId ?? 0;
  }

  getGuildSId() {
    return this.getGuildBaseInfo()?.id ?? '';
  }

  getGuildName() {
    return this.getGuildBaseInfo()?.name ?? '';
  }

  getMaxMemberCount() {
    return this.getMyGuildInfo()?.maxMemberCount ?? 0;
  }

  isMyUnion({ id }: GDGuildBaseInfo) {
    return id === this.getGuildSId();
  }

  /** The player has applied there and waits for an answer. */
  isJoinEdUnion({ id }: GDGuildBaseInfo): boolean {
    return this.game.rootModel.player?.requestingGuilds.has(id) ?? false;
  }

  // ---- Members

  /** In no order. */
  private get members(): GDGuildMember[] {
    return this.resolve(this.getMyGuildInfo()?.members);
  }

  private get me() {
    const id = this.game.rootModel.player?.id;
    return this.members.find((member) => member.id === id);
  }

  /** Also a plain member's for a player without a guild. */
  getMyPost(): EMGuildPost {
    return this.me?.post ?? EMGuildPost.Member;
  }

  /** Epoch ms; 0 without a guild. */
  getMeJoinAt(): number {
    return this.me?.joinAt ?? 0;
  }

  /** The highest posts first, and of one post who came last. */
  getMemberList(): GDGuildMember[] {
    return this.members.sort((a, b) => b.post - a.post || b.joinAt - a.joinAt);
  }

  /** Plain members have none. */
  getPostIconByEMGuildPost(post: EMGuildPost) {
    return POST_ICONS[post] ?? '';
  }

  /** The server doesn't tell who is there. */
  isOnline() {
    return false;
  }

  /** Who wants to join, the newest first. */
  getJoinRequests(): GDGuildJoinRequests[] {
    return this.resolve(this.getMyGuildInfo()?.joinRequests).sort((a, b) => b.createdAt - a.createdAt);
  }

  // ---- The chat

  getMyGuildChat() {
    return this.game.tesselManager.getEntity(this.getMyGuildInfo()?.chatSession);
  }

  /** In no order. */
  getChaList(): GDChatMessage[] {
    return this.resolve(this.getMyGuildChat()?.messages);
  }

  /** The newest last. */
  getChatList(): GDChatMessage[] {
    return this.getChaList().sort((a, b) => a.createdAt - b.createdAt);
  }

  /** The player's own call for help with his box. */
  get myHelpRequest(): GDChatMessage | undefined {
    const id = this.game.rootModel.player?.id;
    return this.getChaList().find((message) => message.boxUpgradeHelpRequestInfo && message.senderId === id);
  }

  /** The messages of the new list that the old one doesn't have. */
  calculationChangedChatList(newList: readonly GDChatMessage[], oldList: readonly GDChatMessage[]) {
    const known = new Set(oldList.map(({ id }) => id));
    return newList.filter(({ id }) => !known.has(id));
  }

  // ---- What is new

  /** Members have written since the player last looked. */
  hasNewMessages(): boolean {
    return !this.isChatOpen.value && newest(this.getChaList()) > this.seenAt(SEEN_CHAT);
  }

  /** For the leader: somebody has applied since he last looked. */
  hasNewApplications(): boolean {
    return this.getMyPost() === EMGuildPost.Leader && newest(this.getJoinRequests()) > this.seenAt(SEEN_APPLICATION);
  }

  noteChatSeen() {
    return this.noteSeen(SEEN_CHAT, newest(this.getChaList()));
  }

  noteApplicationsSeen() {
    return this.noteSeen(SEEN_APPLICATION, newest(this.getJoinRequests()));
  }

  private seenAt(key: string) {
    return Number(this.game.rootModel.player?.clientSave.get(key) ?? 0);
  }

  private async noteSeen(key: string, time: number) {
    if (time <= this.seenAt(key)) return;
    const seen = new Map([[key, String(time)]]);
    await ClientUtil.sendMessage(() => this.game.rootModel.player!.requestUpdateClientSave(seen));
  }

  showChatRed(): boolean {
    return this.game.redPointManager.addNewGuildChat;
  }

  showMemberRed(): boolean {
    return this.game.redPointManager.addNewGuildApp;
  }

  /** The main screen's way to the guild deserves a dot. */
  showRedInUIMain(): boolean {
    const { checkManager, functionManager } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.Guild)) return false;
    if (functionManager.fristOpenGuild.value) return true;
    return this.isHaveUnion() && (this.showChatRed() || this.showMemberRed() || checkManager.isRed('GuildAdventures'));
  }

  private resolve<E extends TesselEntity>(addresses: ReadonlyMap<string, Address<E>> | undefined): E[] {
    const found = [...(addresses?.values() ?? [])].map((address) => this.game.tesselManager.getEntity(address));
    return found.filter((entity) => entity !== null) as E[];
  }
}

const newest = (entities: readonly { createdAt: number }[]) =>
  entities.reduce((latest, { createdAt }) => Math.max(latest, createdAt), 0);
