import { Button, Node } from '../../../engine';
import type { GDGuildTaskActivityFreeTask } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { UIGuildRaceTaskItemTemp } from './UIGuildRaceTaskItemTemp';

/** A task on the guild's board. */
export class UIGuildRaceTaskItem extends UIItemTemplate.with({
  btn: Button,
  taskTemp: UIGuildRaceTaskItemTemp,
  /** Another task comes here later. */
  objResh: Node,
}) {
  declare data: GDGuildTaskActivityFreeTask;

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    scope.watch(
      () => data.taskTemplateId,
      (id) => this.taskTemp.updateItem(game, id),
      { immediate: true },
    );
    scope.bind(this.objResh, 'active', () => data.refreshEndAt > 0 && !game.timerManager.hasCome(data.refreshEndAt));
  }

  private onBtnClick() {
    const { data, game, node } = this;
    game.guiManager.pushPanelFrom(this, 'UIGuildRaceTaskItemTips', { data, target: node });
  }
}
