import type { Row } from '../../app/data';
import type { GDPetData } from '../../generated/records';
import type { StaticConfig } from '../../net/StaticConfig';
import { topLevel } from './levels';
import { PetType } from './PetType';

/** What a drop means. */
export enum MergeState {
  none,
  merge,
  /** The dragged pet is fed to the other. */
  lvUp,
  move,
  upBattle,
  downBattle,
  sweepUpBattle,
  sweepDownBattle,
  /** A mystery pet changes the other. */
  toExp,
  upHelp,
  downHelp,
  sweepNormalToHelp,
  sweepHelpToNormal,
  sweepBattleToHelp,
  sweepHelpToBattle,
  sweepHelpToHelp,
}

/** Why nothing comes of two pets: the key of a text. */
export type MergeRefusal =
  'UIPetFuse_ts_locked' | 'UIPetFuse_ts_maxLv' | 'UIPetFuse_ts_mystery' | 'UIPetFuse_ts_noFuse';

export interface CellDecision {
  mergeState: MergeState.none | MergeState.merge | MergeState.lvUp | MergeState.move | MergeState.toExp;
  refusal?: MergeRefusal;
}

type Pet = Pick<GDPetData, 'templateId' | 'level' | 'locked'>;

/** What a kind of pet is there for. */
export function petTypeOf(row: Row<'Pet'> | null | undefined): PetType {
  if (!row) return PetType.none;
  if (row.mysteryQualityMonster?.length) return PetType.mysteryPet;
  return row.exp > 0 ? PetType.exp : PetType.normal;
}

/** What comes of these two, in either order. */
export function findFuse({ PetFuseConfigList }: StaticConfig, a: number, b: number): Row<'PetFuse'> | undefined {
  return PetFuseConfigList.find(({ petA, petB }) => (petA === a && petB === b) || (petA === b && petB === a));
}

/** What it means to drop the pet of one cell on another cell: the client marks it, and the server goes by it. */
export function decideOnCells(config: StaticConfig, from: Pet, to: Pet | null): CellDecision {
  if (!to) return { mergeState: MergeState.move };
  const [fromType, toType] = [from, to].map(({ templateId }) => petTypeOf(config.getPetConfigById(templateId)));
  const isFood = fromType === PetType.exp && (toType === PetType.normal || toType === PetType.exp);
  if (from.locked || (to.locked && !isFood)) return refused('UIPetFuse_ts_locked');
  const types = [fromType, toType];
  if (types.includes(PetType.mysteryPet) && types.includes(PetType.normal)) return { mergeState: MergeState.toExp };
  if (isFood) return to.level < topLevel(config) ? { mergeState: MergeState.lvUp } : refused('UIPetFuse_ts_maxLv');
  if (findFuse(config, from.templateId, to.templateId)) return { mergeState: MergeState.merge };
  return refused(types.every((type) => type === PetType.mysteryPet) ? 'UIPetFuse_ts_mystery' : 'UIPetFuse_ts_noFuse');
}

const refused = (refusal: MergeRefusal): CellDecision => ({ mergeState: MergeState.none, refusal });
