import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { ask } from '../../ui/helpers/ask';
import { send } from '../../ui/helpers/send';

/** What the claims do on the main screen. */
interface ClaimScreen {
  readonly game: GameApplication;
  readonly isValid: boolean;
  onBtnBoxClick(): Promise<void>;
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
    // He reads once that it is refused.
    const request = purchaseManager.wasRefused(order) ? ask : send;
    const awards = await request(() => purchaseManager.getOrderReward(order));
    this.isSendPay = false;
    if (awards) this.show(awards);
  }

  private async show(awards: GDAward[]) {
    const { game, isValid } = this.screen;
    if (!isValid) return;
    game.packagePopUpManager.closedAllUIPurchase();
    // Valuable gear waits in the chest, behind the piece that lies there: he is led to that one.
    const isValuable = awards.some(({ templateId }) => game.staticConfig.getEquipConfigById(templateId)?.sellAlert);
    if (isValuable && game.playerManager.tempEquipId) await this.screen.onBtnBoxClick();
    game.showRewardManager.showUIShowGetItems(new Map(awards.entries()), true);
  }
}
