import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { ask } from '../../../ui/helpers/ask';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMShopType } from '../../shops/EMShopType';
import { showFestivalTime } from '../showFestivalTime';

/** The pyrotechnist's stall: goods for the festival's coins. */
export class UIActFireworksShop extends Panel.with({ labTitle: Label, labTime: Label, list: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  override goesOn = true;

  override onShow(game: GameApplication) {
    const { actFireworksManager: manager, shopManager } = game;
    this.labTitle.string = shopManager.getShopName(EMShopType.FireworksCoinShop);
    showFestivalTime(this, this.labTime);
    if (!this.isValid) return;
    this.scope.follow(
      () => manager.getShopGoods().map(({ info }) => info),
      () => this.list.setDataNoDestoryItems(game, manager.getShopGoods()),
    );
    ask(() => manager.fireworksBaseData?.requestFireworksShopInfo());
  }
}
