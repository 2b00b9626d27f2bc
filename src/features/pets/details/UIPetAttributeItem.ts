import type { AttributeItemData } from '../../../app/AttributeItemData';
import { ClientUtil } from '../../../app/ClientUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import { EMPropertyType } from '../../../items/enums';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const NAMES: Partial<Record<EMPropertyType, keyof typeof UIText>> = {
  [EMPropertyType.Atk]: 'UIPetAttributeItem_ts_gj',
  [EMPropertyType.Hp]: 'UIPetAttributeItem_ts_sm',
  [EMPropertyType.Speed]: 'UIPetAttributeItem_ts_sd',
  [EMPropertyType.Def]: 'UIPetAttributeItem_ts_fy',
};

/** A base attribute of a pet, with the part of the player's that is in it. */
export class UIPetAttributeItem extends UIItemTemplate.with({ labProName: Label, labProValue: Label }) {
  declare data: { target: AttributeItemData; inherit: string | 0 };

  override dataChanged() {
    const { target, inherit } = this.data;
    const value = ClientUtil.formatPropertyValueById(target.attributeId, target.num);
    this.labProName.string = `${UIText[NAMES[target.attributeId as EMPropertyType] ?? 'UIPetAttributeItem_ts_no']}:`;
    this.labProValue.string = inherit ? `${value} (${inherit})` : value;
  }
}
