import type { Player } from '../../../../server';
import type { Row } from '../../../app/data';
import { EMBattleTeamSide, GDFinalProperties } from '../../../generated/records';
import { EMPropertyType } from '../../../items/enums';
import { playerSide } from '../battles.server';
import type { Side } from '../reports/beginReport';
import { makeReport } from '../reports/makeReport';

/** Even the hardest armour lets this part of a blow through. */
const LEAST_HARM = 0.1;

const harm = (attack: number, defence: number) => Math.max(attack - defence, attack * LEAST_HARM);

/**
 * How many times stronger somebody with these attributes is than these monsters. He strikes down one after the other,
 * while all of them strike at him.
 */
function edgeOver(properties: ReadonlyMap<number, number>, monsters: readonly Row<'Monster'>[]): number {
  const mine = (type: EMPropertyType) => properties.get(type) ?? 0;
  const [hp, attack, defence] = [mine(EMPropertyType.Hp), mine(EMPropertyType.Atk), mine(EMPropertyType.Def)];
  let blows = 0;
  let harmPerBlow = 0;
  for (const { hp, atk, def } of monsters) {
    blows += hp / harm(attack, def);
    harmPerBlow += harm(atk, defence);
  }
  return hp / (blows * harmPerBlow);
}

/** Whether whoever has these attributes wins. There is no luck in it: who loses comes back stronger. */
export const wins = (properties: ReadonlyMap<number, number>, monsters: readonly Row<'Monster'>[]) =>
  edgeOver(properties, monsters) >= 1;

/** His attributes after so many lost fights: whoever has lost to a monster knows it better, by this part each time. */
export const wiser = (properties: ReadonlyMap<number, number>, losses: number, lesson = 0.15) =>
  new Map([...properties].map(([type, value]) => [type, value * (1 + lesson * losses)]));

/** The rows of Monster that stand on a side. */
const monstersOf = ({ server: { config } }: Player, side: Side) =>
  side.map(({ monsterTemplateId }) => config.getMonsterConfigById(monsterTemplateId)!);

/** Whether these monsters would beat somebody with these attributes. */
export const isTooStrong = (player: Player, side: Side, properties: ReadonlyMap<number, number>) =>
  !wins(properties, monstersOf(player, side));

/** A player's fight with monsters, as clear or as close as they are strong. */
export function fightMonsters(
  player: Player,
  side: Side,
  newBattle: boolean,
  properties: ReadonlyMap<number, number> = player.get(GDFinalProperties).properties,
) {
  const edge = edgeOver(properties, monstersOf(player, side));
  const isWon = edge >= 1;
  const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
  const report = makeReport(newBattle ? 2 : 1, playerSide(player), side, winner, isWon ? edge : 1 / edge);
  return { isWon, report };
}
