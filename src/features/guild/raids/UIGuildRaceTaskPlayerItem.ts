import { Button, Label } from '../../../engine';
import type { GDGuildTaskActivityMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** A member who is at a task. */
export class UIGuildRaceTaskPlayerItem extends UIItemTemplate.with({ btn: Button, UIPlayerIcon, labScore: Label }) {
  declare data: GDGuildTaskActivityMember;

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    scope.watch(
      () => game.tesselManager.getEntity(data.userInfo)?.avatar ?? '',
      (avatar) => this.UIPlayerIcon.setIcon(game, avatar),
      { immediate: true },
    );
    scope.bind(this.labScore, 'string', () => String(data.score));
  }

  private onBtnClick() {
    const { data, game, node } = this;
    game.guiManager.pushPanelFrom(this, 'UIGuildRaceTaskPlayerTips', { data, target: node });
  }
}
