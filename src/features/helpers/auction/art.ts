import {
  art,
  blur,
  circle,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  puppet,
  radial,
  rect,
  run,
  sound,
  sway,
} from '../../../../tools/art';

const SQUARE = { width: 720, height: 190 };
const WOOD = linear(['#d0975a', '#8a5629']);

/** Where the garland hangs at a place along the square. */
const garland = (x: number) => 16 + 34 * Math.sin((Math.PI * (x % 240)) / 240);

/** Of a lantern, from its middle outwards. */
const LIGHT: Parameters<typeof radial>[0] = [
  ['#ffdf8f', 0, 0.7],
  ['#ffb347', 0.5, 0.25],
  ['#ffb347', 1, 0],
];

/** The market square at dusk, under a garland of lanterns. */
function square() {
  const { width, height } = SQUARE;
  const roof = (x: number, size: number, colours: string[]) =>
    [
      rect(x - size * 0.42, 118 - size * 0.3, size * 0.84, size, 4, { fill: '#5c4a80' }),
      path(
        `M${x - size * 0.56} ${122 - size * 0.3} L${x} ${112 - size * 0.8} L${x + size * 0.56} ${122 - size * 0.3} Z`,
        {
          fill: linear(colours),
        },
      ),
      rect(x - 9, 126 - size * 0.3, 18, 24, 4, { fill: '#ffd98a' }),
    ].join('');
  const lantern = (x: number) =>
    [
      circle(x, garland(x) + 18, 40, {
        fill: radial(LIGHT),
      }),
      place(emoji('red-paper-lantern', { size: 36 }), { x, y: garland(x) + 18 }),
    ].join('');
  const cord = [0, 240, 480].map((x) => `M${x} 16 Q${x + 120} 84 ${x + 240} 16`).join(' ');
  return drawing(
    width,
    height,
    [
      rect(0, 0, width, height, 0, { fill: linear(['#43427f', ['#8a5a9c', 0.4], ['#f0a27c', 0.72], '#f6cf95']) }),
      ...[
        [50, 92],
        [160, 120],
        [292, 96],
        [420, 124],
        [560, 104],
        [676, 122],
      ].map(([x, size], i) => roof(x, size, i % 2 ? ['#c2586a', '#8a3a5c'] : ['#6f68b8', '#4a4488'])),
      path(`M0 142 Q180 130 360 140 T${width} 136 V${height} H0 Z`, { fill: linear(['#c99a72', '#8f6450']) }),
      ...Array.from({ length: 26 }, (_, i) =>
        ellipse((i * 133) % width, 152 + ((i * 17) % 34), 15, 4, { fill: '#7a5044', opacity: 0.35 }),
      ),
      path(cord, { stroke: '#4a2a3c', width: 3 }),
      ...[60, 120, 180, 300, 360, 420, 540, 600, 660].map(lantern),
    ].join(''),
    { scale: 1.5 },
  );
}

/** The paving that the player's own stalls stand on, in the light of the lanterns. Shown at twice its size. */
const street = drawing(
  360,
  660,
  [
    rect(0, 0, 360, 660, 0, { fill: linear(['#d9ac82', '#b58a68']) }),
    ...Array.from({ length: 220 }, (_, i) => {
      const row = Math.floor(i / 10);
      const x = (i % 10) * 38 + (row % 2) * 19;
      return ellipse(x, row * 30 + 12, 16, 11, { fill: i % 3 ? '#9c7054' : '#f6cf95', opacity: 0.28 });
    }),
    ...[
      [70, 150],
      [290, 330],
      [90, 520],
    ].map(([x, y]) => circle(x, y, 260, { fill: radial(LIGHT) })),
  ].join(''),
);

/** The auctioneer's desk. */
const desk = compose(230, 92, [
  ellipse(115, 84, 108, 8, { fill: '#2b1a10', opacity: 0.3, filter: blur(3) }),
  rect(18, 18, 194, 66, 8, { fill: WOOD, stroke: '#5f3a18', width: 3 }),
  rect(4, 6, 222, 20, 8, { fill: linear(['#e9b679', '#b07a3e']), stroke: '#5f3a18', width: 3 }),
  path('M40 36 H190 V70 H40 Z', { fill: linear(['#c8424c', '#8f2434']), stroke: '#f6cf6a', width: 3 }),
  place(emoji('coin', { size: 30 }), { x: 115, y: 53 }),
]);

/** A striped awning that a row of the market hangs under. */
function awning(width: number, colours: [string, string]) {
  const count = 21;
  const stripe = width / count;
  return compose(width, 40, [
    ...Array.from({ length: count }, (_, i) =>
      path(`M${i * stripe} 0 h${stripe} v24 a${stripe / 2} 14 0 0 1 -${stripe} 0 Z`, {
        fill: i % 2 ? linear(['#fffaf0', '#ecdcc4']) : linear(colours),
      }),
    ),
    rect(0, 0, width, 7, 3, { fill: '#7d4d25' }),
  ]);
}

export default art(
  {
    auction_square: square(),
    auction_street: street,
    auction_desk: desk,
    auction_bell: emoji('bellhop-bell', { size: 88 }),
    auction_hammer: emoji('hammer', { size: 84 }),
    auction_awning: awning(686, ['#e2574c', '#b8352f']),
    auction_purse: emoji('money-bag', { size: 92 }),
    auction_light: glow(120, '#fff0b0'),
  },
  {
    skeletons: {
      'spine/auction_desk': puppet({
        parts: {
          desk: { picture: 'auction_desk', pivot: [0.5, 0] },
          bell: { picture: 'auction_bell', at: [-54, 82], pivot: [0.5, 0.06] },
          hammer: { picture: 'auction_hammer', at: [78, 92], pivot: [0.9, 0.1], angle: 24 },
          light: { picture: 'auction_light', at: [10, 100], opacity: 0 },
        },
        motions: {
          stand: motion(4, {
            bell: sway(3, 0, 2),
            hammer: { turn: keys([0, 0], [0.7, 0], [0.78, -16, 'out'], [0.84, 20, 'in'], [0.9, 8], [1, 0]) },
          }),
          // Sold.
          strike: motion(0.9, {
            hammer: { turn: keys([0, 0], [0.3, -34, 'out'], [0.44, 26, 'in'], [0.6, 10], [1, 0]) },
            bell: { turn: keys([0.44, 0], [0.52, 12], [0.62, -9], [0.74, 5], [1, 0]) },
            light: { fade: keys([0.42, 0], [0.48, 1], [1, 0]), width: keys([0.42, 0.5], [1, 2, 'out']) },
          }),
        },
      }),
    },
    sounds: {
      auction_sold: sound(
        note('knock', 'C3', 0.1, { volume: 0.3 }),
        note('knock', 'G2', 0.14, { at: 0.02, volume: 0.3 }),
        ...run('bell', 'E5 A5', 0.09, 0.6, { at: 0.14, volume: 0.14 }),
      ),
      auction_income: sound(...run('bell', 'A5 C6 E6', 0.07, 0.4, { volume: 0.14 }), note('marimba', 'A4', 0.4)),
    },
  },
);
