import { Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIHelperItem } from './UIHelperItem';

/** A helper, or a place for one. */
export type UIHelperItemExData =
  | { data: GDAcctAideWorker; callback: (helper: GDAcctAideWorker) => void; showMask: boolean }
  | { data: null; showBtnAdd: boolean };

/** A place in the list of helpers. */
export class UIHelperItemEx extends UIListItem.with({
  script: UIHelperItem,
  obj_null: Node,
  /** Leads to new helpers. */
  obj_null_add: Node,
}) {
  declare data: UIHelperItemExData;

  override dataChanged() {
    const { game, data } = this;
    this.script.node.active = data.data !== null;
    this.obj_null.active = data.data === null;
    if (data.data === null) {
      this.obj_null_add.active = data.showBtnAdd;
      return;
    }
    this.script.updateItem(game, { helper: data.data, callback: data.callback });
    this.script.mask.active = data.showMask;
  }

  onWx() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperInvite');
  }
}
