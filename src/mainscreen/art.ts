import { art, bob, compose, drawing, emoji, INK, keys, motion, place, puppet, rect, sway } from '../../tools/art';

/** What belongs into an empty slot, by EMEquipSlot. */
const SLOTS = {
  1: 'military-helmet',
  2: 'lab-coat',
  3: 'jeans',
  4: 'hiking-boot',
  5: 'prayer-beads',
  6: 'scarf',
  7: 'watch',
  8: 'dagger',
  9: 'safety-vest',
  10: 'gloves',
  11: 'crystal-ball',
  12: 'shield',
  13: 'gem-stone',
  14: 'trident-emblem',
  15: 'wing',
  17: 'horse-face',
  18: 'paw-prints',
};

const hand = (silhouette?: string) => emoji('backhand-index-pointing-up-light', { size: 100, angle: -28, silhouette });

const shine = (rays: string, ring: string) =>
  puppet({
    parts: {
      rays: { picture: 'ui_rays', scale: 0.34, tint: rays, opacity: 0 },
      ring: { picture: 'ui_ring', scale: 0.6, tint: ring, opacity: 0 },
      spark: { picture: 'ui_spark', at: [30, 30], opacity: 0 },
    },
    motions: {
      come: motion(1.4, {
        rays: { fade: keys([0, 0], [0.3, 0.8, 'out'], [1, 0]), turn: (time) => time * 50 },
        ring: {
          fade: keys([0, 0], [0.12, 0.9], [0.6, 0]),
          width: keys([0, 0.5], [0.6, 1.5, 'out']),
          height: keys([0, 0.5], [0.6, 1.5, 'out']),
        },
        spark: { fade: keys([0.15, 0], [0.3, 1], [0.6, 0]), turn: (time) => time * 200 },
      }),
    },
  });

/** What the buttons of the main screen and its menus show. */
export default art(
  {
    ...Object.fromEntries(
      Object.entries(SLOTS).map(([slot, name]) => [`slot_${slot}`, emoji(name, { size: 64, silhouette: '#b8965f' })]),
    ),
    ui_gear: emoji('gear'),
    ui_menu: drawing(60, 60, [16, 30, 44].map((y) => rect(9, y - 4, 42, 8, 4, { fill: INK })).join('')),
    ui_upgrade: emoji('up-arrow'),
    fn_map: emoji('world-map'),
    fn_dungeon: emoji('ogre'),
    fn_arena: emoji('crossed-swords'),
    fn_fish: emoji('fishing-pole'),
    fn_home: emoji('house-with-garden'),
    fn_guild: emoji('castle'),
    fn_other: emoji('glowing-star'),
    fn_atlas: emoji('open-book'),
    fn_tackle: emoji('hook'),
    fn_tower: emoji('japanese-castle'),
    fn_boss: emoji('dragon-face'),
    fn_treasure: emoji('compass'),
    fn_hunt: emoji('bow-and-arrow'),
    fn_trade: emoji('sailboat'),
    fn_island: emoji('desert-island'),
    fn_handbook: emoji('orange-book'),
    fn_shop: emoji('shopping-bags'),
    fn_helper: emoji('handshake'),
    fn_peak: emoji('trophy'),
    fn_package: emoji('wrapped-gift'),
    fn_offer: emoji('red-envelope'),
    fn_recharge: compose(96, 96, [
      place(emoji('gem-stone'), { x: 44, y: 46, scale: 0.95 }),
      place(emoji('glowing-star'), { x: 72, y: 68, scale: 0.5 }),
    ]),
    fn_carnival: emoji('ferris-wheel'),
    fn_welcome: emoji('hatching-chick'),
    fn_merger: emoji('party-popper'),
    fn_invite: emoji('love-letter'),
    fn_harvest: emoji('sheaf-of-rice'),
    fn_weekly: emoji('spiral-calendar'),
    fn_spring: emoji('red-paper-lantern'),
    fn_mayday: emoji('balloon'),
    fn_fireworks: emoji('fireworks'),
    fn_mail: emoji('closed-mailbox-with-raised-flag'),
    fn_notices: emoji('megaphone'),
    fn_giftCode: emoji('ticket'),
    fn_service: emoji('headphone'),
    fn_gallery: emoji('artist-palette'),
    fn_party: emoji('partying-face'),
    fn_club: emoji('joystick'),
    fn_record: emoji('movie-camera'),
    // With an outline, to stand out on cream.
    guide_hand: compose(108, 108, [
      ...Array.from({ length: 12 }, (_, index) => {
        const angle = (index / 12) * 2 * Math.PI;
        return place(hand('#6b3d1a'), { x: 54 + 4 * Math.cos(angle), y: 54 + 4 * Math.sin(angle) });
      }),
      place(hand(), { x: 54, y: 54 }),
    ]),
  },
  {
    skeletons: {
      /** The fingertip lies on the origin. */
      'spine/guide_hand': puppet({
        parts: {
          ring: { picture: 'ui_ring', scale: 0.3, tint: '#ffd84a' },
          hand: { picture: 'guide_hand', at: [4, -6], pivot: [0.31, 0.9] },
        },
        motions: {
          tap: motion(1, {
            hand: [
              {
                x: keys([0, 14], [0.35, 0, 'in'], [0.5, 0], [1, 14]),
                y: keys([0, -22], [0.35, 0, 'in'], [0.5, 0], [1, -22]),
              },
              sway(2),
            ],
            ring: {
              width: keys([0.33, 0.3], [0.95, 2.6, 'out']),
              height: keys([0.33, 0.3], [0.95, 2.6, 'out']),
              fade: keys([0.3, 0], [0.36, 1], [0.95, 0]),
            },
          }),
        },
      }),
      'spine/fn_trade': puppet({
        parts: { boat: { picture: 'fn_trade', pivot: [0.5, 0.15], at: [0, -24], scale: 0.7 } },
        motions: { stand: motion(3, { boat: [sway(7), bob(2, 0.2, 2)] }) },
      }),
      /** They drift over the sky, and fade where they come and go. */
      'spine/clouds': puppet({
        parts: {
          far: { picture: 'ui_cloud_2', at: [0, 40], scale: 0.5, opacity: 0 },
          near: { picture: 'ui_cloud_1', at: [0, -30], scale: 0.8, opacity: 0 },
        },
        motions: {
          stand: motion(90, {
            far: {
              x: (time) => 1000 * ((time + 0.6) % 1) - 500,
              fade: (time) => Math.min(1, 5 * Math.sin(Math.PI * ((time + 0.6) % 1))) * 0.7,
            },
            near: {
              x: (time) => 1100 * ((2 * time + 0.2) % 1) - 550,
              fade: (time) => Math.min(1, 5 * Math.sin(Math.PI * ((2 * time + 0.2) % 1))) * 0.9,
            },
          }),
        },
      }),
      /** A light that draws the eye to a button: on the meadow, and on cream. */
      'spine/button_shine': shine('#fff0a0', '#fff6c8'),
      'spine/button_shine_gold': shine('#ffb020', '#ffc648'),
    },
  },
);
