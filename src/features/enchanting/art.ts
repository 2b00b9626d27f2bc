import { art, compose, emoji, glow, note, path, place, run, sound, spark } from '../../../tools/art';
import { powder } from '../../items/drawings';
import { effects } from './drawings/effects';
import { runes } from './drawings/runes';
import { beam, worktable } from './drawings/table';

const crystal = (tint: string) => emoji('gem-stone', { tint });

export default [
  // Materials show in every bag and shop.
  art({
    item_enchantDust: compose(96, 96, [
      place(powder('#a06cf0'), { x: 44, y: 50, scale: 0.92 }),
      place(emoji('sparkles'), { x: 68, y: 30, scale: 0.5 }),
    ]),
    item_enchantLife: crystal('#f0606e'),
    item_enchantMana: crystal('#5a7cf0'),
    item_enchantCore: compose(96, 96, [
      place(emoji('crystal-ball', { hue: 60 }), { x: 48, y: 48 }),
      place(emoji('sparkles'), { x: 50, y: 40, scale: 0.5 }),
    ]),
  }),

  art(
    {
      enchant_table: worktable(),
      ...runes,
      enchant_beam: beam(),
      enchant_spark: spark(26),
      enchant_hourglass: emoji('hourglass-not-done', { size: 130 }),
      enchant_light: glow(90, '#e6c4ff'),
    },
    {
      skeletons: effects,
      sounds: {
        enchant_dust: sound(
          note('air', 'C6', 0.5, { volume: 0.08, bend: 1.6 }),
          ...run('harp', 'E5 A5 B5', 0.07, 0.35, { at: 0.25, volume: 0.16 }),
        ),
        enchant_level: sound(
          ...run('harp', 'A4 C5 E5 A5', 0.07, 0.5, { volume: 0.24 }),
          ...run('bell', 'E6 A6', 0.12, 0.9, { at: 0.3, volume: 0.13 }),
        ),
      },
    },
  ),

  // Where dust comes from: a piece is broken up.
  art({
    showequip_fenjie_sell: compose(420, 130, [
      place(emoji('shield', { size: 100 }), { x: 70, y: 65 }),
      place(emoji('hammer', { size: 84 }), { x: 168, y: 58, angle: -20 }),
      path('M226 65 H276 M258 46 L278 65 L258 84', { stroke: '#a3622b', width: 10 }),
      place(powder('#a06cf0'), { x: 338, y: 68 }),
      place(emoji('sparkles', { size: 46 }), { x: 380, y: 34 }),
    ]),
  }),
];
