import type { GameApplication } from '../../../game/GameApplication';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import { GoodsDialog } from '../../shops/GoodsDialog';
import type { ShopGoodsEntry } from '../../shops/ShopGoodsEntry';
import { buyForCoins, costsOf } from './buyForCoins';

/** So many can be bought at a time. */
const MOST = 99;

/** Sells goods of the festival's stall, as many at a time as the player likes. */
export class UIActFireworksShopSecond extends GoodsDialog.with({
  editBoxCnt: UIEditBox,
  /** The total, in one or two kinds of coins. */
  costs: [UICostIdNumTemplate],
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;

  override onShow(game: GameApplication, data: ShopGoodsEntry) {
    const { conf, info } = data;
    super.onShow(game, data);
    if (!this.isValid) return;
    this.scope.follow(
      () => {
        if (this.isForVideo) return 1;
        return conf.limit > 0 ? Math.min(MOST, conf.limit - info.buyTimes) : MOST;
      },
      (max) => this.editBoxCnt.setData(game, { min: 1, max, cur: 1 }),
    );
    this.scope.follow(
      () => costsOf(game, data, this.count).flatMap(({ costId, costNum }) => [costId, costNum]),
      () => this.showCosts(),
    );
  }

  private get count() {
    return this.editBoxCnt.curValue || 1;
  }

  private showCosts() {
    const costs = costsOf(this.game, this.data, this.count);
    for (const [index, view] of this.costs.entries()) {
      const cost = costs[index];
      view.node.active = !!cost;
      if (cost) view.setData(this.game, cost.costId, cost.costNum, true);
    }
  }

  /** What costs a video is bought as in every shop. */
  private get isForVideo() {
    const { shopManager } = this.game;
    return shopManager.isAdPrice(shopManager.getShopGoodsPrice(this.data.info.price));
  }

  override async onBtnBuyClick() {
    if (this.isForVideo) return super.onBtnBuyClick();
    if (this.isFull()) return;
    const goes = await buyForCoins(this.game, this.data, this.count);
    if (goes && this.isValid) this.onBtnClosedClick();
  }
}
