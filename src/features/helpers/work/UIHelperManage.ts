import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import type { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { UIHelperManageHelper } from './UIHelperManageHelper';
import { UIHelperManageSelf } from './UIHelperManageSelf';

interface Visit {
  /** What the helpers are looked after for. */
  type: EMUIHelperItemListType;
  /** Called when the player has closed the panel. */
  closedFunc?: (() => void) | null;
}

/** The player's helpers on one page; on the other he himself, as somebody's helper. */
export class UIHelperManage extends Panel.with({
  tab_1: UITabEx,
  tab_2: UITabEx,
  /** A wage waits for the player. */
  tab_2Red: Node,
  UIHelperManageHelper,
  UIHelperManageSelf,
}) {
  override depth = IPanelDepth.PanelOne;
  private showData!: Visit;

  override onShow(game: GameApplication, showData: Visit) {
    this.showData = showData;
    game.helperManager.lastManagerHelperClickItemId = '';
    this.scope.bind(this.tab_2Red, 'active', () => game.helperManager.showManageRed());
    chooseTab([this.tab_1, this.tab_2], (index) => this.setType(index === 0));
  }

  override onHide() {
    this.game.helperManager.lastManagerHelperClickItemId = '';
  }

  /** Each page is filled when it is first seen, and stays as the player has left it. */
  private setType(isHelpers: boolean) {
    const { game, UIHelperManageHelper: helpers, UIHelperManageSelf: self } = this;
    helpers.node.active = isHelpers;
    self.node.active = !isHelpers;
    if (isHelpers && !helpers.isInit) helpers.updateItem(game, this.showData.type);
    if (!isHelpers && !self.isInit) self.updateItem(game, null);
  }

  override onBtnClosedClick() {
    super.onBtnClosedClick();
    this.showData.closedFunc?.();
  }
}
