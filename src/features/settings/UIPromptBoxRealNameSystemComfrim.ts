import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Tells somebody that he is too young. */
export class UIPromptBoxRealNameSystemComfrim extends Panel {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
}
