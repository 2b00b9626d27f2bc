import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { IPanelDepth } from '../../ui/IPanelDepth';

/** The rules of the festival, its workshop or its market. */
export class UIActFireworksHelp extends UIHelpSpecial {
  override depth = IPanelDepth.PanelThree;
}
