import { countText } from '../../../app/amounts';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { askToday } from '../../../ui/helpers/askToday';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { countdown } from '../../../ui/helpers/countdown';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { EMUIFishShopType } from './EMUIFishShopType';

const DAY = 86_400_000;

/** Baits, and what there is to be had for silver today. */
export class UIFishShop extends Panel.with({
  tabs: [UITabEx],
  shopRed: Node,
  goods: UIItemsEx,
  /** Of the goods for silver. */
  refreshNode: Node,
  refreshTime: Label,
  refreshCount: Label,
}) {
  override depth = IPanelDepth.PanelOne;
  private curTab = EMUIFishShopType.bait;

  override onShow(game: GameApplication, tab = EMUIFishShopType.bait) {
    const { fishManager, rootModel, timerManager } = game;
    // When the day began, nobody answered.
    if (fishManager.isSilverShopOld) fishManager.refreshSilverShop(true);
    this.scope.bind(this.shopRed, 'active', () => fishManager.fishShopRed());
    this.scope.bind(this.refreshCount, 'string', () => countText(rootModel.getItemCount(EMValueItemId.RefreshTicket)));
    countdown(game, this.scope, this.refreshTime, () => timerManager.todayTimes + DAY);
    chooseTab(this.tabs, (index) => this.showTab(index), tab);
    this.scope.watch(
      () => [fishManager.silverShop?.lastRefreshAt, ...(fishManager.silverShop?.silverShopGoods.keys() ?? [])],
      () => this.showTab(this.curTab),
    );
  }

  private showTab(tab: EMUIFishShopType) {
    const { fishManager, shopManager } = this.game;
    this.curTab = tab;
    const isSilver = tab === EMUIFishShopType.silverCoin;
    this.refreshNode.active = isSilver;
    const entries = isSilver ? fishManager.getShopList() : shopManager.getShoopGoods(EMUIShopType.BaitShop);
    this.goods.setData(this.game, entries);
  }

  async onRefreshShopClick() {
    const { fishManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.RefreshTicket, 1, true)) return;
    if (await askToday(this.game, 'fishShopRefresh', { richTextDesc: UIText.UIFishShop_ask })) {
      await fishManager.refreshSilverShop(false);
    }
  }
}
