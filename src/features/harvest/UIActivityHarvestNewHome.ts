import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { showTimeLeft } from '../activities/showTimeLeft';
import { buyForItems } from '../shops/buying';

/** Where vouchers that are found at home become coins for the machine. */
export class UIActivityHarvestNewHome extends Panel.with({
  labTime: Label,
  /** What it costs; its parts are hidden while nothing is on offer. */
  boxPrice: Node,
  itemIcon: UIItemIconEx,
  labhave: Label,
  labNeed: Label,
  labLimit: Label,
  btnDuiHuan: Button,
  btnDuiHuanRed: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  /** Of `labhave`, when it is enough and when it isn't. */
  colorEn = '#2f7d1f';
  colorNoEn = '#c8321f';

  override onShow(game: GameApplication) {
    const { scope } = this;
    const { activityHarvestNewManager: manager, rootModel, staticConfig } = game;
    showTimeLeft(this, this.labTime, () => manager.getActiveEndAt(), { form: 'suffix' });
    scope.follow(
      () => this.price,
      (price) => {
        this.boxPrice.active = !!price;
        if (!price) return;
        this.itemIcon.setData(game, new ItemIconInfoEx(game, price.costId, price.costNum));
        this.labNeed.string = String(price.costNum);
      },
    );
    const held = () => (this.price ? rootModel.getItemCount(this.price.costId) : 0);
    scope.bind(this.labhave, 'string', () => String(held()));
    scope.bind(this.labhave, 'color', () => (held() >= (this.price?.costNum ?? 0) ? this.colorEn : this.colorNoEn));
    scope.bind(this.labLimit, 'string', () => {
      const { harvestTicketDailyLimit } = staticConfig.SettingConfig;
      return `${UIText.harvest_home_todayYiShouHuo}${UIText.colon}${manager.getFragmentsToday()}/${harvestTicketDailyLimit}`;
    });
    scope.bind(this.btnDuiHuan, 'interactable', () => !!this.goods && !game.shopManager.isSellOut(this.goods));
    scope.bind(this.btnDuiHuanRed, 'active', () => manager.showHomeRed());
  }

  private get goods() {
    return this.game.activityHarvestNewManager.getHomeShopList().at(0);
  }

  private get price() {
    return this.goods ? this.game.shopManager.getShopGoodsPrice(this.goods.info.price) : null;
  }

  async onBtnDuiHuanClick() {
    if (this.goods) await buyForItems(this.game, this.goods);
  }

  onBtnToHomeClick() {
    const { functionManager, guiManager } = this.game;
    // This page goes with it.
    guiManager.closePanels('UIActivityHarvestNew');
    functionManager.enter(EMFunctionType.Home);
  }
}
