import type { GameApplication } from '../../../game/GameApplication';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/**
 * What a tab of the market shows. Its panel calls `setData` whenever the tab is chosen: `dataChanged` shows it anew, and
 * the watches of the last time end. `dispose` ends them while another tab is on show.
 */
export class UIActFireworksTradeTabBase<T = any> extends UIItemTemplate<T> {
  setData(game: GameApplication, data: T = null!) {
    this.updateItem(game, data);
  }
}
