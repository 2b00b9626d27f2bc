import type { AttributeItemData } from '../../app/AttributeItemData';
import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import type { GameApplication } from '../../game/GameApplication';
import { EMPropertyType } from '../enums';

/** Values of these hold two numbers, as a × 1000 + b. */
const PACKED: number[] = [EMPropertyType.NoFishScore, EMPropertyType.SuperBait];

/** What rows show of an attribute: its name, its description, and its value alone and behind its prefix. */
export function attributeTexts(game: GameApplication, { attributeId, num, valueAddStr }: AttributeItemData) {
  const { name = '', desc = '' } = game.staticConfig.getAttributeConfigById(attributeId) ?? {};
  const value = ClientUtil.formatPropertyValueById(attributeId, num);
  return { name, desc, value, prefixedValue: valueAddStr + value };
}

/** The description of an attribute of the holiday island, with its value in it. */
export function getFishAttributeDesc(game: GameApplication, attributeId: number, value: number) {
  const desc = game.staticConfig.getAttributeConfigById(attributeId)?.desc ?? '';
  if (!PACKED.includes(attributeId)) {
    return StringUtil.stringFormat(desc, ClientUtil.formatPropertyValueById(attributeId, value));
  }
  return StringUtil.stringFormat(desc, Math.round(value / 1000), value % 1000);
}
