import { UIText } from '../../app/UIText';
import { Button, Label, Node, RichText } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRefundOrder } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { UINoticeRefundItemData } from './UINoticeRefundItem';

const ROWS = 3;

export interface UINoticeRefundData {
  /** Of the account. */
  token: string;
  /** The login can be tried again. */
  onClose(): void;
}

/** Keeps an account out until its refunded orders are paid back. */
export class UINoticeRefund extends Panel.with({
  node_content: Node,
  /** In its place while the server is asked. */
  node_loading: Node,
  UIItemsEx,
  btn_left: Button,
  btn_right: Button,
  lab_page: Label,
  lab_totalFee: RichText,
}) {
  override depth = IPanelDepth.PanelFour;
  override isUrgent = true;
  private data!: UINoticeRefundData;
  private orders: GDRefundOrder[] = [];
  private page = 0;

  override onShow(_game: GameApplication, data: UINoticeRefundData) {
    this.data = data;
    this.refresh();
  }

  override onHide() {
    this.data.onClose();
  }

  /** Asks what is still to be paid; closes when that is nothing, or can't be told. */
  private async refresh() {
    this.showLoading(true);
    this.orders = await this.game.refundManager.getOrders(this.data.token).catch(() => []);
    if (!this.isValid) return;
    this.showLoading(false);
    if (this.orders.length === 0) this.onBtnClosedClick();
    else this.showPage(Math.min(this.page, this.pages - 1));
  }

  private showLoading(isLoading: boolean) {
    this.node_loading.active = isLoading;
    this.node_content.active = !isLoading;
  }

  private get pages() {
    return Math.ceil(this.orders.length / ROWS);
  }

  private showPage(page: number) {
    this.page = page;
    const createOrder = (order: GDRefundOrder) => this.createOrder(order);
    const shown = this.orders.slice(page * ROWS, (page + 1) * ROWS);
    this.UIItemsEx.setData(
      this.game,
      shown.map((order): UINoticeRefundItemData => ({ order, createOrder })),
    );
    this.lab_page.string = `${page + 1}/${this.pages}`;
    this.btn_left.node.active = page > 0;
    this.btn_right.node.active = page < this.pages - 1;
    const total = this.orders.reduce((sum, { originGoodsPrice }) => sum + originGoodsPrice, 0) / 100;
    const price = this.game.multilingualManager.getYuan(total);
    this.lab_totalFee.string = `${UIText.UINoticeRefund_total} <color=#c8321f>${price}</color>`;
  }

  onBtnLeftClick() {
    this.showPage(this.page - 1);
  }

  onBtnRightClick() {
    this.showPage(this.page + 1);
  }

  private async createOrder(order: GDRefundOrder) {
    this.showLoading(true);
    try {
      await this.game.refundManager.payBack(order, this.data.token);
    } catch (error) {
      console.warn('Not paid back:', error);
    }
    if (this.isValid) this.refresh();
  }
}
