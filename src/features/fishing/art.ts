import {
  art,
  circle,
  clip,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  note,
  path,
  rect,
  rimmed,
  run,
  sound,
} from '../../../tools/art';
import { fishFigure, fishPictures } from './drawings/fish';
import { glacierPicture, waterPictures, waters } from './drawings/ponds';
import { catchLight, rod, struggle, tackle, tacklePictures, unlocking } from './drawings/tackle';
import { FISH_KINDS } from './kinds';

const figures = FISH_KINDS.filter(({ type }) => type !== 5);

/** From white to orange, as the qualities of items. */
const HUES = ['#b9c0c9', '#6cc24a', '#4a9be8', '#a765e0', '#f2c230', '#f07a2e'];
const inQualities = (name: string, draw: (colour: string) => Drawing) =>
  Object.fromEntries(HUES.map((colour, index) => [`${name}_${index + 1}`, draw(colour)]));
const tinted = (picture: string, size?: number) => (tint: string) => emoji(picture, { tint, ...(size && { size }) });

/** A round float with a stick, white below. */
const bobber = (size: number) => (colour: string) => {
  const [x, y, r] = [48, 54, 27];
  const ball = [
    rect(0, 0, 96, 96, 0, { fill: linear(['#ffffff', '#d5dce6']) }),
    rect(0, 0, 96, y, 0, { fill: colour }),
    rect(0, y - 3, 96, 6, 0, { fill: '#ffffff', opacity: 0.75 }),
  ];
  const body = [
    path(`M${x} 6 V92`, { stroke: '#6b4a30', width: 6 }),
    circle(x, 8, 6, { fill: colour }),
    group(ball.join(''), { clip: clip(circle(x, y, r, { fill: '#000000' })) }),
    circle(x, y, r, { stroke: '#2b2a3a', width: 2.5, opacity: 0.35 }),
    ellipse(x - 9, y - 13, 8, 5, { fill: '#ffffff', opacity: 0.6 }),
  ];
  return drawing(size, size, group(body.join(''), { transform: `scale(${size / 96})` }));
};

export default [
  art(Object.assign({}, ...FISH_KINDS.map(fishPictures)), {
    skeletons: Object.fromEntries(figures.map((kind) => [`spine/fish_${kind.id}`, fishFigure(kind)])),
  }),
  art({
    fish_bait_1: emoji('cookie'),
    fish_bait_2: emoji('worm'),
    fish_bait_3: emoji('shrimp'),
    fish_bait_4: emoji('glowing-star', { hue: 150 }),
    // On tiles of the same colour.
    ...inQualities('fish_rod', () => rimmed(emoji('fishing-pole'))),
    ...inQualities('fish_hook', () => rimmed(emoji('hook'))),
    ...inQualities('fish_wire', () => rimmed(emoji('thread'))),
    ...inQualities('fish_float', (colour) => rimmed(bobber(96)(colour))),
  }),
  // Each ground travels when somebody first fishes there.
  ...waters.map(({ pictures, skeletons }) => art({ ...pictures, ...waterPictures }, { skeletons })),
  art(glacierPicture),
  art(
    { ...Object.assign({}, ...HUES.map((colour, index) => rod(index + 1, colour))), ...tacklePictures },
    {
      skeletons: {
        ...Object.fromEntries(HUES.map((_, index) => [`spine/se_fishing_0${index + 1}`, tackle(index + 1)])),
        'spine/fish_struggle': struggle,
        'spine/fish_light': catchLight,
        'spine/fish_unlocking': unlocking,
      },
      sounds: {
        fish_cast: sound(
          note('air', 'A4', 0.35, { volume: 0.4, bend: 2.2 }),
          note('knock', 'C6', 0.05, { at: 0.3, volume: 0.1 }),
        ),
        fish_plop: sound(
          note('knock', 'E4', 0.16, { volume: 0.45, bend: 2.4 }),
          note('air', 'C6', 0.25, { at: 0.04, volume: 0.14 }),
        ),
        fish_bite: sound(
          note('knock', 'A4', 0.1, { volume: 0.4, bend: 0.6 }),
          note('knock', 'E4', 0.12, { at: 0.14, volume: 0.45, bend: 0.6 }),
          note('air', 'G5', 0.5, { at: 0.1, volume: 0.2 }),
        ),
        fish_snap: sound(
          note('harp', 'C3', 0.2, { volume: 0.5 }),
          note('air', 'C6', 0.3, { at: 0.05, volume: 0.25, bend: 0.5 }),
        ),
        fish_catch: sound(
          ...run('marimba', 'C5 E5 G5 C6', 0.08, 0.4, { volume: 0.35 }),
          note('air', 'E6', 0.4, { volume: 0.12 }),
        ),
        fish_sold: sound(...run('bell', 'E6 B6', 0.07, 0.35, { volume: 0.16 })),
        fish_opened: sound(...run('harp', 'G4 C5 E5 G5 C6', 0.07, 0.6, { at: 0.7, volume: 0.3 })),
      },
    },
  ),
  art({
    fish_tile_box: emoji('tropical-fish'),
    fish_tile_atlas: emoji('open-book'),
    fish_tile_auto: emoji('fishing-pole', { mirror: true }),
    fish_tile_banquet: emoji('pot-of-food'),
    fish_card: emoji('fishing-pole', { size: 140 }),
  }),
  art({
    ...inQualities('fish_line_hook', tinted('hook', 40)),
    ...inQualities('fish_line_float', bobber(56)),
  }),
];
