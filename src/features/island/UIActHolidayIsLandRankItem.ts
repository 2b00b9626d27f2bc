import { Label, Node } from '../../engine';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../profile/UIPlayerIconEx';
import type { RankedMember } from './HolidayIslandManager';

/** One of the group. */
export class UIActHolidayIsLandRankItem extends UIItemTemplate.with({
  ...placeParts,
  /** Behind the player himself. */
  objMe: Node,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labScore: Label,
}) {
  declare data: RankedMember;

  override dataChanged() {
    const { game } = this;
    const { playerManager, rootModel, tesselManager } = game;
    const { data: member, rank } = this.data;
    const userInfo = tesselManager.getEntity(member.userInfo);
    showPlace(this, rank);
    this.objMe.active = member.id === rootModel.player?.id;
    this.UIPlayerIcon.setIcon(game, userInfo?.avatar ?? '');
    this.UIPlayerIconEx.setData(game, userInfo);
    this.labPlayerName.string = playerManager.getPlayerName(userInfo);
    this.labPlayerLv.string = playerManager.getPlayerLevel(userInfo?.level ?? 1);
    this.labScore.string = String(member.score);
  }
}
