import { expect, test } from 'vitest';
import { lightSteps, TILES } from './lightSteps';

const total = (steps: number[]) => Math.round(100 * steps.reduce((sum, step) => sum + step, 0)) / 100;

test.each([
  // from, to, slowing: steps, and how long the last one takes
  [9, 0, 3, 16, 0.57],
  [10, 0, 5, 40, 0.83],
  [4, 4, 3, 25, 0.57],
  [12, 12, 4, 50, 0.7],
  [24, 0, 0, 1, 0.3],
  [7, 7, 0, 25, 0.05],
  [3, 8, 0, 5, 0.05],
])('the light goes from %i to %i (slowing %i) in %i steps', (from, to, slowing, count, last) => {
  const steps = lightSteps(from, to, slowing);
  expect(steps).toHaveLength(count);
  expect(steps.at(-1)).toBeCloseTo(last);
  expect((from + steps.length) % TILES).toBe(to);
});

test('it begins slowly, races, and comes to rest', () => {
  const steps = lightSteps(0, 0, 3);
  expect(steps.slice(0, 4).map((step) => step.toFixed(2))).toEqual(['0.30', '0.25', '0.05', '0.05']);
  expect(steps.slice(-5).map((step) => step.toFixed(2))).toEqual(['0.05', '0.18', '0.31', '0.44', '0.57']);
  expect(total(steps)).toBe(3);
});
