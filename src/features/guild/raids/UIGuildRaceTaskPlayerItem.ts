import { Label } from '../../../engine';
import type { GDGuildTaskActivityMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** A member who is at a task. */
export class UIGuildRaceTaskPlayerItem extends UIItemTemplate.with({ UIPlayerIcon, labScore: Label }) {
  declare data: GDGuildTaskActivityMember;

  override dataChanged() {
    const { data, game, scope } = this;
    scope.watch(
      () => game.tesselManager.getEntity(data.userInfo)?.avatar ?? '',
      (avatar) => this.UIPlayerIcon.setIcon(game, avatar),
      { immediate: true },
    );
    scope.bind(this.labScore, 'string', () => String(data.score));
  }

  onBtnClick() {
    const { data, game, node } = this;
    game.guiManager.pushPanelFrom(this, 'UIGuildRaceTaskPlayerTips', { data, target: node });
  }
}
