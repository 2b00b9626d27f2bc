import {
  art,
  circle,
  compose,
  type Drawing,
  drawing,
  emoji,
  flyingSparks,
  glow,
  keys,
  linear,
  motion,
  type Pose,
  path,
  place,
  puppet,
  rays,
  rect,
  ribbon,
  run,
  sound,
  spark,
  star,
  TONES,
  type ToneName,
  wave,
} from '../../../tools/art';

/** The ribbon behind a title's name, by its quality; 0: no title. */
const RIBBONS: ToneName[] = ['grey', 'grey', 'green', 'blue', 'purple', 'gold', 'red', 'red'];
const PLATE = { width: 250, height: 56 };

/** A band with notched ends; from quality 4 on with golden stars on them, clear of the name. */
function plate(quality: number): Drawing {
  const { light, base, dark, outline } = TONES[RIBBONS[quality]];
  const end = (mirror: boolean) => {
    const shape = path('M3 13 H40 V53 H3 L14 33 Z', { fill: linear([base, dark]), stroke: outline, width: 3 });
    return `<g transform="translate(${mirror ? PLATE.width : 0} 0) scale(${mirror ? -1 : 1} 1)">${shape}</g>`;
  };
  const gem = quality < 4 ? '' : [17, 233].map((x) => place(star(40, 'gold'), { x, y: 27, scale: 0.62 })).join('');
  return drawing(
    PLATE.width,
    PLATE.height,
    [
      end(false),
      end(true),
      rect(20, 2, 210, 47, 13, { fill: outline }),
      rect(23, 5, 204, 41, 11, { fill: linear([light, [base, 0.45], dark]) }),
      rect(26, 8, 198, 35, 9, { stroke: '#ffe3a0', width: 2, opacity: 0.8 }),
      gem,
    ].join(''),
  );
}

/** What crowns a new title, by its quality from 1 on. */
const EMBLEMS = ['seedling', 'herb', 'shield', 'crossed-swords', 'trophy', 'crown', 'crown'];

/** A golden wing that opens to the left. */
const WING =
  'M0 0 C-40 -70 -120 -96 -190 -92 C-170 -70 -150 -62 -130 -58 C-150 -44 -140 -30 -108 -28 C-122 -12 -104 2 -78 0 C-84 16 -50 28 0 26 Z';
const wing = (mirror: boolean) => {
  const shape = path(WING, { fill: linear(['#fff6c8', '#ffcf4a', '#e0962a']), stroke: '#9c5f12', width: 4 });
  return `<g transform="translate(${mirror ? 290 : 270} 142) scale(${mirror ? -1 : 1} 1)">${shape}</g>`;
};

/** The same ribbon for when a title is won, with wings and an emblem. */
function large(quality: number): Drawing {
  return compose(560, 280, [
    ...(quality >= 4 ? [wing(false), wing(true)] : []),
    place(emoji(EMBLEMS[quality - 1], { size: 130 }), { x: 280, y: 76 }),
    place(ribbon(RIBBONS[quality]), { x: 280, y: 200, scale: 1.9 }),
  ]);
}

const sparks = flyingSparks('title_spark', 340, 12);
const grow = (curve: (time: number) => number): Pose => ({ width: curve, height: curve });

/** The light behind a new title: it bursts out, then turns slowly. */
const appearance = puppet({
  parts: {
    rays: { picture: 'title_rays', tint: '#ffd86b', opacity: 0 },
    glow: { picture: 'title_light', tint: '#fff3c0', scale: 5, opacity: 0 },
    ...sparks.parts,
  },
  motions: {
    come: motion(0.8, {
      rays: [{ fade: keys([0, 0], [0.3, 0.8]) }, grow(keys([0, 0.2], [0.7, 1.12, 'out'], [1, 1]))],
      glow: [{ fade: keys([0, 0], [0.12, 1], [1, 0.7]) }, grow(keys([0, 0.3], [0.35, 1.6, 'out'], [1, 1]))],
      ...sparks.poses,
    }),
    stand: motion(9, {
      rays: { turn: (time) => time * 60, fade: () => 0.8 },
      glow: { fade: (time) => 0.7 + wave(0.12, 0, 4)(time) },
    }),
  },
});

/** A small shield for the number of somebody's glory. */
const glory = drawing(
  64,
  64,
  [
    path('M32 3 L58 11 V31 C58 47 46 57 32 62 C18 57 6 47 6 31 V11 Z', {
      fill: linear(['#fff0a8', '#ffc62e', '#d98a1c']),
      stroke: '#8a4c08',
      width: 3,
    }),
    path('M32 11 L51 17 V31 C51 43 42 50 32 54 C22 50 13 43 13 31 V17 Z', { fill: linear(['#5d8ff0', '#2f56b8']) }),
    circle(32, 20, 22, { fill: '#ffffff', opacity: 0.12 }),
  ].join(''),
);

export default [
  art({
    item_title: compose(96, 96, [
      place(rays(96), { x: 48, y: 48, opacity: 0.9 }),
      place(emoji('military-medal', { size: 80 }), { x: 48, y: 48 }),
    ]),
  }),

  // Ranks and profiles show these.
  art({
    ...Object.fromEntries(RIBBONS.map((_, quality) => [`title_quality_${quality}`, plate(quality)])),
    glory_badge: glory,
  }),

  art(
    {
      ...Object.fromEntries(EMBLEMS.map((_, index) => [`title_quality_${index + 1}_big`, large(index + 1)])),
      title_rays: rays(620, 14),
      title_light: glow(84),
      title_spark: spark(24),
    },
    {
      skeletons: { 'effect/title_appear': appearance },
      sounds: {
        title_won: sound(
          ...run('harp', 'C5 E5 G5 C6 E6', 0.08, 0.6, { volume: 0.24 }),
          ...run('bell', 'G5 C6', 0.16, 1, { at: 0.4, volume: 0.18 }),
        ),
      },
    },
  ),
];
