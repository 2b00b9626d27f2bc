import {
  art,
  circle,
  clip,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  path,
  place,
  radial,
  rect,
} from '../../../../tools/art';

const WIDTH = 686;
const HEIGHT = 220;
const STRIPES = 11;
const COUNTER = 168;

const stripe = WIDTH / STRIPES;
const awning = Array.from({ length: STRIPES }, (_, index) => {
  const x = index * stripe;
  const cloth = linear(index % 2 ? ['#fff3d6', '#e9cf9c'] : ['#ff5d47', '#b9211c']);
  return path(`M${x} 0 H${x + stripe} V44 a${stripe / 2} 18 0 0 1 ${-stripe} 0 Z`, {
    fill: cloth,
    stroke: '#6e1713',
    width: 2,
  });
});

const light = (x: number, y: number, r: number) =>
  circle(x, y, r, {
    fill: radial([
      ['#ffc26a', 0, 0.75],
      ['#ffc26a', 1, 0],
    ]),
  });

/** What stands on the counter: its middle, and its size. */
const GOODS: [name: string, x: number, size: number][] = [
  ['bomb', 70, 78],
  ['firecracker', 150, 84],
  ['firecracker', 206, 70],
  ['rocket', 466, 84],
  ['rocket', 524, 70],
  ['red-envelope', 610, 78],
];

/** A stall at night, its owner behind the counter. */
const stall = drawing(
  WIDTH,
  HEIGHT,
  group(
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#2a1d4f', '#5b3566', '#8a4d5c']) }),
      path('M0 112 H250 M436 112 H686', { stroke: '#3b2144', width: 7 }),
      light(343, 100, 150),
      light(110, 80, 90),
      light(576, 80, 90),
      place(emoji('woman-factory-worker', { size: 150 }), { x: 343, y: 112 }),
      ...GOODS.map(([name, x, size]) => place(emoji(name, { size }), { x, y: COUNTER - size * 0.4 })),
      rect(0, COUNTER, WIDTH, 60, 0, { fill: linear(['#c98546', '#7c4520']) }),
      rect(0, COUNTER - 6, WIDTH, 14, 4, { fill: linear(['#f0bd7c', '#b87338']), stroke: '#5b3016', width: 2 }),
      ...[110, 228, 343, 458, 576].map((x) => ellipse(x, 202, 40, 7, { fill: '#5b3016', opacity: 0.25 })),
      ...awning,
      ...[252, 434].map((x) => place(emoji('red-paper-lantern', { size: 50 }), { x, y: 84 })),
    ].join(''),
    { clip: clip(rect(0, 0, WIDTH, HEIGHT, 26, { fill: '#ffffff' })) },
  ) + rect(1.5, 1.5, WIDTH - 3, HEIGHT - 3, 25, { stroke: '#a8703a', width: 4 }),
  { scale: 1.5 },
);

export default art({ fireworks_stall: stall });
