import { expect, test } from 'vitest';
import { drag, fling, isVisible, pass } from '../../../tests/player';
import { openScreen } from '../../../tests/screen';
import { UIListPool } from './UIListPool';

test('rows are parked and placed as the list passes, and both ends can be reached', async () => {
  const game = await openScreen();
  const panel = (await game.guiManager.pushPanel(UIListPool))!;
  await pass(500);
  const view = panel.objParent.parent!;
  const seen = () =>
    panel.objParent.children
      .filter(isVisible)
      .map((node) => panel.poolArr[0].find((row) => row.node === node)!.dataIndex)
      .sort((a, b) => a - b);
  const placed = () => [panel.minShowIndex, panel.maxShowIndex, panel.objParent.height];

  // Rows are 100 high with gaps of 10, the view is 800.
  expect(placed()).toEqual([0, 10, 1100]);
  await drag(view, 0, -130);
  expect(placed()).toEqual([0, 10, 1100]);
  await drag(view, 0, -100);
  expect(placed()).toEqual([1, 11, 1210]);
  await drag(view, 0, 100);
  expect(placed()).toEqual([0, 10, 1100]);

  for (const [way, end] of [
    [-380, [18, 19, 20, 21, 22, 23, 24, 25]],
    [380, [0, 1, 2, 3, 4, 5, 6, 7]],
  ] as const) {
    for (let times = 0; times < 2; times++) {
      await fling(view, 0, way);
      await pass(100);
      expect(seen().length).toBeGreaterThanOrEqual(8);
    }
    await fling(view, 0, way);
    await pass(3000);
    expect(seen()).toEqual(end);
  }
  expect(panel.poolArr[0].length).toBeLessThanOrEqual(11);
});
