import { expect, onTestFinished, test, vi } from 'vitest';
import { play } from '../../tests/play';
import { bundles } from '../engine';
import type { Host } from '../engine/host';
import { nodeHost } from '../engine/nodeHost';

test('a panel waits a moment for pictures that have never been here, and only once for missing ones', async () => {
  const phone: Host = nodeHost;
  phone.loadPicture = () => Promise.reject(new Error('404'));
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  onTestFinished(() => {
    delete phone.loadPicture;
    bundles.clear();
    warning.mockRestore();
  });
  bundles.clear();
  const game = await play();
  const { guiManager } = game.app;
  // Its code and its layout come with another panel.
  await game.app.assetsManager.getPrefab('prefabs/panels_new/UIMailboxSecond');
  guiManager.pushPanel('UIMailbox');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIWait']);
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIMailbox']);
  guiManager.closePanels('UIMailbox');
  guiManager.pushPanel('UIMailbox');
  await game.pass(50);
  expect(game.panels).toEqual(['UIMain', 'UIMailbox']);
});
