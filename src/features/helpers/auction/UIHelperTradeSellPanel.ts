import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** The player's stalls: whom he sells, what those have brought who are sold, and room for another one. */
export class UIHelperTradeSellPanel extends UIItemTemplate.with({ UIListView: UIItemsEx }) {
  override dataChanged() {
    const { game, scope } = this;
    scope.follow(
      () => game.helperManager.getSellIndexList(),
      (stalls) => this.UIListView.setDataNoDestoryItems(game, stalls),
    );
  }
}
