import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** A dialog of the hunt. */
export class HuntingPanel extends Panel {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
}
