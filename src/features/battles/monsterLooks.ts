/** What monsters look like: their rows name these pictures, and the build draws them. */
export interface MonsterLook {
  name: readonly [chinese: string, english: string];
  /** Emoji of the face, seen from the front. */
  face: string;
  /** In place of the emoji's own colours. */
  fur?: string;
  /** What it wears on its head: emoji, size, and how far above the middle of the face. */
  hat?: readonly [emoji: string, size: number, up: number];
  cloth: string;
  trim: string;
  /** Arms and hands. */
  skin: string;
  /** Emoji, and the degrees that put it upright. */
  weapon: readonly [emoji: string, angle: number];
  mount: keyof typeof MOUNTS;
}

export const MOUNTS = {
  mon_h1: { coat: '#6f6a78', mane: '#2f2b3a', saddle: '#7a4bb0' },
  mon_h2: { coat: '#c9824a', mane: '#7a3f22', saddle: '#2f7f6a' },
  mon_h3: { coat: '#e4dccf', mane: '#8d7f92', saddle: '#b3322f' },
  mon_h4: { coat: '#4a3440', mane: '#ff7a2e', saddle: '#f0b030', horn: '#ffd23e' },
};

const HELMET = ['military-helmet', 50, 24] as const;

/** In the order in which a player meets them. */
export const MONSTER_LOOKS: Record<string, MonsterLook> = {
  frog: {
    name: ['蛙兵', 'Frog Scout'],
    face: 'frog',
    cloth: '#c9953c',
    trim: '#6e4a26',
    skin: '#57c27c',
    weapon: ['trident-emblem', 0],
    mount: 'mon_h2',
  },
  boar: {
    name: ['野猪莽汉', 'Boar Brute'],
    face: 'pig-face',
    fur: '#9a6450',
    cloth: '#7d5a44',
    trim: '#3f2c25',
    skin: '#8a5a52',
    weapon: ['axe', 40],
    mount: 'mon_h2',
  },
  monkey: {
    name: ['顽皮猢狲', 'Monkey Trickster'],
    face: 'monkey-face',
    cloth: '#e0a62e',
    trim: '#c03a2c',
    skin: '#a9714b',
    weapon: ['magic-wand', -45],
    mount: 'mon_h2',
  },
  wolf: {
    name: ['灰狼游骑', 'Wolf Rider'],
    face: 'wolf',
    cloth: '#3f5f86',
    trim: '#26344a',
    skin: '#8f94a3',
    weapon: ['dagger', 135],
    mount: 'mon_h1',
  },
  pumpkin: {
    name: ['南瓜怪', 'Pumpkin Head'],
    face: 'jack-o-lantern',
    cloth: '#4a3a63',
    trim: '#f08a2a',
    skin: '#d9702a',
    weapon: ['pick', 45],
    mount: 'mon_h1',
  },
  bear: {
    name: ['熊卫士', 'Bear Guard'],
    face: 'bear',
    hat: HELMET,
    cloth: '#5d7d4a',
    trim: '#3a4a2c',
    skin: '#8c5b40',
    weapon: ['hammer', 45],
    mount: 'mon_h3',
  },
  skull: {
    name: ['骷髅骑士', 'Skeleton Knight'],
    face: 'skull',
    cloth: '#4b4e5e',
    trim: '#9aa3b8',
    skin: '#dfe2ea',
    weapon: ['crossed-swords', 0],
    mount: 'mon_h1',
  },
  tiger: {
    name: ['虎头武士', 'Tiger Warrior'],
    face: 'tiger-face',
    cloth: '#2f7f9a',
    trim: '#f0c040',
    skin: '#f0a040',
    weapon: ['kitchen-knife', 225],
    mount: 'mon_h3',
  },
  robot: {
    name: ['铁皮傀儡', 'Tin Golem'],
    face: 'robot',
    cloth: '#7f8fa8',
    trim: '#44506a',
    skin: '#b9c4d4',
    weapon: ['carpentry-saw', 45],
    mount: 'mon_h3',
  },
  goblin: {
    name: ['赤面天狗', 'Red Goblin'],
    face: 'goblin',
    cloth: '#2d2f3a',
    trim: '#d83a34',
    skin: '#d8453a',
    weapon: ['dagger', 135],
    mount: 'mon_h4',
  },
  ogre: {
    name: ['紫角鬼王', 'Horned Ogre'],
    face: 'ogre',
    cloth: '#8a2f4f',
    trim: '#f0b030',
    skin: '#8a4fa0',
    weapon: ['hammer', 45],
    mount: 'mon_h4',
  },
  dragon: {
    name: ['青龙将军', 'Dragon General'],
    face: 'dragon-face',
    cloth: '#1e7a70',
    trim: '#ffcf4a',
    skin: '#3fb89a',
    weapon: ['trident-emblem', 0],
    mount: 'mon_h4',
  },
};
