import type { Player } from '../../../server';
import { GDFinalProperties, type GDRogueTowerCardSlot } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';

/** Fights know no luck: what brings it makes blows heavier, or health last longer. */
const HEAVIER = [Type.Crit, Type.Combo, Type.Stun];
const LONGER = [Type.Dodge, Type.Suck];

/** What a player can do in the tower: his own attributes, and what his cards add for each of their levels. */
export function strengthOf(player: Player, cards: Iterable<GDRogueTowerCardSlot>): Map<number, number> {
  const added = new Map<number, number>();
  for (const { cardTemplateId, level } of cards) {
    const { attribute, value } = player.server.config.getTowerLootConfigById(cardTemplateId)!;
    for (const [index, type] of attribute.entries()) added.set(type, (added.get(type) ?? 0) + level * value[index]);
  }
  const { properties } = player.get(GDFinalProperties);
  const total = (type: Type) => (properties.get(type) ?? 0) + (added.get(type) ?? 0);
  const factor = (types: Type[]) => types.reduce((sum, type) => sum + (added.get(type) ?? 0), 1);
  return new Map([
    [Type.Hp, total(Type.Hp) * factor(LONGER)],
    [Type.Atk, total(Type.Atk) * factor(HEAVIER)],
    [Type.Def, total(Type.Def)],
  ]);
}
