import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Layout, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableTeamMember } from '../../../generated/records';
import { placeNear } from '../../../ui/helpers/placeNear';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { lookAtPlayer } from '../../profile/lookAtPlayer';

/** What can be done about a member of the team; most of it by the leader alone. */
export class UITurntableGameMenu extends Panel.with({
  obj_anchorPanel: Node,
  btn_lookPlayer: Button,
  btn_changedDuiZhang: Button,
  btn_delMember: Button,
  btn_pos1: Button,
  btn_pos2: Button,
  btn_pos3: Button,
}) {
  override isAboutOne = true;
  override depth = IPanelDepth.PanelThree;
  private member!: GDTurntableTeamMember;

  override onShow(game: GameApplication, { data, near }: { data: GDTurntableTeamMember; near: Node }) {
    this.member = data;
    const { turntableGameManager: manager } = game;
    this.closeOnChange(() => manager.getTeammates().includes(data));
    this.scope.follow(
      () => this.offers(),
      (offered) => {
        for (const button of this.buttons) button.node.active = offered.includes(button);
        this.obj_anchorPanel.getComponent(Layout)!.updateLayout();
        if (near.isValid) placeNear(this.obj_anchorPanel, near);
      },
    );
  }

  private get seats() {
    return [this.btn_pos1, this.btn_pos2, this.btn_pos3];
  }

  private get buttons() {
    return [this.btn_lookPlayer, this.btn_changedDuiZhang, this.btn_delMember, ...this.seats];
  }

  private offers(): Button[] {
    const { game, member } = this;
    if (!game.turntableGameManager.selfIsLeader()) return [this.btn_lookPlayer];
    const isSomebodyElse = member.playerId !== game.rootModel.player?.id;
    return [
      this.btn_lookPlayer,
      ...(isSomebodyElse ? [this.btn_changedDuiZhang, this.btn_delMember] : []),
      ...this.seats.filter((_, index) => index + 1 !== member.teamPos),
    ];
  }

  onBtnLookPlayerClick() {
    return lookAtPlayer(this.game, this.member.playerId);
  }

  onBtnChangDuiZhangClick() {
    const { playerId } = this.member;
    if (this.game.turntableGameManager.isGameIng()) return this.tell(UIText.UITurntableGameMenu_cannotLead);
    return this.finish(UIText.UITurntableGameMenu_leads, (leader) => leader.requestTransferLeader(playerId));
  }

  onBtnDelMemberClick() {
    const { playerManager, timerManager, turntableGameManager: manager } = this.game;
    const { playerId, userInfo } = this.member;
    if (manager.isGameIng()) return this.tell(UIText.UITurntableGameMenu_cannotRemove);
    if (!timerManager.hasCome(manager.geLengQueCDTime())) return this.tell(UIText.UITurntableGameMenu_rests);
    const name = playerManager.getPlayerName(userInfo);
    const tip = StringUtil.stringFormat(UIText.UITurntableGameMenu_removed, name);
    return this.finish(tip, (leader) => leader.requestKick(playerId));
  }

  onBtnToPos1Click() {
    return this.toPos(1);
  }

  onBtnToPos2Click() {
    return this.toPos(2);
  }

  onBtnToPos3Click() {
    return this.toPos(3);
  }

  /** Whoever sits there takes his seat. */
  toPos(seat: number) {
    const { teamPos } = this.member;
    return this.finish(UIText.UITurntableGameMenu_moved, (leader) => leader.requestSwap(teamPos, seat));
  }

  private tell(reason: string) {
    this.game.guiTipsManager.showTips(reason, false);
  }

  /** The menu goes when it is done, and stays when it is refused. */
  private async finish(
    success: string,
    request: (leader: NonNullable<ReturnType<typeof this.findSelf>>) => Promise<unknown>,
  ) {
    const self = this.findSelf();
    if (!self || !(await send(() => request(self)))) return;
    this.tell(success);
    if (this.isValid) this.onBtnClosedClick();
  }

  private findSelf() {
    return this.game.turntableGameManager.getGDTurntableTeamPlayer();
  }
}
