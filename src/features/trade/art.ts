import { art, card, emoji, keys, motion, note, puppet, run, sound, sway } from '../../../tools/art';
import { boatPictures, boats } from './drawings/boats';
import { gullBody, gulls, gullWing, harbour, quay, waterMotion, waves } from './drawings/harbour';
import { awning, curtain, curtainCloth, notice } from './drawings/stall';

/** What boats bring; `TradeGoods` names the pictures. */
const GOODS = {
  lemon: 'lemon',
  wool: 'yarn',
  honey: 'honey-pot',
  tea: 'teapot',
  spice: 'hot-pepper',
  silk: 'thread',
  pottery: 'amphora',
  coral: 'coral',
  pearl: 'oyster',
  crystal: 'crystal-ball',
};

export default [
  art(
    {
      ...Object.fromEntries(Object.entries(GOODS).map(([name, picture]) => [`trade_${name}`, emoji(picture)])),
      ...boatPictures,
      trade_harbour: harbour(),
      trade_waves: waves(),
      trade_quay: quay(),
      trade_gull: gullBody,
      trade_gull_wing: gullWing,
      trade_awning: awning,
      trade_curtain: curtainCloth,
      trade_notice: notice,
      trade_parrot: emoji('parrot', { size: 92 }),
      trade_crate: card(64, 14, { edge: '#a8743e', top: '#fff0d0', bottom: '#f1cf95', thick: 5 }),
      trade_warehouse: emoji('package', { size: 72 }),
    },
    {
      skeletons: {
        'spine/trade_boats': boats,
        'spine/trade_curtain': curtain,
        'spine/trade_gulls': gulls,
        'spine/trade_waves': waterMotion,
      },
      sounds: {
        trade_bell: sound(
          note('bell', 'E5', 0.9, { volume: 0.22 }),
          note('bell', 'E5', 1.2, { volume: 0.2, at: 0.32 }),
        ),
        trade_load: sound(
          note('knock', 'G3', 0.16, { volume: 0.4 }),
          note('knock', 'C4', 0.12, { volume: 0.25, at: 0.08 }),
        ),
        trade_sold: sound(...run('bell', 'E6 A6', 0.07, 0.35, { volume: 0.14 })),
      },
    },
  ),
  art(
    { trade_wheel: emoji('anchor', { size: 150 }), trade_trophy: emoji('trophy', { size: 150 }) },
    {
      skeletons: {
        'spine/trade_result': puppet({
          parts: {
            rays: { picture: 'ui_rays', tint: '#ffe9a0' },
            anchor: { picture: 'trade_wheel', at: [0, 14], scale: 1.25 },
            trophy: { picture: 'trade_trophy', at: [0, -8] },
          },
          motions: {
            come: motion(0.9, {
              rays: { fade: keys([0, 0], [0.5, 0], [1, 0.9]), turn: (time) => 14 * time },
              anchor: { y: keys([0, 300], [0.55, 0, 'in'], [0.7, 16], [0.85, 0]) },
              trophy: { width: keys([0.4, 0], [0.85, 1, 'over']), height: keys([0.4, 0], [0.85, 1, 'over']) },
            }),
            stand: motion(12, {
              rays: { turn: (time) => 14 + 360 * time, fade: () => 0.9 },
              trophy: sway(3, 0, 4),
            }),
          },
        }),
      },
      sounds: { trade_won: sound(...run('harp', 'C5 E5 G5 C6 E6', 0.09, 0.6, { volume: 0.28 })) },
    },
  ),
];
