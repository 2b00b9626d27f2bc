import {
  art,
  breathe,
  card,
  closedChest,
  compose,
  type Drawing,
  emoji,
  glow,
  groundShadow,
  keys,
  linear,
  motion,
  place,
  puppet,
  rays,
  rect,
  wave,
} from '../../../tools/art';
import { boostTicket, marked } from '../../items/drawings';

type Thing = readonly [name: string, x: number, y: number, size: number, angle?: number];

/** Treasures on a lit stage: what a package promises. */
function stage(width: number, height: number, colours: [string, string], things: readonly Thing[]): Drawing {
  const middle = width / 2;
  const light = rays(Math.round(height * 1.7), 16);
  return compose(width, height, [
    rect(0, 0, width, height, 24, { fill: linear(colours) }),
    place(light, { x: middle, y: height * 0.52, opacity: 0.4 }),
    place(glow(Math.round(height * 1.2), '#fff6c8'), { x: middle, y: height * 0.5, opacity: 0.8 }),
    rect(0, height - 34, width, 34, 24, { fill: '#00000022' }),
    ...things.flatMap(([name, x, y, size, angle]) => [
      place(groundShadow(size, size / 4), { x: middle + x, y: height * 0.5 + y + size * 0.48, opacity: 0.8 }),
      place(emoji(name, { size }), { x: middle + x, y: height * 0.5 + y, angle }),
    ]),
    rect(3, 3, width - 6, height - 6, 22, { fill: 'none', stroke: '#fff1c4', width: 5 }),
  ]);
}

/** A thing of the bag, for a row of its own. */
const large = (thing: Drawing) => compose(120, 120, [place(thing, { x: 60, y: 60, scale: 1.25 })]);

/** A row's ground in the colour of its kind. */
const ground = (edge: string, top: string, bottom: string) => card(64, 18, { edge, top, bottom, thick: 3 });

const bag = (colours: [string, string], prize: string) =>
  stage(600, 260, colours, [
    ['sparkles', -220, -60, 60],
    ['money-bag', -170, 40, 110, -8],
    ['wrapped-gift', 170, 34, 124, 8],
    ['sparkles', 225, -64, 50],
    [prize, 0, -6, 170],
  ]);

/** Stars that light up in turn, around what is offered. */
const STARS: readonly [x: number, y: number, size: number][] = [
  [-250, 60, 1],
  [-110, 84, 0.7],
  [96, 92, 0.8],
  [252, 8, 1],
  [70, -60, 0.6],
  [-236, -70, 0.7],
];

const offerStars = puppet({
  parts: Object.fromEntries(
    STARS.map(([x, y, scale], i) => [`star${i}`, { picture: 'offer_star', at: [x, y], scale, opacity: 0 }]),
  ),
  motions: {
    stand: motion(
      3.6,
      Object.fromEntries(
        STARS.map((_, i) => {
          const from = i / STARS.length;
          const glint = keys([from, 0], [from + 0.08, 1, 'out'], [from + 0.16, 0]);
          return [`star${i}`, { fade: glint, width: glint, height: glint, turn: (time) => 90 * time }];
        }),
      ),
    ),
  },
});

/** The light behind it comes and goes. */
const offerLight = puppet({
  parts: { light: { picture: 'offer_light' } },
  motions: { stand: motion(2.4, { light: [breathe(0.12), { fade: (time) => 0.45 + wave(0.25)(time) }] }) },
});

export default [
  art({
    package_ground_free: ground('#7fb24b', '#f6ffe0', '#d4efa2'),
    package_ground_day: ground('#d6ab6b', '#fffaf0', '#fbe4b8'),
    package_ground_week: ground('#5d9fd8', '#f0faff', '#bfe0fa'),
    package_ground_month: ground('#a678d8', '#fbf3ff', '#dfc6f8'),

    package_tile_gold: ground('#b9741a', '#ffe38a', '#f5ac35'),
    package_tile_green: ground('#3f8a34', '#c4ee8e', '#66b84d'),
    package_tile_blue: ground('#2b6aa8', '#a8dcff', '#4c9be0'),
    package_tile_purple: ground('#6d3fa8', '#e0c0ff', '#9d68dc'),
    package_tile_red: ground('#a3352a', '#ffc0a0', '#e8654c'),

    package_centre: stage(
      686,
      250,
      ['#f8a05a', '#d2503c'],
      [
        ['party-popper', -250, 10, 110],
        ['gem-stone', -130, 44, 84, -10],
        ['wrapped-gift', 0, 4, 170],
        ['coin', 130, 44, 84, 10],
        ['balloon', 250, -10, 120],
      ],
    ),

    package_daily: emoji('wrapped-gift', { size: 120 }),
    fund_old: large(closedChest()),
    fund_level: large(boostTicket()),
    fund_box: large(marked(closedChest(), emoji('up-arrow'))),
    package_month: emoji('spiral-calendar', { size: 120 }),
    package_life: emoji('trophy', { size: 120 }),
    package_fish: emoji('fishing-pole', { size: 120 }),
  }),

  art({
    card_month: stage(
      600,
      210,
      ['#58b0ee', '#2a6fc0'],
      [
        ['gem-stone', -200, 30, 90, -10],
        ['money-bag', 200, 30, 96, 8],
        ['spiral-calendar', 0, 0, 150],
      ],
    ),
    card_life: stage(
      600,
      210,
      ['#ffb84a', '#d9662a'],
      [
        ['gem-stone', -216, -22, 96, -10],
        ['military-medal', 216, -22, 104, 8],
        ['crown', 0, -32, 124],
      ],
    ),
    card_fish: stage(
      600,
      210,
      ['#5fd6c8', '#1f86a8'],
      [
        ['tropical-fish', -190, 24, 104, -8],
        ['oyster', 190, 34, 92, 8],
        ['fishing-pole', 0, 0, 150],
      ],
    ),
  }),

  art({
    uipackage_tex_firstCharge1: bag(['#ff8a5c', '#c93c3a'], 'crossed-swords'),
    uipackage_tex_firstCharge2: bag(['#a97be8', '#5c3aa8'], 'shield'),
    uipackage_tex_firstCharge3: bag(['#ffc34a', '#e0762a'], 'crown'),
    uipackage_tex_firstCharge4: bag(['#5fb0f0', '#2c62b8'], 'unicorn'),
    uipackage_tex_firstCharge5: bag(['#6cc86a', '#2f8a58'], 'dragon'),
  }),

  art(
    { offer_star: emoji('sparkles', { size: 56 }), offer_light: glow(260, '#fff6c8') },
    {
      skeletons: { 'effect/offer_stars': offerStars, 'effect/offer_light': offerLight },
    },
  ),

  art({
    package_offer: bag(['#f06a9a', '#a8347a'], 'hourglass-not-done'),
    package_supplies: stage(
      600,
      220,
      ['#a8cf6a', '#5a8f3c'],
      [
        ['wood', -190, 36, 96],
        ['rock', 190, 40, 88],
        ['package', 0, 4, 150],
      ],
    ),
  }),
];
