import type { AttributeItemData } from '../../app/AttributeItemData';
import { Label } from '../../engine';
import { attributeTexts } from '../../items/attributes/attributeTexts';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** An attribute of a player. */
export class UIProItem extends UIItemTemplate.with({ labName: Label, labValue: Label }) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { game, data, scope } = this;
    // The main screen stays open while the player chooses another language.
    scope.bind(this.labName, 'string', () => attributeTexts(game, data).name);
    scope.bind(this.labValue, 'string', () => attributeTexts(game, data).value);
  }
}
