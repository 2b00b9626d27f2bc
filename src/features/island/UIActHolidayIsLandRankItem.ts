import { Label, Node } from '../../engine';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showPlayer } from '../profile/showPlayer';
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
    const { data: member, rank } = this.data;
    showPlace(this, rank);
    this.objMe.active = member.id === this.game.rootModel.player?.id;
    showPlayer(this, () => member.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLv,
    });
    this.labScore.string = String(member.score);
  }
}
