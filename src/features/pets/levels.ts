import type { StaticConfig } from '../../net/StaticConfig';

type Tables = Pick<StaticConfig, 'PetLevelConfigList' | 'getPetLevelConfigById'>;

/** How far a pet has come. */
export interface Growth {
  level: number;
  /** Within the level. */
  curExp: number;
}

/** All experience that the pet has ever gathered. */
export function totalExp({ getPetLevelConfigById }: Tables, { level, curExp }: Growth): number {
  return curExp + (getPetLevelConfigById(level)?.accExp ?? 0);
}

/** What becomes of a pet with so much experience. At the top there is nothing more to gain: what is too much is lost. */
export function growthOf({ PetLevelConfigList: levels }: Tables, total: number): Growth {
  const row = levels.findLast(({ accExp }) => accExp <= total) ?? levels[0];
  const isTop = row === levels.at(-1);
  return { level: row.id, curExp: isTop ? 0 : Math.max(0, total - row.accExp) };
}

export function topLevel({ PetLevelConfigList }: Pick<StaticConfig, 'PetLevelConfigList'>): number {
  return PetLevelConfigList.at(-1)?.id ?? 1;
}
