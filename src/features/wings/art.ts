import {
  art,
  cloud,
  compose,
  type Drawing,
  emoji,
  glow,
  note,
  place,
  rays,
  run,
  sound,
  spark,
} from '../../../tools/art';
import { type Beat, flapping } from './drawings/flapping';
import { growing, orb, orbLight, POWERS, powering, sky } from './drawings/loft';
import { gear, RIGHT_WINGS, SHOULDER } from './drawings/wings';

const BEATS: Record<string, Beat> = {
  fledgling: { seconds: 1.8, lift: 7, fold: 0.16 },
  leaf: { seconds: 2.8, lift: 4, fold: 0.08 },
  bat: { seconds: 2.2, lift: 7, fold: 0.22 },
  butterfly: { seconds: 2.4, lift: 3, fold: 0.5, sparks: '#ffd1f3' },
  clockwork: { seconds: 3, lift: 5, fold: 0.1, wheel: true },
  frost: { seconds: 3, lift: 3, fold: 0.08, sparks: '#ffffff' },
  dragon: { seconds: 2.6, lift: 8, fold: 0.22 },
  phoenix: { seconds: 2.4, lift: 7, fold: 0.14, sparks: '#ffd84a' },
  seraph: {
    seconds: 3.2,
    lift: 5,
    fold: 0.1,
    pairs: [
      [40, 0.78],
      [-58, 0.72],
    ],
    sparks: '#fff0a8',
  },
  starry: { seconds: 3.2, lift: 5, fold: 0.12, pairs: [[-30, 0.74]], sparks: '#bff2ff' },
};

/** Both wings, as a picture of the item. */
function icon(wing: Drawing): Drawing {
  const scale = 0.29;
  const x = (0.5 - SHOULDER[0]) * wing.width * scale + 1;
  const pair = [false, true].map((mirror) => place(wing, { x: 48 + (mirror ? -x : x), y: 51, scale, mirror }));
  return compose(96, 96, pair);
}

/** Whoever wears a wing is seen anywhere, without the others. */
const wings = Object.entries(BEATS).map(([look, beat]) => {
  const wing = RIGHT_WINGS[look];
  return art(
    {
      [`wing_${look}`]: icon(wing),
      [`wing_${look}_right`]: wing,
      ...(beat.wheel && { [`wing_${look}_wheel`]: gear() }),
      ...(beat.sparks && { [`wing_${look}_spark`]: spark(20) }),
    },
    { skeletons: { [`effect/wing/${look}`]: flapping(look, beat) } },
  );
});

export default [
  ...wings,
  art(
    {
      ...POWERS,
      wing_sky: sky,
      wing_cloud: cloud(1),
      wing_orb: orb,
      wing_orb_light: orbLight,
      wing_stage: emoji('sunrise', { size: 80 }),
      wing_feather: emoji('feather', { size: 44 }),
      wing_light: glow(90),
      wing_rays: rays(420, 12),
      wing_spark: spark(28),
    },
    {
      skeletons: { 'effect/wing_grow': growing(), 'effect/wing_power': powering() },
      sounds: {
        wing_flutter: sound(...run('air', 'C5 G4 C5 G4 C5 G4', 0.13, 0.16, { volume: 0.3 })),
        wing_feather: sound(note('air', 'E5', 0.14, { volume: 0.2 }), note('harp', 'E5', 0.3, { volume: 0.12 })),
        wing_lucky: sound(...run('harp', 'E5 G5 C6', 0.06, 0.4, { volume: 0.22 })),
        wing_level: sound(
          ...run('harp', 'C5 E5 G5 C6', 0.07, 0.5, { volume: 0.26 }),
          ...run('air', 'C5 G4 C5', 0.13, 0.2, { volume: 0.22 }),
        ),
        wing_stage: sound(
          ...run('harp', 'C4 G4 C5 E5 G5 C6 E6', 0.07, 0.7, { volume: 0.26 }),
          ...run('bell', 'C6 E6 G6', 0.09, 1, { at: 0.5, volume: 0.14 }),
        ),
        wing_power_come: sound(
          note('flute', 'C5', 0.3, { volume: 0.14, bend: 1.5 }),
          ...run('bell', 'G5 C6', 0.09, 0.6, { at: 0.22, volume: 0.16 }),
        ),
        wing_power_fail: sound(note('flute', 'E4', 0.35, { volume: 0.14, bend: 0.6 }), note('knock', 'C3', 0.12)),
      },
    },
  ),
];
