import { Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { PlatformType } from '../../../platform/IPlatform';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { UIHelperTradeZsxwPanel } from '../gifts/UIHelperTradeZsxwPanel';
import { UIHelperTradeBuyPanel } from './UIHelperTradeBuyPanel';
import { UIHelperTradeSellPanel } from './UIHelperTradeSellPanel';

/** The market: helpers of other players, the stalls for one's own, and the keepsakes that friends send each other. */
export class UIHelperTrade extends Panel.with({
  tab_buy: UITabEx,
  tab_sell: UITabEx,
  /** Keepsakes travel by links, which only one host can open. */
  tab_sendXinWu: UITabEx,
  UIHelperTradeBuyPanel,
  UIHelperTradeSellPanel,
  UIHelperTradeZsxwPanel,
  desk: Skeleton,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const pages = [this.UIHelperTradeBuyPanel, this.UIHelperTradeSellPanel, this.UIHelperTradeZsxwPanel];
    const filled = new Set<number>();
    this.tab_sendXinWu.node.active = game.platform.type === PlatformType.WECHAT;
    chooseTab([this.tab_buy, this.tab_sell, this.tab_sendXinWu], (chosen) => {
      for (const [index, page] of pages.entries()) page.node.active = index === chosen;
      this.UIHelperTradeBuyPanel.hideDownList();
      if (filled.has(chosen)) return;
      filled.add(chosen);
      pages[chosen].updateItem(game, null);
    });
    const { helperManager } = game;
    this.scope.watch(
      () => [helperManager.getHelperAllList().length, helperManager.getSellList().length],
      () => this.strike(),
    );
  }

  /** Calls out that somebody has come, gone, or stands here from now on. */
  private async strike() {
    const { desk } = this;
    this.game.soundManager.palySound('auction_sold');
    await desk.play('strike');
    if (this.isValid) desk.play('stand', true);
  }
}
