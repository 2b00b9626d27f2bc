import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { EMHelperTradeDownType } from '../helperStates';

export interface UIHelperTradeBuyPanelPopListItemData {
  /** An attribute or a skill, as `type` says. */
  id: number;
  type: EMHelperTradeDownType;
  callback: () => void;
}

/** An order to choose for the market. */
export class UIHelperTradeBuyPanelPopListItem extends UIItemTemplate.with({
  objSelect: Node,
  labSelect: Label,
  labCommmon: Label,
}) {
  declare data: UIHelperTradeBuyPanelPopListItemData;

  override dataChanged() {
    const { helperManager } = this.game;
    const { id, type } = this.data;
    const name = helperManager.getDownTypeName(type, id);
    this.labSelect.string = name;
    this.labCommmon.string = name;
    this.scope.follow(
      () => helperManager.buyDownPopType.value === type && helperManager.buyDownPopTypeValue.value === id,
      (isChosen) => this.showPress(isChosen),
    );
  }

  private showPress(isChosen: boolean) {
    this.objSelect.active = isChosen;
    this.labCommmon.node.active = !isChosen;
  }

  onBtnClick() {
    return this.data.callback();
  }
}
