import { countText } from '../../app/amounts';
import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import type { RewardItemData } from '../../items/icons/RewardItemData';
import { showPicture } from '../../items/icons/showPicture';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { OfferPanel } from './OfferPanel';
import { showRewards } from './showPackage';

/** Goods whose first reward stands large above the others. */
const WITH_LARGE_REWARD = [300004, 300005, 300007, 300008, 300009];

/** The gift bag for the first recharge. */
export class UIFristRechargeGiftBag extends OfferPanel.with({
  bg: Sprite,
  /** With one large reward. */
  objOther: Node,
  equipIconButton: Button,
  equipIcon: Sprite,
  equipNum: Label,
  equipName: Label,
  rewardItems: UIItemsEx,
  /** All in one row: up to three, and more. */
  objHorse: Node,
  horseRewardItems3: UIItemsEx,
  horseRewardItems: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelThree;
  private fristData!: RewardItemData;

  override onShow(game: GameApplication) {
    const { packageManager, playerManager, rootModel, shopManager } = game;
    packageManager.rechargeSeenAt.value = playerManager.totalOpenBox;
    const next = shopManager.getUIRechargeShowData();
    // Those who review the app see all there is.
    this.offer(rootModel.isAppIosAudit() ? shopManager.getRechargeCanBuyList() : next ? [next] : []);
  }

  protected override setData(entry: ShopGoodsEntry) {
    super.setData(entry);
    const { game } = this;
    const { conf, itemDesc, list } = game.shopManager.getPackageData(entry);
    const hasLarge = WITH_LARGE_REWARD.includes(conf.shopGoodsId);
    game.atlasManager.AttachImage(this.bg, conf.backGroundIcon);
    this.objOther.active = hasLarge;
    this.objHorse.active = !hasLarge;
    this.fristData = list[0];
    if (hasLarge) this.showLarge(list, itemDesc);
    else showRewards(game, this.horseRewardItems3, this.horseRewardItems, list);
  }

  protected override priceText(yuan: number) {
    return this.game.multilingualManager.getYuan(yuan);
  }

  private showLarge([first, ...others]: RewardItemData[], itemDesc: string[]) {
    const { icon, resBundle } = new ItemIconInfoEx(this.game, first.id, first.num, 100, first.icon);
    showPicture(this.game, this.equipIcon, icon, resBundle);
    this.equipNum.string = countText(first.num);
    this.equipName.string = itemDesc.join('');
    this.rewardItems.setData(this.game, others);
  }

  onBtnEquipButtonClick() {
    const { id, num } = this.fristData;
    const info = new ItemIconInfoEx(this.game, id, num);
    this.game.guiManager.showItemTips(info, getWorldPositionTop(this.equipIconButton.node));
  }
}
