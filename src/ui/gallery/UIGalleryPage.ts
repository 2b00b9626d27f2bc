import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { GALLERY } from './samples';

type Level = Partial<Pick<Panel, 'depth' | 'showMask'>>;

/** Shows a layout that needs no code. */
export class UIGalleryPage extends Panel {
  static override prefabUrl = '';
  static override bundleName = GALLERY;
  /** Of the next one that opens. */
  static level: Level = {};
  override showMask = UIGalleryPage.level.showMask ?? true;
  override depth = UIGalleryPage.level.depth ?? IPanelDepth.PanelTwo;
}

/** A sample that opens such a layout. Its view is `UIGalleryPage`. */
export function showPage(path: string, level: Level = {}) {
  return (game: GameApplication) => {
    Object.assign(UIGalleryPage, { prefabUrl: path, level });
    return game.guiManager.pushPanel(UIGalleryPage);
  };
}
