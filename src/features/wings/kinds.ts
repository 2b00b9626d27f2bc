import type { ItemCount, Text } from '../../app/data';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';

export interface WingKind {
  /** Name of its skeleton and of its pictures. */
  look: string;
  quality: number;
  name: Text;
  desc: Text;
  /** What only this wing raises: the attribute, its value at first, and what each stage adds. */
  own: [type: Type, value: number, perStage: number];
  /** Left out: it can't be bought. */
  price?: ItemCount;
}

/** From the first one, which every player gets, to the rarest. */
export const WINGS: readonly WingKind[] = [
  {
    look: 'fledgling',
    quality: 2,
    name: ['雏鸟之翼', 'First Wings'],
    desc: ['第一次离巢时的羽毛，还带着阳光的味道。', 'Feathers from the first flight. They still smell of sunshine.'],
    own: [Type.Dodge, 0.01, 0.002],
  },
  {
    look: 'leaf',
    quality: 3,
    name: ['翠叶之翼', 'Leafwing'],
    desc: ['森林借给你的两片叶子，记得常回去看看。', 'Two leaves on loan from the forest. Do drop by.'],
    own: [Type.Kindness, 0.02, 0.003],
    price: [Value.Gold, 60_000],
  },
  {
    look: 'bat',
    quality: 3,
    name: ['夜行之翼', 'Nightwing'],
    desc: ['天黑以后，它比主人更想出门。', 'After dark it wants to go out more than you do.'],
    own: [Type.Suck, 0.015, 0.002],
    price: [Value.Gold, 90_000],
  },
  {
    look: 'butterfly',
    quality: 4,
    name: ['幻蝶之翼', 'Butterfly Wings'],
    desc: ['每扇一下，就落下一点梦的粉末。', 'Each beat sheds a little dust of dreams.'],
    own: [Type.Combo, 0.02, 0.003],
    price: [Value.Diamond, 600],
  },
  {
    look: 'clockwork',
    quality: 4,
    name: ['齿轮之翼', 'Clockwork Wings'],
    desc: ['铜匠的得意之作，每天早上上一次发条。', 'A clockmaker’s masterpiece. Wind it up every morning.'],
    own: [Type.ReduceEffect, 0.015, 0.002],
    price: [Value.Diamond, 900],
  },
  {
    look: 'frost',
    quality: 5,
    name: ['霜晶之翼', 'Frostwing'],
    desc: ['从不融化，夏天尤其受朋友欢迎。', 'It never melts. Friends love it in summer.'],
    own: [Type.Stun, 0.02, 0.003],
    price: [Value.Diamond, 1800],
  },
  {
    look: 'dragon',
    quality: 6,
    name: ['赤龙之翼', 'Dragonwing'],
    desc: ['展开时，连风都要让路。', 'When it spreads, even the wind steps aside.'],
    own: [Type.Violence, 0.03, 0.004],
    price: [Value.Diamond, 3600],
  },
  {
    look: 'phoenix',
    quality: 6,
    name: ['凤凰之翼', 'Phoenix Wings'],
    desc: ['灰烬里升起的火，只暖人，不伤人。', 'Fire risen from the ashes. It warms but never burns.'],
    own: [Type.Crit, 0.03, 0.004],
    price: [Value.Diamond, 4800],
  },
  {
    look: 'seraph',
    quality: 7,
    name: ['圣光六翼', 'Angel Wings'],
    desc: ['六翼齐展，长夜也会让出一条路。', 'Six wings spread, and the long night gives way.'],
    own: [Type.Dagger, 0.05, 0.006],
    price: [Value.Diamond, 8800],
  },
  {
    look: 'starry',
    quality: 7,
    name: ['星河之翼', 'Starry Wings'],
    desc: ['抬头看见的银河，有一半在你背上。', 'You’re carrying half of the Milky Way on your back.'],
    own: [Type.Back, 0.04, 0.005],
    price: [Value.Diamond, 12_800],
  },
];
