import type { Text, WrittenRow } from '../../app/data';
import { EMPetBattleLocation, EMPetType } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import type { PetKind } from './kinds';

/** What a place for a skill teaches, and how much of it the weakest pets learn. */
type Theme = [icon: string, name: Text, attribute: Type, value: number];

interface Place {
  /** The pet's level from which it has the skill. */
  level: number;
  themes: Record<number, Theme>;
  by: 'type' | 'location';
}

const { Nature, Element, Ghost, Human } = EMPetType;
const { Offensive, Defensive, BalancedType } = EMPetBattleLocation;

/** Skills of the pet itself. No attribute comes twice: of two equal ones only the later counts. */
const OWN: Place[] = [
  {
    level: 1,
    by: 'location',
    themes: {
      [Offensive]: ['claws', ['利爪', 'Sharp Claws'], Type.AtkFactor, 0.05],
      [Defensive]: ['hide', ['厚皮', 'Thick Hide'], Type.DefFactor, 0.06],
      [BalancedType]: ['heart', ['活力', 'Big Heart'], Type.HpFactor, 0.05],
    },
  },
  {
    level: 10,
    by: 'type',
    themes: {
      [Nature]: ['combo', ['连扑', 'Double Pounce'], Type.Combo, 0.04],
      [Element]: ['crit', ['元素爆发', 'Outburst'], Type.Crit, 0.04],
      [Ghost]: ['dodge', ['虚化', 'Fade Away'], Type.Dodge, 0.04],
      [Human]: ['back', ['不服气', 'Payback'], Type.Back, 0.04],
    },
  },
  {
    level: 20,
    by: 'location',
    themes: {
      [Offensive]: ['stun', ['当头一击', 'Bonk'], Type.Stun, 0.03],
      [Defensive]: ['tough', ['缩成一团', 'Curl Up'], Type.ReduceEffect, 0.02],
      [BalancedType]: ['suck', ['偷吃一口', 'Quick Bite'], Type.Suck, 0.03],
    },
  },
  {
    level: 35,
    by: 'type',
    themes: {
      [Nature]: ['speed', ['追风', 'Windrunner'], Type.SpeedFactor, 0.08],
      [Element]: ['violence', ['天灾', 'Wild Force'], Type.Violence, 0.03],
      [Ghost]: ['bancure', ['诅咒', 'Hex'], Type.Bancure, 0.05],
      [Human]: ['dagger', ['秘传一招', 'Secret Move'], Type.Dagger, 0.08],
    },
  },
];

/** What a pet does for its player while it helps. */
const HELP: Place[] = [
  {
    level: 1,
    by: 'location',
    themes: {
      [Offensive]: ['helpAtk', ['加油', 'Cheering'], Type.Atk, 8],
      [Defensive]: ['helpDef', ['放哨', 'Lookout'], Type.Def, 5],
      [BalancedType]: ['helpHp', ['暖被窝', 'Snuggles'], Type.Hp, 70],
    },
  },
  {
    level: 15,
    by: 'type',
    themes: {
      [Nature]: ['helpHp', ['采野果', 'Berry Picking'], Type.Hp, 60],
      [Element]: ['helpAtk', ['磨剑', 'Sharpening'], Type.Atk, 7],
      [Ghost]: ['helpSpeed', ['吓一跳', 'Boo!'], Type.Speed, 3],
      [Human]: ['helpDef', ['缝补护甲', 'Mending'], Type.Def, 5],
    },
  },
  {
    level: 25,
    by: 'location',
    themes: {
      [Offensive]: ['crit', ['指出破绽', 'Weak Spot'], Type.Crit, 0.01],
      [Defensive]: ['dodge', ['拉你一把', 'Quick Tug'], Type.Dodge, 0.01],
      [BalancedType]: ['combo', ['打拍子', 'Drumbeat'], Type.Combo, 0.01],
    },
  },
  {
    level: 40,
    by: 'type',
    themes: {
      [Nature]: ['suck', ['草药', 'Herbs'], Type.Suck, 0.01],
      [Element]: ['stun', ['电一下', 'Static'], Type.Stun, 0.01],
      [Ghost]: ['bancure', ['小鬼缠身', 'Haunting'], Type.Bancure, 0.02],
      [Human]: ['back', ['撑腰', 'Backing You'], Type.Back, 0.01],
    },
  },
];

/** What a skill tells of the attribute that it raises. */
const WORDS: Partial<Record<Type, readonly [chinese: string, english: string]>> = {
  [Type.Atk]: ['攻击 {0}', 'Attack {0}'],
  [Type.Def]: ['防御 {0}', 'Defence {0}'],
  [Type.Hp]: ['生命 {0}', 'Health {0}'],
  [Type.Speed]: ['速度 {0}', 'Speed {0}'],
  [Type.AtkFactor]: ['宠物攻击 {0}', 'Pet attack {0}'],
  [Type.DefFactor]: ['宠物防御 {0}', 'Pet defence {0}'],
  [Type.HpFactor]: ['宠物生命 {0}', 'Pet health {0}'],
  [Type.SpeedFactor]: ['宠物速度 {0}', 'Pet speed {0}'],
  [Type.Combo]: ['连击 {0}', '{0} chance of a second hit'],
  [Type.Crit]: ['暴击 {0}', '{0} chance of double damage'],
  [Type.Dodge]: ['闪避 {0}', '{0} chance to dodge'],
  [Type.Back]: ['反击 {0}', '{0} chance to hit back'],
  [Type.Stun]: ['击晕 {0}', '{0} chance to stun'],
  [Type.Suck]: ['吸血 {0}', 'Healing from damage done {0}'],
  [Type.ReduceEffect]: ['减伤 {0}', 'Protection from damage {0}'],
  [Type.Violence]: ['暴力 {0}', '{0} chance of a very hard hit'],
  [Type.Bancure]: ['禁疗 {0}', 'Healing of opponents blocked {0}'],
  [Type.Dagger]: ['暴击伤害 {0}', 'Critical damage {0}'],
};

/** Levels between the steps of a skill, and how much stronger each is than the first. */
const STEP = 12;
const STEPS = [1, 1.6, 2.4];
/** How much stronger the skills of better pets are, by their grade: each covers two qualities. */
const GRADES = [1, 1.5, 2.2, 3.2];

const gradeOf = (quality: number) => Math.floor(quality / 2);

const round = (value: number) => (value < 1 ? Math.round(value * 1000) / 1000 : Math.round(value));

interface Group {
  row: WrittenRow<'PetSkillGroup'>;
  skills: WrittenRow<'PetSkill'>[];
}

const groups = new Map<number, Group>();

/** The skill that a pet has in a place; whoever has the same one shares its rows. */
function groupOf(kind: PetKind, places: Place[], index: number): number {
  const { level, by, themes } = places[index];
  const key = by === 'type' ? kind.type : kind.location;
  const grade = gradeOf(kind.quality);
  const id = (places === OWN ? 1000 : 2000) + index * 100 + key * 10 + grade;
  if (!groups.has(id)) {
    const [icon, name, attribute, value] = themes[key];
    const skills = STEPS.map((strength, step) => ({
      id: id * 10 + step + 1,
      icon: `pet_skill_${icon}`,
      quality: Math.min(7, grade * 2 + 1),
      hint: name,
      desc: WORDS[attribute]!,
      propertyTypes: [attribute],
      propertyValues: [round(value * strength * GRADES[grade])],
    }));
    const row = {
      id,
      name,
      skillGroup: skills.map((skill) => skill.id),
      skillLevel: STEPS.map((_, step) => level + step * STEP),
    };
    groups.set(id, { row, skills });
  }
  return id;
}

/** The columns of a pet's row that its skills take. */
export function skillsOf(kind: PetKind) {
  const levels = (places: Place[]) => places.map(({ level }) => level);
  return {
    skills: OWN.map((_, index) => groupOf(kind, OWN, index)),
    skillsUnlockLevel: levels(OWN),
    skillsUnlockLevelOld: levels(OWN),
    helpSkills: HELP.map((_, index) => groupOf(kind, HELP, index)),
    helpSkillsUnlockLevel: levels(HELP),
  };
}

/** The skills that `skillsOf` has named so far. */
export function skillRows() {
  const all = [...groups.values()];
  return { groups: all.map(({ row }) => row), skills: all.flatMap(({ skills }) => skills) };
}
