import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMGuildPost,
  type GDChatMessage,
  type GDGuildBaseInfo,
  type GDGuildJoinRequests,
  type GDGuildMember,
  type GDHomeResource,
} from '../../generated/records';
import { send } from '../../ui/helpers/send';
import type { Panel } from '../../ui/Panel';

const POST_ICONS: Partial<Record<EMGuildPost, string>> = {
  [EMGuildPost.Leader]: 'guild_leader',
  [EMGuildPost.Deputy]: 'guild_deputy',
};

/** Knows the player's guild. Keeps no copies: whatever asks in a watch runs again when the server changes something. */
export class GuildManager {
  /** The player has the chat before him: nothing in it is news. */
  readonly isChatOpen = ofPlayer(() => false);
  /** What the player has written and the server hasn't taken, for the next time he opens the chat. */
  readonly draft = ofPlayer(() => '');
  /** He leaves by himself. */
  readonly isLeaving = ofPlayer(() => false);
  private readonly seenChatAt = remembered('newGuildChat', 0, { isBare: true });
  private readonly seenApplicationAt = remembered('newGuildApp', 0, { isBare: true });
  /** Id of the guild whose notice he has read last. */
  private readonly noticeRead = remembered('openUIUnionNotice', '');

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

  /** What decides about its rewards in battles. */
  getGuildGradeScore() {
    return this.game.tesselManager.getEntity(this.getMyGuildInfo()?.guildBattleActivityGuild)?.gradeScore ?? 0;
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

  /** The code of the group in which members meet outside of the game. */
  get groupCode() {
    return this.game.tesselManager.getEntity(this.getMyGuildInfo()?.guildQRInfo);
  }

  /** The leader has published it lately. */
  hasGroupCode(): boolean {
    const { staticConfig, timerManager } = this.game;
    const { qrAddr, qrUpdateTime } = this.groupCode ?? { qrAddr: '', qrUpdateTime: 0 };
    return !!qrAddr && !timerManager.hasCome(qrUpdateTime + 1000 * staticConfig.SettingConfig.guildQRExpirationTime);
  }

  // ---- Ways in and out

  openUIGuildHave() {
    return this.game.guiManager.pushPanel('UIGuildNew');
  }

  openUIGuildNoHave() {
    return this.game.guiManager.pushPanel('UIGuildList');
  }

  /** Who is out finds himself before all the guilds that there are. */
  async leave() {
    const { guiTipsManager, rootModel } = this.game;
    const { player } = rootModel;
    this.isLeaving.value = true;
    const response = await send(() => this.getMyGuildPlayer()!.requestLeaveGuild());
    // He may have left the game too.
    if (player !== rootModel.player) return;
    this.isLeaving.value = false;
    // The answer may be lost: then his guild says it.
    if (!response && this.isHaveUnion()) return;
    guiTipsManager.showTips('tuichuGuildSucc');
    this.openUIGuildNoHave();
  }

  /** A plain member reads the notice of each guild once. It goes with the panel that shows it to him. */
  showUIGuildNoticeToNewMember(from: Panel) {
    const id = this.getMyGuildInfo()?.id;
    if (!id || this.getMyPost() !== EMGuildPost.Member || this.noticeRead.value === id) return;
    this.noticeRead.value = id;
    this.game.guiManager.pushPanelFrom(from, 'UIGuildNotice');
  }

  // ---- Members

  /** In no order. */
  private get members(): GDGuildMember[] {
    return this.game.tesselManager.getEntities(this.getMyGuildInfo()?.members.values());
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

  /** The player's own workers pull at this field of a home. */
  isMyHomeWotkerInThisHomeResource(resource: GDHomeResource): boolean {
    return this.game.homeManager.isBusyInThisHomeResource(resource);
  }

  /** The server doesn't tell who is there. */
  isOnline() {
    return false;
  }

  /** Who wants to join, the newest last: nobody moves under the leader's finger when somebody else comes. */
  getJoinRequests(): GDGuildJoinRequests[] {
    return this.game.tesselManager
      .getEntities(this.getMyGuildInfo()?.joinRequests.values())
      .sort((a, b) => a.createdAt - b.createdAt);
  }

  // ---- The chat

  getMyGuildChat() {
    return this.game.tesselManager.getEntity(this.getMyGuildInfo()?.chatSession);
  }

  /** In no order. */
  getChaList(): GDChatMessage[] {
    return this.game.tesselManager.getEntities(this.getMyGuildChat()?.messages.values());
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

  /** All calls for help with a box: the player's own first, then the newest. */
  getBoxCalls(): GDChatMessage[] {
    const own = this.myHelpRequest;
    const calls = this.getChatList().filter((message) => message.boxUpgradeHelpRequestInfo && message !== own);
    return [...(own ? [own] : []), ...calls.reverse()];
  }

  /** The messages of the new list that the old one doesn't have. */
  calculationChangedChatList(newList: readonly GDChatMessage[], oldList: readonly GDChatMessage[]) {
    const known = new Set(oldList.map(({ id }) => id));
    return newList.filter(({ id }) => !known.has(id));
  }

  // ---- What is new

  /** Members have written since the player last looked. */
  hasNewMessages(): boolean {
    return !this.isChatOpen.value && newest(this.getChaList()) > this.seenChatAt.value;
  }

  /** For the leader: somebody has applied since he last looked. */
  hasNewApplications(): boolean {
    return this.getMyPost() === EMGuildPost.Leader && newest(this.getJoinRequests()) > this.seenApplicationAt.value;
  }

  noteChatSeen() {
    this.seenChatAt.value = Math.max(this.seenChatAt.value, newest(this.getChaList()));
  }

  noteApplicationsSeen() {
    this.seenApplicationAt.value = Math.max(this.seenApplicationAt.value, newest(this.getJoinRequests()));
  }

  showChatRed(): boolean {
    return this.game.redPointManager.addNewGuildChat;
  }

  showMemberRed(): boolean {
    return this.game.redPointManager.addNewGuildApp;
  }

  /** Something waits for the player in what the guild does together. */
  showRaidsRed(): boolean {
    return this.game.checkManager.isRed('GuildAdventures');
  }

  /** The main screen's way to the guild deserves a dot. */
  showRedInUIMain(): boolean {
    const { functionManager } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.Guild)) return false;
    if (functionManager.fristOpenGuild.value) return true;
    return this.isHaveUnion() && (this.showChatRed() || this.showMemberRed() || this.showRaidsRed());
  }
}

const newest = (entities: readonly { createdAt: number }[]) =>
  entities.reduce((latest, { createdAt }) => Math.max(latest, createdAt), 0);
