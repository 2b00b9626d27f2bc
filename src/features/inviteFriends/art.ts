import { art, clip, drawing, ellipse, emoji, glow, group, linear, path, place } from '../../../tools/art';

const WIDTH = 642;
const HEIGHT = 260;
const FRAME = `M26 0 H${WIDTH - 26} Q${WIDTH} 0 ${WIDTH} 26 V${HEIGHT - 26} Q${WIDTH} ${HEIGHT} ${WIDTH - 26} ${HEIGHT} H26 Q0 ${HEIGHT} 0 ${HEIGHT - 26} V26 Q0 0 26 0 Z`;

const log = (x: number, y: number, angle: number) => place(emoji('wood', { size: 74 }), { x, y, angle, opacity: 0.95 });
const star = (x: number, y: number, size: number) => place(emoji('star', { size }), { x, y, opacity: 0.85 });
const tree = (x: number, y: number, size: number) =>
  place(emoji('evergreen-tree', { size, tint: '#2c5a63' }), { x, y });

/** An evening in the woods, with empty seats around the fire. */
const camp = drawing(
  WIDTH,
  HEIGHT,
  group(
    [
      path(FRAME, { fill: linear(['#1f2c63', ['#5a4a97', 0.45], '#e58a6a']) }),
      star(90, 40, 18),
      star(210, 26, 13),
      star(452, 34, 16),
      star(590, 62, 12),
      ...[30, 96, 160, 486, 552, 612].map((x, index) => tree(x, 92 + (index % 2) * 12, 130)),
      place(emoji('tent', { size: 96 }), { x: 321, y: 78, opacity: 0.95 }),
      path(`M0 150 Q160 118 321 126 T${WIDTH} 146 V${HEIGHT} H0 Z`, { fill: linear(['#5f8f4e', '#2f5a3c']) }),
      place(glow(420, '#ffc46b'), { x: 321, y: 168, opacity: 0.75 }),
      ellipse(321, 192, 60, 14, { fill: '#3a2415', opacity: 0.5 }),
      log(225, 182, -8),
      log(417, 182, 8),
      log(62, 186, -14),
      log(580, 186, 14),
      log(143, 170, -10),
      log(499, 170, 10),
      place(emoji('fire', { size: 92 }), { x: 321, y: 156 }),
    ].join(''),
    { clip: clip(path(FRAME, { fill: '#ffffff' })) },
  ) + path(FRAME, { stroke: '#a8703a', width: 5 }),
  { scale: 1.5 },
);

const friend = (name: string) => emoji(name, { size: 78 });

export default art({
  invite_camp: camp,
  invite_fox: friend('fox'),
  invite_panda: friend('panda'),
  invite_rabbit: friend('rabbit-face'),
  invite_bear: friend('bear'),
  invite_koala: friend('koala'),
  invite_cat: friend('cat-face'),
  invite_frog: friend('frog'),
});
