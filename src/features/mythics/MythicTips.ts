import { levelText } from '../../app/amounts';
import { Label, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { mythicEffect, suitEffect } from './mythicTexts';
import { SUITS } from './suits';

/** A mythic that somebody wears, and his suits. */
export abstract class MythicTips extends Panel.with({
  itemQuality: Sprite,
  itemIcon: Sprite,
  itenName: Label,
  itemLevel: Label,
  labCurPro: Label,

  lab_suit1Level: Label,
  lab_suit1AddPro: Label,
  /** Behind a suit that is complete. */
  lab_suit1Bg: Node,
  lab_suit2Level: Label,
  lab_suit2AddPro: Label,
  lab_suit2Bg: Node,
  lab_suit3Level: Label,
  lab_suit3AddPro: Label,
  lab_suit3Bg: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  protected showMythic(templateId: number, getLevel: () => number) {
    const { game, itenName, scope } = this;
    const row = getItemRow(game, templateId);
    const { qualityFrame, qualityColor, qualityOutLineColor } = getItemQualityTextAndColor(game, templateId);
    showPicture(game, this.itemIcon, row.icon, row.resBundle);
    showPicture(game, this.itemQuality, qualityFrame);
    itenName.string = row.name;
    itenName.color = qualityColor;
    itenName.outlineColor = qualityOutLineColor;
    scope.bind(this.itemLevel, 'string', () => levelText(getLevel()));
    scope.bind(this.labCurPro, 'string', () => mythicEffect(game, templateId, getLevel()));
  }

  /** `levels` holds the sum of each suit by its quality; 0 or nothing: not complete. */
  protected showSuits(levels: ReadonlyMap<number, number>) {
    SUITS.forEach((quality, index) => {
      const suit = `lab_suit${(index + 1) as 1 | 2 | 3}` as const;
      const sum = levels.get(quality) ?? 0;
      this[`${suit}Level`].string = levelText(sum, 'lv.');
      this[`${suit}AddPro`].string = suitEffect(this.game, index, sum);
      this[`${suit}Bg`].active = sum > 0;
    });
  }
}
