import { Node } from '../../../engine';
import type { GDGuildTaskActivityFreeTask } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIGuildRaceTaskItemTemp } from './UIGuildRaceTaskItemTemp';

/** A task on the guild's board. */
export class UIGuildRaceTaskItem extends UIItemTemplate.with({
  taskTemp: UIGuildRaceTaskItemTemp,
  /** Another task comes here later. */
  objResh: Node,
}) {
  declare data: GDGuildTaskActivityFreeTask;

  override dataChanged() {
    const { data, game, scope } = this;
    scope.follow(
      () => data.taskTemplateId,
      (id) => this.taskTemp.updateItem(game, id),
    );
    const isComing = () => data.refreshEndAt > 0 && !game.timerManager.hasCome(data.refreshEndAt);
    scope.bind(this.objResh, 'active', isComing);
    // Where the stars stand, which would peep out from behind the mark.
    scope.bind(this.taskTemp.taskStarUIItemsEx.node, 'active', () => !isComing());
  }

  onBtnClick() {
    const { data, game, node } = this;
    game.guiManager.pushPanelFrom(this, 'UIGuildRaceTaskItemTips', { data, target: node });
  }
}
