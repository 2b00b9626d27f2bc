// What hangs in the local server's gallery, in the place of the players' own pictures.
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { clouds, drawing, emoji, hill, place, plant, sun } from '../../../tools/art';
import { render } from '../../../tools/art/render';
import { linear, rect, type Stops } from '../../../tools/art/svg';

const WIDTH = 900;
const HEIGHT = 660;

interface Painting {
  sky: Stops;
  far: Stops;
  near: Stops;
  light?: [x: number, y: number, radius: number, colour: string];
  hasClouds?: boolean;
  /** What hangs in the air: an emoji, its middle, its size. */
  air?: [name: string, x: number, y: number, size: number][];
  /** What stands on the ground: an emoji, its foot, its size. */
  ground: [name: string, x: number, y: number, size: number][];
}

const PAINTINGS: Record<string, Painting> = {
  harbour: {
    sky: ['#ff9e7a', '#ffd9a0', '#fff0c9'],
    far: ['#5aa6c4', '#3b83a8'],
    near: ['#3f93b5', '#256a90'],
    light: [450, 330, 300, '#fff3c2'],
    ground: [
      ['sailboat', 250, 520, 250],
      ['sailboat', 560, 430, 120],
      ['fishing-pole', 800, 640, 200],
    ],
    air: [['dove', 700, 170, 90]],
  },
  castle: {
    sky: ['#7fb6f0', '#d9f0fb'],
    far: ['#a9d58c', '#7cb96a'],
    near: ['#8bd062', '#56a14e'],
    hasClouds: true,
    ground: [
      ['castle', 470, 470, 330],
      ['deciduous-tree', 130, 580, 240],
      ['horse', 690, 600, 170],
    ],
  },
  night: {
    sky: ['#14224f', '#3c3f88', '#7d62a8'],
    far: ['#2d3a6e', '#202a55'],
    near: ['#26345f', '#18213f'],
    light: [690, 150, 240, '#fdf6c9'],
    ground: [
      ['house-with-garden', 300, 560, 230],
      ['cat', 640, 610, 170],
      ['evergreen-tree', 780, 560, 220],
    ],
    air: [
      ['crescent-moon', 690, 150, 130],
      ['star', 160, 110, 44],
      ['star', 400, 190, 30],
      ['star', 520, 70, 36],
    ],
  },
  picnic: {
    sky: ['#9fdcf6', '#eafaf0'],
    far: ['#c4e58c', '#9ccf68'],
    near: ['#a4de72', '#6fb951'],
    hasClouds: true,
    ground: [
      ['deciduous-tree', 650, 560, 420],
      ['basket', 330, 610, 160],
      ['shortcake', 480, 620, 120],
      ['sunflower', 120, 620, 150],
    ],
  },
  dragon: {
    sky: ['#4b1d3f', '#b8433f', '#f6a04d'],
    far: ['#6b3040', '#43202f'],
    near: ['#55303a', '#2c1a24'],
    light: [450, 420, 360, '#ffd27a'],
    ground: [
      ['dragon', 450, 540, 380],
      ['gem-stone', 180, 620, 110],
      ['crown', 740, 620, 120],
    ],
  },
  island: {
    sky: ['#35b6e8', '#bdf0f5'],
    far: ['#38a5c7', '#2a86b0'],
    near: ['#f6dfa0', '#e2bd72'],
    light: [160, 130, 220, '#fffbe0'],
    ground: [
      ['palm-tree', 620, 580, 380],
      ['turtle', 320, 620, 150],
      ['spiral-shell', 800, 630, 90],
    ],
  },
  winter: {
    sky: ['#8fb4dc', '#e6f0fb'],
    far: ['#dfeaf7', '#c0d3ea'],
    near: ['#ffffff', '#d5e4f5'],
    ground: [
      ['evergreen-tree', 180, 540, 290],
      ['snowman', 520, 600, 260],
      ['evergreen-tree', 770, 560, 230],
    ],
    air: [
      ['snowflake', 350, 130, 60],
      ['snowflake', 640, 90, 44],
      ['snowflake', 90, 100, 40],
    ],
  },
  balloons: {
    sky: ['#6f8df0', '#f6b7c9', '#ffe3b5'],
    far: ['#b8a0d8', '#9079bb'],
    near: ['#8fc97a', '#5d9f55'],
    hasClouds: true,
    ground: [
      ['ewe', 680, 610, 130],
      ['deciduous-tree', 130, 600, 230],
    ],
    air: [
      ['balloon', 270, 250, 260],
      ['balloon', 560, 170, 160],
      ['balloon', 760, 320, 110],
    ],
  },
};

/** A JPEG, as players' pictures are. */
export async function paint(file: string): Promise<Uint8Array> {
  const { sky, far, near, light, hasClouds, air = [], ground } = PAINTINGS[file.replace('.jpg', '')];
  const body = [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(sky) }),
    light ? sun(...light) : '',
    hasClouds
      ? clouds([
          [1, 170, 130, 1, 0.9],
          [2, 720, 90, 1.1, 0.85],
        ])
      : '',
    hill({ ridge: [430, 380, 420, 370, 430], colours: far }),
    hill({ ridge: [520, 500, 530, 505, 520], colours: near }),
    ...air.map(([name, x, y, size]) => place(emoji(name, { size }), { x, y })),
    plant(ground.map(([name, x, y, size]) => ({ name, x, y, size }))),
  ];
  // At other scales the renderer breaks off at some emoji.
  const picture = await loadImage(await render(drawing(WIDTH, HEIGHT, body.join(''), { scale: 1 })));
  const canvas = createCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  return canvas.toBuffer('image/jpeg');
}
