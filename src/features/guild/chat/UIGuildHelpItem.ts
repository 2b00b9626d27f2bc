import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import type { Helper } from './UIGuildHelp';

/** Somebody who has helped. */
export class UIGuildHelpItem extends UIItemTemplate.with({
  lab_name: Label,
  uiPlayerIcon: UIPlayerIcon,
  UIPlayerIconEx,
}) {
  declare data: Helper;

  override dataChanged() {
    showPlayer(this, () => this.data.userInfo, {
      name: this.lab_name,
      icon: this.uiPlayerIcon,
      button: this.UIPlayerIconEx,
    });
  }
}
