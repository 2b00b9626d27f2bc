/*
 * Builds the list of art entries for pets: plain picture sets first, then one entry that joins
 * pictures, skeletons and sounds. The bullets name charm pictures from that same entry, so
 * renaming a charm means changing both places.
 */
import { art, emoji, glow, note, rays, run, sound, spark } from '../../../tools/art';
import { bullet } from '../battles/drawings/effects';
import { appearance } from './drawings/appear';
import { qualityAura } from './drawings/aura';
import { badges, skillPictures, stands } from './drawings/badges';
import { petFigure } from './drawings/figure';
import { guidePictures } from './drawings/guide';
import { petPictures } from './drawings/looks';
import { ALL_KINDS } from './kinds';

/**
 * The four debris pictures differ in hue alone.
 */
const debris = (hue: number) => emoji('puzzle-piece', { hue, fill: 0.9 });

/**
 * Each look in `ALL_KINDS` becomes a key, so a look "fox" gives `effect/pet_fox`. Looks must be
 * unique, and none may be "quality" or "appear", since a later equal key replaces the earlier one.
 * The kind's position is passed to `petFigure` too.
 */
export default [
  art(stands),
  art(badges),
  art(skillPictures),
  art(guidePictures),

  art(
    {
      ...petPictures,
      pet_charm_leaf: emoji('leaf-fluttering-in-wind', { size: 34 }),
      pet_charm_flame: emoji('fire', { size: 34 }),
      pet_charm_moon: emoji('crescent-moon', { size: 32 }),
      pet_charm_star: emoji('glowing-star', { size: 34 }),
      pet_unlocked: emoji('unlocked', { size: 48 }),
      pet_light: glow(84),
      pet_spark: spark(22),
      pet_rays: rays(560, 12),
      item_petDebris1: debris(0),
      item_petDebris2: debris(270),
      item_petDebris3: debris(150),
      item_petDebris4: debris(90),
    },
    {
      skeletons: {
        ...Object.fromEntries(ALL_KINDS.map((kind, index) => [`effect/pet_${kind.look}`, petFigure(kind, index)])),
        'effect/pet_quality': qualityAura(),
        'effect/pet_appear': appearance,
        'effect/petbullet_leaf': bullet('pet_charm_leaf', '#a8e67a'),
        'effect/petbullet_moon': bullet('pet_charm_moon', '#b9a4ff'),
      },
      sounds: {
        pet_won: sound(
          ...run('bell', 'G4 C5 E5 G5 C6', 0.07, 0.6, { volume: 0.22 }),
          note('air', 'C6', 0.4, { volume: 0.1 }),
        ),
      },
    },
  ),
];
