import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { countdown } from '../../../ui/helpers/countdown';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMUIShopType } from '../../shops/EMUIShopType';

const DAY = 86_400_000;

/** The day's orders for fish. */
export class UIFishOrder extends Panel.with({
  list: UIItemsEx,
  refreshTime: Label,
  resetCost: UICostIdNumTemplate,
  objEmpty: Node,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { fishManager, gameDataManager, staticConfig, timerManager } = game;
    this.scope.follow(
      () => fishManager.orderKeys.map((key) => fishManager.getOrder(key)),
      () => {
        const keys = fishManager.orderKeys;
        this.list.setDataNoDestoryItems(game, keys);
        this.objEmpty.active = keys.length === 0;
      },
    );
    const { fishOrderRefreshCostCount } = staticConfig.SettingConfig;
    this.resetCost.setData(game, EMValueItemId.FishOrderResetCoin, fishOrderRefreshCostCount, true);
    countdown(game, this.scope, this.refreshTime, () => timerManager.todayTimes + DAY, {
      format: (seconds) =>
        StringUtil.stringFormat(UIText.UIFishOrder_refresh, gameDataManager.formatTime(1000 * seconds)),
    });
  }

  /** Tickets are among what diamonds buy. */
  onBtnAddClick() {
    this.game.guiManager.pushPanel('UIShop', EMUIShopType.GemShop);
  }

  /** Only when all of them are done and paid; the first that isn't says why not. */
  async onBtnRefreshAllBillClick() {
    const { fishManager, guiTipsManager } = this.game;
    for (const key of fishManager.orderKeys) {
      const order = fishManager.getOrder(key);
      if (!order || order.isGotAward) continue;
      guiTipsManager.showTips(order.curCount < order.needCount ? 'haveNoCompletedOrder' : 'haveNoGetOrder');
      return;
    }
    await fishManager.requestFishOrderReset();
  }
}
