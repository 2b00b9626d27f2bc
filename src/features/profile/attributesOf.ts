import type { AttributeItemData } from '../../app/AttributeItemData';
import type { GameApplication } from '../../game/GameApplication';
import type { GDBattleTarget, GDPlayer } from '../../generated/records';
import { listAttributes } from '../../items/attributes/listAttributes';
import type { GuildBattleEffects } from './UIPlayerInfoData';

/** A player whose attributes are shown: the own one, or another. */
export type Somebody = Pick<GDPlayer | GDBattleTarget, 'finalProperties'>;

/** The totals, and what a guild battle adds to them. The totals themselves stay as they are. */
export function withEffects(totals: ReadonlyMap<number, number>, bonuses: GuildBattleEffects | null) {
  const sums = new Map(totals);
  for (const [type, bonus] of bonuses?.effects ?? []) sums.set(type, (sums.get(type) ?? 0) + bonus);
  return sums;
}

/** Rows of the attributes that the game data knows, in its order. */
export function attributeRows(game: GameApplication, totals: ReadonlyMap<number, number>): AttributeItemData[] {
  const known = [...totals].filter(([id]) => game.staticConfig.getAttributeConfigById(id));
  return listAttributes(game, known).map((row, index) => Object.assign(row, { index }));
}
