import { art, card, compose, emoji, place } from '../../../../tools/art';
import { FACES } from './faces';

const SIZE = 96;
/** How each of its pictures leans and how large it is: the face nods. */
const NOD = [
  { angle: 0, scale: 0.92, y: 0 },
  { angle: -9, scale: 0.96, y: -3 },
  { angle: 0, scale: 1, y: -5 },
  { angle: 9, scale: 0.96, y: -3 },
];

const moving = (face: string) =>
  NOD.map(({ angle, scale, y }, index) => [
    `face_${face}_0${index + 1}`,
    compose(SIZE, SIZE, [place(emoji(face, { size: 84 }), { x: SIZE / 2, y: SIZE / 2 + y + 2, angle, scale })]),
  ]);

export default [
  art(Object.fromEntries(FACES.flatMap(moving))),
  art({
    chat_bubble: card(72, 24, { edge: '#d9bd8c', top: '#fffefa', bottom: '#fff6e2' }),
    chat_bubble_me: card(72, 24, { edge: '#7fb65c', top: '#eefbd9', bottom: '#d3f0b1' }),
    chat_face: emoji('smiling-face', { size: 64 }),
    chat_box: emoji('package', { size: 64 }),
  }),
];
