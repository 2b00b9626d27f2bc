import { AttributeItemData } from '../../app/AttributeItemData';
import { Label } from '../../engine';
import { attributeTexts } from '../../items/attributes/attributeTexts';
import { UIListItem } from '../../ui/lists/UIListItem';

/** An attribute of two players; the higher value is green. */
export class UIComparisonItem extends UIListItem.with({ labMine: Label, labProName: Label, labTheirs: Label }) {
  /** Of a value, and of one that is higher than the other's. */
  color = '#5b3a1e';
  betterColor = '#2f7d1f';
  declare data: { attributeId: number; mine: number; theirs: number };

  override dataChanged() {
    const { attributeId, mine, theirs } = this.data;
    this.show(this.labMine, mine, theirs);
    this.show(this.labTheirs, theirs, mine);
    this.labProName.string = attributeTexts(this.game, new AttributeItemData(attributeId, 0)).name;
  }

  private show(label: Label, value: number, other: number) {
    label.string = attributeTexts(this.game, new AttributeItemData(this.data.attributeId, value)).value;
    label.color = value > other ? this.betterColor : this.color;
  }
}
