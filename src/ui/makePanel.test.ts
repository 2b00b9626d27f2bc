import { expect, test } from 'vitest';
import { play } from '../../tests/play';
import { withoutPictures } from '../../tests/withoutPictures';

test.each([
  ['late', 'UIWait'],
  ['missing', 'UIMailbox'],
] as const)('a panel waits a moment for pictures that are %s: first there is %s', async (why, first) => {
  withoutPictures(why);
  const game = await play();
  // Its layout comes with another panel's.
  await game.app.assetsManager.getPrefab('prefabs/panels_new/UIMailboxSecond');
  game.app.guiManager.pushPanel('UIMailbox');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', first]);
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIMailbox']);
});
