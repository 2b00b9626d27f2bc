import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMGuildPost, type GDGuildMember } from '../../../generated/records';
import { UIList } from '../../../ui/lists/UIList';
import { Panel } from '../../../ui/Panel';

/** The guild's notice, and all of its members. */
export class UIGuildMember extends Panel.with({
  labNotice: Label,
  members: UIList<GDGuildMember>,

  // For the leader
  btnNoticeBianJi: Node,
  btnApp: Node,
  btnAppRed: Node,
}) {
  override showMask = false;

  override onShow(game: GameApplication) {
    const { scope } = this;
    const { guildManager } = game;
    const isLeader = () => guildManager.getMyPost() === EMGuildPost.Leader;
    scope.bind(this.labNotice, 'string', () => guildManager.getMyGuildInfo()?.notice ?? '');
    scope.bind(this.btnNoticeBianJi, 'active', isLeader);
    scope.bind(this.btnApp, 'active', isLeader);
    scope.bind(this.btnAppRed, 'active', () => guildManager.showMemberRed());
    scope.follow(
      () => guildManager.getMemberList(),
      (members) => this.members.setData(game, members),
    );
  }

  onBtnNoticeClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildNoticeChanged');
  }

  onBtnAppClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildAppList');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelp', this.game.helpManager.getHelpConf('骑士团'));
  }
}
