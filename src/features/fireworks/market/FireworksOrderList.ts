import { shallowRef } from '@vue/reactivity';
import { type Button, Node } from '../../../engine';
import { send } from '../../../ui/helpers/send';
import { UIListView } from '../../../ui/lists/UIListView';
import { FireworksEvents } from '../FireworksEvents';
import type { FireworksMarket } from './FireworksMarket';
import { UIActFireworksTradeTabBase } from './UIActFireworksTradeTabBase';

/** Seconds after which the player sees that a list is on its way. */
const PATIENCE = 0.25;

/** One side of the market: others' orders, of which the player chooses one to trade with. */
export abstract class FireworksOrderList extends UIActFireworksTradeTabBase.with({
  list: UIListView,
  emptyNode: Node,
  objWait: Node,
}) {
  private readonly orders = shallowRef<readonly FireworksMarket[]>([]);
  /** Chosen as long as no order is. */
  protected keeper: FireworksMarket | null = null;

  /** Trades with the chosen order. */
  protected abstract readonly button: Button;
  protected abstract fetch(): Promise<FireworksMarket[]>;
  protected abstract openTrade(order: FireworksMarket): void;

  override dataChanged() {
    const { game, scope } = this;
    const { actFireworksManager: manager, rootModel } = game;
    manager.selectOrder.value = '';
    scope.bind(this.button, 'interactable', () => !!this.chosen);
    scope.listen(manager, FireworksEvents.refreshDelegateList, () => this.load());
    scope.listen(rootModel, 'reconnect', () => this.load());
    this.load();
  }

  private get chosen() {
    const { value: id } = this.game.actFireworksManager.selectOrder;
    return id ? this.orders.value.find(({ orderId }) => orderId === id) : this.keeper;
  }

  private async load() {
    this.scheduleOnce(this.showWait, PATIENCE);
    const orders = await this.fetch();
    if (!this.isValid) return;
    this.unschedule(this.showWait);
    this.objWait.active = false;
    this.orders.value = orders;
    // Nobody can trade any more with one that is gone. On another tab he has chosen from another list.
    if (this.node.active && !this.chosen) this.game.actFireworksManager.selectOrder.value = '';
    this.list.setData(this.game, orders);
    this.emptyNode.active = orders.length === 0;
  }

  private readonly showWait = () => {
    this.emptyNode.active = false;
    this.objWait.active = true;
  };

  /** The list may be old: the server knows whether the order still stands. */
  async onBtnTradeClick() {
    const { actFireworksManager: manager, guiManager } = this.game;
    const { chosen } = this;
    if (!chosen || !manager.checkTrading()) return;
    if (!chosen.orderId) return this.openTrade(chosen);
    const answer = await send(() => manager.checkOrder(chosen.orderId));
    if (answer?.failTips) guiManager.showTips(answer.failTips);
    if (!answer?.orderInfo) {
      this.load();
      return;
    }
    // He may have gone on to another tab.
    if (this.node.active && manager.selectOrder.value === chosen.orderId) this.openTrade(chosen);
  }
}
