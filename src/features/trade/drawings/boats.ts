import {
  bob,
  circle,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  keys,
  linear,
  motion,
  type Part,
  type Pose,
  path,
  place,
  puppet,
  rect,
  sway,
} from '../../../../tools/art';

const WIDTH = 400;
const HEIGHT = 380;
/** How far beyond the quay a boat is out of sight. */
const AWAY = 760;

interface Ship {
  hull: [light: string, dark: string];
  sail: [light: string, dark: string];
  emblem: string;
  /** Stands on its deck. */
  cargo: [name: string, x: number, size: number][];
  flag: string;
}

const SHIPS: Ship[] = [
  {
    hull: ['#c9773f', '#8a4524'],
    sail: ['#fff8e4', '#eed9a8'],
    emblem: 'sun',
    cargo: [
      ['package', 92, 64],
      ['basket', 286, 62],
      ['package', 326, 48],
    ],
    flag: '#e2493b',
  },
  {
    hull: ['#3f8fc0', '#22597f'],
    sail: ['#ffd9d0', '#f09a8a'],
    emblem: 'spouting-whale',
    cargo: [
      ['amphora', 98, 66],
      ['honey-pot', 280, 58],
      ['package', 324, 54],
    ],
    flag: '#ffd34f',
  },
  {
    hull: ['#7a5bb0', '#48327a'],
    sail: ['#dff3d0', '#9fce8a'],
    emblem: 'four-leaf-clover',
    cargo: [
      ['teapot', 96, 56],
      ['package', 284, 66],
      ['coral', 330, 50],
    ],
    flag: '#4fb6e8',
  },
];

/** Its bow points to the left. The water comes up to 30 units from the lower edge. */
function boat({ hull, sail, emblem, cargo, flag }: Ship): Drawing {
  const [light, dark] = hull;
  const wood = linear(['#b98a55', '#7d5630'], true);
  const cloth = linear(sail);
  const seam = { stroke: sail[1], width: 3, opacity: 0.8 };
  return drawing(
    WIDTH,
    HEIGHT,
    [
      // Rigging
      path('M196 34 L34 240 M202 34 L372 226', { stroke: '#7d5630', width: 3, opacity: 0.7 }),
      rect(192, 18, 14, 236, 7, { fill: wood }),
      path(`M199 14 Q226 4 250 18 Q232 28 250 42 Q226 34 199 44 Z`, { fill: flag }),
      // Sails
      path('M186 52 Q132 136 58 226 Q130 240 186 226 Z', { fill: cloth }),
      path('M160 106 Q168 170 160 232 M124 158 Q132 200 124 234', seam),
      path('M210 48 Q348 96 334 216 Q270 236 210 224 Z', { fill: cloth }),
      path('M210 106 Q276 124 330 132 M210 166 Q276 184 337 186', seam),
      place(emoji(emblem, { size: 76 }), { x: 268, y: 152 }),
      // Cargo, and the hull before it
      ...cargo.map(([name, x, size]) => place(emoji(name, { size }), { x, y: 262 - size * 0.4 })),
      path('M10 236 Q60 258 200 258 T392 222 Q386 320 330 350 H92 Q34 330 10 236 Z', { fill: linear([light, dark]) }),
      path('M10 236 Q60 258 200 258 T392 222 L390 244 Q300 280 200 280 T16 260 Z', { fill: '#ffffff', opacity: 0.28 }),
      path('M26 286 Q110 308 200 308 T382 280', { stroke: dark, width: 4, opacity: 0.55 }),
      path('M10 236 Q60 258 200 258 T392 222', { stroke: '#f7d79a', width: 9 }),
      ...[120, 200, 280].map(
        (x) => circle(x, 294, 13, { fill: '#f7d79a' }) + circle(x, 294, 8, { fill: linear(['#2b4d66', '#6fa9c9']) }),
      ),
      ellipse(200, 352, 168, 10, { fill: '#ffffff', opacity: 0.55 }),
    ].join(''),
    { scale: 1.3 },
  );
}

export const boatPictures = Object.fromEntries(SHIPS.map((ship, index) => [`trade_boat${index + 1}`, boat(ship)]));

/** For each look the boat comes, lies at the quay and leaves: "come1", "stand1", "leave1" … */
export const boats = puppet({
  parts: Object.fromEntries(
    SHIPS.map((_, index): [string, Part] => [
      `boat${index + 1}`,
      { picture: `trade_boat${index + 1}`, pivot: [0.5, 0.09], opacity: 0 },
    ]),
  ),
  motions: Object.fromEntries(
    SHIPS.flatMap((_, index) => {
      const look = index + 1;
      const there = { fade: () => 1 };
      const only = (...poses: Pose[]) => ({ [`boat${look}`]: [there, ...poses] });
      return [
        [`stand${look}`, motion(4, only(bob(5), sway(1.6, 0.2)))],
        [
          `come${look}`,
          motion(1.4, only({ x: keys([0, AWAY], [1, 0, 'out']) }, bob(5), { turn: keys([0, 3], [0.7, -3], [1, 0]) })),
        ],
        [
          `leave${look}`,
          motion(1, only({ x: keys([0, 0], [1, -AWAY, 'in']) }, { turn: keys([0, 0], [0.4, 4], [1, 2]) })),
        ],
      ] as const;
    }),
  ),
});
