import { art, blur, drawing, ellipse, emoji, linear, path, place, radial, rect } from '../../../../tools/art';

const WIDTH = 690;
const HEIGHT = 340;

/** A cave by night: daylight behind, torches on its walls, and bones of those who came before. */
function lair() {
  const torch = (x: number) =>
    [
      ellipse(x, 108, 120, 120, {
        fill: radial([
          ['#ffb347', 0, 0.55],
          ['#ff8a2a', 0.4, 0.2],
          ['#ff8a2a', 1, 0],
        ]),
      }),
      rect(x - 7, 122, 14, 62, 5, { fill: linear(['#9d6632', '#5a3819']) }),
      place(emoji('fire', { size: 62 }), { x, y: 98 }),
    ].join('');
  const stalactites = [
    [20, 44, 96],
    [150, 30, 58],
    [226, 24, 40],
    [470, 26, 44],
    [548, 34, 66],
    [672, 46, 104],
  ].map(([x, half, length]) => path(`M${x - half} -4 L${x} ${length} L${x + half} -4 Z`, { fill: '#2b2440' }));
  const bones: [string, number, number, number, number][] = [
    ['bone', 54, 96, 288, 20],
    ['skull', 58, 168, 300, -12],
    ['meat-on-bone', 50, 574, 304, 10],
    ['bone', 46, 632, 280, 80],
    ['rock', 74, 30, 306, 0],
    ['rock', 60, 508, 262, 0],
  ];
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#3a3157', '#5b4a73']) }),
      // The way out, where the home lies in the sun.
      path('M226 244 Q210 80 345 66 Q480 80 464 244 Z', { fill: linear(['#8fd2f6', ['#fdf1cf', 0.6], '#a9de70']) }),
      place(emoji('house-with-garden', { size: 58 }), { x: 420, y: 206 }),
      path('M226 244 Q210 80 345 66 Q480 80 464 244', { stroke: '#241d38', width: 16, opacity: 0.7, filter: blur(5) }),
      ...stalactites,
      path(`M0 244 Q170 222 345 240 T${WIDTH} 236 V${HEIGHT} H0 Z`, { fill: linear(['#7d6787', '#453858']) }),
      ellipse(345, 296, 190, 30, { fill: '#a58fae', opacity: 0.55, filter: blur(8) }),
      torch(112),
      torch(578),
      ...bones.map(([name, size, x, y, angle]) => place(emoji(name, { size }), { x, y, angle })),
    ].join(''),
    { scale: 1.5 },
  );
}

/** A hole in the rock, out of which a boss looks. */
function den() {
  return drawing(
    124,
    124,
    [
      path('M6 118 Q-4 30 62 6 Q128 30 118 118 Z', { fill: linear(['#9a86a6', '#5d4b70']) }),
      path('M20 118 Q14 44 62 22 Q110 44 104 118 Z', { fill: linear(['#2b2440', '#4b3d63']) }),
      path('M14 92 Q10 44 44 20', { stroke: '#c9b8d2', width: 5, opacity: 0.6 }),
    ].join(''),
  );
}

export default art({
  home_lair: lair(),
  home_den: den(),
  home_hoard_gem: emoji('gem-stone', { size: 60 }),
  home_hoard_coin: emoji('coin', { size: 60 }),
});
