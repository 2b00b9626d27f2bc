import { countText } from '../../../app/amounts';
import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import { EMFireworksOrderType, type RespFireworksMarketFinishEntrust } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemRow } from '../../../items/itemRows';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { FireworksTimeState } from '../FireworksTimeState';
import type { FireworksMarket } from './FireworksMarket';

/** A stall of the player's: one of his orders, or room for another. */
export class UIActFireworksEntrustItem extends UIItemTemplate.with({
  /** "empty" or "info" */
  content: ContentSwitch,
  /** "buy" or "sale" */
  typeContent: ContentSwitch,
  /** The coins in which it is paid. */
  imgIcon: Sprite,
  labCnt: Label,
  labCntDesc: Label,
  labPrice: Label,
  labPriceDesc: Label,
  /** "award" once something was traded, "cancel" before */
  btnContent: ContentSwitch,
}) {
  declare data: FireworksMarket | undefined;

  override dataChanged() {
    const { data: order, game, scope } = this;
    this.content.setName(order ? 'info' : 'empty');
    if (!order) return;
    const isBuying = order.tradeType === EMFireworksOrderType.Buy;
    const coin = getItemRow(game, isBuying ? EMValueItemId.FireCoin : EMValueItemId.FireBindCoin);
    this.typeContent.setName(isBuying ? 'buy' : 'sale');
    showPicture(game, this.imgIcon, coin.icon, coin.resBundle);
    this.labCntDesc.string = isBuying ? UIText.purchaseQuantity : UIText.fireworksSalesQuantity;
    this.labPriceDesc.string = isBuying ? UIText.purchaseUnitPrice : UIText.fireworksUnitPriceForSale;
    this.labPrice.string = countText(order.price);
    scope.bind(this.labCnt, 'string', () => `${order.finishNum}/${order.cnt}`);
    scope.follow(
      () => order.finishNum > 0 || game.actFireworksManager.timeState !== FireworksTimeState.normal,
      (isToCollect) => this.btnContent.setName(isToCollect ? 'award' : 'cancel'),
    );
  }

  onBtnCreateClick() {
    const { actFireworksManager, guiManager } = this.game;
    if (!actFireworksManager.checkTrading()) return;
    guiManager.pushPanelFrom(this, 'UIActFireworksEntrustSubmit', { type: EMFireworksOrderType.Buy });
  }

  onBtnGetAwardClick() {
    const { id, manager } = this;
    return this.finish(() => manager.delegateAward(id));
  }

  onBtnCancelClick() {
    const { id, manager } = this;
    return this.finish(() => manager.delegateCancel(id));
  }

  private get id() {
    return this.data!.orderId;
  }

  private get manager() {
    return this.game.actFireworksManager;
  }

  /** The player sees what the order has come to, wherever he is by then. */
  private async finish(request: () => Promise<RespFireworksMarketFinishEntrust>) {
    const { guiManager, showRewardManager } = this.game;
    const answer = await send(request);
    if (answer) showRewardManager.show(() => guiManager.pushPanel('UIActFireworksEntrustResult', answer));
  }
}
