import { art, banner, emoji } from '../../../tools/art';

const TAB = { size: 96 };

export default art({
  merger_banner: banner({
    sky: ['#3c2a78', '#8a4fb0', '#f3a1b4'],
    far: ['#7a55ab', '#5d3f92'],
    near: ['#7cc559', '#4f9c45'],
    things: [
      ['confetti-ball', 226, 62, 72],
      ['party-popper', 462, 64, 72],
      ['sparkles', 56, 40, 44],
      ['sparkles', 630, 38, 44],
      ['castle', 120, 112, 118],
      ['japanese-castle', 566, 112, 118],
      ['handshake', 343, 82, 104],
    ],
  }),
  merger_days: emoji('spiral-calendar', TAB),
  merger_goals: emoji('bullseye', TAB),
  merger_packs: emoji('wrapped-gift', TAB),
  merger_market: emoji('convenience-store', TAB),
});
