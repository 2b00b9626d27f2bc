import {
  blur,
  circle,
  clip,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  halo,
  linear,
  path,
  place,
  radial,
  rect,
} from '../../../../tools/art';
import { DISC, RUNES, runePlace, TABLE } from '../runeCircle';
import { engraved } from './runes';

const { width, height } = TABLE;
const MIDDLE = width / 2;

/** The wall of the workshop at night, with a round window. */
function wall(): string {
  const [x, y, r] = [MIDDLE, 96, 92];
  const stars = [
    [-52, -30, 2],
    [-20, -58, 1.6],
    [24, -44, 2.2],
    [56, -8, 1.6],
    [-62, 18, 1.8],
    [40, 34, 1.6],
  ];
  return [
    rect(0, 0, width, height, 0, { fill: linear(['#4a3358', '#6d4560', '#8a5350']) }),
    circle(x, y, r + 15, { fill: linear(['#c98d55', '#8a5730']) }),
    circle(x, y, r + 11, { stroke: '#ffe0a8', width: 2, opacity: 0.5 }),
    circle(x, y, r, { fill: linear(['#232a63', '#4c4c9c', '#8a6ab5']) }),
    ...stars.map(([dx, dy, size]) => circle(x + dx, y + dy, size, { fill: '#fff6d0', opacity: 0.9 })),
    path(`M${x - r} ${y} H${x + r} M${x} ${y - r} V${y + r}`, { stroke: '#9a6438', width: 8 }),
    halo(x, y, 210, '#b9a2ff', 0.34),
  ].join('');
}

/** A board with what an enchanter keeps at hand. */
function shelf(x: number, things: [name: string, dx: number, size: number][]): string {
  const y = 134;
  return [
    ...things.map(([name, dx, size]) => place(emoji(name, { size }), { x: x + dx, y: y - size * 0.46 })),
    rect(x - 86, y, 172, 13, 5, { fill: linear(['#d59a5d', '#94602f']) }),
    rect(x - 84, y + 1, 168, 3, 1.5, { fill: '#ffe3b0', opacity: 0.6 }),
    rect(x - 80, y + 13, 160, 10, 4, { fill: '#2b1630', opacity: 0.25 }),
  ].join('');
}

/** A round wooden table, and the disc with its runes on it. */
function table(): string {
  const { x, y, radius, flat } = DISC;
  const top = { rx: 352, ry: 168, y: y + 10 };
  const rings = [0.66, 0.98].map((part) =>
    ellipse(x, y, radius * part, radius * part * flat, { stroke: '#e8c57a', width: 3, opacity: 0.85 }),
  );
  const grain = [0.5, 0.64, 0.78, 0.92].map((part) =>
    ellipse(x, top.y, top.rx * part, top.ry * part, { stroke: '#7a4a22', width: 2, opacity: 0.28 }),
  );
  const runes = Array.from({ length: RUNES }, (_, index) => {
    const at = runePlace(index);
    return group(engraved(index), { transform: `translate(${at.x} ${at.y}) scale(${at.scale.join(' ')})` });
  });
  return [
    ellipse(x, top.y + 26, top.rx + 6, top.ry, { fill: '#2b1630', opacity: 0.4, filter: blur(8) }),
    ellipse(x, top.y + 18, top.rx, top.ry, { fill: '#6b4020' }),
    ellipse(x, top.y, top.rx, top.ry, { fill: linear(['#c98a50', '#b57940', '#96602f']) }),
    ellipse(x, top.y, top.rx - 2, top.ry - 2, { stroke: '#ffdca4', width: 3, opacity: 0.55 }),
    ...grain,
    ellipse(x, y + 12, radius + 5, (radius + 5) * flat, { fill: '#2b1630', opacity: 0.5, filter: blur(4) }),
    ellipse(x, y + 8, radius, radius * flat, { fill: '#2c1f4d' }),
    ellipse(x, y, radius, radius * flat, { fill: radial(['#7a5fc0', ['#5a4596', 0.6], ['#46357c', 1]]) }),
    ...rings,
    ...runes,
  ].join('');
}

/** Where equipment is enchanted. */
export function worktable(): Drawing {
  const inside = clip(rect(0, 0, width, height, 24, { fill: '#ffffff' }));
  const room = [
    wall(),
    shelf(104, [
      ['closed-book', -52, 62],
      ['green-book', -14, 58],
      ['alembic', 42, 62],
    ]),
    shelf(width - 104, [
      ['crystal-ball', -46, 62],
      ['potted-plant', 8, 58],
      ['candle', 54, 66],
    ]),
    table(),
    halo(width - 50, 96, 120, '#ffc76b', 0.4),
  ].join('');
  return drawing(
    width,
    height,
    group(room, { clip: inside }) +
      rect(2.5, 2.5, width - 5, height - 5, 22, { stroke: '#754522', width: 5 }) +
      rect(6, 6, width - 12, height - 12, 19, { stroke: '#ffdf95', width: 2, opacity: 0.6 }),
    { scale: 1.4 },
  );
}

/** Light that rises from the disc. */
export function beam(): Drawing {
  const up = linear([
    ['#efd9ff', 0, 0],
    ['#d9b0ff', 0.55, 0.32],
    ['#c78bff', 1, 0.75],
  ]);
  const shape = 'M8 8 L58 210 A92 40 0 0 0 242 210 L292 8 Z';
  return drawing(300, 264, path(shape, { fill: up, filter: blur(7) }), { scale: 1 });
}
