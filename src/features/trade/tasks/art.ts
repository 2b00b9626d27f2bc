import { art, compose, drawing, emoji, linear, place, rect } from '../../../../tools/art';

const WIDTH = 686;

/** A shelf full of medals, between the goods and the awning: blue ones, as the trade's own; golden ones are the guild's. */
function shelf() {
  const size = 68;
  const medals = [
    emoji('sports-medal', { size, hue: 170 }),
    ...['1st-place-medal', '2nd-place-medal', '3rd-place-medal'].map((name) => emoji(name, { size })),
  ];
  const hung = Array.from({ length: 9 }, (_, i) =>
    place(medals[i % medals.length], {
      x: 63 + 70 * i,
      y: 44 + 6 * (i % 2),
      angle: i % 2 ? 5 : -6,
    }),
  );
  return drawing(
    WIDTH,
    92,
    [
      rect(0, 0, WIDTH, 92, 0, { fill: linear(['#7d4d29', '#a4703f']) }),
      ...hung,
      rect(0, 80, WIDTH, 12, 3, { fill: linear(['#e2ad6c', '#b57c46']) }),
    ].join(''),
  );
}

const pile = (...things: [name: string, x: number, y: number, size: number][]) =>
  compose(
    112,
    112,
    things.map(([name, x, y, size]) => place(emoji(name, { size }), { x, y })),
  );

export default art({
  trade_shelf: shelf(),
  trade_taskBuy: pile(['package', 44, 46, 74], ['basket', 74, 76, 62]),
  trade_taskSell: pile(['money-bag', 50, 50, 86], ['coin', 84, 84, 44]),
  trade_taskRound: pile(['sailboat', 56, 52, 96], ['ring-buoy', 86, 86, 40]),
});
