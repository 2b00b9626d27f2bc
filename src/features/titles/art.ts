import { art, compose, emoji, place, rays } from '../../../tools/art';

export default art('resources-atlas', {
  item_title: compose(96, 96, [
    place(rays(96), { x: 48, y: 48, opacity: 0.9 }),
    place(emoji('military-medal', { size: 80 }), { x: 48, y: 48 }),
  ]),
});
