import { art, compose, emoji, place, rays, ribbon, type ToneName } from '../../../tools/art';

/** The ribbon behind a title's name, by its quality from 1 on. */
const RIBBONS: ToneName[] = ['grey', 'green', 'blue', 'purple', 'gold', 'red', 'red'];

export default [
  art({
    item_title: compose(96, 96, [
      place(rays(96), { x: 48, y: 48, opacity: 0.9 }),
      place(emoji('military-medal', { size: 80 }), { x: 48, y: 48 }),
    ]),
  }),
  art(Object.fromEntries(RIBBONS.map((tone, index) => [`title_quality_${index + 1}`, ribbon(tone)]))),
];
