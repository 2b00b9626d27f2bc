import { compose, type Drawing, drawing, place } from './drawing';
import { soft } from './figures';
import { circle, ellipse, path, radial, rect } from './svg';
import { shade } from './tones';

const SCALE = 2.4;
/** The colours of the player's treasure box. */
const OAK = '#b0703c';
const GOLD = '#f3b93a';

/** The pictures of a treasure chest, for the skeleton of `openingChest`: wood and metal in the colours of its worth. */
export function chest(prefix: string, wood = OAK, metal = GOLD): Record<string, Drawing> {
  const draw = (width: number, height: number, ...content: string[]) =>
    drawing(width, height, content.join(''), { scale: SCALE });
  const planks = (ys: number[], width: number) =>
    ys.map((y) => path(`M14 ${y} H${width - 14}`, { stroke: shade(wood, -0.45), width: 1.8, opacity: 0.55 })).join('');
  const rivets = (points: [number, number][]) =>
    points
      .map(
        ([x, y]) =>
          circle(x, y, 2.6, { fill: shade(metal, 0.5) }) + circle(x + 0.5, y + 0.8, 2, { fill: shade(metal, -0.1) }),
      )
      .join('');
  return {
    [`${prefix}_inside`]: draw(
      152,
      56,
      soft('M10 2 H142 Q148 2 148 10 V54 H4 V10 Q4 2 10 2 Z', shade(wood, -0.5)),
      ellipse(76, 46, 62, 30, {
        fill: radial([
          ['#fff6b8', 0],
          ['#ffd34d', 0.5, 0.85],
          ['#ffb020', 1, 0],
        ]),
      }),
      ...[26, 44, 62, 80, 98, 118].map(
        (x, i) =>
          ellipse(x + 6, 40 + (i % 2) * 4, 12, 9, { fill: '#e79a1c' }) +
          ellipse(x + 6, 38 + (i % 2) * 4, 12, 8, { fill: '#ffd044' }),
      ),
    ),
    [`${prefix}_base`]: draw(
      164,
      84,
      soft('M10 4 H154 Q160 4 159 11 L152 74 Q151 81 144 81 H20 Q13 81 12 74 L5 11 Q4 4 10 4 Z', wood),
      planks([30, 54], 164),
      soft('M6 4 H158 Q161 4 160 8 L159 17 H5 L4 8 Q3 4 6 4 Z', metal),
      soft('M18 4 H36 L40 81 H26 Q20 81 19 76 Z', metal),
      soft('M128 4 H146 L145 76 Q144 81 138 81 H124 Z', metal),
      rivets([
        [27, 12],
        [32, 70],
        [137, 12],
        [132, 70],
      ]),
    ),
    [`${prefix}_lid`]: draw(
      168,
      70,
      soft('M6 64 Q2 64 3 58 Q8 8 40 4 H128 Q160 8 165 58 Q166 64 162 64 Z', wood),
      planks([24, 42], 168),
      soft('M20 64 Q22 18 44 4 H62 Q42 20 40 64 Z', metal),
      soft('M148 64 Q146 18 124 4 H106 Q126 20 128 64 Z', metal),
      soft('M5 54 H163 Q166 54 165.5 59 L165 64 Q164 68 160 68 H8 Q4 68 3 64 L2.5 59 Q2 54 5 54 Z', metal),
      rivets([
        [32, 60],
        [136, 60],
      ]),
    ),
    [`${prefix}_lock`]: draw(
      36,
      44,
      soft('M5 2 H31 Q34 2 34 6 V26 Q34 42 18 42 Q2 42 2 26 V6 Q2 2 5 2 Z', shade(metal, 0.15)),
      circle(18, 18, 5, { fill: '#4a2c17' }),
      rect(15.6, 19, 4.8, 13, 2, { fill: '#4a2c17' }),
    ),
  };
}

/** The same chest as a single picture, closed, for slots and buttons. */
export function closedChest(): Drawing {
  const { chest_base, chest_lid, chest_lock } = chest('chest');
  return compose(96, 96, [
    place(chest_base, { x: 48, y: 64, scale: 0.54 }),
    place(chest_lid, { x: 48.4, y: 27.6, scale: 0.54 }),
    place(chest_lock, { x: 49.6, y: 49, scale: 0.54 }),
  ]);
}
