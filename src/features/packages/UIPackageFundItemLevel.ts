import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GDGrowthGiftItem } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { EMPackageFundType } from './EMPackageFundType';
import { FUND_GAP, fundRowHeight } from './fundRows';
import { FUNDS } from './funds';

export interface UIPackageFundItemLevelData {
  data: GDGrowthGiftItem;
  /** None after the last step. */
  nextdata?: GDGrowthGiftItem;
}

/** The level of a step, and how far it is to the next one. */
export class UIPackageFundItemLevel extends UIItemTemplate.with({
  /** Reached, and not yet. */
  objLevel: Node,
  labLeve: Label,
  objLevelGray: Node,
  labLeveGray: Label,
  /** The way to the next step: as high as `sliderMax` when it is reached. */
  objSlider: Node,
  slider: Node,
  sliderMax: Node,
}) {
  declare data: UIPackageFundItemLevelData;

  override dataChanged() {
    const { game, scope } = this;
    const { data, nextdata } = this.data;
    const type = game.packageManager.curPackageFundType.value;
    const level = () => FUNDS[type].level(game);
    this.node.height = fundRowHeight(data);
    for (const label of [this.labLeve, this.labLeveGray]) {
      label.string = describe(type, data.level);
      label.fontSize = data.level && type === EMPackageFundType.BoxLevel ? 22 : 26;
    }
    scope.bind(this.objLevel, 'active', () => level() >= data.level);
    scope.bind(this.objLevelGray, 'active', () => level() < data.level);
    this.objSlider.active = nextdata !== undefined;
    if (!nextdata) return;
    this.sliderMax.height = (fundRowHeight(data) + fundRowHeight(nextdata)) / 2 + FUND_GAP;
    scope.bind(this.slider, 'height', () => this.sliderMax.height * shareOf(level(), data.level, nextdata.level));
  }
}

function describe(type: EMPackageFundType, level: number) {
  if (level === 0) return UIText.UIPackageFund_start;
  const isBox = type === EMPackageFundType.BoxLevel;
  return StringUtil.stringFormat(isBox ? UIText.UIPackageFund_boxLevel : UIText.UIPackageFund_level, level);
}

/** How much of the way from one level to the next is done, 0 to 1. The same level twice is all or nothing. */
function shareOf(level: number, from: number, to: number) {
  if (level >= to) return 1;
  return Math.max(0, level - from) / Math.max(1, to - from);
}
