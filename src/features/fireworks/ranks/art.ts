import {
  art,
  circle,
  clip,
  drawing,
  ellipse,
  emoji,
  group,
  keys,
  linear,
  motion,
  type Part,
  type Pose,
  path,
  place,
  puppet,
  radial,
  rect,
} from '../../../../tools/art';

// ---- Three pillars at night

const WIDTH = 686;
const HEIGHT = 350;
const SHAPE = rect(0, 0, WIDTH, HEIGHT, 26, { fill: '#ffffff' });

/** Middle and height; the names of the best stand on them. */
const PILLARS: [x: number, height: number, colours: [string, string]][] = [
  [121, 104, ['#8f9bd6', '#4d579c']],
  [565, 84, ['#cf8d62', '#86492f']],
  [343, 130, ['#ffc84f', '#d8741f']],
];

const pillar = ([x, height, colours]: (typeof PILLARS)[number]) => {
  const top = HEIGHT - height;
  return [
    rect(x - 102, top + 8, 204, height, 0, { fill: linear(colours), stroke: '#2b1a3a', width: 3 }),
    rect(x - 92, top + 26, 184, height, 6, { fill: '#2b1a3a', opacity: 0.24 }),
    ellipse(x, top + 10, 104, 15, { fill: linear(['#fff4d2', colours[0]]), stroke: '#2b1a3a', width: 3 }),
  ].join('');
};

const stars = Array.from({ length: 46 }, (_, index) => {
  const [x, y] = [(index * 149.3) % WIDTH, (index * 61.7) % 230];
  return circle(x, y, 1 + (index % 3) * 0.7, { fill: '#e8ecff', opacity: 0.4 + (index % 4) * 0.14 });
});

const lanterns = [24, 232, 454, 662].map((x) => {
  const light = radial([
    ['#ff9d4a', 0, 0.7],
    ['#ff9d4a', 1, 0],
  ]);
  return circle(x, 238, 56, { fill: light }) + place(emoji('red-paper-lantern', { size: 46 }), { x, y: 238 });
});

const podium = drawing(
  WIDTH,
  HEIGHT,
  group(
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#0d1238', ['#2a2563', 0.45], ['#7c4584', 0.8], '#c9745f']) }),
      ...stars,
      path(`M0 264 Q120 210 230 250 T450 242 T${WIDTH} 254 V${HEIGHT} H0 Z`, { fill: linear(['#2b2760', '#1b1a45']) }),
      ...lanterns,
      ...PILLARS.map(pillar),
    ].join(''),
    { clip: clip(SHAPE) },
  ) + rect(1.5, 1.5, WIDTH - 3, HEIGHT - 3, 25, { stroke: '#a8703a', width: 4 }),
  { scale: 1.5 },
);

// ---- Fireworks above them

const SPARKS = 14;
/** Where they burst, how far they reach, and when, as a part of the round. */
const BURSTS: [x: number, y: number, reach: number, at: number, tint: string][] = [
  [-150, 30, 74, 0.02, '#ff8a5c'],
  [150, 44, 84, 0.3, '#7fd8ff'],
  [0, 62, 60, 0.55, '#ffe27a'],
  [-250, 62, 56, 0.7, '#f79bff'],
  [262, 20, 62, 0.82, '#8ff0a0'],
];
const LIFE = 0.17;

const parts: Record<string, Part> = {};
const poses: Record<string, Pose> = {};
for (const [index, [x, y, reach, at, tint]] of BURSTS.entries()) {
  parts[`light${index}`] = { picture: 'ui_glow', at: [x, y], scale: reach / 60, tint, opacity: 0 };
  poses[`light${index}`] = { fade: keys([at, 0], [at + 0.01, 0.8], [at + LIFE, 0, 'out']) };
  for (let spark = 0; spark < SPARKS; spark++) {
    const angle = (2 * Math.PI * spark) / SPARKS;
    const far = reach * (spark % 2 ? 1 : 0.62);
    const flown = keys([at, 0], [at + LIFE, 1, 'out']);
    const fallen = keys([at, 0], [at + LIFE, 18, 'in']);
    const name = `spark${index}_${spark}`;
    parts[name] = { picture: 'ui_spark', at: [x, y], scale: 0.5, tint, opacity: 0 };
    poses[name] = {
      x: (time) => far * Math.cos(angle) * flown(time),
      y: (time) => far * Math.sin(angle) * flown(time) - fallen(time),
      fade: keys([at, 0], [at + 0.01, 1], [at + 0.6 * LIFE, 1], [at + LIFE, 0]),
    };
  }
}

export default art(
  { fireworks_podium: podium, fireworks_seat: emoji('chair', { size: 72 }) },
  { skeletons: { 'effect/fireworks_podium': puppet({ parts, motions: { play: motion(7, poses) } }) } },
);
