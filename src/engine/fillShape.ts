export type FillType = 'none' | 'horizontal' | 'vertical' | 'radial';

const TURN = Math.PI * 2;

/**
 * The part of a picture that a fill shows: points from 0 to 1 from the upper left corner, and its triangles.
 * `start` and `range` count from the left, from the bottom, or in turns counter-clockwise from the right.
 */
export function fillShape(type: FillType, start: number, range: number) {
  const from = Math.min(start, start + range);
  const to = Math.max(start, start + range);
  const points =
    type === 'radial' ? pie(from, Math.min(to, from + 1)) : bar(type, Math.max(0, from), Math.min(1, Math.max(0, to)));
  const corners: number[] = [];
  for (let index = 2; index < points.length / 2; index++) corners.push(0, index - 1, index);
  return { points: new Float32Array(points), corners: new Uint32Array(corners) };
}

function bar(type: FillType, from: number, to: number) {
  return type === 'vertical' ? [0, 1 - to, 1, 1 - to, 1, 1 - from, 0, 1 - from] : [from, 0, to, 0, to, 1, from, 1];
}

/** The middle, then the edge of the square from one angle to the other with the corners between them. */
function pie(from: number, to: number) {
  const points = [0.5, 0.5, ...edge(from)];
  for (let corner = Math.floor((from - 0.125) * 4 + 1) / 4 + 0.125; corner < to; corner += 0.25)
    points.push(...edge(corner));
  points.push(...edge(to));
  return points;
}

function edge(turn: number) {
  const x = Math.cos(turn * TURN);
  const y = Math.sin(turn * TURN);
  const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  return [0.5 + x * reach, 0.5 - y * reach];
}
