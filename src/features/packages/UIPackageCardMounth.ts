import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';
import { EMShopGoodsId } from '../shops/EMShopGoodsId';
import { type Card, CardPanel } from './CardPanel';
import { formatCardTime } from './formatCardTime';

/** The month card. */
export class UIPackageCardMounth extends CardPanel.with({
  /** How long it still runs. */
  labCD: Label,
  /** At once, and every day. */
  icon1: Sprite,
  lab1: Label,
  icon2: Sprite,
  lab2: Label,
}) {
  override readonly card: Card = {
    goodsId: EMShopGoodsId.CardMouth,
    isOwned: (packages) => packages.usedMonthCard(),
    canGet: (packages) => packages.showCardMouthRed(),
    claim: (cards) => cards.requestGetMonthCardAwards(),
  };

  override onShow(game: GameApplication) {
    super.onShow(game);
    this.showContent(0, this.icon1, this.lab1);
    this.showContent(1, this.icon2, this.lab2);
    countdown(game, this.scope, this.labCD, () => game.packageManager.getCardMouthEndAt(), { format: formatCardTime });
  }
}
