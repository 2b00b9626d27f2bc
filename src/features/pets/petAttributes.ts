import type { Row } from '../../app/data';
import { GDEquipProperty } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import type { StaticConfig } from '../../net/StaticConfig';

/** Attributes by their type, in the order in which they are shown. */
export type PetAttributes = Map<number, GDEquipProperty>;

type Tables = Pick<StaticConfig, 'getPetSkillGroupConfigById' | 'getPetSkillConfigById'>;
type Numbers = readonly number[];

/** By base attribute: what multiplies it, and the columns that make it up. */
const BASE = {
  [Type.Atk]: [Type.AtkFactor, 'atk', 'atksInherit', 'atkFlairs', 'atkFlairUplevel'],
  [Type.Def]: [Type.DefFactor, 'def', 'defInherit', 'defFlairs', 'defFlairUplevel'],
  [Type.Hp]: [Type.HpFactor, 'hp', 'hpInherit', 'hpFlairs', 'hpFlairUplevel'],
  [Type.Speed]: [Type.SpeedFactor, 'speed', 'speedInherit', 'speedFlairs', 'speedFlairUplevel'],
} as const;
export const BASE_TYPES = [Type.Atk, Type.Def, Type.Hp, Type.Speed] as const;
/** They count in the base attributes, and are not listed themselves. */
export const FACTORS: readonly Type[] = [Type.AtkFactor, Type.DefFactor, Type.HpFactor, Type.SpeedFactor];
export const INHERITED = [Type.PetSpeedInherit, Type.PetHpInherit, Type.PetAtkInherit, Type.PetDefInherit] as const;
export const NEGLECTED = [
  ...[Type.NeglectDodge, Type.NeglectCrit, Type.NeglectStun],
  ...[Type.NeglectBack, Type.NeglectCombo, Type.NeglectSuck],
] as const;

// ---- Columns of values, and of the levels that they belong to

const areColumns = (values: Numbers | undefined, levels: Numbers | undefined) =>
  !!values?.length && values.length === levels?.length;

/** What holds at a level: each value from its own level on; `otherwise` before the first one. */
export function valueFrom(level: number, values: Numbers, levels: Numbers, otherwise = 0): number {
  if (!areColumns(values, levels)) return otherwise;
  return values[levels.findLastIndex((from) => from <= level)] ?? otherwise;
}

/** What one level brings: each value after its own level; 0 before the first one. */
export function valueAfter(level: number, values: Numbers, levels: Numbers): number {
  if (!areColumns(values, levels)) return 0;
  return values[levels.findLastIndex((after) => after < level)] ?? 0;
}

/** All that the levels up to this one have brought. */
export function grownUpTo(level: number, values: Numbers, levels: Numbers): number {
  let sum = 0;
  for (let one = 1; one <= level; one++) sum += valueAfter(one, values, levels);
  return sum;
}

// ---- Skills

/** The skills that these groups teach at a level; 0 for one that comes later. */
export function skillsAt(config: Tables, level: number, groups: Numbers, unlockLevels: Numbers): number[] {
  if (level < 0 || !areColumns(groups, unlockLevels)) return [];
  return groups.flatMap((id) => {
    const group = config.getPetSkillGroupConfigById(id);
    return group ? [valueFrom(level, group.skillGroup, group.skillLevel)] : [];
  });
}

/** The attributes that a skill gives; of a type that it names twice, the last one. */
export function attributesOfSkill({ getPetSkillConfigById }: Tables, skillId: number): PetAttributes {
  const row = getPetSkillConfigById(skillId);
  return attributes(row?.propertyTypes.map((type, index) => [type, row.propertyValues[index]]));
}

/** What the pet's own skills give, factors too. Of two for the same attribute the later counts. */
export function ownSkills(config: Tables, level: number, groups: Numbers, unlockLevels: Numbers): PetAttributes {
  const ids = skillsAt(config, level, groups, unlockLevels);
  return new Map(ids.flatMap((id) => [...attributesOfSkill(config, id)]));
}

/** What a pet does for its player while it helps: here all skills add up. */
export function helpSkills(config: Tables, level: number, groups: Numbers, unlockLevels: Numbers): PetAttributes {
  return addUp(skillsAt(config, level, groups, unlockLevels).map((id) => attributesOfSkill(config, id)));
}

// ---- The whole pet

/** To two decimals; what a sum lacks by a hair counts as whole. */
const cut = (value: number) => Math.floor(Number((value * 100).toFixed(6))) / 100;

/** Its attack, defence, health and speed; `owner` has the totals of whom it takes after. */
export function baseAttributes(
  row: Row<'Pet'>,
  level: number,
  skills: PetAttributes,
  owner: ReadonlyMap<number, number>,
): PetAttributes {
  return attributes(
    BASE_TYPES.map((type) => {
      const [factor, base, inherit, flairs, upLevels] = BASE[type];
      const inherited = (owner.get(type) ?? 0) * row[inherit];
      const all = inherited + row[base] + grownUpTo(level, row[flairs], row[upLevels]);
      const value = all * (1 + (skills.get(type)?.value ?? 0)) * (1 + (skills.get(factor)?.value ?? 0));
      return [type, cut(value)];
    }),
  );
}

/** The parts of the owner's attributes that it takes over. */
export function inheritedParts({ speedInherit, hpInherit, atksInherit, defInherit }: Row<'Pet'>): PetAttributes {
  const parts = [speedInherit, hpInherit, atksInherit, defInherit];
  return attributes(INHERITED.map((type, index) => [type, parts[index]]));
}

/** By how much it weakens the special attributes of the enemy. */
export function neglected({ ignoreFlairUpValue, ignoreFlairUplevel }: Row<'Pet'>, level: number): PetAttributes {
  const value = valueFrom(level, ignoreFlairUpValue, ignoreFlairUplevel);
  return attributes(NEGLECTED.map((type) => [type, value]));
}

/** All that a pet has, for showing. */
export function allAttributes(
  row: Row<'Pet'>,
  level: number,
  skills: PetAttributes,
  owner: ReadonlyMap<number, number>,
): PetAttributes {
  return addUp([
    baseAttributes(row, level, skills, owner),
    inheritedParts(row),
    withoutFactors(skills),
    neglected(row, level),
  ]);
}

export function withoutFactors(skills: PetAttributes): PetAttributes {
  return new Map([...skills].filter(([type]) => !FACTORS.includes(type)));
}

/** Adds them up type by type, in the order in which the types first come. */
export function addUp(all: readonly PetAttributes[]): PetAttributes {
  const total = new Map<number, number>();
  for (const { type, value } of all.flatMap((each) => [...each.values()]))
    total.set(type, (total.get(type) ?? 0) + value);
  return attributes([...total]);
}

function attributes(entries: readonly (readonly [type: number, value: number])[] = []): PetAttributes {
  return new Map(entries.map(([type, value]) => [type, Object.assign(new GDEquipProperty(), { type, value })]));
}
