import {
  clouds,
  drawing,
  ellipse,
  emoji,
  glow,
  hill,
  keys,
  linear,
  motion,
  type Part,
  type Pose,
  type Puppet,
  path,
  place,
  plant,
  puppet,
  rect,
  type Stops,
  sky,
  sun,
  wave,
} from '../../../../tools/art';

// Backgrounds hang by their middle. The far shore lies a little above it; all below is water.

export const WIDTH = 900;
export const HEIGHT = 1650;
export const SHORE = 660;

/** From the far shore to the angler's feet, with light that lies on it in stripes. */
export function water(colours: Stops, light: string): string {
  const stripes = Array.from({ length: 26 }, (_, i) => {
    const y = SHORE + 26 + i * i * 1.3;
    const x = (i * 271) % WIDTH;
    return ellipse(x, y, 60 + i * 5, 2 + i * 0.22, { fill: light, opacity: 0.1 + 0.2 * ((i * 7) % 5) * 0.2 });
  });
  return [
    rect(0, SHORE, WIDTH, HEIGHT - SHORE, 0, { fill: linear(colours) }),
    rect(0, SHORE, WIDTH, 60, 0, {
      fill: linear([
        [light, 0, 0.5],
        [light, 1, 0],
      ]),
    }),
    ...stripes,
  ].join('');
}

/** Planks from the lower edge into the water. */
export function jetty(wood: string, dark: string): string {
  const planks = Array.from({ length: 9 }, (_, i) => {
    const y = 1260 + i * 46;
    const half = 150 + i * 22;
    return path(`M${660 - half} ${y} H${660 + half} L${660 + half + 20} ${y + 40} H${660 - half - 20} Z`, {
      fill: linear([wood, dark]),
    });
  });
  const posts = [
    [520, 1250],
    [800, 1250],
  ].map(([x, y]) => rect(x - 13, y - 46, 26, 120, 10, { fill: linear([wood, dark]) }));
  return [ellipse(660, 1300, 230, 30, { fill: '#0d2c3a', opacity: 0.25 }), ...posts, ...planks].join('');
}

function reeds(places: [x: number, y: number, height: number][], colours: [stem: string, head: string]): string {
  return places
    .flatMap(([x, y, height]) =>
      [-2, -1, 0, 1, 2].map((i) => {
        const top = y - height * (1 - Math.abs(i) * 0.12);
        const lean = i * height * 0.12;
        const stem = path(`M${x + i * 9} ${y} Q${x + i * 9} ${(y + top) / 2} ${x + i * 9 + lean} ${top}`, {
          stroke: colours[0],
          width: 5,
        });
        if (i % 2) return stem;
        return stem + rect(x + i * 9 + lean - 6, top - 22, 12, 40, 6, { fill: colours[1] });
      }),
    )
    .join('');
}

const village = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#6fc3f2', ['#a9def8', 0.25], ['#e6f7fb', 0.4], '#e6f7fb']),
    sun(700, 300, 240, '#fff6cf'),
    clouds([
      [1, 190, 300, 1.1, 0.95],
      [2, 560, 210, 0.9, 0.8],
      [2, 800, 420, 0.7, 0.8],
    ]),
    hill({ ridge: [560, 500, 540, 490, 540, 520], colours: ['#a6d99a', ['#7cc07c', 0.4], '#7cc07c'], rim: '#d9f5b8' }),
    hill({ ridge: [600, 610, 580, 604, 586, 600], colours: ['#8fcf6a', ['#5fae55', 0.3], '#5fae55'], rim: '#d8f49a' }),
    plant([
      { name: 'deciduous-tree', x: 110, y: 636, size: 170 },
      { name: 'hut', x: 300, y: 640, size: 130 },
      { name: 'deciduous-tree', x: 420, y: 626, size: 110 },
      { name: 'deciduous-tree', x: 800, y: 640, size: 190 },
      { name: 'sunflower', x: 600, y: 648, size: 54 },
      { name: 'tulip', x: 655, y: 650, size: 44 },
    ]),
    water(['#9fe0dc', ['#5fbfd0', 0.2], ['#3b9cc0', 0.5], '#2a7aa6'], '#ffffff'),
    reeds(
      [
        [60, 720, 120],
        [860, 740, 140],
      ],
      ['#5f9a48', '#8a5a34'],
    ),
    jetty('#c99a62', '#95683c'),
  ].join(''),
  { scale: 1 },
);

const reedBend = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#f7a65e', ['#fbc987', 0.22], ['#fdeecb', 0.4], '#fdeecb']),
    sun(260, 520, 330, '#fff2c0'),
    clouds([
      [2, 620, 260, 1, 0.55],
      [1, 800, 380, 0.8, 0.5],
    ]),
    hill({ ridge: [580, 540, 560, 530, 556, 540], colours: ['#c99a6a', ['#a97f58', 0.4], '#a97f58'] }),
    hill({ ridge: [620, 606, 622, 600, 616, 604], colours: ['#c8b255', ['#98913f', 0.3], '#98913f'], rim: '#ffe9a0' }),
    plant([
      { name: 'evergreen-tree', x: 700, y: 634, size: 130 },
      { name: 'evergreen-tree', x: 770, y: 640, size: 160 },
      { name: 'sheaf-of-rice', x: 470, y: 646, size: 70 },
      { name: 'duck', x: 560, y: 652, size: 54 },
    ]),
    water(['#f6cf96', ['#d9a98a', 0.14], ['#7d93a8', 0.45], '#47708f'], '#fff3cf'),
    reeds(
      [
        [40, 760, 220],
        [130, 730, 180],
        [230, 706, 120],
        [650, 702, 110],
        [790, 730, 190],
        [868, 770, 240],
      ],
      ['#8d8a3e', '#7a4a2c'],
    ),
    jetty('#b9854f', '#7f5533'),
  ].join(''),
  { scale: 1 },
);

const moonlit = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#1d1f52', ['#37397f', 0.2], ['#7a6fb8', 0.4], '#7a6fb8']),
    ...Array.from({ length: 46 }, (_, i) =>
      ellipse((i * 197) % WIDTH, 40 + ((i * 131) % 470), 1.5 + (i % 3), 1.5 + (i % 3), {
        fill: '#fff6d8',
        opacity: 0.4 + (i % 4) * 0.15,
      }),
    ),
    place(glow(520, '#fff1c4'), { x: 450, y: 330 }),
    place(emoji('full-moon', { size: 170 }), { x: 450, y: 330 }),
    hill({ ridge: [540, 470, 530, 560, 480, 540], colours: ['#4a4a92', ['#34346f', 0.4], '#34346f'] }),
    hill({ ridge: [610, 600, 616, 604, 612, 600], colours: ['#2b2d62', '#24264f'] }),
    ...[92, 150, 210, 270, 640, 700, 760, 800].map((x, i) =>
      place(emoji('evergreen-tree', { size: 150 + 34 * (i % 3), tint: '#2c3a6e' }), { x, y: 575 - 8 * (i % 3) }),
    ),
    place(emoji('red-paper-lantern', { size: 64 }), { x: 345, y: 610 }),
    place(emoji('red-paper-lantern', { size: 54 }), { x: 566, y: 614 }),
    water(['#8f86c9', ['#5a58a6', 0.16], ['#34387f', 0.5], '#20245c'], '#cfc8ff'),
    ...Array.from({ length: 9 }, (_, i) =>
      ellipse(450 + (i % 2 ? 12 : -10), SHORE + 30 + i * 34, 92 - i * 5, 8, {
        fill: '#fff1c4',
        opacity: 0.5 - i * 0.045,
      }),
    ),
    jetty('#6a5a86', '#41385f'),
  ].join(''),
  { scale: 1 },
);

const coral = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#38b6ef', ['#86dcf7', 0.25], ['#e4fbfb', 0.4], '#e4fbfb']),
    sun(170, 260, 280, '#fffbe0'),
    clouds([
      [1, 660, 290, 1.2, 0.95],
      [2, 330, 400, 0.8, 0.85],
    ]),
    rect(0, 590, WIDTH, 80, 0, { fill: linear(['#2fb7cf', '#5fdcd6']) }),
    place(emoji('sailboat', { size: 96 }), { x: 410, y: 570 }),
    hill({ ridge: [560, 600, 650, 664, 660, 662], colours: ['#ffe9b8', '#f1cf8c'], rim: '#fff9dd' }),
    hill({ ridge: [664, 662, 660, 640, 590, 560], colours: ['#ffe9b8', '#f1cf8c'], rim: '#fff9dd' }),
    plant([
      { name: 'palm-tree', x: 130, y: 640, size: 240 },
      { name: 'palm-tree', x: 760, y: 630, size: 260 },
      { name: 'hut', x: 690, y: 652, size: 110 },
      { name: 'spiral-shell', x: 250, y: 664, size: 44 },
    ]),
    water(['#b6f5e4', ['#5fe0d6', 0.16], ['#25b5cf', 0.5], '#1480b4'], '#ffffff'),
    jetty('#e2bd83', '#b08a55'),
  ].join(''),
  { scale: 1 },
);

const glacier = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#7fb4e8', ['#cfe8fb', 0.35], '#f2fbff']),
    hill({ ridge: [560, 420, 540, 380, 520, 440], colours: ['#ffffff', ['#b9dcf2', 0.4], '#b9dcf2'] }),
    hill({ ridge: [640, 600, 630, 590, 640, 610], colours: ['#f4fcff', ['#cfe9f7', 0.3], '#cfe9f7'] }),
    plant([
      { name: 'evergreen-tree', x: 250, y: 650, size: 130 },
      { name: 'penguin', x: 480, y: 660, size: 90 },
    ]),
    water(['#d9f3fb', ['#9fd4ec', 0.3], '#6fb2d8'], '#ffffff'),
  ].join(''),
  { scale: 1 },
);

const PONDS = [village, reedBend, moonlit, coral, glacier];

// ---- What moves on the water

/** A short wave that catches the light. */
const glint = drawing(
  120,
  24,
  path('M4 14 Q30 2 60 12 T116 10 Q88 22 60 17 T4 14 Z', { fill: '#ffffff', opacity: 0.85 }),
  { scale: 1 },
);
/** Something swims down there. */
const shadow = drawing(
  130,
  56,
  path('M4 28 Q34 -2 84 20 L122 4 Q110 28 122 52 L84 36 Q34 58 4 28 Z', { fill: '#0b2b44', opacity: 0.5 }),
  { scale: 1 },
);

export interface Life {
  /** What floats there: emoji, place from the screen's middle, size. */
  floats: [name: string, x: number, y: number, size: number][];
  tint: string;
}

const LIVES: Life[] = [
  {
    floats: [
      ['lotus', -250, 60, 74],
      ['lotus', -190, -150, 92],
      ['duck', 236, 96, 70],
    ],
    tint: '#ffffff',
  },
  {
    floats: [
      ['fallen-leaf', -230, 30, 60],
      ['fallen-leaf', 200, -90, 72],
      ['duck', 120, 118, 58],
    ],
    tint: '#fff0c4',
  },
  {
    floats: [
      ['candle', -236, 70, 56],
      ['lotus', 226, 30, 76],
      ['lotus', -210, -180, 92],
    ],
    tint: '#e4dcff',
  },
  {
    floats: [
      ['ring-buoy', 232, 60, 70],
      ['dolphin', -220, 108, 86],
    ],
    tint: '#ffffff',
  },
];

const GLINTS = 14;

/** What floats on the water of a ground, as pictures that begin with its name. */
export const floatPictures = ({ floats }: Life, name: string) =>
  Object.fromEntries(floats.map(([picture, , , size], i) => [`${name}_${i}`, emoji(picture, { size })]));

/** The water of a ground; its origin is the screen's middle. */
export function waterPuppet({ floats, tint }: Life, ground: string): Puppet {
  const parts: Record<string, Part> = {};
  const poses: Record<string, Pose> = {};
  for (const [index, side] of [1, -1].entries()) {
    const name = `shadow${index}`;
    parts[name] = { picture: 'fish_shadow', at: [0, index ? -190 : -60], opacity: 0, scale: index ? 1.1 : 0.8 };
    const start = index ? 0.5 : 0;
    poses[name] = {
      x: keys([start, -330 * side, 'linear'], [start + 0.45, 330 * side, 'linear']),
      y: wave(16, 0.1, 3),
      width: () => -side,
      fade: keys([start, 0], [start + 0.08, 0.75], [start + 0.36, 0.75], [start + 0.45, 0]),
    };
  }
  for (let i = 0; i < GLINTS; i++) {
    const name = `glint${i}`;
    // Nearer ones are larger and further apart.
    const depth = i / GLINTS;
    parts[name] = {
      picture: 'fish_glint',
      at: [((i * 223) % 760) - 380, 130 - depth * depth * 520 - i * 4],
      scale: 0.45 + depth * 0.9,
      tint,
      opacity: 0,
    };
    const late = (i * 0.37) % 1;
    poses[name] = {
      x: wave(26, late),
      fade: (time) => Math.max(0, wave(0.75, late, 2)(time)),
    };
  }
  for (const [index, [, x, y]] of floats.entries()) {
    const name = `float${index}`;
    parts[name] = { picture: `${ground}_${index}`, at: [x, y] };
    poses[name] = { x: wave(9, index * 0.3), y: wave(4, index * 0.23, 3), turn: wave(4, index * 0.4, 2) };
  }
  return puppet({ parts, motions: { stand: motion(9, poses) } });
}

/** For each ground that can be fished in: its background, and its water with what floats on it. */
export const waters = LIVES.map((life, index) => ({
  pictures: {
    [`fish_bg_${index + 1}`]: PONDS[index],
    ...floatPictures(life, `fish_pond${index + 1}`),
  },
  skeletons: { [`spine/fish_water_${index + 1}`]: waterPuppet(life, `fish_pond${index + 1}`) },
}));

/** A ground that nobody can fish in yet. */
export const glacierPicture = { fish_bg_5: glacier };

export const waterPictures = { fish_glint: glint, fish_shadow: shadow };
