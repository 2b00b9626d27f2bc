import type { Text } from '../../../app/data';
import { EMPropertyType as Type } from '../../../items/enums';
import { CrystalType } from './CrystalType';
import type { CrystalQuality } from './growth';

/** A small or medium crystal. There is one of every quality; the better ones have more attributes. */
interface StoneKind {
  /** Name of its picture. */
  look: string;
  name: Text;
  type: CrystalType.small | CrystalType.zhong;
  attributes: Type[];
}

/** One number of a big crystal's skill. */
interface SkillNumber {
  /** What the number is, as the feeding panel names it. */
  word: Text;
  first: number;
  isPercent?: boolean;
  /** How it grows: not at all, by `step` with every level, or by `step` now and then. */
  growth: 'none' | 'steady' | 'chance';
  step?: number;
}

/** A big crystal, which carries a skill. */
interface HeartKind {
  look: string;
  name: Text;
  quality: CrystalQuality;
  /** With {0} and so on for the numbers. */
  skill: Text;
  numbers: SkillNumber[];
}

const { small, zhong } = CrystalType;

export const STONES: readonly StoneKind[] = [
  { look: 'dew', name: ['晨露水晶', 'Dewdrop'], type: small, attributes: [Type.Hp, Type.Def, Type.Speed] },
  { look: 'ember', name: ['星火水晶', 'Ember'], type: small, attributes: [Type.Atk, Type.Speed, Type.Hp] },
  { look: 'moss', name: ['苔石水晶', 'Mossrock'], type: small, attributes: [Type.Def, Type.Hp, Type.Atk] },
  { look: 'breeze', name: ['清风水晶', 'Breeze'], type: small, attributes: [Type.Speed, Type.Atk, Type.Def] },
  {
    look: 'blood',
    name: ['赤血水晶', 'Bloodstone'],
    type: zhong,
    attributes: [Type.Suck, Type.NeglectSuck, Type.Kindness],
  },
  {
    look: 'echo',
    name: ['回响水晶', 'Echostone'],
    type: zhong,
    attributes: [Type.Combo, Type.Back, Type.NeglectCombo],
  },
  {
    look: 'mist',
    name: ['雾隐水晶', 'Mistglass'],
    type: zhong,
    attributes: [Type.Dodge, Type.NeglectStun, Type.ReduceEffect],
  },
  { look: 'storm', name: ['雷纹水晶', 'Stormglass'], type: zhong, attributes: [Type.Crit, Type.Stun, Type.Dagger] },
];

const chance: Text = ['触发几率', 'Chance'];

export const HEARTS: readonly HeartKind[] = [
  {
    look: 'brook',
    name: ['溪流之心', 'Brook Heart'],
    quality: 3,
    skill: ['生命低于一半时，恢复{0}的生命，每场一次。', 'Below half health, you heal {0} of it, once a fight.'],
    numbers: [{ word: ['恢复生命', 'Healing'], first: 0.06, isPercent: true, growth: 'steady', step: 0.004 }],
  },
  {
    look: 'thorn',
    name: ['荆棘之心', 'Thorn Heart'],
    quality: 3,
    skill: ['受到攻击时，有{0}几率反弹{1}的伤害。', 'A {0} chance to throw back {1} of the damage you take.'],
    numbers: [
      { word: chance, first: 0.1, isPercent: true, growth: 'chance', step: 0.01 },
      { word: ['反弹伤害', 'Thrown back'], first: 0.2, isPercent: true, growth: 'steady', step: 0.01 },
    ],
  },
  {
    look: 'frost',
    name: ['霜雪之心', 'Frost Heart'],
    quality: 4,
    skill: ['战斗开始时，使对手的速度降低{0}，持续{1}回合。', 'Slows your opponent by {0} for the first {1} turns.'],
    numbers: [
      { word: ['降低速度', 'Slower by'], first: 0.1, isPercent: true, growth: 'steady', step: 0.005 },
      { word: ['持续回合', 'Turns'], first: 3, growth: 'none' },
    ],
  },
  {
    look: 'night',
    name: ['夜影之心', 'Night Heart'],
    quality: 4,
    skill: [
      '攻击时有{0}几率使对手中毒，{1}回合内每回合失去{2}的生命。',
      'Your strikes have a {0} chance to poison. Poison takes {2} of health a turn for {1} turns.',
    ],
    numbers: [
      { word: chance, first: 0.12, isPercent: true, growth: 'chance', step: 0.01 },
      { word: ['持续回合', 'Turns'], first: 2, growth: 'none' },
      { word: ['失去生命', 'Health lost'], first: 0.02, isPercent: true, growth: 'steady', step: 0.001 },
    ],
  },
  {
    look: 'sun',
    name: ['烈日之心', 'Sun Heart'],
    quality: 5,
    skill: ['每第{0}次攻击额外造成{1}的伤害。', 'Every {0} strikes, one does {1} more damage.'],
    numbers: [
      { word: ['攻击次数', 'Strikes'], first: 3, growth: 'none' },
      { word: ['额外伤害', 'Extra damage'], first: 0.4, isPercent: true, growth: 'chance', step: 0.03 },
    ],
  },
  {
    look: 'tide',
    name: ['沧海之心', 'Tide Heart'],
    quality: 5,
    skill: [
      '每{0}回合获得一层护盾，吸收攻击力{1}的伤害。',
      'Every {0} turns, a shield takes damage up to {1} of your attack.',
    ],
    numbers: [
      { word: ['间隔回合', 'Turns'], first: 3, growth: 'none' },
      { word: ['护盾强度', 'Shield'], first: 0.8, isPercent: true, growth: 'chance', step: 0.05 },
    ],
  },
  {
    look: 'phoenix',
    name: ['凤凰之心', 'Phoenix Heart'],
    quality: 6,
    skill: [
      '倒下时有{0}几率重生，恢复{1}的生命，攻击提升{2}。',
      'A {0} chance to rise again with {1} of your health and {2} more attack.',
    ],
    numbers: [
      { word: chance, first: 0.3, isPercent: true, growth: 'chance', step: 0.02 },
      { word: ['恢复生命', 'Healing'], first: 0.25, isPercent: true, growth: 'steady', step: 0.01 },
      { word: ['攻击提升', 'More attack'], first: 0.1, isPercent: true, growth: 'steady', step: 0.005 },
    ],
  },
  {
    look: 'star',
    name: ['星辰之心', 'Star Heart'],
    quality: 6,
    skill: [
      '每{0}回合召来流星，造成攻击力{1}的伤害，并有{2}几率击晕。',
      'Every {0} turns, a star falls for {1} of your attack, with a {2} chance to stun.',
    ],
    numbers: [
      { word: ['间隔回合', 'Turns'], first: 4, growth: 'none' },
      { word: ['流星伤害', 'Damage'], first: 1.2, isPercent: true, growth: 'chance', step: 0.08 },
      { word: ['击晕几率', 'Stun'], first: 0.15, isPercent: true, growth: 'steady', step: 0.01 },
    ],
  },
];

/** Ids of the templates, which are those of their items too. */
export const stoneId = (index: number, quality: number) => 40_201_000 + 10 * (index + 1) + quality;
export const heartId = (index: number) => 40_203_001 + index;
