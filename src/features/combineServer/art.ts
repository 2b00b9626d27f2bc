import { art, emoji, festivalScene, type GroundLook } from '../../../tools/art';

const TAB = { size: 96 };

const TOWNS: GroundLook = {
  sky: ['#3c2a78', '#8a4fb0', '#f3a1b4'],
  far: ['#7a55ab', '#5d3f92'],
  near: ['#7cc559', '#4f9c45'],
  floor: ['#f6ecfb', '#ecdff5'],
  things: [
    ['confetti-ball', 226, 62, 72],
    ['party-popper', 462, 64, 72],
    ['sparkles', 56, 40, 44],
    ['sparkles', 630, 38, 44],
    ['castle', 120, 112, 118],
    ['japanese-castle', 566, 112, 118],
    ['handshake', 343, 82, 104],
    // Above the two towns
    ['red-paper-lantern', 150, -122, 84],
    ['red-paper-lantern', 540, -122, 84],
    ['glowing-star', 343, -170, 48],
    ['sparkles', 90, -262, 60],
    ['red-paper-lantern', 260, -290, 72],
    ['red-paper-lantern', 600, -300, 72],
    ['crescent-moon', 430, -390, 110],
    ['star', 130, -420, 40],
    ['sparkles', 600, -500, 60],
    ['red-paper-lantern', 180, -540, 64],
    ['glowing-star', 380, -590, 44],
  ],
};

export default art({
  ...festivalScene('merger', TOWNS),
  merger_days: emoji('spiral-calendar', TAB),
  merger_goals: emoji('bullseye', TAB),
  merger_packs: emoji('wrapped-gift', TAB),
  merger_market: emoji('convenience-store', TAB),
});
