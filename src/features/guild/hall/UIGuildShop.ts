import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMShopType } from '../../shops/EMShopType';

/** Sells things for the medals of the guild race. */
export class UIGuildShop extends Panel.with({ UIItemsEx }) {
  override showMask = false;
  override goesOn = true;

  override onShow(game: GameApplication) {
    this.scope.follow(
      () => game.shopManager.getShoopGoods(EMShopType.GuildShop),
      (goods) => this.UIItemsEx.setDataNoDestoryItems(game, goods),
    );
  }
}
