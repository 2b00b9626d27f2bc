import { Button, Label, Node, ProgressBar } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showTaskProgress } from './showTaskProgress';
import { UIGuildRaceTaskItemTemp } from './UIGuildRaceTaskItemTemp';

/** The player's own task. */
export class UIGuildRaceTaskMyItem extends UIItemTemplate.with({
  taskTemp: UIGuildRaceTaskItemTemp,
  slider: ProgressBar,
  labSlider: Label,
  objHave: Node,
  objTaskNoHave: Node,
  btnTaskFnished: Button,
  btnTaskFangQi: Button,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { guildRaidManager } = game;
    const task = () => guildRaidManager.getCurrentTask();
    scope.follow(
      () => task()?.taskTemplateId ?? 0,
      (id) => {
        this.objHave.active = id > 0;
        this.objTaskNoHave.active = id === 0;
        if (id) this.taskTemp.updateItem(game, id);
      },
    );
    showTaskProgress(scope, this, task);
    scope.bind(this.btnTaskFnished, 'interactable', () => (task()?.progress ?? 0) >= (task()?.request ?? 1));
  }
}
