import {
  art,
  button,
  castleAtSunrise,
  compose,
  emoji,
  fill,
  glow,
  groundShadow,
  pill,
  place,
  ribbon,
  trough,
  waiting,
} from '../../tools/art';

/** Arms over a ribbon, which bears the game's name. */
const logo = (colour: 'gold' | 'blue') =>
  compose(560, 300, [
    place(glow(256), { x: 280, y: 130, scale: 1.15, opacity: 0.8 }),
    place(emoji('crossed-swords', { size: 190 }), { x: 280, y: 116 }),
    place(emoji('shield', { size: 170 }), { x: 280, y: 116 }),
    place(ribbon(colour), { x: 280, y: 236, scale: 1.6 }),
  ]);

/** What shows before the shared pictures are there; small, because everybody waits for it. */
export default [
  art(
    'resources-startSpine',
    {
      bg_login: castleAtSunrise(),
      logo_mirvo: logo('gold'),
      ui_btn_gold: button(120, 92, 32, 'gold'),
      ui_shadow: groundShadow(160, 48),
      ui_wait_coin: emoji('coin', { size: 80 }),
      ui_wait_dot: { ...pill(18, 18, 'gold'), sliced: undefined },
    },
    { skeletons: { 'spine/loading': waiting('ui_wait_coin', 'ui_wait_dot') } },
  ),
  // The other edition's lies apart.
  art('resources-startSpine', { logo: logo('blue') }),
  art('resources-firstScene', {
    ui_bar: trough(48, 32),
    ui_bar_gold: fill(40, 24, 'gold'),
    ui_btn_gold: button(120, 92, 32, 'gold'),
  }),
];
