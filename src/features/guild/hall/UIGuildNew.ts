import { StringUtil } from '../../../app/StringUtil';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMGuildPost } from '../../../generated/records';
import { PlatformType } from '../../../platform/IPlatform';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel, type PanelName } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { GuildSeat } from './GuildSeat';
import { openGroupChat } from './openGroupChat';

/** The tabs, in their order. */
export enum EMUIGuildType {
  Chat,
  Member,
  Raid,
  Shop,
}

const PAGES: readonly PanelName[] = ['UIGuildChat', 'UIGuildMember', 'UIGuildRaid', 'UIGuildShop'];
/** What only the leader decides. */
const LEADERS: readonly PanelName[] = ['UIGuildAppList', 'UIGuildNoticeChanged', 'UIGuildSetting', 'UIGuildWXGroup'];

/** The guild's hall, with four pages below it. All that is opened from it goes when the player has no guild any more. */
export class UIGuildNew extends Panel.with({
  labName: Label,
  labId: Label,
  labCount: Label,

  // Who sits at the table: the leader in the middle.
  throne: GuildSeat,
  chairs: [GuildSeat],

  btnGuildSetting: Node,
  btnWxQun: Node,

  tabs: [UITabEx],
  chatRed: Node,
  memberRed: Node,
  raidRed: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;
  private curType = -1;

  override onShow(game: GameApplication) {
    const { guildManager, guiManager, platform, switchManager } = game;
    this.scope.follow(
      () => guildManager.isHaveUnion(),
      (isMember) => !isMember && this.onLost(),
    );
    if (!this.isValid) return;
    const isLeader = () => guildManager.getMyPost() === EMGuildPost.Leader;
    this.scope.watch(isLeader, (leads) => leads || guiManager.closePanels(...LEADERS));
    this.btnWxQun.active = platform.type === PlatformType.WECHAT && switchManager.get(SwitchKeys.WXGroup);
    this.scope.bind(this.btnGuildSetting, 'active', isLeader);
    this.showHall();
    this.showTabs();
  }

  /** The player has left, or was removed: then he reads it. */
  private onLost() {
    const { guildManager, guiTipsManager } = this.game;
    if (!guildManager.isLeaving.value) guiTipsManager.showTips('tips_You have been kicked out of the guild');
    this.onBtnClosedClick();
  }

  // ---- The hall

  private showHall() {
    const { game, scope } = this;
    const { guildManager } = game;
    const write = (label: Label, format: string, value: () => string | number) =>
      scope.bind(label, 'string', () => StringUtil.stringFormat(format, value()));
    write(this.labName, UIText.UIGuildNew_title_1, () => guildManager.getGuildName());
    write(this.labId, UIText.UIGuildNew_title_2, () => guildManager.getGuildId());
    write(
      this.labCount,
      UIText.UIGuildNew_title_3,
      () => `${guildManager.getMyGuildInfo()?.members.size ?? 0}/${guildManager.getMaxMemberCount()}`,
    );
    scope.follow(
      () => guildManager.getMemberList(),
      ([leader, ...others]) => {
        // The player himself has a seat, however many there are.
        const me = others.filter(({ id }) => id === game.rootModel.player?.id);
        const seated = [...new Set([...others.slice(0, 1), ...me, ...others])];
        this.throne.updateItem(game, leader ?? null);
        this.chairs.forEach((chair, index) => {
          chair.updateItem(game, seated[index] ?? null);
        });
      },
    );
  }

  onBtnGuildSettingClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildSetting');
  }

  onBtnWxQun() {
    openGroupChat(this);
  }

  // ---- The pages

  private showTabs() {
    const { guildManager } = this.game;
    this.scope.bind(this.chatRed, 'active', () => guildManager.showChatRed());
    this.scope.bind(this.memberRed, 'active', () => guildManager.showMemberRed());
    this.scope.bind(this.raidRed, 'active', () => guildManager.showRaidsRed());
    for (const [type, tab] of this.tabs.entries()) tab.addButtonEvent(() => this.setType(type), null);
    this.tabs[EMUIGuildType.Raid].OnclickWithoutMusic();
  }

  setType(type: EMUIGuildType) {
    if (type === this.curType) return;
    this.curType = type;
    const { guiManager } = this.game;
    guiManager.closeFrom(this);
    guiManager.pushPanelFrom(this, PAGES[type]);
  }
}
