import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Layout, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMGuildCommand, EMGuildPost, type GDGuildMember } from '../../../generated/records';
import { placeNear } from '../../../ui/helpers/placeNear';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { lookAtPlayer } from '../../profile/lookAtPlayer';
import { UIGuildMenuChangedTuanZhang } from './UIGuildMenuChangedTuanZhang';

export interface GuildMenuData {
  data: GDGuildMember;
  /** What the menu stands beside. */
  near: Node;
}

const { Member, Deputy, Leader } = EMGuildPost;

/** What the player's post lets him do about a member. */
export class UIGuildMenu extends Panel.with({
  menu: Node,
  btnLookPlayer: Button,
  btnRenMing: Button,
  btnJieChuRenMing: Button,
  btnZhuanRang: Button,
  btnChangedTuanZhang: UIGuildMenuChangedTuanZhang,
  btnKickGuild: Button,
  btnQuitGuild: Button,
  btnJieSanGuild: Button,
  btnJieSanGuildLabel: Label,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private member!: GDGuildMember;

  override onShow(game: GameApplication, { data, near }: GuildMenuData) {
    this.member = data;
    const { guildManager } = game;
    this.closeOnChange(() => guildManager.getMemberList().some(({ id }) => id === data.id));
    this.btnChangedTuanZhang.updateItem(game, { closed: () => this.onBtnClosedClick() });
    this.scope.bind(this.btnJieSanGuildLabel, 'string', () =>
      this.isAlone ? UIText.UIGuildMenu_dissolve : UIText.UIGuildMenu_btnQuit,
    );
    this.scope.follow(
      () => this.offers(),
      (offered) => {
        for (const button of this.buttons) button.node.active = offered.includes(button);
        this.menu.getComponent(Layout)!.updateLayout();
        if (near.isValid) placeNear(this.menu, near);
      },
    );
  }

  private get buttons() {
    const { btnLookPlayer, btnRenMing, btnJieChuRenMing, btnZhuanRang, btnChangedTuanZhang } = this;
    const { btnKickGuild, btnQuitGuild, btnJieSanGuild } = this;
    return [
      ...[btnLookPlayer, btnRenMing, btnJieChuRenMing, btnZhuanRang, btnChangedTuanZhang],
      ...[btnKickGuild, btnQuitGuild, btnJieSanGuild],
    ];
  }

  private offers(): unknown[] {
    const { game, member } = this;
    const mine = game.guildManager.getMyPost();
    const theirs = member.post;
    if (member.id === game.rootModel.player?.id) return [mine === Leader ? this.btnJieSanGuild : this.btnQuitGuild];
    if (mine === Leader && theirs !== Leader) {
      const post = theirs === Deputy ? this.btnJieChuRenMing : this.btnRenMing;
      return [this.btnLookPlayer, post, this.btnZhuanRang, this.btnKickGuild];
    }
    if (mine !== Leader && theirs === Leader) return [this.btnLookPlayer, this.btnChangedTuanZhang];
    if (mine === Deputy && theirs === Member) return [this.btnLookPlayer, this.btnKickGuild];
    return [this.btnLookPlayer];
  }

  private get name() {
    return this.game.playerManager.getPlayerName(this.member.userInfo);
  }

  /** A text about the member. */
  private about(text: string) {
    return StringUtil.stringFormat(text, this.name);
  }

  onBtnLookPlayerClick() {
    return lookAtPlayer(this.game, this.member.id);
  }

  // ---- Posts

  onBtnRenMingFuTuanZhangClick() {
    const { guildManager, guiTipsManager } = this.game;
    if (guildManager.getMemberList().some(({ post }) => post === Deputy)) {
      guiTipsManager.showTips('guild_hasDeputy');
      return;
    }
    return this.command(
      EMGuildCommand.AppointDeputy,
      UIText.guild_comfirmlRenMingFuTuanZhang,
      UIText.guild_comfirmlRenMingFuTuanZhangDesc,
      UIText.guild_renMingFuTuanZhangSucc,
    );
  }

  onBtnJieChuRenMingFuTuanZhangClick() {
    return this.command(
      EMGuildCommand.DismissDeputy,
      UIText.guild_comfirmlDelFuTuanZhang,
      UIText.guild_comfirmlDelFuTuanZhangDesc,
      UIText.guild_jieChuFuTuanZhangSucc,
    );
  }

  onBtnZhuanRangTuanZhangClick() {
    return this.command(
      EMGuildCommand.HandOver,
      UIText.guild_comfirmlZhuanRangTuanZhang,
      UIText.guild_comfirmlZhuanRangTuanZhangDesc,
      UIText.guild_zhuanRangTuanZhangSucc,
    );
  }

  private async command(type: EMGuildCommand, strTitle: string, question: string, success: string) {
    const { guildManager, guiManager } = this.game;
    const { id } = this.member;
    const isSure = await guiManager.showConfirmNew({
      strTitle,
      strContent: this.about(question),
      strBtnComfirml: UIText.comfirml,
      showTwoBtns: true,
      showBtnClsoed: true,
    });
    if (isSure) await this.finish(success, () => guildManager.getMyGuildPlayer()!.requestGuildLeaderCommand(type, id));
  }

  /** The menu goes when it is done, and stays when it is refused. */
  private async finish(success: string, request: () => Promise<unknown>) {
    const tip = this.about(success);
    await request();
    this.game.guiManager.showTips(tip);
    if (this.isValid) this.onBtnClosedClick();
  }

  // ---- Out of the guild

  async onBtnKickGuildClick() {
    const { game, member } = this;
    if (this.tellBattle()) return;
    if (!(await this.isSure(this.about(UIText.shifouBaWhoTiChuGuild)))) return;
    await this.finish(UIText.tichuGuildSucc, () =>
      game.guildManager.getMyGuildPlayer()!.requestKickGuildMember(member.id),
    );
  }

  async onBtnQuitGuildClick() {
    if (this.tellBattle()) return;
    if (await this.isSure(UIText.shifouWhoTuiChuGuild)) await this.game.guildManager.leave();
  }

  async onBtnJieSanGuildClick() {
    if (this.tellBattle()) return;
    const leaving = this.isAlone ? UIText.jiesan : UIText.tuichu;
    if (await this.isSure(`${UIText.shifou}${leaving}${UIText.guild}`)) await this.game.guildManager.leave();
  }

  /** True while the guild's battle keeps everybody in, which the player reads. */
  private tellBattle() {
    const { gbManager, guiTipsManager } = this.game;
    const keeps = gbManager.battleMatchingIng();
    if (keeps) guiTipsManager.showTips('UIGuildBattleExit_error');
    return keeps;
  }

  /** Nobody is left to go on without the leader: the guild ends with him. */
  private get isAlone() {
    return this.game.guildManager.getMemberList().length < 2;
  }

  private isSure(strContent: string) {
    return this.game.guiManager.showConfirm({ strContent, showTwoBtns: true, showBtnClsoed: true });
  }
}
