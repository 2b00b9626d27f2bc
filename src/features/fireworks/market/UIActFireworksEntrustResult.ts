import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMFireworksOrderType, type RespFireworksMarketFinishEntrust } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { getWorldPosition } from '../../../ui/NodeUtil';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { withoutFee } from './withoutFee';

type Result = Pick<RespFireworksMarketFinishEntrust, 'awards' | 'order'>;

/** What an order of the player's has come to. */
export class UIActFireworksEntrustResult extends Panel.with({
  labTitle: Label,
  /** "buy" or "sale" */
  typeContent: ContentSwitch,
  labTotalCnt: Label,
  labFinishCnt: Label,
  /** What the market has kept back of a sale. */
  feeNode: Node,
  labFee: Label,
  awardsList: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelThree;
  private awards!: Result['awards'];

  override onShow(game: GameApplication, { awards, order: address }: Result) {
    const { actFireworksManager, staticConfig, tesselManager } = game;
    this.awards = awards;
    const order = tesselManager.getEntity(address);
    if (order) {
      const isBuying = order.orderType === EMFireworksOrderType.Buy;
      const traded = isBuying ? order.buyCount : order.soldCount;
      const total = traded * order.price;
      this.labTitle.string = isBuying ? UIText.fireworksPurchaseDetails : UIText.UIBloomSaleDetails;
      this.typeContent.setName(isBuying ? 'buy' : 'sale');
      this.labTotalCnt.string = String(order.count);
      this.labFinishCnt.string = String(traded);
      this.feeNode.active = !isBuying;
      this.labFee.string = String(total - withoutFee(staticConfig, total));
    }
    this.awardsList.setData(game, awards.values());
    this.closeOnChange(() => actFireworksManager.activeIsOpen(), true);
  }

  /** It all flies to the market's counters. */
  onBtnSureClick() {
    const { x, y } = getWorldPosition(this.awardsList.node);
    this.game.propInit.showTurntableReward(x, y, this.awards);
    this.onBtnClosedClick();
  }
}
