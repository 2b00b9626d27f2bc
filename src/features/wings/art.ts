import { art, compose, type Drawing, place, spark } from '../../../tools/art';
import { type Beat, flapping } from './drawings/flapping';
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

export default Object.entries(BEATS).map(([look, beat]) => {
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
