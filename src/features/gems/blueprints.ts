import type { Text } from '../../app/data';
import { EMEquipSlot, EMGemRule as Rule } from '../../generated/records';
import { EMQuality, EMPropertyType as Type } from '../../items/enums';
import { gearId } from '../equipment/gear';

type Line = [rule: Rule, attribute: Type, value: number];

interface BlueprintKind {
  quality: number;
  name: Text;
  /** Tiers of the gems that count; all of them unless given. */
  allowed?: number[];
  lines: Line[];
  /** Colour of the paper's seal. */
  seal: string;
}

export const ALL_TIERS = [1, 2, 3, 4, 5, 6];

/** The first one is where everybody begins; the shops sell the others in this order. */
export const BLUEPRINTS: BlueprintKind[] = [
  {
    quality: EMQuality.Green_2,
    name: ['学徒图纸', 'Apprentice’s Gem Board'],
    seal: '#5cbc4d',
    lines: [
      [Rule.Tile, Type.Hp, 5],
      [Rule.Red, Type.Atk, 2],
      [Rule.Fill, Type.Def, 12],
    ],
  },
  {
    quality: EMQuality.Blue_3,
    name: ['猎人图纸', 'Hunter’s Gem Board'],
    seal: '#4595e4',
    lines: [
      [Rule.Red, Type.Atk, 4],
      [Rule.Yellow, Type.Speed, 1],
      [Rule.Gem, Type.Hp, 25],
    ],
  },
  {
    quality: EMQuality.Blue_3,
    name: ['守卫图纸', 'Guard’s Gem Board'],
    seal: '#3fa38f',
    lines: [
      [Rule.Blue, Type.Hp, 30],
      [Rule.Green, Type.Def, 3],
      [Rule.Fill, Type.Back, 0.02],
    ],
  },
  {
    quality: EMQuality.Purple_4,
    name: ['行者图纸', 'Wanderer’s Gem Board'],
    seal: '#b9884a',
    lines: [
      [Rule.Empty, Type.Speed, 4],
      [Rule.Gem, Type.Atk, 18],
    ],
  },
  {
    quality: EMQuality.Purple_4,
    name: ['狂战图纸', 'Berserker’s Gem Board'],
    seal: '#c23a52',
    allowed: [1, 2, 3, 4],
    lines: [
      [Rule.Red, Type.Atk, 12],
      [Rule.Tile, Type.Def, -1],
      [Rule.Fill, Type.Crit, 0.03],
    ],
  },
  {
    quality: EMQuality.Yellow_5,
    name: ['匠师图纸', 'Mason’s Gem Board'],
    seal: '#f0b53c',
    allowed: [3, 4, 5, 6],
    lines: [
      [Rule.Red, Type.Atk, 14],
      [Rule.Blue, Type.Hp, 80],
      [Rule.Green, Type.Def, 8],
      [Rule.Fill, Type.Combo, 0.03],
    ],
  },
  {
    quality: EMQuality.Orange_6,
    name: ['星穹图纸', 'Starlit Gem Board'],
    seal: '#7a6be0',
    allowed: [4, 5, 6],
    lines: [
      [Rule.Gem, Type.Atk, 22],
      [Rule.Tile, Type.Hp, 60],
      [Rule.Yellow, Type.Dodge, 0.003],
      [Rule.Fill, Type.Crit, 0.04],
    ],
  },
  {
    quality: EMQuality.Red_7,
    name: ['虹光图纸', 'Rainbow Gem Board'],
    seal: '#e54a8a',
    allowed: [5, 6],
    lines: [
      [Rule.Rainbow, Type.Atk, 70],
      [Rule.Tile, Type.Hp, 100],
      [Rule.Gem, Type.Def, 16],
      [Rule.Fill, Type.Suck, 0.05],
    ],
  },
];

/** From 1 on. */
export const blueprintId = (number: number) => gearId(EMEquipSlot.GemSlot, number);
/** Chapters bring this one. */
export const FIRST_BLUEPRINT = blueprintId(1);
