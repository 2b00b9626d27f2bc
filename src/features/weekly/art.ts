import { art, banner, closedChest, compose, type Drawing, emoji, glow, place } from '../../../tools/art';

/** A figure before its light, with something beside it. */
const tile = (colour: string, main: Drawing, beside: string) =>
  compose(96, 96, [
    place(glow(96, colour), { x: 48, y: 46, opacity: 0.9 }),
    place(main, { x: 44, y: 44, scale: 0.84 }),
    place(emoji(beside, { size: 42 }), { x: 74, y: 70 }),
  ]);

/** With the player's own kind of chest in the middle. */
const treasure = (ground: Drawing) =>
  compose(ground.width, ground.height, [
    place(ground, { x: ground.width / 2, y: ground.height / 2 }),
    place(glow(220, '#fff0a8'), { x: 343, y: 104, opacity: 0.8 }),
    place(closedChest(), { x: 343, y: 106, scale: 1.35 }),
  ]);

export default [
  // On the main screen.
  art({
    main_btn_activityWeeklynew_fish: tile('#9be8ff', emoji('tropical-fish'), 'hook'),
    main_btn_activityWeeklynew_box: tile('#ffe58a', closedChest(), 'sparkles'),
    main_btn_activityWeeklynew_battle: tile('#ffb08a', emoji('crossed-swords'), 'trophy'),
  }),
  art({
    weeklyNew_tex_fish: banner({
      sky: ['#ffb77a', '#ffe2ad', '#fff6d8'],
      far: ['#4fb3cf', '#2f8db4'],
      near: ['#3aa3c6', '#1c6d99'],
      things: [
        ['sun', 560, 62, 84],
        ['sailboat', 150, 98, 104],
        ['fishing-pole', 350, 78, 120],
        ['tropical-fish', 470, 138, 84],
        ['fish', 262, 160, 62],
        ['dolphin', 610, 142, 96],
        ['blowfish', 60, 162, 58],
      ],
    }),
  }),
  art({
    weeklyNew_tex_box: treasure(
      banner({
        sky: ['#512a7c', '#a04ca8', '#ffb46e'],
        far: ['#7b3f91', '#5c2d77'],
        near: ['#ffd062', '#d98a2b'],
        things: [
          ['sparkles', 70, 46, 52],
          ['glowing-star', 606, 50, 60],
          ['gem-stone', 196, 58, 60],
          ['crown', 470, 52, 66],
          ['coin', 206, 158, 60],
          ['money-bag', 118, 132, 92],
          ['wrapped-gift', 488, 138, 84],
          ['coin', 596, 160, 54],
        ],
      }),
    ),
  }),
  art({
    weeklyNew_tex_battle: banner({
      sky: ['#8c1f2f', '#dd5b3a', '#ffc268'],
      far: ['#a4493a', '#7a2f2c'],
      near: ['#e4b071', '#b97a43'],
      things: [
        ['stadium', 343, 84, 190],
        ['shield', 178, 126, 96],
        ['crossed-swords', 343, 136, 84],
        ['trophy', 508, 126, 96],
        ['triangular-flag', 66, 104, 92],
        ['fire', 620, 122, 84],
      ],
    }),
  }),
];
