import { createCanvas } from '@napi-rs/canvas';
import { expect, onTestFinished, test } from 'vitest';
import { play } from '../../tests/play';
import { withoutPictures } from '../../tests/withoutPictures';
import { type Host, loadPicturesOf } from '../engine';
import { freePages } from '../engine/AtlasPage';
import { nodeHost } from '../engine/nodeHost';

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

test('a panel also waits for pictures that were fetched ahead and given back before anybody saw them', async () => {
  withoutPictures('late');
  const phone: Host = nodeHost;
  const late = phone.loadPicture;
  phone.loadPicture = async () => createCanvas(1, 1) as unknown as HTMLCanvasElement;
  const game = await play();
  await game.app.assetsManager.fetchAhead('mail', 'resources-atlas');
  freePages();
  phone.loadPicture = late;
  game.app.guiManager.pushPanel('UIMailbox');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIWait']);
});

test('what a panel waits for has the pictures of its skeletons: nobody at home comes without his body', async () => {
  const { assetsManager } = (await play()).app;
  const phone: Host = nodeHost;
  let asked = 0;
  phone.loadPicture = async () => {
    asked++;
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  await assetsManager.fetchPicturesOf('prefabs/panels/UIHomeWorker');
  const before = asked;
  await loadPicturesOf(await assetsManager.load('spine/home_owner', 'skeleton'));
  expect([before > 0, asked]).toEqual([true, before]);
});
