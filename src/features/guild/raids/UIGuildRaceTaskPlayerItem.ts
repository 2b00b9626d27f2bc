import { Label } from '../../../engine';
import type { GDGuildTaskActivityMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** A member who is at a task. */
export class UIGuildRaceTaskPlayerItem extends UIItemTemplate.with({ UIPlayerIcon, labScore: Label }) {
  declare data: GDGuildTaskActivityMember;

  override dataChanged() {
    const { data, scope } = this;
    showPlayer(this, () => data.userInfo, { icon: this.UIPlayerIcon });
    scope.bind(this.labScore, 'string', () => String(data.score));
  }

  onBtnClick() {
    const { data, game, node } = this;
    game.guiManager.pushPanelFrom(this, 'UIGuildRaceTaskPlayerTips', { data, target: node });
  }
}
