/** What a landscape looks like: its pieces are white pictures, and take these colours. */
export interface Landscape {
  /** Above, and at the horizon. */
  sky: readonly [string, string];
  /** Sun or moon. */
  light: string;
  far: string;
  near: string;
  /** Pictures of what grows or stands at its edges: on the left, and on the right. */
  things: readonly [string, string];
}

const MEADOW: Landscape = {
  sky: ['#55b2ee', '#d9f2fb'],
  light: '#fff6cf',
  far: '#97cfae',
  near: '#a9dc70',
  things: ['land_tree', 'land_tree'],
};
const MIRE: Landscape = {
  sky: ['#4f8f96', '#d4e6c4'],
  light: '#f2f7cf',
  far: '#6f9f8c',
  near: '#8da860',
  things: ['land_tree', 'land_palm'],
};
const AUTUMN: Landscape = {
  sky: ['#ee9257', '#ffe9c0'],
  light: '#fff3c4',
  far: '#cf8d63',
  near: '#e8b558',
  things: ['land_maple', 'land_maple'],
};
const CANYON: Landscape = {
  sky: ['#3f9aca', '#fbe3b4'],
  light: '#fff2b8',
  far: '#cf7f55',
  near: '#f2c27c',
  things: ['land_cactus', 'land_stone'],
};
const NIGHT: Landscape = {
  sky: ['#1d2352', '#7d6cbc'],
  light: '#f4f0ff',
  far: '#4a4a8e',
  near: '#6a76b4',
  things: ['land_pine', 'land_grave'],
};
const SNOW: Landscape = {
  sky: ['#6faade', '#eef7ff'],
  light: '#ffffff',
  far: '#a9c6e4',
  near: '#f2f9ff',
  things: ['land_pine', 'land_pine'],
};
const LAVA: Landscape = {
  sky: ['#3a1430', '#f0703a'],
  light: '#ffd27a',
  far: '#6a2a3a',
  near: '#9a4a3c',
  things: ['land_stone', 'land_volcano'],
};

interface Place {
  name: readonly [chinese: string, english: string];
  landscape: Landscape;
}

/** Where the chapters take place, in their order. Most are called after those who live there. */
export const PLACES: readonly Place[] = [
  { name: ['晨雾草甸', 'Morning Meadow'], landscape: MEADOW },
  { name: ['野猪泥沼', 'Boar Swamp'], landscape: MIRE },
  { name: ['猢狲果林', 'Monkey Orchard'], landscape: AUTUMN },
  { name: ['灰狼峡谷', 'Greywolf Gorge'], landscape: CANYON },
  { name: ['南瓜墓园', 'Pumpkin Graveyard'], landscape: NIGHT },
  { name: ['熊堡山道', 'Bear Pass'], landscape: SNOW },
  { name: ['白骨荒原', 'Bone Desert'], landscape: CANYON },
  { name: ['虎啸竹海', 'Tiger Forest'], landscape: MEADOW },
  { name: ['铁皮工坊', 'Tin Factory'], landscape: AUTUMN },
  { name: ['天狗绝壁', 'Goblin Cliffs'], landscape: SNOW },
  { name: ['鬼王地宫', 'Ogre’s Vault'], landscape: LAVA },
  { name: ['青龙渡口', 'Dragon Ford'], landscape: MIRE },
  { name: ['琥珀沙海', 'Amber Sands'], landscape: CANYON },
  { name: ['沉船海湾', 'Shipwreck Bay'], landscape: MIRE },
  { name: ['水晶矿井', 'Crystal Mine'], landscape: NIGHT },
  { name: ['风暴高塔', 'Storm Spire'], landscape: NIGHT },
  { name: ['霜降雪原', 'Frozen Plains'], landscape: SNOW },
  { name: ['熔岩裂谷', 'Lava Canyon'], landscape: LAVA },
  { name: ['浮空遗迹', 'Floating Ruins'], landscape: AUTUMN },
  { name: ['世界之树', 'The World Tree'], landscape: MEADOW },
];

/** Key of a chapter's name. */
export const placeName = (chapterId: number) => `chapter_${chapterId}`;

/** Chapters that the server adds some day lie in the landscapes that are known. */
export const landscapeOf = (chapterId: number) => PLACES[Math.max(0, chapterId - 1) % PLACES.length].landscape;
