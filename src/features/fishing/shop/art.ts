import { art, drawing, emoji, linear, path, place, rect } from '../../../../tools/art';

const WIDTH = 686;
const HEIGHT = 210;
const COUNTER = HEIGHT - 60;

const thing = (name: string, x: number, y: number, size: number) => place(emoji(name, { size }), { x, y });

/** The shop at the landing stage: its counter, and who stands behind it. */
const stall = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 24, { fill: linear(['#bfe9f2', '#7cc3d6']) }),
    thing('otter', WIDTH / 2, 104, 130),
    thing('fishing-pole', 130, 106, 90),
    thing('basket', 230, 122, 76),
    thing('bucket', 468, 122, 70),
    thing('lobster', 560, 122, 76),
    ...Array.from({ length: 14 }, (_, i) =>
      path(`M${i * 49} 0 H${i * 49 + 49} V30 Q${i * 49 + 24.5} 56 ${i * 49} 30 Z`, {
        fill: i % 2 ? '#fff6e2' : '#e2734f',
      }),
    ),
    rect(0, COUNTER, WIDTH, HEIGHT - COUNTER, 18, { fill: linear(['#c98b52', '#8f5a30']) }),
    rect(0, COUNTER, WIDTH, 8, 0, { fill: '#e7b57c' }),
  ].join(''),
);

export default art({ fish_shop_stall: stall });
