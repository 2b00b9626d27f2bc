import { art, breathe, emoji, motion, puppet, wave } from '../../../tools/art';
import { GEAR_SETS, GEAR_SLOTS } from './gear';
import { drawGear } from './gearDrawings';

const turning = (from: number) => ({ turn: (time: number) => from + time * 60 });

/** Light that turns behind the rarest pieces. */
const background = puppet({
  parts: {
    glow10: { picture: 'ui_glow', scale: 0.52, tint: '#7dffb8', opacity: 0 },
    rays10: { picture: 'ui_rays', scale: 0.24, tint: '#d8ffe8', opacity: 0 },
    glow11: { picture: 'ui_glow', scale: 0.52, tint: '#7db0ff', opacity: 0 },
    rays11: { picture: 'ui_rays', scale: 0.24, tint: '#dbe6ff', opacity: 0 },
  },
  motions: Object.fromEntries(
    ['10', '11'].map((quality) => [
      `stand${quality}`,
      motion(3, {
        [`glow${quality}`]: [breathe(0.08), { fade: (time) => 0.8 + wave(0.2)(time) }],
        [`rays${quality}`]: { ...turning(0), fade: () => 0.85 },
      }),
    ]),
  ),
});

export default [
  // Who wears one piece of a quality mostly wears others of it.
  ...GEAR_SETS.map((set) => art(Object.assign({}, ...GEAR_SLOTS.map((slot) => drawGear(slot, set))))),
  art(
    {
      ui_appearance: emoji('artist-palette', { size: 48 }),
      // Slots that are unlocked and empty.
      zjm_rk_cw: emoji('paw-prints', { fill: 0.8, tint: '#a99a86' }),
      Mounts_00_000: emoji('horse-face', { fill: 0.9, tint: '#a99a86' }),
    },
    { skeletons: { 'spine/se_eqicon_bg': background } },
  ),
];
