import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

/** A layout of the gallery that needs no code. */
export class UIGalleryPage extends Panel {
  static override prefabUrl = '';
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
}
