import { art, emoji } from '../../tools/art';

/** The game's own pictures of players: avatar_1, avatar_2 and so on. */
const avatars = [
  ...['boy', 'girl', 'man-beard', 'woman-red-hair', 'man-curly-hair', 'woman-blonde-hair'],
  ...['older-person', 'woman-elf', 'man-mage', 'woman-curly-hair', 'ninja', 'princess'],
].map((face, index) => [`avatar_${index + 1}`, emoji(`${face}-light`, { size: 112, fill: 0.9 })]);

export default art({
  ...Object.fromEntries(avatars),
  icon_mythicSlot: emoji('trident-emblem', { saturation: 0 }),
});
