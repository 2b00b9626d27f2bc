import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { showMember } from '../showMember';
import type { Helper } from './UIGuildHelp';

/** Somebody who has helped. */
export class UIGuildHelpItem extends UIItemTemplate.with({
  lab_name: Label,
  uiPlayerIcon: UIPlayerIcon,
  UIPlayerIconEx,
}) {
  declare data: Helper;

  override dataChanged() {
    showMember(this.game, this.scope, this.data.userInfo, {
      name: this.lab_name,
      icon: this.uiPlayerIcon,
      button: this.UIPlayerIconEx,
    });
  }
}
