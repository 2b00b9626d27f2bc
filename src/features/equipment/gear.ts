import { EMEquipSlot as Slot } from '../../generated/records';

/** The pictures of all equipment: icons, and what the player's figure wears. */
export const EQUIP_BUNDLE = 'resources-equip';

type Name = readonly [chinese: string, english: string];

/** What the pieces of one quality have in common. */
export interface GearSet {
  quality: number;
  name: Name;
  /** Cloth and plates. */
  main: string;
  /** Edges, buckles, chains. */
  trim: string;
  /** Stones. */
  gem: string;
}

export const GEAR_SETS: readonly GearSet[] = [
  { quality: 1, name: ['学徒', 'Apprentice’s'], main: '#a58f78', trim: '#7a6250', gem: '#d9cbb4' },
  { quality: 2, name: ['游侠', 'Ranger’s'], main: '#5da94c', trim: '#8a6238', gem: '#c8ef7c' },
  { quality: 3, name: ['河卫', 'River Guard’s'], main: '#4a8fe0', trim: '#c6ced8', gem: '#8fe3ff' },
  { quality: 4, name: ['暮星', 'Duskstar'], main: '#8d5bd0', trim: '#d4c4ee', gem: '#ff9df0' },
  { quality: 5, name: ['狮心', 'Lionheart'], main: '#d8483e', trim: '#f5c23c', gem: '#fff0a0' },
  { quality: 6, name: ['烈焰', 'Emberforged'], main: '#5b4650', trim: '#ff8a2a', gem: '#ffd23e' },
  { quality: 7, name: ['龙血', 'Dragonblood'], main: '#b01f30', trim: '#3e3440', gem: '#ff5a4a' },
  { quality: 8, name: ['霜穹', 'Frostvault'], main: '#bfe6f5', trim: '#2e8fb5', gem: '#3fd6ff' },
  { quality: 9, name: ['樱神', 'Blossom'], main: '#f7a9c8', trim: '#fff3f7', gem: '#e8468c' },
  { quality: 10, name: ['翠魂', 'Jadesoul'], main: '#1e8a68', trim: '#e8d488', gem: '#7dffc4' },
  { quality: 11, name: ['沧渊', 'Deepsea'], main: '#2e3fa8', trim: '#8fd0ff', gem: '#c8a2ff' },
];

/** What drops from boxes, by slot. */
export const GEAR: Partial<Record<Slot, Name>> = {
  [Slot.Helmet]: ['头盔', 'Helmet'],
  [Slot.Armor]: ['铠甲', 'Armour'],
  [Slot.Legs]: ['护腿', 'Trousers'],
  [Slot.Boot]: ['战靴', 'Boots'],
  [Slot.Necklace]: ['项链', 'Necklace'],
  [Slot.Belt]: ['腰带', 'Belt'],
  [Slot.Bracer]: ['护腕', 'Arm Guards'],
  [Slot.Weapon]: ['武器', 'Weapon'],
  [Slot.Shoulders]: ['护肩', 'Shoulder Pads'],
  [Slot.Glove]: ['手套', 'Gloves'],
  [Slot.Artifact]: ['神物', 'Relic'],
  [Slot.Shield]: ['盾牌', 'Shield'],
};

/** In these slots each quality has a thing of its own: the emoji that shows it, and its name. */
export const SPECIAL_GEAR: Partial<Record<Slot, readonly (readonly [emoji: string, ...Name])[]>> = {
  [Slot.Weapon]: [
    ['hammer', '木锤', 'Hammer'],
    ['axe', '飞斧', 'Hatchet'],
    ['dagger', '短剑', 'Short Sword'],
    ['magic-wand', '法杖', 'Wand'],
    ['crossed-swords', '双刃', 'Twin Blades'],
    ['pick', '战镐', 'War Pick'],
    ['bow-and-arrow', '长弓', 'Longbow'],
    ['trident-emblem', '三叉戟', 'Trident'],
    ['boomerang', '回旋刃', 'Boomerang'],
    ['kitchen-knife', '斩刀', 'Cleaver'],
    ['carpentry-saw', '齿刃', 'Sawblade'],
  ],
  [Slot.Artifact]: [
    ['candle', '烛台', 'Candle'],
    ['compass', '罗盘', 'Compass'],
    ['nazar-amulet', '护身符', 'Amulet'],
    ['crystal-ball', '水晶球', 'Crystal Ball'],
    ['trumpet', '号角', 'Horn'],
    ['diya-lamp', '神灯', 'Lamp'],
    ['hourglass-done', '沙漏', 'Hourglass'],
    ['mirror', '魔镜', 'Mirror'],
    ['bell', '祈愿铃', 'Wishing Bell'],
    ['alembic', '炼金壶', 'Alembic'],
    ['moai', '古神像', 'Old Idol'],
  ],
};

/** These show on the player's figure, and so can be given another look. */
export const VISIBLE_SLOTS: readonly Slot[] = [Slot.Weapon, Slot.Shield, Slot.Helmet, Slot.Armor];

export const GEAR_SLOTS = Object.keys(GEAR).map(Number) as Slot[];

export function gearName(slot: Slot, { quality, name }: GearSet): Name {
  const [chinese, english] = SPECIAL_GEAR[slot]?.[quality - 1].slice(1) ?? GEAR[slot]!;
  return [name[0] + chinese, `${name[1]} ${english}`];
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Picture of a piece; the parts that the figure wears have it in their names: "…_head". */
export const gearIcon = (slot: Slot, quality: number) => `Equip_01_${twoDigits(quality)}_${twoDigits(slot)}`;

/** Row of Item of the piece with this slot and quality. */
export const gearId = (slot: Slot, quality: number) => 20_000_000 + slot * 100_000 + quality;

/** Row of Item of its look. */
export const appearanceId = (slot: Slot, quality: number) => 50_000_000 + gearId(slot, quality);
