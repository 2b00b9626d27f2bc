import {
  art,
  circle,
  closedChest,
  drawing,
  emoji,
  festivalScene,
  type GroundLook,
  keys,
  linear,
  motion,
  mount,
  note,
  path,
  puppet,
  rect,
  run,
  sound,
  sway,
} from '../../../tools/art';

const TAB = { size: 96 };

const WHEEL = 190;
const CABINS = 8;
const CABIN_COLOURS = ['#ff6b5c', '#ffc53d', '#4fc0e8', '#8f7bea'];

/** The place of a cabin on the rim, upwards. */
const onRim = (index: number, r: number): [number, number] => {
  const angle = (index / CABINS) * 2 * Math.PI;
  return [r * Math.sin(angle), r * Math.cos(angle)];
};

/** Spokes, rim and lamps of the big wheel. */
function wheel() {
  const middle = WHEEL / 2;
  const r = middle - 10;
  const spokes = Array.from({ length: CABINS }, (_, index) => {
    const [x, y] = onRim(index, r);
    return path(`M${middle} ${middle} L${middle + x} ${middle - y}`, { stroke: '#fff0c2', width: 4 });
  });
  const lamps = Array.from({ length: 3 * CABINS }, (_, index) => {
    const [x, y] = onRim(index / 3, r);
    return circle(middle + x, middle - y, 4, { fill: index % 2 ? '#ffffff' : '#ffd84d' });
  });
  return drawing(
    WHEEL,
    WHEEL,
    [
      ...spokes,
      circle(middle, middle, r, { stroke: '#d8483e', width: 8 }),
      circle(middle, middle, r * 0.55, { stroke: '#ffb347', width: 4 }),
      ...lamps,
      circle(middle, middle, 14, { fill: linear(['#ffe28a', '#f09a24']) }),
    ].join(''),
  );
}

const cabin = (colour: string) =>
  drawing(
    34,
    36,
    [
      path('M17 2 V12', { stroke: '#7d4c22', width: 3 }),
      path('M3 18 Q17 2 31 18 Z', { fill: '#fff3d6' }),
      path('M3 18 H31 L28 32 Q27 35 23 35 H11 Q7 35 6 32 Z', { fill: colour }),
      rect(9, 21, 16, 6, 3, { fill: '#ffffff', opacity: 0.6 }),
    ].join(''),
  );

const legs = drawing(
  130,
  120,
  path('M65 6 L14 116 M65 6 L116 116', { stroke: linear(['#c98f52', '#8d5a2b']), width: 9 }),
);

/** The big wheel turns once in 16 seconds; its cabins hang straight. */
const bigWheel = puppet({
  parts: {
    legs: { picture: 'carnival_legs', pivot: [0.5, 0.95] },
    wheel: { picture: 'carnival_wheel' },
    ...Object.fromEntries(
      Array.from({ length: CABINS }, (_, index) => [
        `cabin${index}`,
        {
          picture: `carnival_cabin_${index % CABIN_COLOURS.length}`,
          parent: 'wheel',
          at: onRim(index, WHEEL / 2 - 10),
          pivot: [0.5, 0.95] as [number, number],
        },
      ]),
    ),
  },
  motions: {
    turn: motion(16, {
      wheel: { turn: keys([0, 0], [1, -360, 'linear']) },
      ...Object.fromEntries(
        Array.from({ length: CABINS }, (_, index) => [
          `cabin${index}`,
          [{ turn: keys([0, 0], [1, 360, 'linear']) }, sway(5, index / CABINS, 4)],
        ]),
      ),
    }),
  },
});

const FAIR: GroundLook = {
  sky: ['#7a2f73', ['#d9507a', 0.45], '#ffc36e'],
  far: ['#b8487c', '#93396f'],
  near: ['#f0a850', '#e98f45'],
  floor: ['#ffe9c2', '#ffd9a0'],
  things: [
    ['circus-tent', 96, 106, 132],
    ['circus-tent', 606, 124, 92],
    ['sparkles', 216, 34, 40],
    ['balloon', 500, 56, 58],
    ['balloon', 536, 82, 46],
    ['carousel-horse', 212, 122, 76],
    ['popcorn', 478, 138, 52],
    // Above the fair
    ['balloon', 128, -118, 76],
    ['sparkles', 560, -130, 54],
    ['glowing-star', 330, -176, 44],
    ['balloon', 590, -262, 88],
    ['sparkles', 86, -286, 60],
    ['crescent-moon', 300, -280, 104],
    ['star', 520, -420, 36],
    ['balloon', 150, -466, 70],
    ['glowing-star', 610, -530, 48],
    ['sparkles', 360, -580, 60],
  ],
};

export default [
  art(
    {
      ...festivalScene('carnival', FAIR),
      carnival_wheel: wheel(),
      carnival_legs: legs,
      ...Object.fromEntries(CABIN_COLOURS.map((colour, index) => [`carnival_cabin_${index}`, cabin(colour)])),
      carnival_days: emoji('admission-tickets', TAB),
      carnival_chests: closedChest(),
      carnival_packs: emoji('wrapped-gift', TAB),
      carnival_market: emoji('circus-tent', TAB),
    },
    {
      skeletons: { 'spine/carnival_wheel': bigWheel },
      sounds: {
        /** The barrel organ at the gate. */
        carnival_organ: sound(
          ...run('flute', 'G5 E5 G5 C6 G5 E5', 0.13, 0.2, { volume: 0.16 }),
          ...run('bass', 'C3 G3 C3', 0.26, 0.24, { volume: 0.2 }),
          note('bell', 'C6', 0.7, { at: 0.78, volume: 0.16 }),
        ),
      },
    },
  ),
  // Whoever rides it is seen without the carnival.
  art({
    ...mount('carousel', { coat: '#ffcf4a', mane: '#fff4d8', saddle: '#d8483e' }),
    mount_carousel: emoji('carousel-horse', { fill: 0.9 }),
  }),
];
