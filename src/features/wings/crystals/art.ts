import { art } from '../../../../tools/art';
import { stone } from './stones';

export default [
  // They show in rewards and on other players' wings.
  art({
    crystal_dew: stone('brilliant', '#4cb8f0'),
    crystal_ember: stone('brilliant', '#f5743c'),
    crystal_moss: stone('brilliant', '#63b54a'),
    crystal_breeze: stone('brilliant', '#4fd6c0'),
    crystal_blood: stone('baguette', '#e0405a'),
    crystal_echo: stone('baguette', '#f0a830'),
    crystal_mist: stone('baguette', '#8f9fd8'),
    crystal_storm: stone('baguette', '#9a62f0'),
    crystal_brook: stone('heart', '#3ea8e8', 'droplet'),
    crystal_thorn: stone('heart', '#4fa34a', 'herb'),
    crystal_frost: stone('heart', '#7cc4f5', 'snowflake'),
    crystal_night: stone('heart', '#5b4ac0', 'crescent-moon'),
    crystal_sun: stone('heart', '#f5a623', 'sun'),
    crystal_tide: stone('heart', '#1f8fb5', 'trident-emblem'),
    crystal_phoenix: stone('heart', '#ec4a2c', 'phoenix-bird'),
    crystal_star: stone('heart', '#8a4ae0', 'star'),
  }),
];
