/*
 * Fills the equipment form of the bubble from nothing but an item id. The row of
 * getCustomEquipConfigById gives level and attribute values, an ItemIconInfoEx gives pictures,
 * words and quality colours, and summaryEquipProperties splits the attributes into the two lists
 * that the nested list shows.
 */
import { levelText } from '../../app/amounts';
import { Label, Sprite } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { summaryEquipProperties } from '../attributes/attributeSummaries';
import { EMPropertyType } from '../enums';
import { ItemIconInfoEx } from '../icons/ItemIconInfoEx';
import { showPicture } from '../icons/showPicture';
import { UIEqulipAttributeItemList } from './UIEqulipAttributeItemList';

const OUTLINE = 4;

/** A piece of equipment whose attributes the game data names. */
export class UIDescribeEquip extends UIItemTemplate.with({
  spiIcon: Sprite,
  spQuality: Sprite,
  labLevel: Label,
  labName: Label,
  labQuality: Label,
  UIEqulipAttributeItemList,
}) {
  /** The item's id. */
  declare data: number;

  override dataChanged() {
    const { game, data: itemId } = this;
    // The row must exist: setData and showData of UIDescribe come here only after
    // isDescribedAsEquip has found it.
    const row = game.staticConfig.getCustomEquipConfigById(itemId)!;
    const item = new ItemIconInfoEx(game, itemId);
    showPicture(game, this.spQuality, item.quality);
    showPicture(game, this.spiIcon, item.icon, item.resBundle);
    this.labLevel.string = levelText(row.level);
    this.labName.string = item.name;
    this.labQuality.string = item.qualityText!;
    const look = { color: item.qualityColor, outlineColor: item.qualityOutColor, outlineWidth: OUTLINE };
    for (const label of [this.labName, this.labQuality]) Object.assign(label, look);

    // Random types and values belong together by index: types [Crit, Suck] with values [0.1, 0.2]
    // give Crit 0.1 and Suck 0.2. A random type that repeats an earlier key replaces its value.
    const values = new Map<number, number>([
      [EMPropertyType.Speed, row.speed],
      [EMPropertyType.Hp, row.hp],
      [EMPropertyType.Atk, row.atk],
      [EMPropertyType.Def, row.def],
      ...row.randomType.map((type, index) => [type, row.randomValue[index]] as const),
    ]);
    const { base, special } = summaryEquipProperties(game, values);
    this.UIEqulipAttributeItemList.updateItem(game, { baseList: base, specialList: special });
  }
}
