import { type Drawing, drawing, emoji, path, place, radial, rect, shade, spark } from '../../../../tools/art';
import { CrystalType } from './CrystalType';

// Cut stones that catch the light: facets around a table, brighter where they face the upper left.

type Point = readonly [x: number, y: number];

const SIZE = 96;
const MIDDLE = SIZE / 2;
/** Where the light comes from, as an angle. */
const LIGHT = (-125 * Math.PI) / 180;

const outline = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' L')} Z`;

/** Corners at even distances around the middle. */
const round = (corners: number, radius: number, turn = 0): Point[] =>
  Array.from({ length: corners }, (_, index) => {
    const angle = ((index + turn) / corners) * 2 * Math.PI - Math.PI / 2;
    return [MIDDLE + radius * Math.cos(angle), MIDDLE + radius * Math.sin(angle)];
  });

const HEART: Point[] = [
  [48, 24], [58, 13], [73, 11], [86, 22], [87, 40], [76, 59], [48, 88], [20, 59], [9, 40], [10, 22], [23, 11], [38, 13],
]; // biome-ignore format: corners

/** Each size has a cut of its own: its outer corners, and the table's part of its size. */
const CUTS: Record<CrystalType, { corners: Point[]; table: number }> = {
  [CrystalType.small]: { corners: round(8, 38, 0.5), table: 0.56 },
  [CrystalType.zhong]: {
    corners: round(6, 44).map(([x, y]): Point => [MIDDLE + (x - MIDDLE) * 0.86, y]),
    table: 0.54,
  },
  [CrystalType.big]: { corners: HEART, table: 0.6 },
};

/** The outline of the stones of a size. */
export const cutOutline = (type: CrystalType) => outline(CUTS[type].corners);

/** A stone of this colour; `emblem` glows inside it. */
export function stone(type: CrystalType, colour: string, emblem?: string): Drawing {
  const { corners, table } = CUTS[type];
  const inner = corners.map(([x, y]): Point => [MIDDLE + (x - MIDDLE) * table, MIDDLE + (y - MIDDLE) * table]);
  const facets = corners.map((corner, index) => {
    const next = (index + 1) % corners.length;
    const [x, y] = [(corner[0] + corners[next][0]) / 2 - MIDDLE, (corner[1] + corners[next][1]) / 2 - MIDDLE];
    const facing = Math.cos(Math.atan2(y, x) - LIGHT);
    // Neighbours differ, as if the stone broke the light.
    const tone = facing * 0.5 + (index % 2 ? 0.1 : -0.1);
    return path(outline([corner, corners[next], inner[next], inner[index]]), { fill: shade(colour, tone) });
  });
  const edge = outline(corners);
  const face = outline(inner);
  return drawing(
    SIZE,
    SIZE,
    [
      path(edge, { fill: shade(colour, -0.6), stroke: shade(colour, -0.6), width: 7 }),
      ...facets,
      path(face, {
        fill: radial([shade(colour, 0.75), [shade(colour, 0.25), 0.55], [shade(colour, -0.15), 1]], 0.4, 0.3, 0.8),
      }),
      emblem ? place(emoji(emblem, { size: 40, silhouette: '#ffffff' }), { x: 48, y: 46, opacity: 0.85 }) : '',
      path(face, { stroke: '#ffffff', width: 1.6, opacity: 0.65 }),
      path(edge, { stroke: '#ffffff', width: 1.4, opacity: 0.35 }),
      place(spark(34), { x: 30, y: 26 }),
    ].join(''),
    { scale: 1.5 },
  );
}

/** Around a crystal that was chosen from a list; it shows on frames of any colour. */
export const chosen: Drawing = drawing(
  124,
  124,
  rect(7, 7, 110, 110, 24, { stroke: '#2c3a9c', width: 14 }) +
    rect(7, 7, 110, 110, 24, { stroke: '#ffffff', width: 7 }),
  { sliced: 40 },
);
