import { Label, Node } from '../../../engine';
import { getItemRow } from '../../../items/itemRows';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Describes a blueprint: its name, the gems that it counts, and its lines. */
export class UIGemstoneBlueprintPanel extends UIItemTemplate.with({
  labBlueprintName: Label,
  objTitle: Node,
  labTitle: Label,
  attributeUIItemsEx: UIItemsEx,
}) {
  /** Its item's row. */
  declare data: number;

  override dataChanged() {
    const { data: templateId, game } = this;
    const { gemstoneManager } = game;
    const restriction = gemstoneManager.getBluePrintQualityPro(templateId);
    this.objTitle.active = restriction !== '';
    this.labTitle.string = restriction;
    this.labBlueprintName.string = getItemRow(game, templateId).name;
    this.attributeUIItemsEx.setDataNoDestoryItems(game, gemstoneManager.getBlueprintBaseProRules(templateId));
  }
}
