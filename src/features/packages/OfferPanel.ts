import { Button, Label, Scope } from '../../engine';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { buyForMoney } from '../shops/buying';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** Sells packages for money, one at a time. With arrows to the others, where there are any. */
export class OfferPanel extends Panel.with({
  btnMoney: Button,
  labBtnMoney: Label,
  btnLift: Button,
  btnRight: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelOne;
  /** What the arrows lead through, and where the player is. */
  shopGoodsInfoArr: ShopGoodsEntry[] = [];
  shopGoodsIndex = 0;
  /** Watches of the package on show. */
  protected readonly shown = new Scope(this);

  override onHide() {
    this.shown.dispose();
  }

  /** Closes when there is nothing to sell. */
  protected offer(entries: ShopGoodsEntry[]) {
    this.shopGoodsInfoArr = entries;
    if (entries.length) this.turnTo(0);
    else this.onBtnClosedClick();
  }

  protected get shopGoodsInfo() {
    return this.shopGoodsInfoArr[this.shopGoodsIndex];
  }

  private turnTo(index: number) {
    const { length } = this.shopGoodsInfoArr;
    this.shopGoodsIndex = (index + length) % length;
    this.btnLift.node.active = this.btnRight.node.active = length > 1;
    this.setData(this.shopGoodsInfo);
  }

  /** Shows a package. */
  protected setData(entry: ShopGoodsEntry) {
    const { purchaseManager, shopManager } = this.game;
    const price = shopManager.getShopGoodsPrice(entry.info.price);
    this.labBtnMoney.string = this.priceText((price?.costNum ?? 0) / 100);

    const isSoldOut = () => shopManager.isSellOut(entry);
    this.shown.dispose();
    this.shown.bind(this.btnMoney, 'interactable', () => !isSoldOut());
    // Also when nobody has told that the goods have come: the answer may have been lost.
    this.shown.watch(
      () => isSoldOut() && !purchaseManager.isComing(entry.info),
      (isOver) => isOver && this.onBtnClosedClick(),
    );
  }

  protected priceText(yuan: number) {
    return String(yuan);
  }

  onBtnLiftClick() {
    this.turnTo(this.shopGoodsIndex - 1);
  }

  onBtnRightClick() {
    this.turnTo(this.shopGoodsIndex + 1);
  }

  /** What was bought comes by itself. */
  async onBtnMoneyClick() {
    if ((await buyForMoney(this.game, this.shopGoodsInfo)) && this.isValid) this.onPaid();
  }

  protected onPaid() {}
}
