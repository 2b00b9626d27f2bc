import { art, closedChest, drawing, emoji, note, path, run, sound } from '../../tools/art';
import { boostTicket, marked, mythicTicket, powder, reins, shovel, ticket, tube, wateringCan } from './drawings';

const coin = (emblem: string, tint?: string) => marked(emoji('coin', { tint }), emoji(emblem));

/** What players hold, in slots, costs and rewards. */
const items = art({
  item_boostTicket: boostTicket(),
  item_boxOrder: marked(emoji('scroll'), closedChest()),
  item_boxLevelStone: emoji('rock', { tint: '#9a6fe0' }),
  item_peakTicket: ticket('crown', 260),

  item_feather: emoji('feather', { tint: '#7fc4f2' }),
  item_goldenFeather: emoji('feather', { tint: '#ffc23a' }),
  item_divineFeather: marked(emoji('feather', { tint: '#ff7d8c' }), emoji('sparkles')),
  item_crystalCoin: coin('gem-stone', '#b58cf5'),
  item_mythicTicket: mythicTicket(),
  item_mythicFragment: emoji('puzzle-piece', { hue: 300 }),
  item_grain: marked(emoji('basket'), emoji('carrot')),
  item_reins: reins(),
  item_mountTicket: ticket('horse-face', 90),

  item_silver: emoji('coin', { tint: '#c3cedb', fill: 0.95 }),
  item_pearl: emoji('oyster'),
  item_fishBoxOrder: marked(emoji('scroll'), emoji('tropical-fish')),
  item_refreshTicket: ticket('counterclockwise-arrows-button', 140),
  item_resetCoin: coin('tropical-fish', '#6cc2e8'),
  item_islandScore: emoji('desert-island'),

  item_petTicket: ticket('paw-prints', 300),
  item_freeEgg: emoji('egg'),
  item_towerCoin: coin('castle', '#8aa0c8'),
  item_towerToken: coin('red-heart', '#f2a24a'),
  item_hunterTicket: ticket('bow-and-arrow', 110),
  item_hunterCard: emoji('flower-playing-cards'),
  item_guildMedal: emoji('military-medal'),
  item_keepsake: emoji('heart-with-ribbon'),
  item_tradeCoin: coin('sailboat'),
  item_tradeMedal: marked(emoji('sports-medal', { hue: 170 }), emoji('anchor')),
  item_anchorCoin: coin('anchor', '#ff9d5c'),
  item_expeditionCoin: coin('compass', '#72c57a'),
  item_treasureScore: marked(emoji('glowing-star'), emoji('compass')),

  item_weekFish: marked(emoji('star'), emoji('fishing-pole')),
  item_weekBattle: marked(emoji('star'), emoji('crossed-swords')),
  item_weekBox: marked(emoji('star'), closedChest()),
  item_harvestTicket: coin('egg', '#f2a14a'),
  item_eggVoucher: ticket('egg', 40),
  item_rabbitFoot: coin('rabbit-face', '#f7c948'),
  item_wateringCan: wateringCan(),
  item_growth: emoji('seedling'),
  item_shovel: shovel(),
  item_shellCoin: emoji('spiral-shell'),

  item_fireCoin: coin('fire', '#ff8a4a'),
  item_fireBindCoin: marked(coin('fire', '#ff8a4a'), emoji('locked')),
  item_fireworks: emoji('fireworks'),
  item_firecracker: emoji('firecracker'),
  item_powderRed: powder('#e8503e'),
  item_powderBlue: powder('#3f86e8'),
  item_tubePaper: tube('#c99a62', '#f1dcb4'),
  item_tubeColour: tube('#e0453c', '#ffd24a'),

  item_wood: emoji('wood'),
  item_stone: emoji('rock'),
  item_iron: emoji('nut-and-bolt'),
  item_wheat: emoji('sheaf-of-rice'),
  item_warScore: marked(emoji('shield'), emoji('star')),
  item_cash: emoji('money-with-wings'),
});

/** The tail of the dark bubble that describes items. Its upper 5 units hide the bubble's edge. */
const tail = drawing(
  40,
  30,
  path('M1 5 L39 5 L20 29 Z', { fill: '#2c1a0e' }) +
    path('M4 5 L36 5 L20 25.5 Z', { fill: '#c08a52' }) +
    path('M8 0 H32 V5 L20 20 L8 5 Z', { fill: '#452b1a' }),
);

export default [
  items,
  art({ ui_tips_tail: tail }),
  art(
    {},
    {
      sounds: {
        // Short: it is heard a thousand times a day.
        obtain: sound(
          ...run('marimba', 'C5 G5 C6', 0.06, 0.35, { volume: 0.3 }),
          ...run('bell', 'E6 G6', 0.07, 0.6, { volume: 0.13, at: 0.14 }),
        ),
        token: sound(note('bell', 'E6', 0.25, { volume: 0.12 })),
      },
    },
  ),
];
