import { ClientUtil } from '../../../app/ClientUtil';
import type { Row } from '../../../app/data';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { Alignment, EditBox, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { type GDChatMessage, GDChatTextMessageInfo } from '../../../generated/records';
import { PlatformType } from '../../../platform/IPlatform';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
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

  // Drawers above that line, one at a time.
  objFace: UIGuildChatNewFacePanel,
  objBox: UIGuildChatNewBoxPanel,
}) {
  override depth = IPanelDepth.PanelTwo;
  private drawer: Node | null = null;
  /** The player has pressed enter since he last sent something. */
  private isEntered = false;
  /** Something has come of the last line: the tap that ended it may only now reach the button. */
  private isDone = false;

  override onShow(game: GameApplication) {
    const { guildManager, platform, switchManager } = game;
    guildManager.isChatOpen.value = true;
    guildManager.noteChatSeen();
    const isClosed = platform.type !== PlatformType.WEB && switchManager.get(SwitchKeys.Chatfunction);
    this.objInput.active = !isClosed;
    this.objInputNoCan.active = isClosed;
    this.input.string = guildManager.draft.value;
    guildManager.draft.value = '';

    this.scope.watch(
      () => guildManager.getChatList().filter(isShown),
      (messages, before) => this.showMessages(messages, before),
      { immediate: true },
    );
    // The screen has turned, or a drawer has opened.
    this.messages.node.on('sizechanged', this.showNewest, this);
    this.setUpDrawers();
    guildManager.showUIGuildNoticeToNewMember(this);
  }

  override onHide() {
    const { guildManager } = this.game;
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
    if (this.messages.displayData.length > 0) this.messages.scrollTo(Number.MAX_SAFE_INTEGER, 0);
  }

  // ---- Writing

  onEditingReturn() {
    this.isEntered = true;
  }

  /** The player is through with his line, or has gone elsewhere. */
  onEditingDid() {
    const text = this.input.string;
    this.input.string = '';
    const isEmpty = !text.trim();
    this.isDone = !isEmpty || this.isEntered;
    if (!isEmpty) {
      this.isEntered = false;
      this.sendText(text);
    } else if (this.isEntered) this.tellEmpty();
  }

  onBtnSendClick() {
    if (!this.isDone) this.tellEmpty();
    this.isDone = false;
  }

  private tellEmpty() {
    this.game.guiTipsManager.showTips('messageNotCanNull');
  }

  /** What the server doesn't take comes back to the player, who may have gone on writing or closed the chat. */
  private async sendText(text: string) {
    const { guildManager, rootModel } = this.game;
    const guild = guildManager.getMyGuildInfo()?.id;
    // Whoever is removed in the middle of a line has nobody to say it to.
    if (!guild) return;
    const before = guildManager.getChaList();
    if (await send(() => guildManager.getMyGuildPlayer()!.requestSendTextMessage(text))) return;
    if (rootModel.reconnecting) await ClientUtil.waitConnect();
    // It isn't for the next guild.
    if (guildManager.getMyGuildInfo()?.id !== guild) return;
    // Only the answer was lost.
    const news = guildManager.calculationChangedChatList(guildManager.getChaList(), before);
    const received = asReceived(text);
    if (news.some((one) => one.senderId === rootModel.player?.id && one.textMessageInfo?.content === received)) return;
    if (!this.isValid) guildManager.draft.value ||= text;
    else if (!this.input.string) this.input.string = text;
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
