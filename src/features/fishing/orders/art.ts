import { art, drawing, emoji, note, path, sound } from '../../../../tools/art';

/** Of the stall by the water where the orders hang. */
const awning = drawing(
  686,
  72,
  Array.from({ length: 14 }, (_, i) =>
    path(`M${i * 49} 0 H${i * 49 + 49} V44 Q${i * 49 + 24.5} 74 ${i * 49} 44 Z`, {
      fill: i % 2 ? '#fff6e2' : '#3f9fc4',
    }),
  ).join(''),
);

export default art(
  {
    order_awning: awning,
    order_fish: emoji('tropical-fish'),
    order_length: emoji('straight-ruler'),
    order_quality: emoji('glowing-star'),
    order_star: emoji('star', { size: 26 }),
  },
  { sounds: { order_paper: sound(note('air', 'E6', 0.16, { volume: 0.3, bend: 1.6 })) } },
);
