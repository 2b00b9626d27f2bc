import { ref } from '@vue/reactivity';
import { getShortageText } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMFireworksOrderType } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { getItemRow } from '../../../items/itemRows';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { withoutFee } from './withoutFee';

const { Buy, Sell } = EMFireworksOrderType;
const { FireBindCoin, FireCoin, Fireworks } = EMValueItemId;

/** Posts an order: the player says whether he buys or sells, how many, and for how much each. */
export class UIActFireworksEntrustSubmit extends Panel.with({
  // Counters: what he pays with, or is paid in
  fireCoin: Node,
  fireBindCoin: Node,

  btnBuy: UITabEx,
  btnSale: UITabEx,
  labCntDesc: Label,
  editBoxCnt: UIEditBox,
  labPriceDesc: Label,
  editBoxPrice: UIEditBox,
  /** What it costs, or brings. */
  labTotol: Label,
  costItem: UICostIdNumTemplate,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private readonly tradeType = ref<EMFireworksOrderType>(Buy);
  /** A new order on the market is this one, also when its answer got lost. */
  private wasSent = false;

  override onShow(game: GameApplication, { type }: { type: EMFireworksOrderType }) {
    const { actFireworksManager: manager } = game;
    const sides = [Buy, Sell];
    chooseTab([this.btnBuy, this.btnSale], (index) => this.showSide(sides[index]), sides.indexOf(type));
    this.scope.follow(
      () => [this.cnt, this.price, this.tradeType.value],
      () => this.refreshCntUI(),
    );
    this.closeOnChange(() => manager.activeIsOpen(), true);
    this.scope.watch(
      () => manager.getMarketDelegateList().length,
      (count, before = 0) => this.wasSent && count > before && this.finish(),
    );
  }

  private get cnt() {
    return Math.floor(this.editBoxCnt.curValue);
  }

  private get price() {
    return Math.floor(this.editBoxPrice.curValue);
  }

  private held(itemId: number) {
    return this.game.rootModel.getItemCount(itemId);
  }

  // ---- The side

  private showSide(type: EMFireworksOrderType) {
    const isBuying = type === Buy;
    this.tradeType.value = type;
    this.fireCoin.active = isBuying;
    this.fireBindCoin.active = !isBuying;
    this.labTotol.string = isBuying ? UIText.fireworksEstimatedTotalPrice : UIText.fireworksAvailable;
    this.labCntDesc.string = isBuying ? UIText.purchaseQuantity : UIText.fireworksSalesQuantity;
    this.labPriceDesc.string = isBuying ? UIText.purchaseUnitPrice : UIText.fireworksUnitPriceForSale;
    this.resetProgress();
  }

  /** As many as he can, at the price that is best for him. */
  private resetProgress() {
    const { game } = this;
    const { npcBuyPrice, npcSellPrice, submitMaxNum } = game.staticConfig.FireworksBaseConfig;
    const isBuying = this.tradeType.value === Buy;
    const affordable = isBuying ? this.held(FireCoin) / npcBuyPrice : this.held(Fireworks);
    const max = Math.floor(Math.max(1, Math.min(affordable, submitMaxNum)));
    this.editBoxCnt.setData(game, { min: 1, max, cur: max, getMaxTips: () => this.checkCntTips() });
    this.editBoxPrice.setData(game, {
      min: npcBuyPrice,
      max: npcSellPrice,
      cur: isBuying ? npcBuyPrice : npcSellPrice,
      getMaxTips: () => UIText.fireworksMaximumPriceReached,
    });
  }

  /** Why the player can't go higher; empty: he has no coins for more. */
  private checkCntTips() {
    const { cnt, game, price } = this;
    const isFull = cnt === game.staticConfig.FireworksBaseConfig.submitMaxNum;
    const tellShortage = (itemId: number) => getShortageText(getItemRow(game, itemId), UIText.insufficientQuantity);
    if (this.tradeType.value === Buy) {
      if (this.held(FireCoin) < cnt * price) return tellShortage(FireCoin);
      return isFull ? UIText.fireworksPurchaseMaximum : '';
    }
    return isFull && this.held(Fireworks) >= cnt ? UIText.fireworksSalesMaximum : tellShortage(Fireworks);
  }

  private refreshCntUI() {
    const { cnt, costItem, game, price } = this;
    const total = cnt * price;
    if (this.tradeType.value === Buy) costItem.setData(game, FireCoin, total, true);
    else costItem.setData(game, FireBindCoin, withoutFee(game.staticConfig, total));
  }

  // ---- Posting

  async onBtnSubmitClick() {
    const { cnt, price } = this;
    const { actFireworksManager, rootModel } = this.game;
    const { value: type } = this.tradeType;
    const [itemId, needed] = type === Buy ? [FireCoin, cnt * price] : [Fireworks, cnt];
    if (!rootModel.IsEnough(itemId, needed, true)) return;
    this.wasSent = true;
    await actFireworksManager.delegateSubmit(type, cnt, price);
    this.finish();
  }

  private finish() {
    if (!this.isValid) return;
    this.onBtnClosedClick();
    this.game.guiManager.showTips(UIText.SubmittedSucc);
  }
}
