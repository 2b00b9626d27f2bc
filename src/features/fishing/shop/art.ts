import { art, drawing, emoji, linear, path, place, rect } from '../../../../tools/art';

const WIDTH = 686;
/** On the tallest phones; others see the lower part. */
const HEIGHT = 820;
const COUNTER = HEIGHT - 60;
const SHELF = 150;

const thing = (name: string, x: number, y: number, size: number) => place(emoji(name, { size }), { x, y });

const SHELVES = [
  ['spiral-shell', 'sailboat', 'red-paper-lantern', 'compass', 'fish'],
  ['hiking-boot', 'umbrella', 'shrimp', 'knot', 'anchor'],
  ['hook', 'thread', 'oyster', 'canned-food', 'crab'],
  ['tropical-fish', 'coral', 'rock', 'squid', 'ship'],
];

/** A board on the wall with things for sale. */
function shelf(things: string[], row: number) {
  const y = HEIGHT - 230 - row * SHELF;
  return [
    ...things.map((name, i) => thing(name, 95 + i * 124, y - 38, 72)),
    rect(30, y, WIDTH - 60, 12, 6, { fill: linear(['#d9a066', '#a86c3a']) }),
  ].join('');
}

/** The shop at the landing stage: its shelves, its counter, and who stands behind it. */
const stall = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 24, { fill: linear(['#bfe9f2', '#7cc3d6']) }),
    ...SHELVES.map(shelf),
    thing('otter', WIDTH / 2, COUNTER - 46, 130),
    thing('fishing-pole', 130, COUNTER - 44, 90),
    thing('basket', 230, COUNTER - 28, 76),
    thing('bucket', 468, COUNTER - 28, 70),
    thing('lobster', 560, COUNTER - 28, 76),
    rect(0, COUNTER, WIDTH, HEIGHT - COUNTER, 18, { fill: linear(['#c98b52', '#8f5a30']) }),
    rect(0, COUNTER, WIDTH, 8, 0, { fill: '#e7b57c' }),
  ].join(''),
  { scale: 1.5 },
);

const awning = drawing(
  WIDTH,
  56,
  Array.from({ length: 14 }, (_, i) =>
    path(`M${i * 49} 0 H${i * 49 + 49} V30 Q${i * 49 + 24.5} 56 ${i * 49} 30 Z`, {
      fill: i % 2 ? '#fff6e2' : '#e2734f',
    }),
  ).join(''),
);

export default art({ fish_shop_stall: stall, fish_shop_awning: awning });
