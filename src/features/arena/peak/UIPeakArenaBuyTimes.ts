import { getGDShopGoodsConfigDesc, getGDShopGoodsConfigName } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { buyForItems } from '../../shops/buying';

/** Sells tickets of the peak arena, one at a time, until the player has a day's worth or all are sold. */
export class UIPeakArenaBuyTimes extends Panel.with({
  icon: UIItemIconEx,
  labName: Label,
  labDesc: Label,
  cost: UICostIdNumTemplate,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication) {
    const { peakArenaManager, shopManager, staticConfig } = game;
    const goods = peakArenaManager.getShopGoodsInfo();
    if (!goods) {
      this.onBtnClosedClick();
      return;
    }
    const { conf } = goods;
    this.icon.setData(game, new ItemIconInfoEx(game, conf.showAwardType, conf.showAwardCount));
    this.labName.string = getGDShopGoodsConfigName(game, conf);
    this.labDesc.string = getGDShopGoodsConfigDesc(game, conf);
    // It can change from one ticket to the next.
    this.scope.follow(
      () => Object.values(shopManager.getPriceHere(goods) ?? {}),
      () => {
        const price = shopManager.getPriceHere(goods);
        if (price) this.cost.setData(game, price.costId, price.costNum, true);
        else this.cost.showText(UIText.free);
      },
    );
    const isDone = () =>
      shopManager.isSellOut(goods) ||
      peakArenaManager.getBattleTicketCount() >= staticConfig.SettingConfig.peakArenaDailyFreeTicketCount;
    this.closeOnChange(isDone, false);
  }

  onBtnBuyClick() {
    return buyForItems(this.game, this.game.peakArenaManager.getShopGoodsInfo()!);
  }
}
