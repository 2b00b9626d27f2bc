import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showGoods } from '../shops/showGoods';

/** The festival's shop, with other goods every day. */
export class UIActivityHarvestNewShop extends Panel.with({
  /** Until the next goods. */
  labTime: Label,
  UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { activityHarvestNewManager: manager } = game;
    this.scope.bind(this.labTime, 'string', () => {
      const seconds = Math.ceil(manager.getDailShopUpdateTime() / 1000);
      return StringUtil.stringFormat(UIText.harvest_nextGoods, TimeUtil.formatTime(seconds));
    });
    showGoods(game, this, this.UIItemsEx, () => manager.getDailyShopId());
  }
}
