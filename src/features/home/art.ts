import {
  art,
  closedChest,
  compose,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  fill,
  groundShadow,
  linear,
  note,
  path,
  place,
  rect,
  run,
  smoke,
  sound,
} from '../../../tools/art';
import { boostTicket, mythicTicket, reins } from '../../items/drawings';
import { jewels } from '../gems/drawings';
import { arena, post, sled } from './drawings/arena';
import { land } from './drawings/land';
import { worker, workerPictures } from './drawings/workers';

type Thing = [name: string, size: number, x: number, y: number, angle?: number];

const SIZE = 112;

/** Goods in a heap, the last one in front. */
const heap = (...things: Thing[]) =>
  compose(
    SIZE,
    SIZE,
    things.map(([name, size, x, y, angle]) => place(emoji(name, { size }), { x, y, angle })),
  );

/** A heap of what it brings, as players know it from their bags. */
const three = (...[left, right, front]: [Drawing, Drawing, Drawing]) =>
  compose(SIZE, SIZE, [
    place(left, { x: 34, y: 40, scale: 0.6 }),
    place(right, { x: 80, y: 42, scale: 0.6 }),
    place(front, { x: 57, y: 72, scale: 0.78 }),
  ]);
/** The same of what is too fine for three. */
const twoOf = (thing: Drawing) =>
  compose(SIZE, SIZE, [place(thing, { x: 42, y: 38, scale: 0.78 }), place(thing, { x: 62, y: 70, scale: 0.88 })]);

/** Trodden earth where a load lies. */
const patch = drawing(
  340,
  96,
  [
    ellipse(170, 50, 166, 44, { fill: '#6f9c3f', opacity: 0.5 }),
    ellipse(170, 46, 158, 40, { fill: linear(['#e9c88a', '#c99a58']) }),
    path('M40 44 Q90 22 160 28 T300 40', { stroke: '#f6dfae', width: 5, opacity: 0.6 }),
    ...[60, 104, 148, 205, 252, 290].map((x, i) =>
      ellipse(x, 52 + ((i * 13) % 18), 7, 3, { fill: '#a97a3e', opacity: 0.45 }),
    ),
  ].join(''),
);

/** A rope of two strands. */
const cord = drawing(
  300,
  12,
  [
    rect(0, 1, 300, 10, 4, { fill: linear(['#f0d097', '#b98343']) }),
    ...Array.from({ length: 30 }, (_, i) =>
      path(`M${i * 10 + 1} 10.5 Q${i * 10 + 6} 8 ${i * 10 + 9} 1.5`, { stroke: '#86582a', width: 1.8, opacity: 0.75 }),
    ),
  ].join(''),
);

export default [
  // Loads are shown anywhere: as items, in prompts and in lists.
  art({
    home_gold: heap(['coin', 44, 30, 76], ['coin', 44, 86, 80], ['money-bag', 84, 56, 50]),
    home_diamond: heap(['gem-stone', 46, 28, 78, -14], ['gem-stone', 46, 86, 80, 16], ['gem-stone', 72, 56, 48]),
    home_box: three(closedChest(), closedChest(), closedChest()),
    home_boost: twoOf(boostTicket()),
    home_gem: three(jewels.gem_big_red, jewels.gem_big_blue, jewels.gem_big_green),
    home_mythic: twoOf(mythicTicket()),
    home_reins: twoOf(reins()),
    home_food: heap(['ear-of-corn', 52, 34, 34, -18], ['baguette-bread', 58, 70, 32, 20], ['basket', 84, 56, 68]),
    home_timber: heap(['wood', 62, 56, 34], ['wood', 62, 32, 74], ['wood', 62, 80, 76]),
    home_stone: heap(['rock', 58, 36, 40], ['rock', 50, 82, 44], ['rock', 74, 58, 72]),
    home_lost: heap(['wrapped-gift', 54, 80, 40], ['luggage', 78, 48, 56], ['red-question-mark', 34, 88, 80]),
  }),

  art({
    home_land: land(),
    home_patch: patch,
    home_cord: cord,
    home_towards: emoji('dashing-away', { size: 48 }),
    home_lowMorale: emoji('downcast-face-with-sweat', { size: 64 }),
    home_log_new: emoji('sparkles', { size: 48 }),
    home_log_won: emoji('flexed-biceps', { size: 48 }),
    home_log_lost: emoji('crying-face', { size: 48 }),
    home_tile_log: emoji('scroll', { size: 80 }),
    home_tile_rob: emoji('ninja', { size: 80 }),
    home_tile_fields: emoji('counterclockwise-arrows-button', { size: 80 }),
    home_tile_train: emoji('bullseye', { size: 80 }),
    home_tile_map: emoji('ogre', { size: 80 }),
    home_tile_workers: emoji('construction-worker', { size: 80 }),
  }),

  art(
    {
      ...workerPictures(),
      home_arena: arena(),
      home_sled: sled,
      home_post_owner: post('#3d97ea'),
      home_post_enemy: post('#e9513f'),
      home_balance: fill(64, 34, 'red'),
      home_knot: emoji('knot', { size: 60, tint: '#e8a72c' }),
      home_dust: smoke(),
      home_shadow: groundShadow(74, 20),
    },
    {
      skeletons: {
        'spine/home_owner': worker('owner'),
        'spine/home_enemy': worker('enemy'),
        'spine/home_hired': worker('hired'),
      },
      sounds: {
        /** The rope strains. */
        home_heave: sound(
          note('air', 'G3', 0.22, { volume: 0.07, bend: 0.7 }),
          note('knock', 'C3', 0.08, { at: 0.04, volume: 0.1 }),
        ),
        home_won: sound(
          ...run('knock', 'C4 G3', 0.08, 0.1, { volume: 0.3 }),
          ...run('marimba', 'G4 C5 E5 G5', 0.08, 0.4, { at: 0.12, volume: 0.32 }),
          note('bell', 'C6', 0.9, { at: 0.46, volume: 0.16 }),
        ),
        home_lost: sound(...run('bass', 'E4 D4 C4', 0.16, 0.3, { volume: 0.3 })),
      },
    },
  ),
];
