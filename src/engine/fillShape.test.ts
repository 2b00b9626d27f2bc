import { expect, test } from 'vitest';
import { type FillType, fillShape } from './fillShape';

/** The share of the picture that the triangles cover. */
function area({ points, corners }: ReturnType<typeof fillShape>) {
  let sum = 0;
  for (let index = 0; index < corners.length; index += 3) {
    const [a, b, c] = [0, 1, 2].map((corner) => [
      points[corners[index + corner] * 2],
      points[corners[index + corner] * 2 + 1],
    ]);
    sum += Math.abs((b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1])) / 2;
  }
  return sum;
}

test.each<[FillType, number, number, number]>([
  ['horizontal', 0, 0.3, 0.3],
  ['horizontal', 0.5, 2, 0.5],
  ['vertical', 1, -0.25, 0.25],
  ['radial', 0, 1, 1],
  ['radial', 0.25, -0.5, 0.5],
  ['radial', 0.125, 0.25, 0.25],
  ['radial', 0.9, 0.25, 0.25],
  ['radial', 0, 0, 0],
])('%s from %d over %d shows %d of the picture', (type, start, range, expected) => {
  expect(area(fillShape(type, start, range))).toBeCloseTo(expected, 1);
});
