import { Debuger } from '../app/Debuger';
import type { Row } from '../app/data';
import type { GameApplication } from '../game/GameApplication';
import { EMEquipSlot } from '../generated/records';
import { EMGemItemSubType, EMItemType, EMQuality, EMResourceItemSubType } from './enums';

/** Items that the game data doesn't know; the log tells of each once. */
const unknown = new Set<number>();

/** The row of an item. One that the game data doesn't know reads as a plain thing without a name. */
export function getItemRow(game: GameApplication, itemId: number): Row<'Item'> {
  const row = game.staticConfig.getItemConfigById(itemId);
  if (row) return row;
  if (!unknown.has(itemId)) {
    unknown.add(itemId);
    Debuger.LogError(`There is no item ${itemId}`);
  }
  return { id: itemId, type: 0, subtype: 0, quality: EMQuality.White_1, name: '', desc: '', icon: '', resBundle: '' };
}

export function isGem(game: GameApplication, itemId: number) {
  return isOf(game, itemId, EMItemType.Gem, EMGemItemSubType.Gem);
}

/** For wings. */
export function isCrystal(game: GameApplication, itemId: number) {
  return isOf(game, itemId, EMItemType.Gem, EMGemItemSubType.Crystal);
}

export function isMount(game: GameApplication, itemId: number) {
  return isOf(game, itemId, EMItemType.Equip, EMEquipSlot.Mounts);
}

/** Material for enchanting. */
export function isEnchant(game: GameApplication, itemId: number) {
  return isOf(game, itemId, EMItemType.Resource, EMResourceItemSubType.Enchant);
}

/** A piece that is worn in one of the twelve slots of the body. */
export function isEquip2(game: GameApplication, itemId: number) {
  const { type, subtype } = getItemRow(game, itemId);
  if (type === EMItemType.CustomEquip) return true;
  return type === EMItemType.Equip && subtype >= EMEquipSlot.Helmet && subtype <= EMEquipSlot.Shield;
}

function isOf(game: GameApplication, itemId: number, type: EMItemType, subtype: number) {
  const row = getItemRow(game, itemId);
  return row.type === type && row.subtype === subtype;
}
