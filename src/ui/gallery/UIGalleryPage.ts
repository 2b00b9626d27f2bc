import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { GALLERY } from './samples';

/** Shows a layout that needs no code. */
export class UIGalleryPage extends Panel {
  static override prefabUrl = '';
  static override bundleName = GALLERY;
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
}

/** A sample that opens such a layout. Its view is `UIGalleryPage`. */
export function showPage(path: string) {
  return (game: GameApplication) => {
    UIGalleryPage.prefabUrl = path;
    return game.guiManager.pushPanel(UIGalleryPage);
  };
}
