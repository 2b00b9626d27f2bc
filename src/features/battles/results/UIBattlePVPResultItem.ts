import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** One side of a fight: a player, or a monster. */
export class UIBattlePVPResultItem extends UIItemTemplate.with({ uiPlayerIcon: UIPlayerIcon, labPlayerName: Label }) {
  declare data: { avatar: string; name: string };

  override dataChanged() {
    this.uiPlayerIcon.setIcon(this.game, this.data.avatar);
    this.labPlayerName.string = this.data.name;
  }
}
