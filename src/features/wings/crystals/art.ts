import { art, emoji, glow, groundShadow, note, rays, run, sound, spark } from '../../../../tools/art';
import { CrystalType } from './CrystalType';
import { casket, casketPictures, dazzle, hollow } from './casket/drawings';
import { growing } from './feeding/growing';
import { beam, frame, halo, heartbeat, sky, socket, wings } from './sockets/drawings';
import { chosen, stone } from './stones';

const { small, zhong, big } = CrystalType;

export default [
  // They show in rewards and on other players' wings.
  art({
    crystal_dew: stone(small, '#4cb8f0'),
    crystal_ember: stone(small, '#f5743c'),
    crystal_moss: stone(small, '#63b54a'),
    crystal_breeze: stone(small, '#4fd6c0'),
    crystal_blood: stone(zhong, '#e0405a'),
    crystal_echo: stone(zhong, '#f0a830'),
    crystal_mist: stone(zhong, '#8f9fd8'),
    crystal_storm: stone(zhong, '#9a62f0'),
    crystal_brook: stone(big, '#3ea8e8', 'droplet'),
    crystal_thorn: stone(big, '#4fa34a', 'herb'),
    crystal_frost: stone(big, '#7cc4f5', 'snowflake'),
    crystal_night: stone(big, '#5b4ac0', 'crescent-moon'),
    crystal_sun: stone(big, '#f5a623', 'sun'),
    crystal_tide: stone(big, '#1f8fb5', 'trident-emblem'),
    crystal_phoenix: stone(big, '#ec4a2c', 'feather'),
    crystal_star: stone(big, '#8a4ae0', 'star'),
  }),

  art(
    {
      crystal_size_1: stone(small, '#c3cbe0'),
      crystal_size_2: stone(zhong, '#c3cbe0'),
      crystal_size_3: stone(big, '#c3cbe0'),
      crystal_sky: sky,
      crystal_frame: frame,
      crystal_wings: wings(),
      crystal_light: glow(200),
      crystal_spark: spark(24),
      crystal_beam: beam,
      crystal_socket_1: socket(small),
      crystal_socket_2: socket(zhong),
      crystal_socket_3: socket(big),
      crystal_halo_1: halo(small),
      crystal_halo_2: halo(zhong),
      crystal_halo_3: halo(big),
      crystal_chosen: chosen,
      crystal_unlock: emoji('unlocked', { size: 52 }),
    },
    {
      skeletons: { 'effect/crystal_wings': heartbeat(), 'effect/crystal_grow': growing() },
      sounds: {
        /** A stone clicks into its socket, and its light goes on. */
        crystal_set: sound(
          note('knock', 'C5', 0.08, { volume: 0.3 }),
          ...run('bell', 'G5 C6 E6', 0.06, 0.7, { at: 0.06, volume: 0.18 }),
        ),
        crystal_grown: sound(
          ...run('harp', 'C5 E5 G5 B5 E6', 0.07, 0.6, { volume: 0.24 }),
          note('bell', 'G6', 0.9, { at: 0.36, volume: 0.14 }),
        ),
      },
    },
  ),

  art(
    {
      ...casketPictures,
      crystal_hollow: hollow(),
      crystal_rays: rays(420, 14),
      crystal_shadow: groundShadow(170, 40),
    },
    { skeletons: { 'spine/crystal_casket': casket(), 'effect/crystal_dazzle': dazzle() } },
  ),
];
