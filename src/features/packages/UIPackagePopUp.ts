import { ClientUtil } from '../../app/ClientUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';
import { IPanelDepth } from '../../ui/IPanelDepth';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { OfferPanel } from './OfferPanel';
import type { PackagePopUpData } from './PackagePopUpManager';
import { packageParts, showPackage } from './showPackage';

const THREE_DAYS = 3 * 86_400_000;

/** A package that is offered for a while; without data, all of them. */
export class UIPackagePopUp extends OfferPanel.with({
  ...packageParts,
  /** How long it is still offered. */
  objCD: Node,
  labCD: Label,
}) {
  override depth = IPanelDepth.PanelFour;
  private list: PackagePopUpData[] = [];

  override onShow(game: GameApplication, data?: PackagePopUpData) {
    this.list = data ? [data] : game.packagePopUpManager.getPackagePopUpList();
    this.offer(this.list.map(({ shopGoodsInfo }) => shopGoodsInfo));
  }

  protected override setData(entry: ShopGoodsEntry) {
    super.setData(entry);
    const { game, shown } = this;
    showPackage(game, this, entry);
    const { gdPopUpPackageItem: item } = this.list[this.shopGoodsIndex];
    // Those who review the app shall not be hurried.
    const isLong = () => !game.timerManager.hasCome(item.endAt - THREE_DAYS);
    shown.bind(this.objCD, 'active', () => !(game.rootModel.isAppIosAudit() && isLong()));
    countdown(game, shown, this.labCD, () => item.endAt, {
      format: (seconds) => `${ClientUtil.getSecondTime(seconds)} ${UIText.houPackageHide}`,
      onEnd: () => this.onBtnClosedClick(),
      evenIfOver: true,
    });
  }

  protected override onPaid() {
    this.onBtnClosedClick();
  }
}
