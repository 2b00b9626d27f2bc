import {
  art,
  burst,
  circle,
  drawing,
  glow,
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
import { RANKS } from './glory.data';

/** The field of each rank's crest; the first is a recruit's. */
const COLOURS = [
  ...['#9a9186', '#8a97a6', '#7d8b99', '#b9814a', '#a9b7c6', '#e0a52c'],
  ...['#4f9d6b', '#e0552f', '#3f6fd6', '#8a55cf', '#d62f4f'],
];

const SHIELD = 'M88 26 L150 44 V98 C150 140 122 164 88 180 C54 164 26 140 26 98 V44 Z';
const INNER = 'M88 40 L138 54 V98 C138 132 116 152 88 166 C60 152 38 132 38 98 V54 Z';
const WING = 'M40 108 C6 104 -2 66 4 30 C14 46 22 50 30 52 C28 40 32 30 38 24 Z';

/** A crest: a shield with a star for every second rank, and wings for the higher ones. */
function crest(rank: number) {
  const colour = COLOURS[rank];
  const metal = linear(rank > 3 ? ['#fff3b0', '#ffc62e', '#c47a17'] : ['#ffffff', '#c9d2dc', '#7d8896']);
  const wing = path(WING, { fill: metal, stroke: '#6b4410', width: 3 });
  const stars = Math.ceil(rank / 2);
  return drawing(
    176,
    196,
    [
      rank >= 5 ? `${wing}<g transform="translate(176 0) scale(-1 1)">${wing}</g>` : '',
      path(SHIELD, { fill: metal, stroke: '#6b4410', width: 4 }),
      path(INNER, {
        fill: linear([shade(colour, 0.35), colour, shade(colour, -0.35)]),
        stroke: shade(colour, -0.5),
        width: 3,
      }),
      path('M88 40 L138 54 V98 C138 132 116 152 88 166 Z', { fill: '#000000', opacity: 0.1 }),
      path('M88 62 V140 M64 86 H112', { stroke: '#fff6d8', width: 10, opacity: 0.85 }),
      ...Array.from({ length: stars }, (_, index) =>
        place(star(40, 'gold'), {
          x: 88 + (index - (stars - 1) / 2) * 30,
          y: 174 - Math.abs(index - (stars - 1) / 2) * 5,
          scale: 0.85,
        }),
      ),
    ].join(''),
  );
}

/** Leather with golden corners. */
const cover = drawing(
  634,
  232,
  [
    rect(0, 0, 634, 232, 24, { fill: '#3b1c12' }),
    rect(4, 4, 626, 222, 21, { fill: linear(['#3f6a9c', '#28497a', '#1c3560']) }),
    rect(14, 14, 606, 202, 14, { stroke: '#f2c766', width: 3, opacity: 0.8 }),
    ...[
      [14, 14, 1, 1],
      [620, 14, -1, 1],
      [14, 216, 1, -1],
      [620, 216, -1, -1],
    ].map(
      ([x, y, sx, sy]) =>
        `<g transform="translate(${x} ${y}) scale(${sx} ${sy})">${path('M-8 -8 H44 L-8 44 Z', { fill: linear(['#fff0a8', '#e0a52c']), stroke: '#8a5a12', width: 2 })}</g>`,
    ),
    circle(124, 116, 104, {
      fill: radial([
        ['#ffe9a8', 0, 0.5],
        ['#ffe9a8', 1, 0],
      ]),
    }),
  ].join(''),
);

export default art(
  {
    ...Object.fromEntries([...RANKS, ''].map((_, rank) => [`glory_rank_${rank}`, crest(rank)])),
    glory_cover: cover,
    glory_light: glow(90, '#ffe9a0'),
    glory_star: spark(24),
  },
  {
    skeletons: { 'effect/glory_spark': burst('glory_light', 'glory_star', 120) },
    sounds: {
      glory_claim: sound(...run('bell', 'G5 C6', 0.09, 0.5, { volume: 0.2 })),
      glory_rise: sound(
        ...run('flute', 'C5 E5 G5', 0.16, 0.3, { volume: 0.2 }),
        note('flute', 'C6', 0.8, { at: 0.48, volume: 0.24 }),
        ...run('bell', 'E6 G6', 0.12, 1, { at: 0.6, volume: 0.14 }),
      ),
    },
  },
);
