import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { GemColorChoice } from './UIGemstoneItems';

/** One of the colours by which gems can be sorted. */
export class UIGemPaneGemColorPopListItem extends UIItemTemplate.with({ objCommon: Node, objPress: Node }) {
  declare data: GemColorChoice;
  /** The colour; 0: none. */
  index = 0;

  override dataChanged() {
    const isChosen = () => this.data.value === this.index;
    this.scope.bind(this.objPress, 'active', isChosen);
    this.scope.bind(this.objCommon, 'active', () => !isChosen());
  }

  onBtnClick() {
    this.data.value = this.index;
  }
}
