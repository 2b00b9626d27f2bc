import { art, drawing, emoji, linear, note, path, rect, sound } from '../../../../tools/art';

const WIDTH = 686;
const HEIGHT = 170;

/** The board at the harbour, under its awning. */
const board = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 30, WIDTH, HEIGHT - 30, 20, { fill: linear(['#b97f4c', '#8f5a30']) }),
    ...[66, 102, 138].map((y) => rect(12, y, WIDTH - 24, 3, 1, { fill: '#6d4222', opacity: 0.5 })),
    ...Array.from({ length: 14 }, (_, i) =>
      path(`M${i * 49} 0 H${i * 49 + 49} V44 Q${i * 49 + 24.5} 74 ${i * 49} 44 Z`, {
        fill: i % 2 ? '#fff6e2' : '#3f9fc4',
      }),
    ),
  ].join(''),
);

export default art(
  {
    order_board: board,
    order_fish: emoji('tropical-fish'),
    order_length: emoji('straight-ruler'),
    order_quality: emoji('glowing-star'),
    order_star: emoji('star', { size: 26 }),
  },
  { sounds: { order_paper: sound(note('air', 'E6', 0.16, { volume: 0.3, bend: 1.6 })) } },
);
