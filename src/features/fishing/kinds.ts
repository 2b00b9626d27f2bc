import type { Text } from '../../app/data';

/** How a fish is drawn. */
export interface FishLook {
  /** Length and height of the body, in parts of the picture. */
  shape: [length: number, height: number];
  back: string;
  belly: string;
  fins: string;
  marks?: 'stripes' | 'spots' | 'line' | 'bands';
  /** Colour of the marks. */
  mark?: string;
  /** Barbels, a long snout, or light around it. */
  extra?: 'barbels' | 'snout' | 'glow' | 'horn';
}

export interface FishKind {
  id: number;
  /** EMFishType */
  type: number;
  /** EMFishQuality */
  quality: number;
  name: Text;
  desc: Text;
  /** Grounds where it bites. */
  grounds: number[];
  /** Centimetres. */
  length: [min: number, max: number];
  /** Drawn, or an emoji of that name. */
  look: FishLook | string;
  /** Paid with it in place of silver. */
  pearls?: number;
  /** What comes along when it is sold. */
  extra?: [itemId: number, count: number];
}

const [SMALL, MIDDLE, BIG, ORGANISM, RUBBISH] = [1, 2, 3, 4, 5];

type Written = [
  quality: number,
  name: Text,
  desc: Text,
  grounds: number[],
  length: FishKind['length'],
  look: FishKind['look'],
  more?: Partial<FishKind>,
];

/** Fish have items of their own: 8, the type, and their number within it. */
const list = (type: number, kinds: Written[]): FishKind[] =>
  kinds.map(([quality, name, desc, grounds, length, look, more], index) => ({
    id: 80_000_001 + type * 100_000 + index,
    type,
    quality,
    name,
    desc,
    grounds,
    length,
    look,
    ...more,
  }));

export const FISH_KINDS: readonly FishKind[] = [
  ...list(SMALL, [
    [
      1,
      ['麦穗鱼', 'Minnow'],
      ['小得可以住进茶杯里。', 'Small enough to live in a teacup.'],
      [1, 2],
      [4, 12],
      { shape: [0.62, 0.26], back: '#8aa36a', belly: '#f2f0cf', fins: '#c9c07a', marks: 'line', mark: '#5d7048' },
    ],
    [
      1,
      ['鲫鱼', 'Crucian Carp'],
      ['池塘里的老住户，见谁都眨眼。', 'An old neighbour who winks at everybody.'],
      [1],
      [10, 28],
      { shape: [0.64, 0.42], back: '#b98a3e', belly: '#f7e3a1', fins: '#d9793a' },
    ],
    [
      2,
      ['泥鳅', 'Loach'],
      ['抓住它三次，它会溜走四次。', 'You catch it, it slips away, you catch it again. It calls this a game.'],
      [1, 2],
      [8, 25],
      {
        shape: [0.72, 0.17],
        back: '#7a6247',
        belly: '#d9c39a',
        fins: '#9b8058',
        marks: 'spots',
        mark: '#55422f',
        extra: 'barbels',
      },
    ],
    [
      2,
      ['红鳍鱼', 'Redfin'],
      ['它说自己的鳍是晚霞染的。', 'It says the sunset painted its fins.'],
      [2, 3],
      [8, 20],
      { shape: [0.6, 0.36], back: '#6f8fae', belly: '#eaf4fb', fins: '#ea5144', marks: 'line', mark: '#ea5144' },
    ],
    [
      3,
      ['萤光鱼', 'Glowfish'],
      ['夜里当作小灯也不错。', 'Makes a good lamp at night.'],
      [3],
      [3, 9],
      {
        shape: [0.56, 0.3],
        back: '#2f6fd6',
        belly: '#a6f6ff',
        fins: '#7ff0c8',
        marks: 'line',
        mark: '#eaffff',
        extra: 'glow',
      },
    ],
    [
      3,
      ['小丑鱼', 'Clownfish'],
      ['没有海葵，它就讲不出笑话。', 'Without its anemone it forgets all its jokes.'],
      [4],
      [6, 15],
      { shape: [0.58, 0.38], back: '#f2762a', belly: '#ffab55', fins: '#f58a35', marks: 'bands', mark: '#ffffff' },
    ],
  ]),

  ...list(MIDDLE, [
    [
      1,
      ['鲤鱼', 'Carp'],
      ['总想跳过点什么，哪怕是一片荷叶。', 'Always looking for something to leap over, even if it’s just a lily pad.'],
      [1, 2],
      [25, 60],
      { shape: [0.68, 0.38], back: '#8c7440', belly: '#f0dca0', fins: '#c98f45', marks: 'spots', mark: '#6f5a30' },
    ],
    [
      2,
      ['鲈鱼', 'Bass'],
      ['嘴很大，心也很大。', 'A big mouth, and a big heart.'],
      [1, 2],
      [20, 55],
      { shape: [0.68, 0.36], back: '#5d8f56', belly: '#eef6d6', fins: '#88b070', marks: 'stripes', mark: '#3f6a3d' },
    ],
    [
      3,
      ['虹鳟', 'Rainbow Trout'],
      ['雨后偷走了一截彩虹。', 'It stole a bit of rainbow after the rain.'],
      [2],
      [25, 65],
      { shape: [0.72, 0.31], back: '#5f93a0', belly: '#fbeef0', fins: '#8fb9bd', marks: 'line', mark: '#f0708c' },
    ],
    [
      3,
      ['鳜鱼', 'Mandarin Fish'],
      ['桃花一开，它就胖一圈。', 'It grows rounder whenever the peach trees bloom.'],
      [2, 3],
      [20, 60],
      { shape: [0.66, 0.42], back: '#b79a4a', belly: '#f6edc4', fins: '#a2853d', marks: 'spots', mark: '#5c4620' },
    ],
    [
      4,
      ['月光鳟', 'Moon Trout'],
      ['只在月亮看着的时候咬钩。', 'Only bites when the moon is watching.'],
      [3],
      [30, 70],
      {
        shape: [0.72, 0.32],
        back: '#7a6fd0',
        belly: '#efeaff',
        fins: '#b8aaf5',
        marks: 'spots',
        mark: '#fff3b0',
        extra: 'glow',
      },
    ],
    [
      4,
      ['蓝刀鱼', 'Blue Tang'],
      ['记性不好，但游得很开心。', 'Forgets everything and swims on happily.'],
      [4],
      [12, 31],
      { shape: [0.6, 0.46], back: '#2f62e0', belly: '#5f95ff', fins: '#ffd43a', marks: 'line', mark: '#17266f' },
    ],
  ]),

  ...list(BIG, [
    [
      2,
      ['草鱼', 'Grass Carp'],
      ['池塘的割草工，按顿收费。', 'Mows the pond and gets paid in dinners.'],
      [1],
      [50, 110],
      { shape: [0.76, 0.31], back: '#77894a', belly: '#f1f0cd', fins: '#97a565', marks: 'line', mark: '#596a35' },
    ],
    [
      3,
      ['鲶鱼', 'Catfish'],
      ['胡子很长，故事更长。', 'Long whiskers, and even longer stories.'],
      [2],
      [60, 150],
      { shape: [0.76, 0.3], back: '#5a5f72', belly: '#cfd2dc', fins: '#747a90', extra: 'barbels' },
    ],
    [
      4,
      ['锦鲤', 'Golden Koi'],
      ['摸一摸，今天会有好运。', 'Give it a stroke for a lucky day.'],
      [1, 3],
      [35, 80],
      { shape: [0.7, 0.37], back: '#fff2dc', belly: '#ffffff', fins: '#ffd9ae', marks: 'spots', mark: '#f0562c' },
    ],
    [
      4,
      ['狗鱼', 'Pike'],
      ['芦苇丛里的绿色闪电。', 'Green lightning among the reeds.'],
      [2],
      [60, 140],
      {
        shape: [0.8, 0.23],
        back: '#4f8a4a',
        belly: '#f3f4c8',
        fins: '#c08a45',
        marks: 'stripes',
        mark: '#d9e58a',
        extra: 'snout',
      },
    ],
    [
      5,
      ['湖龙鱼', 'Lake Dragon'],
      ['老渔夫说它会在梦里许愿。', 'Old fishermen say it makes wishes in its sleep.'],
      [3],
      [90, 200],
      {
        shape: [0.78, 0.3],
        back: '#d83b4a',
        belly: '#ffd98a',
        fins: '#ffb02e',
        marks: 'spots',
        mark: '#ffcf5c',
        extra: 'horn',
      },
    ],
    [
      4,
      ['金枪鱼', 'Tuna'],
      ['从不停下，连打哈欠都在游。', 'Never stops swimming, not even to yawn.'],
      [4],
      [80, 220],
      { shape: [0.78, 0.36], back: '#31558f', belly: '#eef5ff', fins: '#ffc93c' },
    ],
    [
      5,
      ['翻车鱼', 'Sunfish'],
      ['躺在海面上晒太阳，谁叫也不醒。', 'Sunbathes on the waves, and nobody can wake it.'],
      [4],
      [120, 300],
      {
        shape: [0.6, 0.6],
        back: '#8aa6c8',
        belly: '#f4f8ff',
        fins: '#6c89b0',
        marks: 'spots',
        mark: '#ffffff',
        extra: 'glow',
      },
    ],
  ]),

  ...list(ORGANISM, [
    [2, ['青蛙', 'Frog'], ['它其实是来钓你的。', 'It’s really here to catch you.'], [1], [5, 14], 'frog'],
    [2, ['河蟹', 'River Crab'], ['横着走，直着说话。', 'Walks sideways, talks straight.'], [2], [6, 18], 'crab'],
    [
      4,
      ['老乌龟', 'Old Turtle'],
      ['它记得这个池塘还是雨滴的时候。', 'It remembers when this pond was a raindrop.'],
      [1, 2],
      [20, 60],
      'turtle',
    ],
    [
      4,
      ['月水母', 'Moon Jelly'],
      ['把月光装进了裙子里。', 'It keeps the moonlight in its skirt.'],
      [3],
      [10, 40],
      'jellyfish',
    ],
    [
      5,
      ['章鱼先生', 'Mister Octopus'],
      ['八只手，能同时挥八次手。', 'Eight arms, to wave at eight friends at once.'],
      [4],
      [40, 120],
      'octopus',
    ],
  ]),

  ...list(RUBBISH, [
    [
      1,
      ['旧靴子', 'Old Boot'],
      ['左脚的。右脚那只还在水里。', 'The left one. The right one is still down there.'],
      [1, 2, 3],
      [25, 35],
      'womans-boot',
    ],
    [
      1,
      ['空罐头', 'Empty Tin'],
      ['里面住过一只小虾。', 'A small shrimp used to live here.'],
      [1, 2, 4],
      [8, 12],
      'canned-food',
    ],
    [
      2,
      ['漂流木', 'Driftwood'],
      ['比很多人去过更多地方。', 'Has seen more of the world than most.'],
      [2, 3, 4],
      [30, 90],
      'wood',
    ],
    [
      3,
      ['迷路的贝壳', 'Stray Shell'],
      ['里面有珍珠的声音。', 'Something rolls about inside.'],
      [1, 2, 3, 4],
      [5, 9],
      'spiral-shell',
      { pearls: 5 },
    ],
  ]),
];
