/*
 * Lists the pictures, skeletons and sounds that battles draw on, in three calls to `art`. Each
 * call takes pictures by name first, then the skeletons or sounds that go with them. Some
 * skeletons are built around a picture: `creature` and `bullet` are given its name, and that
 * picture stands in the same call, as battle_flame does for the fire bullet. Renaming such a
 * picture means changing both places.
 */
import { art, emoji, glow, groundShadow, note, run, sound } from '../../../tools/art';
import { battleground } from './drawings/battleground';
import { creature } from './drawings/creature';
import { battleAll, bullet, burning, guard, levelUp, slash, thunder } from './drawings/effects';
import { monsters } from './drawings/monsters';
import { numerals } from './drawings/numerals';
import { streak } from './drawings/streak';

/**
 * The names are what other code goes by. The four buff_ pictures match the icons in the rows of
 * Buff, and se_slash, se_thunder and se_guard match effects named in Effect and Buff, so a rename
 * has to reach those tables too. In the first call the spread sets come first, so a picture
 * written out below them would replace one of the same name.
 */
export default [
  art(
    {
      ...monsters,
      ...numerals('font_loseblood_value', '#ffffff', '#ffd9c2', '#8f1f1a'),
      ...numerals('font_bloodreturn_value', '#f2ffd0', '#7dea5a', '#1d5a18'),
      ...numerals('font_criticalblood_value', '#fffbd0', '#ffc22e', '#7a1410'),
      ...numerals('font_battle_addHurt', '#ffffff', '#f2a4ff', '#5a1468'),
      battle_hit: emoji('collision', { size: 110 }),
      battle_heal: emoji('green-heart', { size: 30 }),
      battle_bolt: { ...emoji('high-voltage', { size: 230 }), scale: 1 },
      battle_shadow: groundShadow(120, 34),
      battle_streak: streak(400, 26),
      monster01: emoji('badger', { size: 110 }),
      monster02: emoji('t-rex', { size: 190 }),
    },
    {
      skeletons: {
        'spine/battle_all': battleAll,
        'spine/battle_levelUp': levelUp,
        'spine/monster01': creature('monster01'),
        'spine/monster02': creature('monster02'),
        'effect/se_slash': slash,
        'effect/se_thunder': thunder,
        'effect/se_guard': guard,
      },
    },
  ),

  art(
    { bg_battle: battleground() },
    {
      sounds: {
        battle_hit: sound(
          note('knock', 'E3', 0.12, { volume: 0.7, bend: 0.5 }),
          note('air', 'A4', 0.1, { volume: 0.35, bend: 0.4 }),
        ),
        battle_crit: sound(
          note('knock', 'A2', 0.22, { volume: 0.9, bend: 0.4 }),
          note('air', 'E5', 0.24, { volume: 0.5, bend: 0.3 }),
          note('bell', 'E6', 0.3, { volume: 0.16, at: 0.02 }),
        ),
        battle_swing: sound(note('air', 'E5', 0.16, { volume: 0.22, bend: 0.5 })),
        battle_shoot: sound(
          note('air', 'A5', 0.22, { volume: 0.25, bend: 1.8 }),
          note('flute', 'E5', 0.14, { volume: 0.1, bend: 1.6 }),
        ),
        battle_heal: sound(...run('harp', 'C5 E5 G5 C6', 0.06, 0.5, { volume: 0.22 })),
        battle_fall: sound(
          note('knock', 'C3', 0.2, { volume: 0.55, bend: 0.5, at: 0.22 }),
          note('air', 'C4', 0.2, { volume: 0.2, bend: 0.4 }),
        ),
      },
    },
  ),

  art(
    {
      battle_flame: emoji('fire', { size: 52 }),
      battle_star: emoji('star', { size: 46 }),
      battle_puff: glow(84),
      buff_stun: emoji('dizzy', { size: 36 }),
      buff_burn: emoji('fire', { size: 36 }),
      buff_power: emoji('flexed-biceps', { size: 36 }),
      buff_guard: emoji('shield', { size: 36 }),
    },
    {
      skeletons: {
        'effect/petbullet_fire': bullet('battle_flame', '#ff9a3a'),
        'effect/petbullet_star': bullet('battle_star', '#ffe27a'),
        'effect/petbuff_03': burning,
      },
    },
  ),
];
