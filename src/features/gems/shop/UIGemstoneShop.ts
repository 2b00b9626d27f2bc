import { ref } from '@vue/reactivity';
import { StringUtil } from '../../../app/StringUtil';
import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { EMGemColor, GDItem } from '../../../generated/records';
import { countdown } from '../../../ui/helpers/countdown';
import { Panel } from '../../../ui/Panel';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { UIGemstoneItems } from '../panel/UIGemstoneItems';
import { UIGemPanelBuy } from './UIGemPanelBuy';

/** The gem shop, with the player's own gems beneath. */
export class UIGemstoneShop extends Panel.with({
  UIGemPanelBuy,
  /** When there are new goods. */
  labTime: Label,
  UIGemstoneItems,
}) {
  override showMask = false;

  override onShow(game: GameApplication) {
    this.UIGemPanelBuy.setData(game);
    countdown(
      game,
      this.scope,
      this.labTime,
      () => game.shopManager.getShoopInfo(EMUIShopType.BuyGemShop).nextResetAt,
      {
        format: (seconds) => StringUtil.stringFormat(UIText.UIGemstoneShop_restock, TimeUtil.formatTime(seconds)),
      },
    );
    this.UIGemstoneItems.updateItem(game, { color: ref<EMGemColor | 0>(0), toRow: (gem: GDItem) => gem });
  }
}
