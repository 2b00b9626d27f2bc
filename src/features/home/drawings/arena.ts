import { cloud, drawing, ellipse, emoji, linear, path, place, rect } from '../../../../tools/art';

const WIDTH = 690;
const HEIGHT = 400;

/** Where the rope lies: the owner's house on the left, the intruders' tent on the right. */
export function arena() {
  const hill = (y: number, lift: number, fill: string) =>
    path(`M0 ${y} Q170 ${y - lift} 345 ${y} T690 ${y - lift / 3} V${HEIGHT} H0 Z`, { fill });
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#66bdf0', ['#bfe7f8', 0.4], '#fdf3d4']) }),
      place(cloud(1), { x: 300, y: 70, scale: 0.7, opacity: 0.9 }),
      place(cloud(2), { x: 470, y: 110, scale: 0.6, opacity: 0.8 }),
      hill(220, 60, '#b5dfb0'),
      hill(240, 26, '#93d068'),
      place(emoji('house-with-garden', { size: 130 }), { x: 76, y: 186 }),
      place(emoji('tent', { size: 120 }), { x: 612, y: 190 }),
      place(emoji('deciduous-tree', { size: 70 }), { x: 180, y: 206 }),
      place(emoji('evergreen-tree', { size: 76 }), { x: 508, y: 204 }),
      path('M0 256 Q345 236 690 256 V400 H0 Z', { fill: linear(['#a4da6b', ['#86c956', 0.3], '#6cb347']) }),
      path('M0 294 Q345 276 690 294 V372 Q345 388 0 372 Z', { fill: linear(['#ecd196', '#cda263']) }),
      path('M0 296 Q345 278 690 296', { stroke: '#fbe9bd', width: 4, opacity: 0.7 }),
      ...Array.from({ length: 15 }, (_, i) =>
        ellipse(24 + i * 46, 312 + ((i * 29) % 48), 9, 3.4, { fill: '#a97c42', opacity: 0.4 }),
      ),
    ].join(''),
    { scale: 1.5 },
  );
}

/** The load lies on it. */
export const sled = drawing(
  130,
  44,
  [
    path('M8 30 H112 Q126 30 124 16', { stroke: '#6d4320', width: 9 }),
    path('M122 30 H18 Q4 30 6 16', { stroke: '#6d4320', width: 9 }),
    rect(12, 8, 106, 13, 5, { fill: linear(['#d69a57', '#a86c34']) }),
    rect(26, 19, 10, 12, 2, { fill: '#8a5829' }),
    rect(94, 19, 10, 12, 2, { fill: '#8a5829' }),
  ].join(''),
);

/** Who brings the load to his post has won. */
export const post = (colour: string) =>
  drawing(
    44,
    96,
    [
      ellipse(14, 90, 13, 4, { fill: '#3a2b1a', opacity: 0.25 }),
      rect(10, 4, 7, 86, 3, { fill: linear(['#c98f50', '#83522a']) }),
      path('M17 8 L42 17 L17 32 Z', { fill: colour }),
      path('M17 8 L42 17 L17 22 Z', { fill: '#ffffff', opacity: 0.25 }),
    ].join(''),
  );
