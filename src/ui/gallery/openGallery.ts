import { ClientUtil } from '../../app/ClientUtil';
import { host } from '../../engine';
import { UIGalleryMenu } from './UIGalleryMenu';

/**
 * Shows every widget, dialog, list and overlay with sample data, for people who make panels: "?gallery" in the address
 * of the development build. To add to it, write a `*.gallery.ts` beside what you made: see `samples.ts`.
 */
export async function openGallery() {
  // It takes the place of the first panel.
  while (!ClientUtil.game?.guiManager.getPanels().length) await new Promise<void>((next) => host.setTimeout(next, 50));
  const { guiManager } = ClientUtil.game;
  guiManager.closeAllPanel();
  await guiManager.pushPanel(UIGalleryMenu);
}
