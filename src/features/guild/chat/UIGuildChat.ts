import { ClientUtil } from '../../../app/ClientUtil';
import type { Row } from '../../../app/data';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { Alignment, Button, EditBox, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { type GDChatMessage, GDChatTextMessageInfo } from '../../../generated/records';
import { PlatformType } from '../../../platform/IPlatform';
import { send } from '../../../ui/helpers/send';
import { UIList } from '../../../ui/lists/UIList';
import { Panel } from '../../../ui/Panel';
import { UITools } from '../../../ui/UITools';
import { isShown } from './UIGuildChatItem';
import { UIGuildChatNewBoxPanel } from './UIGuildChatNewBoxPanel';
import { UIGuildChatNewFacePanel } from './UIGuildChatNewFacePanel';

/** What a drawer takes from the messages. */
const DRAWER = 240;

/** The guild's chat: opens at its newest message, and follows each new one. */
export class UIGuildChat extends Panel.with({
  messages: UIList<GDChatMessage>,

  // One of these: where the player writes, or that he can't.
  objInput: Node,
  objInputNoCan: Node,
  input: EditBox,
  /** Rests while there is nothing to send. */
  btnSend: Button,

  // Drawers above that line, one at a time.
  objFace: UIGuildChatNewFacePanel,
  objBox: UIGuildChatNewBoxPanel,
}) {
  override showMask = false;
  private drawer: Node | null = null;
  /** The player has pressed enter since he last sent something. */
  private isEntered = false;
  /** Until the server has the lines so far; null when it has. */
  private saying: Promise<void> | null = null;
  /** The newest message is in view, and stays there. */
  private isAtEnd = true;

  override onShow(game: GameApplication) {
    const { guildManager, platform, switchManager } = game;
    guildManager.isChatOpen.value = true;
    guildManager.noteChatSeen();
    const isClosed = platform.type !== PlatformType.WEB && switchManager.get(SwitchKeys.Chatfunction);
    this.objInput.active = !isClosed;
    this.objInputNoCan.active = isClosed;
    this.input.node.on('textchanged', this.lightSend, this);
    this.write(guildManager.draft.value);
    guildManager.draft.value = '';

    this.scope.follow(
      () => guildManager.getChatList().filter(isShown),
      (messages, before) => this.showMessages(messages, before),
    );
    // The screen has turned, or a drawer has opened.
    this.messages.node.on('sizechanged', () => this.isAtEnd && this.showNewest(), this);
    this.messages.node.on('scrollended', this.noteEnd, this);
    this.setUpDrawers();
    guildManager.showUIGuildNoticeToNewMember(this);
  }

  override onHide() {
    const { guildManager } = this.game;
    this.input.endEditing();
    // What the server didn't take. It isn't for the next guild.
    if (guildManager.isHaveUnion()) guildManager.draft.value ||= this.input.string;
    guildManager.noteChatSeen();
    guildManager.isChatOpen.value = false;
  }

  // ---- The messages

  private showMessages(messages: readonly GDChatMessage[], before: readonly GDChatMessage[] = []) {
    this.messages.setData(this.game, messages);
    // Also a call for help that somebody repeats comes to the end again.
    if (messages.at(-1) !== before.at(-1)) this.showNewest();
  }

  private showNewest() {
    this.isAtEnd = true;
    if (this.messages.displayData.length > 0) this.messages.scrollTo(Number.MAX_SAFE_INTEGER, 0);
  }

  private noteEnd() {
    const last = this.messages.displayData.at(-1);
    this.isAtEnd = !last || this.messages.getItemData(last.id + 1) === undefined;
  }

  // ---- Writing

  /** Puts a text into the line. */
  private write(text: string) {
    this.input.string = text;
    this.lightSend();
  }

  private lightSend() {
    this.btnSend.interactable = this.input.string.trim() !== '';
  }

  onEditingReturn() {
    this.isEntered = true;
  }

  /** The player is through with his line, or has gone elsewhere. */
  onEditingDid() {
    if (this.takeLine()) this.isEntered = false;
    else if (this.isEntered) this.game.guiTipsManager.showTips('messageNotCanNull');
  }

  /** Whoever was writing has sent his line by leaving it. */
  onBtnSendClick() {
    this.input.endEditing();
    this.takeLine();
  }

  /** Sends what stands in the line. False: nothing does. */
  private takeLine() {
    const text = this.input.string;
    this.write('');
    if (!text.trim()) return false;
    this.sendText(text);
    return true;
  }

  /** Line after line: whoever says the same twice means it, though a request that repeats the last one isn't sent. */
  private async sendText(text: string) {
    const guild = this.game.guildManager.getMyGuildInfo()?.id;
    const turn = this.saying ? this.saying.then(() => this.say(text, guild)) : this.say(text, guild);
    this.saying = turn;
    await turn;
    if (this.saying === turn) this.saying = null;
  }

  /** What the server doesn't take comes back to the player, who may have gone on writing or closed the chat. */
  private async say(text: string, guild: string | undefined) {
    const { guildManager, rootModel } = this.game;
    // It isn't for the next guild.
    const isHeard = () => !!guild && guildManager.getMyGuildInfo()?.id === guild;
    if (!isHeard()) return;
    const before = guildManager.getChaList();
    if (await send(() => guildManager.getMyGuildPlayer()!.requestSendTextMessage(text))) return;
    if (rootModel.reconnecting) await ClientUtil.waitConnect();
    if (!isHeard()) return;
    // Only the answer was lost.
    const news = guildManager.calculationChangedChatList(guildManager.getChaList(), before);
    const received = asReceived(text);
    if (news.some((one) => one.senderId === rootModel.player?.id && one.textMessageInfo?.content === received)) return;
    if (!this.isValid) guildManager.draft.value ||= text;
    else if (!this.input.string) this.write(text);
  }

  // ---- The drawers

  private setUpDrawers() {
    const { game, objBox, objFace } = this;
    const { guildManager } = game;
    objFace.updateItem(game, ({ id }: Row<'Expression'>) => {
      this.openDrawer(null);
      send(() => guildManager.getMyGuildPlayer()!.requestSendEmojiMessage(id));
    });
    objBox.updateItem(game, null);
    const toggle = (drawer: Node) => () => this.openDrawer(this.drawer === drawer ? null : drawer);
    UITools.AddButtonEvent(objFace.btnFace, toggle(objFace.open), this, true, game);
    UITools.AddButtonEvent(objFace.btnMask, toggle(objFace.open), this, true, game);
    UITools.AddButtonEvent(objBox.btnBox, toggle(objBox.open), this, true, game);
    UITools.AddButtonEvent(objBox.btnMask, toggle(objBox.open), this, true, game);
  }

  /** The messages make room for it. */
  private openDrawer(drawer: Node | null) {
    const place = this.messages.getComponent(Alignment)!;
    place.bottom! += DRAWER * (Number(!!drawer) - Number(!!this.drawer));
    place.updateAlignment();
    this.drawer = drawer;
    for (const { open } of [this.objFace, this.objBox]) open.active = open === drawer;
    if (drawer === this.objFace.open) this.objFace.setFaveItems();
  }
}

/** A line as all who are in the chat get it. */
function asReceived(text: string): string {
  const info = new GDChatTextMessageInfo();
  info.content = text;
  info.__unmarshal(info.__marshal());
  return info.content;
}
