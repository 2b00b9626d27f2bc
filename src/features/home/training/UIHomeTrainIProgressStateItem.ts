import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A step of the stage: done, or not yet. */
export class UIHomeTrainIProgressStateItem extends UIItemTemplate.with({ objSelect: Node }) {
  declare data: boolean;

  override dataChanged() {
    this.objSelect.active = this.data;
  }
}
