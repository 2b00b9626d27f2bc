import { Label, Node, RichText } from '../../engine';
import type { GDFishTask } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';

/** One of the tasks that open a ground. */
export class UIFishGroundItem extends UIItemTemplate.with({
  /** Behind every second row. */
  finshBg: Node,
  /** "succ" or "pre". */
  content: ContentSwitch,
  press: Label,
  desc: RichText,
}) {
  declare data: { index: number; fishData: GDFishTask };

  override dataChanged() {
    const { game, scope } = this;
    const { index, fishData: task } = this.data;
    const { fishManager, staticConfig } = game;
    const need = fishManager.neededCount(task);
    const row = staticConfig.getFishTaskConfigById(task.taskId);
    const text = row?.desc ?? '';
    const marks = ['<color=#DF0000>{0}</color>', '<color=#D26F1C>{0}</color>'] as const;
    this.finshBg.active = index % 2 === 0;
    this.desc.string = fishManager.typeTaskDesc(text, task.taskType, task.needCount, task.needValue, ...marks);
    scope.bind(this.press, 'string', () => `${Math.min(task.curCount, need)}/${need}`);
    scope.follow(
      () => fishManager.isTaskDone(task),
      (isDone) => this.content.setName(isDone ? 'succ' : 'pre'),
    );
  }
}
