import type { AttributeItemData } from '../../../app/AttributeItemData';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Green, blue, purple, orange: one more with each threshold, the last one with the highest. */
const COLORS = ['#2f7d1f', '#1f62a8', '#8a3fc0', '#c9560a'];

/** What a helper is good at, and how good. */
export class UIHelperAttributeItem extends UIItemTemplate.with({ labProName: Label, labProValue: Label }) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { attributeId, num } = this.data;
    const row = this.game.staticConfig.getAideAttributeConfigById(attributeId)!;
    this.labProName.string = row.name + UIText.colon;
    this.labProValue.string = String(num);
    this.labProValue.color = colorOf(num, row.quanlityThreshold);
  }
}

function colorOf(value: number, thresholds: readonly number[]) {
  const reached = thresholds.filter((threshold) => value >= threshold).length;
  const isBest = reached > 0 && reached === thresholds.length;
  return COLORS[isBest ? COLORS.length - 1 : Math.min(reached, COLORS.length - 1)];
}
