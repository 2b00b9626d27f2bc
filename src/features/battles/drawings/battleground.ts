import {
  blur,
  circle,
  clouds,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  hill,
  linear,
  place,
  plant,
  radial,
  rect,
  sky,
  sun,
} from '../../../../tools/art';

const WIDTH = 900;
const HEIGHT = 1650;
/** Where the fighters stand, in the picture: from the upper row to the lower one. */
const FIELD = { top: 640, middle: 900 };

/** Cracks and pebbles, larger towards the viewer. */
function pebbles(): string {
  return Array.from({ length: 90 }, (_, i) => {
    const random = (seed: number) => Math.abs(Math.sin((i + 1) * seed) * 9973.13) % 1;
    const depth = random(3.17);
    const y = FIELD.top + 20 + depth * 620;
    const size = 2.5 + depth * 6;
    return ellipse(random(7.31) * WIDTH, y, size * 1.5, size * 0.8, {
      fill: i % 2 ? '#7a5138' : '#ffe3b0',
      opacity: 0.28,
    });
  }).join('');
}

/** Faces that are known by their outline. */
const CROWD = ['bear', 'rabbit-face', 'cat-face', 'wolf', 'mouse-face', 'fox', 'panda', 'monkey-face'];

/** Somebody who watches the fight, from behind, the last light on his ears. */
function spectator(i: number, x: number, y: number, size: number, colour: string): string {
  const outline = (silhouette: string) => emoji(CROWD[i % CROWD.length], { size, silhouette });
  const shoulders = ellipse(x, y + size * 0.82, size * 0.62, size * 0.5, { fill: colour });
  return (
    place(outline('#d98f6a'), { x, y: y - 3, opacity: 0.55 }) + shoulders + place(outline(colour), { x, y: y + 1 })
  );
}

/** A row of them, not quite as neat as soldiers. */
const row = (y: number, size: number, count: number, colour: string, from: number) =>
  Array.from({ length: count }, (_, i) => {
    const x = ((i + 0.5) * WIDTH) / count + 16 * Math.sin(i * 5.1 + from);
    return spectator(i * 3 + from, x, y + 14 * Math.sin(i * 2.7 + from), size, colour);
  }).join('');

/** An old arena at sundown: far mountains, ruins behind, a lit field in the middle, the crowd before it. */
export function battleground(): Drawing {
  const body = [
    sky([
      ['#2f3f8f', 0],
      ['#7a5bb5', 0.16],
      ['#f08a7a', 0.29],
      ['#ffd08a', 0.37],
      ['#ffd08a', 1],
    ]),
    sun(450, 520, 430, '#fff2c0'),
    circle(450, 500, 74, { fill: '#fff6d8', opacity: 0.9 }),
    clouds([
      [1, 150, 300, 1.1, 0.35],
      [2, 730, 240, 1.3, 0.32],
      [2, 330, 190, 0.9, 0.25],
      [1, 830, 400, 0.9, 0.4],
    ]),
    hill({
      ridge: [470, 380, 500, 560, 500, 360, 440],
      colours: ['#8f6bb0', ['#d99aa8', 0.14], '#d99aa8'],
      rim: '#ffc9a8',
    }),
    hill({
      ridge: [560, 500, 555, 590, 550, 505, 545],
      colours: ['#6d4f96', ['#a8688e', 0.12], '#a8688e'],
      rim: '#ffb08a',
    }),
    place(emoji('castle', { size: 190, tint: '#a56fa0' }), { x: 700, y: 492, opacity: 0.95 }),
    place(emoji('classical-building', { size: 150, tint: '#b8839a' }), { x: 190, y: 540, opacity: 0.95 }),
    plant([
      { name: 'evergreen-tree', x: 40, y: 622, size: 150 },
      { name: 'evergreen-tree', x: 116, y: 632, size: 112 },
      { name: 'evergreen-tree', x: 864, y: 626, size: 158 },
      { name: 'evergreen-tree', x: 786, y: 634, size: 108 },
      { name: 'deciduous-tree', x: 590, y: 626, size: 78 },
      { name: 'deciduous-tree', x: 312, y: 626, size: 84 },
    ]),
    hill({
      ridge: [628, 616, 624, 620, 626, 614, 630],
      colours: ['#e0b45e', ['#b9a04a', 0.06], ['#7c8a3e', 0.5], '#2f4a35'],
      rim: '#fff0b8',
    }),
    // The field: sand that many feet have trodden, light from behind.
    ellipse(450, FIELD.middle, 470, 290, { fill: '#5f7a38', opacity: 0.45, filter: blur(16) }),
    ellipse(450, FIELD.middle - 6, 428, 254, {
      fill: linear([
        ['#ffe2a0', 0],
        ['#eebb72', 0.5],
        ['#c98a52', 1],
      ]),
      filter: blur(5),
    }),
    ellipse(450, FIELD.middle - 30, 300, 160, { fill: '#fff0c4', opacity: 0.5, filter: blur(34) }),
    pebbles(),
    plant([
      { name: 'rock', x: 96, y: 742, size: 74 },
      { name: 'rock', x: 806, y: 752, size: 84, mirror: true },
      { name: 'triangular-flag', x: 142, y: 676, size: 84 },
      { name: 'triangular-flag', x: 758, y: 676, size: 84, mirror: true },
      { name: 'rock', x: 120, y: 1190, size: 64 },
      { name: 'rock', x: 770, y: 1206, size: 76, mirror: true },
    ]),
    rect(0, 0, WIDTH, HEIGHT, 0, {
      fill: linear([
        ['#1c2342', 0, 0.35],
        ['#1c2342', 0.2, 0],
        ['#1c2a2a', 0.74, 0],
        ['#14201f', 1, 0.75],
      ]),
    }),
    rect(0, 0, WIDTH, HEIGHT, 0, {
      fill: radial([
        ['#1a1430', 0, 0],
        ['#1a1430', 0.7, 0],
        ['#1a1430', 1, 0.35],
      ]),
    }),
    place(emoji('triangular-flag', { size: 150, silhouette: '#2a4436' }), { x: 250, y: 1330, angle: -8 }),
    place(emoji('triangular-flag', { size: 150, silhouette: '#2a4436' }), { x: 690, y: 1320, angle: 10, mirror: true }),
    row(1420, 120, 7, '#2a4436', 0),
    row(1515, 150, 6, '#1c3129', 4),
    row(1620, 180, 5, '#11201c', 2),
  ];
  return drawing(WIDTH, HEIGHT, body.join(''), { scale: 1.2 });
}
