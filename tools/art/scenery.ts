import { type Drawing, drawing, place } from './drawing';
import { emoji } from './emoji';
import { cloud } from './light';
import { blur, circle, ellipse, linear, path, radial, rect, type Stops } from './svg';

/**
 * Backgrounds are as high as the longest phone and wider than the narrowest tablet shows; they hang by their middle, so
 * what matters stays clear of the edges.
 */
const WIDTH = 900;
const HEIGHT = 1650;
/** Backgrounds are soft: fewer pixels keep them small in memory. */
const SCALE = 1.2;

interface Hill {
  /** Points of its upper edge from the left to the right, as heights from the top at even distances. */
  ridge: number[];
  colours: Stops;
  /** Light along the ridge. */
  rim?: string;
}

/** A smooth line through points at even distances. */
function ridgeLine(heights: number[]): string {
  const step = WIDTH / (heights.length - 1);
  return heights.slice(1).reduce((line, y, i) => {
    const x = i * step;
    return `${line} C${x + step / 2} ${heights[i]} ${x + step / 2} ${y} ${x + step} ${y}`;
  }, `M0 ${heights[0]}`);
}

export function hill({ ridge, colours, rim }: Hill): string {
  const line = ridgeLine(ridge);
  const body = path(`${line} V${HEIGHT} H0 Z`, { fill: linear(colours) });
  return rim ? body + path(line, { stroke: rim, width: 5, opacity: 0.55 }) : body;
}

interface Planted {
  name: string;
  x: number;
  /** Where it stands on the ground. */
  y: number;
  size: number;
  opacity?: number;
  mirror?: boolean;
}

/** Things on the ground, each with its shadow. */
export function plant(things: Planted[]): string {
  return things
    .map(({ name, x, y, size, ...rest }) => {
      const shadow = ellipse(x + size * 0.04, y - size * 0.02, size * 0.36, size * 0.075, {
        fill: '#1d4a2a',
        opacity: 0.22,
      });
      return shadow + place(emoji(name, { size }), { x, y: y - size * 0.46, ...rest });
    })
    .join('');
}

export function clouds(places: [variant: 1 | 2, x: number, y: number, scale: number, opacity: number][]): string {
  return places.map(([variant, x, y, scale, opacity]) => place(cloud(variant), { x, y, scale, opacity })).join('');
}

export function sky(colours: Stops): string {
  return rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(colours) });
}

export function sun(x: number, y: number, r: number, colour: string): string {
  return circle(x, y, r, {
    fill: radial([
      [colour, 0, 0.95],
      [colour, 0.25, 0.55],
      [colour, 1, 0],
    ]),
  });
}

/** A sandy path that loses itself in the grass. */
function trail(shape: string): string {
  const sand = linear([
    ['#f8e6b4', 0, 0.85],
    ['#f3dda2', 0.4, 0.6],
    ['#f3dda2', 1, 0],
  ]);
  return path(shape, { fill: sand, filter: blur(4) });
}

/** Numbers from 0 to 1 without a pattern that the eye finds, the same for every build. */
export const scatter = (seed: number) => {
  const value = Math.sin(seed * 12.9898) * 43758.5453;
  return value - Math.floor(value);
};

/** Small flowers and tufts of grass, larger towards the viewer. */
function strew(top: number, bottom: number, count: number): string {
  return Array.from({ length: count }, (_, i) => {
    const x = scatter(i + 1) * WIDTH;
    const depth = scatter(i + 301);
    const y = top + depth * (bottom - top);
    const size = 5 + depth * 6;
    if (i % 3 === 0) {
      const petals = ['#ffffff', '#ffe27a', '#ffb7d0'][(i / 3) % 3];
      return circle(x, y, size * 0.62, { fill: petals, opacity: 0.9 }) + circle(x, y, size * 0.24, { fill: '#f2a531' });
    }
    const blades = `M${x - size} ${y} q${size * 0.3} ${-size} ${-size * 0.2} ${-size * 1.6} M${x} ${y} v${-size * 2} M${x + size} ${y} q${-size * 0.3} ${-size} ${size * 0.2} ${-size * 1.6}`;
    return path(blades, { stroke: '#4f9c45', width: 2.4, opacity: 0.32 });
  }).join('');
}

/** The main screen: sky above, a meadow with a clearing in the middle, calm ground below. */
export function meadow(): Drawing {
  const body = [
    sky([
      ['#58b4ee', 0],
      ['#8fd2f6', 0.22],
      ['#d5f0fb', 0.36],
      ['#d5f0fb', 1],
    ]),
    sun(690, 250, 260, '#fff6cf'),
    clouds([
      [1, 150, 250, 1.05, 0.95],
      [2, 742, 190, 1.1, 0.9],
      [2, 430, 330, 0.75, 0.7],
      [1, 880, 400, 0.8, 0.75],
    ]),
    hill({ ridge: [500, 420, 490, 400, 480, 430, 510], colours: ['#a9d3ea', ['#c6e6ee', 0.12], '#c6e6ee'] }),
    hill({
      ridge: [520, 500, 545, 505, 500, 540, 515],
      colours: ['#9fd3a0', ['#8cc98b', 0.1], '#8cc98b'],
      rim: '#d2f0c4',
    }),
    // Below the tiles of low screens, among which it would look like one more.
    place(emoji('castle', { size: 126 }), { x: 622, y: 532, opacity: 0.6 }),
    plant([
      { name: 'evergreen-tree', x: 74, y: 560, size: 92, opacity: 0.9 },
      { name: 'evergreen-tree', x: 136, y: 572, size: 74, opacity: 0.9 },
      { name: 'evergreen-tree', x: 838, y: 572, size: 96, opacity: 0.9 },
      { name: 'deciduous-tree', x: 768, y: 580, size: 78, opacity: 0.9 },
    ]),
    hill({
      ridge: [590, 575, 602, 612, 600, 574, 596],
      colours: ['#a4de72', ['#8bd062', 0.12], ['#7cc559', 0.5], '#6fb951'],
      rim: '#d8f6a9',
    }),
    ellipse(450, 716, 330, 74, { fill: '#b5e784', opacity: 0.75, filter: blur(14) }),
    trail(
      'M392 606 Q470 628 430 660 Q350 700 452 730 Q640 770 520 880 Q420 960 560 1100 L300 1100 Q250 960 330 880 Q420 800 300 740 Q230 700 352 652 Q420 628 376 606 Z',
    ),
    plant([
      { name: 'deciduous-tree', x: 62, y: 700, size: 190 },
      { name: 'deciduous-tree', x: 850, y: 690, size: 176, mirror: true },
      { name: 'rock', x: 170, y: 716, size: 46 },
      { name: 'mushroom', x: 752, y: 720, size: 38 },
    ]),
    strew(640, 1640, 150),
  ];
  return drawing(WIDTH, HEIGHT, body.join(''), { scale: SCALE });
}

/** The login screen: a castle above the clouds at sunrise, room for the title above and for buttons below. */
export function castleAtSunrise(): Drawing {
  const body = [
    sky([
      ['#5a7fd0', 0],
      ['#a3a8e6', 0.22],
      ['#f3bfd0', 0.38],
      ['#ffd9ad', 0.5],
      ['#ffe9c9', 1],
    ]),
    sun(450, 780, 560, '#fff6d2'),
    clouds([
      [1, 140, 450, 1.1, 0.8],
      [2, 770, 370, 1.2, 0.75],
      [2, 90, 660, 0.9, 0.65],
      [1, 840, 640, 1, 0.75],
    ]),
    hill({ ridge: [880, 760, 850, 720, 850, 780, 900], colours: ['#b9a9da', ['#eecbd4', 0.2], '#eecbd4'] }),
    place(emoji('castle', { size: 420 }), { x: 450, y: 668 }),
    hill({
      ridge: [980, 950, 880, 838, 878, 945, 990],
      colours: ['#a5cf86', ['#7db87c', 0.16], '#7db87c'],
      rim: '#fff2c4',
    }),
    plant([
      { name: 'evergreen-tree', x: 232, y: 904, size: 104 },
      { name: 'evergreen-tree', x: 298, y: 884, size: 78 },
      { name: 'evergreen-tree', x: 690, y: 908, size: 112 },
      { name: 'deciduous-tree', x: 616, y: 886, size: 84 },
    ]),
    clouds([
      [1, 60, 985, 1.1, 0.9],
      [2, 250, 1010, 1, 0.8],
      [1, 850, 995, 1.2, 0.9],
      [2, 690, 1022, 0.9, 0.75],
    ]),
    hill({
      ridge: [1050, 1030, 1010, 1032, 1006, 1034, 1060],
      colours: ['#b0e57c', ['#86cb60', 0.12], '#56a14e'],
      rim: '#edfcc2',
    }),
    trail(
      'M440 1012 Q520 1050 430 1100 Q300 1170 470 1260 Q640 1360 520 1650 L250 1650 Q330 1370 250 1270 Q160 1160 350 1090 Q450 1050 412 1012 Z',
    ),
    strew(1080, 1640, 110),
    plant([
      { name: 'deciduous-tree', x: 84, y: 1170, size: 210 },
      { name: 'deciduous-tree', x: 822, y: 1186, size: 230, mirror: true },
      { name: 'tulip', x: 196, y: 1200, size: 52 },
      { name: 'sunflower', x: 706, y: 1222, size: 62 },
      { name: 'rock', x: 640, y: 1130, size: 44 },
    ]),
  ];
  return drawing(WIDTH, HEIGHT, body.join(''), { scale: SCALE });
}

/** Quiet ground behind full pages. */
export function quietGround(): Drawing {
  const lozenge = (x: number, y: number, r: number) => `M${x} ${y - r} L${x + r} ${y} L${x} ${y + r} L${x - r} ${y} Z`;
  const rows = Array.from({ length: 23 }, (_, row) =>
    Array.from({ length: 8 }, (_, column) => lozenge(column * 128 + (row % 2) * 64, row * 74, 26)).join(''),
  );
  const body = [
    sky(['#7fb7c9', '#5d97b1', '#47799a']),
    path(rows.join(''), { fill: '#ffffff', opacity: 0.07 }),
    ellipse(450, 300, 620, 420, {
      fill: radial([
        ['#ffffff', 0, 0.3],
        ['#ffffff', 1, 0],
      ]),
    }),
  ];
  return drawing(WIDTH, HEIGHT, body.join(''), { scale: 0.6 });
}
