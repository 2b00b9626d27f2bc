import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { send } from '../../ui/helpers/send';

/** What the claims do on the main screen. */
interface ClaimScreen {
  readonly game: GameApplication;
  readonly isValid: boolean;
  onBtnBoxClick(): void;
}

/** Fetches what the player has paid for. */
export class PurchaseClaims {
  /** A claim is under way. */
  private isSendPay = false;

  constructor(private readonly screen: ClaimScreen) {}

  /** Once a second; while the client brings the player back, the server wouldn't know him. */
  async watchPay() {
    const { purchaseManager, rootModel } = this.screen.game;
    if (!rootModel.isInGame || this.isSendPay) return;
    const order = purchaseManager?.lastReadyOrder;
    if (!order) return;
    this.isSendPay = true;
    const awards = await send(() => purchaseManager.getOrderReward(order));
    this.isSendPay = false;
    if (awards) this.show(awards);
  }

  private async show(awards: GDAward[]) {
    const { game, isValid } = this.screen;
    if (!isValid) return;
    game.packagePopUpManager.closedAllUIPurchase();
    await game.showRewardManager.showUIShowGetItems(new Map(awards.entries()), true);
    // Bought gear waits in the chest, behind the piece that lies there: he decides about that one first.
    const hasGear = awards.some(({ templateId }) => game.staticConfig.getEquipConfigById(templateId));
    if (hasGear && this.screen.isValid && game.playerManager.tempEquipId) this.screen.onBtnBoxClick();
  }
}
