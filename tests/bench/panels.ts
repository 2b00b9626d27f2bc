import '../../src/engine/nodeCanvas';
import type { Panel } from '../../src/ui/Panel';

const ROUNDS = 40;

/** Milliseconds of script from opening a panel whose layout is loaded to its first frame; the median of many. */
export async function benchPanels(): Promise<Record<string, number>> {
  const { setHost } = await import('../../src/engine/host');
  const { nodeHost } = await import('../../src/engine/nodeHost');
  setHost(nodeHost);
  const { stage } = await import('../../src/engine');
  const { openScreen } = await import('../screen');
  const { UIConfirm } = await import('../../src/ui/dialogs/UIConfirm');
  const { UIHelpSpecial } = await import('../../src/ui/dialogs/UIHelpSpecial');
  const { UIGalleryPage } = await import('../../src/ui/gallery/UIGalleryPage');
  const { guiManager } = await openScreen();

  const measure = async (open: () => Promise<Panel | null>) => {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const start = performance.now();
      const panel = await open();
      stage.step(1 / 60);
      times.push(performance.now() - start);
      guiManager.closePanel(panel);
    }
    return times.sort((a, b) => a - b)[ROUNDS / 2];
  };

  UIGalleryPage.prefabUrl = 'prefabs/dev/UIGallery';
  return {
    'open a question, ms': await measure(() => guiManager.pushPanel(UIConfirm, { strContent: '?' })),
    'open a help page, ms': await measure(() => guiManager.pushPanel(UIHelpSpecial, '宠物图鉴')),
    // More than any panel of the game has.
    'open a page with every block there is, ms': await measure(() =>
      guiManager.pushPanel(UIGalleryPage, undefined, 'gallery'),
    ),
  };
}
