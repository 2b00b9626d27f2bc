import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  halo,
  linear,
  path,
  place,
  rect,
  shade,
} from '../../../../tools/art';
import { QUALITY_COLOURS } from '../../pets/drawings/badges';

const thing = (name: string, x: number, y: number, size: number, mirror = false) =>
  place(emoji(name, { size }), { x, y, mirror });

const WIDTH = 702;
const HEIGHT = 420;

const plank = (x: number, y: number, width: number, height: number, colour = '#b9794a') =>
  rect(x, y, width, height, 5, { fill: linear([shade(colour, 0.25), colour, shade(colour, -0.2)]) });

const fence = (from: number, to: number, y: number) => {
  const posts = Array.from({ length: Math.ceil((to - from) / 74) + 1 }, (_, i) => from + i * 74);
  return (
    plank(from - 6, y - 44, to - from + 12, 11) +
    plank(from - 6, y - 20, to - from + 12, 11) +
    posts.map((x) => plank(x, y - 60, 13, 64, '#a4683d')).join('')
  );
};

/** An open barn with light in it, at the edge of the paddock. */
const barn = (x: number, y: number) =>
  [
    path(`M${x} ${y} V${y - 116} L${x + 92} ${y - 176} L${x + 184} ${y - 116} V${y} Z`, {
      fill: linear(['#e06a4c', '#b8432f']),
    }),
    ...[23, 46, 138, 161].map((step) =>
      path(`M${x + step} ${y} V${y - 122}`, { stroke: '#9c3426', width: 2.5, opacity: 0.45 }),
    ),
    path(`M${x - 16} ${y - 108} L${x + 92} ${y - 180} L${x + 200} ${y - 108}`, { stroke: '#fff1dc', width: 14 }),
    path(`M${x + 52} ${y} V${y - 62} Q${x + 92} ${y - 104} ${x + 132} ${y - 62} V${y} Z`, {
      fill: linear(['#5a2e22', '#8a5230']),
    }),
    path(`M${x + 52} ${y} V${y - 62} Q${x + 92} ${y - 104} ${x + 132} ${y - 62} V${y}`, {
      stroke: '#fff1dc',
      width: 6,
    }),
    circle(x + 92, y - 132, 13, { fill: '#ffe08a', stroke: '#fff1dc', width: 5 }),
  ].join('');

const hills = (horizon: number, colours: [string, string]) =>
  path(
    `M0 ${horizon} C90 ${horizon - 50} 180 ${horizon - 38} 260 ${horizon - 6} S470 ${horizon - 62} 560 ${horizon - 22} S660 ${horizon - 40} ${WIDTH} ${horizon - 24} V${HEIGHT} H0 Z`,
    { fill: linear(colours) },
  );

/** Where a mount is shown: a paddock in the evening sun. */
const stable = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#86c9f2', ['#ffe9c2', 0.5], '#ffe9c2']) }),
    halo(560, 96, 130, '#fff4c8', 0.95),
    thing('cloud', 200, 66, 92),
    thing('cloud', 420, 44, 60),
    hills(208, ['#b5d98c', '#93c76f']),
    thing('evergreen-tree', 436, 172, 62),
    thing('evergreen-tree', 480, 182, 46),
    thing('deciduous-tree', 640, 182, 104),
    barn(22, 262),
    hills(276, ['#a9dd74', '#74bb52']),
    fence(250, 700, 290),
    ellipse(351, 350, 250, 52, { fill: '#e9cf8e' }),
    ellipse(351, 346, 236, 44, { fill: '#f6e2ab' }),
    thing('sheaf-of-rice', 52, 318, 66),
    thing('sheaf-of-rice', 92, 332, 58, true),
    thing('carrot', 640, 336, 48),
    thing('tulip', 596, 380, 40),
    thing('sunflower', 36, 392, 50),
  ].join(''),
  { scale: 1.4 },
);

/** A way through the hills for those who explore. */
const trail = drawing(
  WIDTH,
  250,
  [
    rect(0, 0, WIDTH, 250, 0, { fill: linear(['#7fc4f4', ['#dcf3ff', 0.6], '#dcf3ff']) }),
    thing('cloud', 96, 40, 70),
    thing('cloud', 540, 32, 86),
    thing('snow-capped-mountain', 300, 78, 130),
    thing('mountain', 410, 92, 108),
    path(`M0 120 C120 84 220 104 340 118 S560 78 ${WIDTH} 112 V250 H0 Z`, { fill: linear(['#aedd8f', '#86c76b']) }),
    thing('evergreen-tree', 60, 108, 58),
    thing('evergreen-tree', 650, 100, 70),
    thing('deciduous-tree', 590, 112, 54),
    path(`M0 168 C180 146 400 176 ${WIDTH} 150 V250 H0 Z`, { fill: linear(['#a0d96c', '#6cb44d']) }),
    path(`M0 196 Q200 176 380 196 T${WIDTH} 188 V236 Q520 226 360 238 T0 236 Z`, { fill: '#f3dda2' }),
  ].join(''),
  { scale: 1.4 },
);

/** What an offer stands in, by its quality. */
function frame(colour: string): Drawing {
  const [width, height] = [212, 372];
  return drawing(
    width,
    height,
    [
      rect(0, 0, width, height, 28, { fill: shade(colour, -0.45) }),
      rect(4, 4, width - 8, height - 10, 24, { fill: linear([shade(colour, 0.4), colour]) }),
      rect(12, 12, width - 24, height - 26, 18, { fill: linear([shade(colour, 0.82), shade(colour, 0.5)]) }),
      halo(width / 2, 168, 92, '#ffffff', 0.95),
      ellipse(width / 2, 238, 80, 17, { fill: shade(colour, -0.1), opacity: 0.55 }),
      ellipse(width / 2, 234, 80, 17, { fill: shade(colour, 0.62) }),
    ].join(''),
    { scale: 1.6 },
  );
}

export const grounds: Record<string, Drawing> = {
  mount_stable: stable,
  mount_trail: trail,
  ...Object.fromEntries(QUALITY_COLOURS.map((colour, index) => [`mount_quality_${index + 1}`, frame(colour)])),
};
