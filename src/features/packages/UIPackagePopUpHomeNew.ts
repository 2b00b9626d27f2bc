import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UITabEx } from '../../ui/widgets/UITabEx';
import type { EMShopType } from '../shops/EMShopType';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { OfferPanel } from './OfferPanel';
import { SUPPLY_SHOPS } from './PackagePopUpManager';
import { packageParts, showPackage } from './showPackage';

/** Supplies for the home and for fishing, of three kinds. */
export class UIPackagePopUpHomeNew extends OfferPanel.with({
  ...packageParts,
  btn1: UITabEx,
  btn2: UITabEx,
  btn3: UITabEx,
}) {
  override depth = IPanelDepth.PanelThree;
  /** The shop of the chosen tab. */
  curType?: EMShopType;

  override onShow(game: GameApplication) {
    const tabs = [this.btn1, this.btn2, this.btn3];
    const hasGoods = (shop: EMShopType) => game.packagePopUpManager.getHomeDataNew(shop) !== null;
    for (const [index, tab] of tabs.entries()) {
      tab.addButtonEvent(() => this.setType(SUPPLY_SHOPS[index]), null);
      this.scope.bind(tab.node, 'active', () => hasGoods(SUPPLY_SHOPS[index]));
    }
    const first = tabs[SUPPLY_SHOPS.findIndex(hasGoods)];
    if (first) first.OnclickWithoutMusic();
    else this.onBtnClosedClick();
  }

  private setType(shop: EMShopType) {
    if (shop === this.curType) return;
    this.curType = shop;
    const { packagePopUpManager, rootModel } = this.game;
    const next = packagePopUpManager.getHomeDataNew(shop);
    // Those who review the app see all there is.
    this.offer(rootModel.isAppIosAudit() ? packagePopUpManager.getHomePackageNewList(shop) : next ? [next] : []);
  }

  protected override setData(entry: ShopGoodsEntry) {
    super.setData(entry);
    showPackage(this.game, this, entry);
  }
}
