import { art, compose, emoji, glow, note, place, rays, run, smoke, sound, spark } from '../../../tools/art';
import { BEASTS } from './drawings/beasts';
import { effects } from './drawings/effects';
import { grounds } from './drawings/stable';

/** Emoji that show whole mounts, for their icons. */
const ICONS: Record<string, string> = {
  donkey: 'donkey',
  cow: 'cow',
  panda: 'panda',
  fox: 'fox',
  wolf: 'wolf',
  moose: 'moose',
  tiger: 'tiger',
  lion: 'lion',
  dragon: 'dragon',
  pegasus: 'unicorn',
};

/** Two put their heads together. */
const combining = compose(80, 80, [
  place(emoji('horse-face', { mirror: true, tint: '#dba761' }), { x: 24, y: 46, scale: 0.56 }),
  place(emoji('horse-face'), { x: 56, y: 46, scale: 0.56 }),
  place(emoji('sparkles'), { x: 40, y: 14, scale: 0.3 }),
]);

/** Off into the wild. */
const running = compose(80, 80, [
  place(emoji('dashing-away'), { x: 62, y: 56, scale: 0.38 }),
  place(emoji('horse'), { x: 36, y: 38, scale: 0.78 }),
]);

export default [
  art(Object.fromEntries(Object.entries(ICONS).map(([look, name]) => [`mount_${look}`, emoji(name, { fill: 0.9 })]))),
  // Whoever rides one is seen anywhere, without the others.
  ...Object.values(BEASTS).map((pictures) => art(pictures)),

  art(
    {
      ...grounds,
      mount_light: glow(84),
      mount_rays: rays(420, 12),
      mount_spark: spark(26),
      mount_dust: smoke(),
      mount_pip: emoji('horse-face', { size: 40, tint: '#c9b28c' }),
      mount_pip_on: emoji('horse-face', { size: 40 }),
      mount_explore: emoji('compass', { size: 80 }),
      mount_fair: emoji('circus-tent', { size: 80 }),
      mount_combine: combining,
      mount_release: running,
    },
    {
      skeletons: effects,
      sounds: {
        /** It shakes its mane and is pleased. */
        mount_neigh: sound(
          note('flute', 'A5', 0.35, { volume: 0.16, bend: 0.6 }),
          ...run('flute', 'G5 F5 G5 E5 F5 D5', 0.06, 0.1, { at: 0.2, volume: 0.12 }),
          note('air', 'C5', 0.3, { at: 0.5, volume: 0.08 }),
        ),
        mount_grown: sound(...run('marimba', 'C5 E5 G5', 0.07, 0.4, { volume: 0.3 })),
        mount_stage: sound(
          ...run('marimba', 'C5 E5 G5 C6', 0.07, 0.4, { volume: 0.3 }),
          note('bell', 'E6', 0.9, { at: 0.3, volume: 0.16 }),
        ),
        mount_tamed: sound(
          ...run('knock', 'C4 G3 C4 G3 C4 G3', 0.09, 0.08, { volume: 0.3 }),
          ...run('harp', 'C5 E5 G5 C6 E6', 0.08, 0.6, { at: 0.5, volume: 0.26 }),
        ),
        mount_gallop: sound(...run('knock', 'C4 G3 E4 C4 G3 E4 C4 G3', 0.08, 0.07, { volume: 0.26 })),
      },
    },
  ),
];
