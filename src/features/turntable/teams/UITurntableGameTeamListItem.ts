import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import { EMTurntableGameTeamApplyType, type GDTurntableTeam } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { EMUITurntableGameTeamListItemType } from '../EMUITurntableGameTeamListItemType';
import { TeamSeat } from './TeamSeat';

/** A team that the player may join. */
export class UITurntableGameTeamListItem extends UIListItem.with({
  labName: Label,
  labId: Label,
  labLevel: Label,
  seats: [TeamSeat],

  // One of these.
  objJoined: Node,
  objFull: Node,
  btnApply: Button,
  btnJoin: Button,
}) {
  declare data: GDTurntableTeam;

  override dataChanged() {
    const { data, game, scope } = this;
    const { turntableGameManager: manager } = game;
    scope.bind(this.labName, 'string', () => manager.getTurntableTeamName(data));
    scope.bind(this.labId, 'string', () => `ID ${data.teamId}`);
    scope.bind(this.labLevel, 'string', () =>
      data.levelLimit > 0 ? StringUtil.stringFormat(UIText.UITurntableGameTeamList_level, data.levelLimit) : '',
    );
    scope.follow(
      () => manager.getTeamIndexList().map((seat) => manager.getGDTeamMemberByIndex(data, seat)),
      (members) => {
        for (const [index, seat] of this.seats.entries()) seat.updateItem(game, members[index]);
      },
    );
    const { ShowBtnJoin, ShowBtnShenQing, ShowYiJoin, ShowYiManYuan } = EMUITurntableGameTeamListItemType;
    const show = (node: Node, type: EMUITurntableGameTeamListItemType) =>
      scope.bind(node, 'active', () => manager.getTurntableTeamShowType(data) === type);
    show(this.objJoined, ShowYiJoin);
    show(this.objFull, ShowYiManYuan);
    show(this.btnApply.node, ShowBtnShenQing);
    show(this.btnJoin.node, ShowBtnJoin);
  }

  /** A new member sees his team at once; who has only applied reads that he has. */
  async onBtnJoinClick() {
    const { data, game } = this;
    const { guiTipsManager, turntableGameManager: manager } = game;
    const { applyType, teamId } = data;
    await manager.getInfo().requestJoinTeam(teamId, applyType);
    if (applyType === EMTurntableGameTeamApplyType.ShouDong) guiTipsManager.showTips('UITurntable_applied');
  }
}
