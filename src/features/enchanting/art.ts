import { art, compose, emoji, place } from '../../../tools/art';

const crystal = (tint: string) => emoji('gem-stone', { tint });

export default art({
  item_enchantDust: compose(96, 96, [
    place(emoji('salt', { tint: '#b48cf0' }), { x: 44, y: 50, scale: 0.92 }),
    place(emoji('sparkles'), { x: 68, y: 30, scale: 0.5 }),
  ]),
  item_enchantLife: crystal('#f0606e'),
  item_enchantMana: crystal('#5a7cf0'),
  item_enchantCore: compose(96, 96, [
    place(emoji('crystal-ball', { hue: 60 }), { x: 48, y: 48 }),
    place(emoji('sparkles'), { x: 50, y: 40, scale: 0.5 }),
  ]),
});
