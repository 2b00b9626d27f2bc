import type { Text } from '../../app/data';
import { EMQuality as Quality } from '../../items/enums';

/** A kind of gem: what the game data, the pictures and the server's luck are made from. */
export interface GemKind {
  id: number;
  quality: number;
  /** Rows from top to bottom. */
  shape: string;
  name: Text;
}

/** The better a gem, the fewer cells it has: small ones fit everywhere. */
const SHAPES: [quality: number, ...kinds: [shape: string, name: Text][]][] = [
  [
    Quality.White_1,
    ['111\n111', ['砖石', 'Brick']],
    ['11\n11\n11', ['方柱', 'Pillar']],
    ['111\n110\n100', ['斜坡', 'Slope']],
    ['110\n111\n001', ['长靴', 'Boot']],
  ],
  [
    Quality.Green_2,
    ['010\n111\n010', ['十字', 'Cross']],
    ['11\n11\n10', ['旗帜', 'Banner']],
    ['100\n111\n010', ['风车', 'Mill']],
    ['100\n100\n111', ['屋角', 'Corner']],
  ],
  [
    Quality.Blue_3,
    ['11\n11', ['方块', 'Block']],
    ['111\n010', ['锤子', 'Hammer']],
    ['110\n011', ['闪电', 'Bolt']],
    ['100\n111', ['船桨', 'Oar']],
  ],
  [
    Quality.Purple_4,
    ['111', ['长桥', 'Bridge']],
    ['1\n1\n1', ['高塔', 'Tower']],
    ['10\n11', ['台阶', 'Step']],
    ['11\n01', ['弯钩', 'Hook']],
  ],
  [Quality.Yellow_5, ['11', ['双子', 'Twins']], ['1\n1', ['水滴', 'Drop']]],
  [Quality.Orange_6, ['1', ['星芒', 'Spark']]],
  [Quality.Red_7, ['1', ['虹光', 'Rainbow']]],
];

export const GEM_KINDS: GemKind[] = SHAPES.flatMap(([quality, ...kinds]) =>
  kinds.map(([shape, name], index) => ({ id: 40_100_000 + 100 * quality + index + 1, quality, shape, name })),
);

export const RAINBOW_GEM = GEM_KINDS.at(-1)!.id;

/** All of one quality. */
export const gemsOf = (quality: number) => GEM_KINDS.filter((kind) => kind.quality === quality);
