import { Node } from '../../../engine';
import { playOnce } from '../../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** One level of a stage: lit when the mount has it. */
export class UIMountJieDuanStateItem extends UIItemTemplate.with({
  objSelectList: [Node],
  /** Leads to the next one. */
  obj_line: Node,
}) {
  declare data: { bool: boolean; showLine: boolean };

  override dataChanged() {
    for (const mark of this.objSelectList) mark.active = this.data.bool;
    this.obj_line.active = this.data.showLine;
  }

  showEffect() {
    if (this.data.bool) playOnce(this.node, 'effect/mount_pip', { animation: 'come1' });
  }
}
