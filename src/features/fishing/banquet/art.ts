import { art, drawing, emoji, linear, path, place, rect } from '../../../../tools/art';

const WIDTH = 642;
const HEIGHT = 190;

const thing = (name: string, x: number, y: number, size: number) => place(emoji(name, { size }), { x, y });

/** A table by the sea, laid for all who have caught something. */
const table = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 24, { fill: linear(['#ffb36b', ['#ff8f70', 0.5], '#5a7fc0']) }),
    ...Array.from({ length: 9 }, (_, i) => thing('red-paper-lantern', 40 + i * 70, 26 + (i % 2) * 12, 40)),
    path(
      `M0 132 H${WIDTH} V${HEIGHT - 24} Q${WIDTH} ${HEIGHT} ${WIDTH - 24} ${HEIGHT} H24 Q0 ${HEIGHT} 0 ${HEIGHT - 24} Z`,
      {
        fill: linear(['#fff3e0', '#e8c9a4']),
      },
    ),
    thing('pot-of-food', 320, 108, 100),
    thing('sushi', 210, 120, 72),
    thing('lobster', 430, 116, 80),
    thing('fried-shrimp', 110, 122, 68),
    thing('oyster', 534, 124, 62),
  ].join(''),
);

export default art({ banquet_table: table });
