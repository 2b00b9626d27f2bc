import type { BlackMallGoodsEntry } from '../activities/BlackMallGoodsEntry';
import { MarketPage } from '../activities/MarketPage';

/** What the configuration calls the carnival's market. */
const MARKET = 'newServer';

/** The market. */
export class UIActivityShop extends MarketPage {
  protected override get source() {
    const { activityManager, shopManager } = this.game;
    return {
      getActiveEndAt: () => activityManager.getActiveEndAt(),
      getBlackMallInfo: () => activityManager.getBlackMallInfo(),
      getBlackMallList: () => this.getGoods(),
      getBlackMallRefreshPrice: () => {
        const market = activityManager.getBlackMallInfo();
        return market && shopManager.getShopGoodsPrice(market.refreshPrice);
      },
    };
  }

  /** The server says how often they can be had and for what, the configuration what they are. */
  private getGoods(): BlackMallGoodsEntry[] {
    const { activityManager, dynamicConfigManager } = this.game;
    return activityManager.getBlackMallList().flatMap((data) => {
      const row = dynamicConfigManager.getActivityBlackMallGoodsConfig(MARKET, data.goodsId);
      const { limit, price, showDiscount } = data;
      return row ? [{ data, configKey: MARKET, conf: { ...row, limit, price, showDiscount } }] : [];
    });
  }
}
