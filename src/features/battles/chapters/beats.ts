import type { Player } from '../../../../server';
import type { Row } from '../../../app/data';
import { GDFinalProperties } from '../../../generated/records';
import { EMPropertyType } from '../../../items/enums';

/** Even the hardest armour lets this part of a blow through. */
const LEAST_HARM = 0.1;

const harm = (attack: number, defence: number) => Math.max(attack - defence, attack * LEAST_HARM);

/**
 * Whether a player is strong enough to win against these monsters. He strikes down one after the other, while all of
 * them strike at him. There is no luck in it: who loses comes back stronger.
 */
export function beats(player: Player, monsters: readonly Row<'Monster'>[]): boolean {
  return wins(player.get(GDFinalProperties).properties, monsters);
}

/** The same for whoever has these attributes. */
export function wins(properties: ReadonlyMap<number, number>, monsters: readonly Row<'Monster'>[]): boolean {
  const mine = (type: EMPropertyType) => properties.get(type) ?? 0;
  const [hp, attack, defence] = [mine(EMPropertyType.Hp), mine(EMPropertyType.Atk), mine(EMPropertyType.Def)];
  let blows = 0;
  let harmPerBlow = 0;
  for (const { hp, atk, def } of monsters) {
    blows += hp / harm(attack, def);
    harmPerBlow += harm(atk, defence);
  }
  return blows * harmPerBlow <= hp;
}
