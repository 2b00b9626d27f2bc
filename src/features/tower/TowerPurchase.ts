import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Asks before the player pays tower coins for something. */
export abstract class TowerPurchase extends Panel.with({ cost: UICostIdNumTemplate }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  /** It stays until the server has answered: below it lies what the purchase is about to change. */
  override isAboutOne = true;

  /** Undefined where the operator's tables don't say: only the server knows it then. */
  protected abstract getPrice(): number | undefined;
  protected abstract buy(): Promise<unknown>;

  override onShow(game: GameApplication) {
    this.scope.follow(
      () => this.getPrice(),
      (price) => {
        this.cost.node.active = price !== undefined;
        if (price !== undefined) this.cost.setData(game, EMValueItemId.RogueTowerCoin, price, true);
      },
    );
  }

  async onBtnBuyClick() {
    if (!this.game.rootModel.IsEnough(EMValueItemId.RogueTowerCoin, this.getPrice() ?? 0, true)) return;
    await this.buy();
    if (this.isValid) this.onBtnClosedClick();
  }
}
