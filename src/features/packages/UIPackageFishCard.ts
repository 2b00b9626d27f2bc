import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';
import { EMShopGoodsId } from '../shops/EMShopGoodsId';
import { type Card, CardPanel } from './CardPanel';
import { formatCardTime } from './formatCardTime';

/** The card for those who fish: with it fishing goes on by itself. */
export class UIPackageFishCard extends CardPanel.with({
  /** How long it still runs. */
  labCD: Label,
  /** At once, and twice every day. */
  lab1icon: Sprite,
  lab1: Label,
  lab3icon: Sprite,
  lab3: Label,
  lab3icon_2: Sprite,
  lab3_2: Label,
}) {
  override readonly card: Card = {
    goodsId: EMShopGoodsId.FishCard,
    isOwned: (packages) => packages.isUseingFishCard(),
    canGet: (packages) => packages.canGetFishCard(),
    claim: (cards) => cards.requestGetFishCardAwards(),
  };

  override onShow(game: GameApplication) {
    super.onShow(game);
    // He has seen it now.
    game.functionManager.fristOpenFishCard.value = false;
    this.showContent(0, this.lab1icon, this.lab1);
    this.showContent(1, this.lab3icon, this.lab3);
    this.showContent(2, this.lab3icon_2, this.lab3_2);
    countdown(game, this.scope, this.labCD, () => game.packageManager.getFishCardEndAt(), { format: formatCardTime });
  }
}
