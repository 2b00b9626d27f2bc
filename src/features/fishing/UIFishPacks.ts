import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';

/** What is offered to those who fish: the daily pack and the card. */
export class UIFishPacks extends Panel.with({ btnDaily: Button, dailyRed: Node, btnCard: Button, cardRed: Node }) {
  override closesOutside = true;

  override onShow({ packageManager }: GameApplication) {
    const { scope } = this;
    scope.bind(this.btnDaily.node, 'active', () => packageManager.showBtnFishDay());
    scope.bind(this.dailyRed, 'active', () => packageManager.showFishPackagDailyRed());
    scope.bind(this.btnCard.node, 'active', () => packageManager.showBtnFishCard());
    scope.bind(this.cardRed, 'active', () => packageManager.showFishCardRed());
  }

  onBtnDailyClick() {
    this.game.functionManager.openEntry('UIFishPackageDaily', EMShopType.FishPackageDaily);
  }

  onBtnCardClick() {
    this.game.guiManager.pushPanel('UIPackageFishCard');
  }
}
