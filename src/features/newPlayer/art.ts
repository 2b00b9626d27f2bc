import {
  art,
  bob,
  breathe,
  closedChest,
  emoji,
  festivalScene,
  type GroundLook,
  hop,
  motion,
  mount,
  puppet,
  sway,
} from '../../../tools/art';

const TAB = { size: 96 };

/** A chick hatches, and looks forward to what comes; balloons wait for it. */
const chick = puppet({
  parts: {
    left: { picture: 'welcome_balloon', at: [-108, 66], scale: 0.9 },
    right: { picture: 'welcome_balloon_blue', at: [112, 78] },
    chick: { picture: 'welcome_chick', pivot: [0.5, 0.05] },
  },
  motions: {
    stand: motion(4, {
      left: [bob(9), sway(5, 0.1)],
      right: [bob(7, 0.4), sway(6, 0.5)],
      chick: [hop(34, 0, 0.24), hop(18, 0.24, 0.42), breathe(0.02, 0, 2)],
    }),
  },
});

const MEADOW: GroundLook = {
  sky: ['#58b4e6', ['#a5dcf2', 0.5], '#fff0c0'],
  far: ['#9bd6b0', '#7fc49a'],
  near: ['#b4e07a', '#93cf63'],
  floor: ['#e9f5c6', '#dcefb0'],
  things: [
    ['sun-with-face', 78, 44, 72],
    ['deciduous-tree', 62, 116, 96],
    ['house-with-garden', 150, 122, 84],
    ['rainbow', 566, 74, 120],
    ['deciduous-tree', 630, 118, 92],
    ['tulip', 238, 150, 40],
    ['sunflower', 476, 144, 48],
    ['wrapped-gift', 540, 146, 50],
    // Above the meadow
    ['cloud', 530, -124, 120],
    ['kite', 160, -150, 96],
    ['balloon', 380, -206, 72],
    ['cloud', 110, -306, 150],
    ['dove', 560, -300, 72],
    ['balloon', 300, -400, 84],
    ['cloud', 570, -450, 130],
    ['kite', 130, -520, 80],
    ['cloud', 350, -590, 110],
  ],
};

export default [
  art(
    {
      ...festivalScene('welcome', MEADOW),
      welcome_chick: emoji('hatching-chick', { size: 124 }),
      welcome_balloon: emoji('balloon', { size: 76 }),
      welcome_balloon_blue: emoji('balloon', { size: 76, hue: 200 }),
      welcome_days: emoji('sunflower', TAB),
      welcome_tasks: closedChest(),
      welcome_packs: emoji('backpack', TAB),
      welcome_market: emoji('basket', TAB),
    },
    { skeletons: { 'spine/welcome_chick': chick } },
  ),
  // Whoever rides it is seen without the party.
  art({
    ...mount('sunrise', { coat: '#fff1cf', mane: '#ffb03a', saddle: '#3aa6a0', horn: '#ffd84d' }),
    mount_sunrise: emoji('unicorn', { fill: 0.9 }),
  }),
];
