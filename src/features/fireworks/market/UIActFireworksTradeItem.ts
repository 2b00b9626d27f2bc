import { countText } from '../../../app/amounts';
import { StringUtil } from '../../../app/StringUtil';
import { Label, Node, Sprite } from '../../../engine';
import { EMFireworksOrderType } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemRow } from '../../../items/itemRows';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import type { FireworksMarket } from './FireworksMarket';

/** An order on the market, or what the keeper offers. A tap chooses it. */
export class UIActFireworksTradeItem extends UIListItem.with({
  labName: Label,
  labCnt: Label,
  labPrice: Label,
  /** The coins in which it is paid. */
  imgIcon: Sprite,
  npcTag: Node,
  /** Its looks: "info" and "npc", and while it is chosen "infoSelect" and "npcSelect". */
  bgContent: ContentSwitch,
}) {
  declare data: FireworksMarket;

  override dataChanged() {
    const { data: order, game, scope } = this;
    const { selectOrder } = game.actFireworksManager;
    const isKeeper = !order.userId;
    this.labName.string = StringUtil.subName(order.userName);
    this.labPrice.string = countText(order.price);
    this.npcTag.active = isKeeper;
    scope.bind(this.labCnt, 'string', () => (isKeeper ? 'MAX' : String(order.cnt - order.finishNum)));
    scope.follow(
      () => selectOrder.value === order.orderId,
      (isChosen) => this.bgContent.setName(`${isKeeper ? 'npc' : 'info'}${isChosen ? 'Select' : ''}`),
    );
    const { FireBindCoin, FireCoin } = EMValueItemId;
    const coin = getItemRow(game, order.tradeType === EMFireworksOrderType.Buy ? FireBindCoin : FireCoin);
    showPicture(game, this.imgIcon, coin.icon, coin.resBundle);
  }

  onSelect() {
    this.game.actFireworksManager.selectOrder.value = this.data.orderId;
  }
}
