import { EMValueItemId } from '../../../items/enums';
import { LimitedGoodsItem } from '../../shops/LimitedGoodsItem';
import { buyForCoins } from './buyForCoins';

/** Goods on the festival's stall. */
export class UIActFireworksShopItem extends LimitedGoodsItem {
  protected override showPrice() {
    super.showPrice();
    const { game, price, UICostIdNum } = this;
    // Not red when bound coins are too few: fire coins pay the rest.
    if (price?.costId === EMValueItemId.FireBindCoin) UICostIdNum.setData(game, price.costId, price.costNum);
  }

  override onBtnClick() {
    const { data, game, price } = this;
    if (game.shopManager.isSellOut(data)) return;
    if (!price) return buyForCoins(game, data);
    game.guiManager.pushPanelFrom(this, 'UIActFireworksShopSecond', data);
  }
}
