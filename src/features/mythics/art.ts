import {
  art,
  burst,
  circle,
  clip,
  compose,
  type Drawing,
  drawing,
  emoji,
  glow,
  group,
  linear,
  note,
  path,
  place,
  radial,
  rect,
  run,
  shade,
  sound,
  spark,
  star,
} from '../../../tools/art';
import { MYTHICS } from './kinds';

const DISC = 112;
const MIDDLE = DISC / 2;

/** A stone disc with a bright inside: a tile of the board. */
function disc(colour: string, parts: string[] = []): Drawing {
  return drawing(
    DISC,
    DISC,
    [
      circle(MIDDLE, MIDDLE + 2, 53, { fill: '#120b2e', opacity: 0.5 }),
      circle(MIDDLE, MIDDLE, 52, { fill: shade(colour, -0.6) }),
      circle(MIDDLE, MIDDLE, 50, { fill: linear(['#fff6d8', '#e8c98a', '#a97b3a']) }),
      circle(MIDDLE, MIDDLE, 44, { fill: shade(colour, -0.5) }),
      circle(MIDDLE, MIDDLE, 42, { fill: radial([shade(colour, 0.55), [colour, 0.65], [shade(colour, -0.35), 1]]) }),
      path('M22 44 A38 38 0 0 1 90 44 A46 46 0 0 0 22 44 Z', { fill: '#ffffff', opacity: 0.35 }),
      ...parts,
    ].join(''),
  );
}

/** As many stars as the light goes on to. */
function stars(count: number): string[] {
  const radius = count === 2 ? 17 : 21;
  return Array.from({ length: count }, (_, index) => {
    const turn = ((index * 360) / count - 90 + (count === 2 ? 90 : 0)) * (Math.PI / 180);
    const [x, y] = [MIDDLE + radius * Math.cos(turn), MIDDLE + radius * Math.sin(turn)];
    return place(star(40, 'gold'), { x, y, scale: count < 4 ? 0.9 : 0.68 });
  });
}

// ---- The night above the board

const SIZE = { width: 686, height: 708 };
const PITCH = { x: 132, y: 136 };

/** The middle of a place on the board: the light goes back and forth, line by line. */
function placeOf(index: number) {
  const row = Math.floor(index / 5);
  const column = row % 2 ? 4 - (index % 5) : index % 5;
  return { x: SIZE.width / 2 + (column - 2) * PITCH.x, y: SIZE.height / 2 + (row - 2) * PITCH.y };
}

/** The sky, as high as the screen has room for it. */
function night(): Drawing {
  const { width, height } = SIZE;
  const lights = Array.from({ length: 90 }, (_, index) => {
    const x = (index * 197.3) % width;
    const y = (index * 331.7 + index * index * 3.1) % height;
    return circle(x, y, 1 + (index % 3) * 0.8, { fill: '#fff4cf', opacity: 0.3 + (index % 4) * 0.15 });
  });
  const haze = (x: number, y: number, r: number, colour: string, opacity: number) =>
    circle(x, y, r, {
      fill: radial([
        [colour, 0, opacity],
        [colour, 0.35, opacity * 0.6],
        [colour, 0.7, opacity * 0.15],
        [colour, 1, 0],
      ]),
    });
  const inside = clip(rect(0, 0, width, height, 26, { fill: '#ffffff' }));
  return drawing(
    width,
    height,
    [
      rect(0, 0, width, height, 26, { fill: linear(['#2a2463', '#46358c', '#7a4f9e']) }),
      group(haze(520, 140, 420, '#a58cf0', 0.5) + haze(130, 560, 420, '#5fb5e8', 0.36), { clip: inside }),
      ...lights,
      rect(3, 3, width - 6, height - 6, 24, { stroke: '#6b4a1f', width: 6 }),
      rect(6, 6, width - 12, height - 12, 21, { stroke: '#ffdf95', width: 2, opacity: 0.7 }),
    ].join(''),
    { scale: 1.3, sliced: 32 },
  );
}

/** The road that the light takes from tile to tile. */
function road(): Drawing {
  const way = Array.from({ length: 25 }, (_, index) => placeOf(index))
    .map(({ x, y }, index) => `${index ? 'L' : 'M'}${x} ${y}`)
    .join(' ');
  return drawing(
    SIZE.width,
    SIZE.height,
    path(way, { stroke: '#ffe9a8', width: 26, opacity: 0.14 }) +
      path(way, { stroke: '#fff3c4', width: 5, opacity: 0.55, more: 'stroke-dasharray="2 14"' }),
    { scale: 1 },
  );
}

/** The light that runs over the tiles. */
const halo = drawing(
  150,
  150,
  [
    circle(75, 75, 74, {
      fill: radial([
        ['#fff8d0', 0, 0.1],
        ['#ffe680', 0.55, 0.65],
        ['#ffd23e', 0.72, 0.85],
        ['#ffb300', 1, 0],
      ]),
    }),
    circle(75, 75, 54, { stroke: '#fffbe6', width: 6 }),
  ].join(''),
);

export default [
  // The worn one shows on the main screen, and in other players' profiles.
  art(Object.fromEntries(MYTHICS.map(({ emoji: name }, index) => [`mythic_${index + 1}`, emoji(name)]))),

  art(
    {
      shenqi_quality_2: disc('#4fb54a'),
      shenqi_quality_3: disc('#3d8fe6'),
      shenqi_quality_6: disc('#f28a24'),
      icon_MoreMathicsEnergy: disc('#9a62e0'),
      ...Object.fromEntries(
        [2, 3, 4, 5, 6].map((times) => [`icon_shenqi_${times}`, disc(times < 5 ? '#5b4aa8' : '#8d3f96', stars(times))]),
      ),
      Goods_MathicsEnergy: emoji('fountain', { size: 72 }),
      Goods_MathicsFragment: emoji('puzzle-piece', { size: 66, hue: 300 }),
      mythic_spark: spark(26),
      mythic_light: glow(90, '#ffe9a0'),
      mythic_night: night(),
      mythic_road: road(),
      mythic_halo: halo,
      mythic_stop: compose(150, 150, [
        place(glow(150, '#ffe27a'), { x: 75, y: 75 }),
        circle(75, 75, 58, { stroke: '#a35c08', width: 9 }),
        circle(75, 75, 58, { stroke: linear(['#fff3b0', '#ffc62e', '#f39a17']), width: 6 }),
      ]),
    },
    {
      skeletons: { 'effect/mythic_burst': burst('mythic_light', 'mythic_spark', 160) },
      sounds: {
        mythic_step: sound(note('marimba', 'E5', 0.18, { volume: 0.16 })),
        mythic_won: sound(
          ...run('bell', 'E5 B5 E6', 0.08, 0.7, { volume: 0.2 }),
          note('harp', 'G5', 0.6, { volume: 0.2 }),
        ),
        mythic_levelUp: sound(
          ...run('harp', 'C5 E5 G5 C6', 0.07, 0.5, { volume: 0.26 }),
          note('bell', 'E6', 0.9, { at: 0.28, volume: 0.16 }),
        ),
      },
    },
  ),
];
