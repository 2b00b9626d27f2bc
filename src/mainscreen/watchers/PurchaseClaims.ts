import { ClientUtil } from '../../app/ClientUtil';
import { host } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';

/** Milliseconds before a refused claim is tried again; each further refusal doubles them. */
const FIRST_DELAY = 2000;
const LONGEST_DELAY = 5 * 60_000;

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
  /** The next delay after a refusal; 0 when the last claim went well. */
  private delay = 0;
  private nextTryAt = 0;

  constructor(private readonly screen: ClaimScreen) {}

  /** Once a second; while the client brings the player back, the server wouldn't know him. */
  async watchPay() {
    const { purchaseManager, rootModel } = this.screen.game;
    if (!rootModel.isInGame) return;
    const order = purchaseManager?.lastReadyOrder;
    if (!order || this.isSendPay || host.uptime() < this.nextTryAt) return;
    this.isSendPay = true;
    const claim = async () => this.show(await purchaseManager!.getOrderReward(order));
    try {
      // The player reads the reason once, not at every further try.
      if (this.delay === 0) await ClientUtil.sendMessage(claim, () => this.putOff());
      else await claim();
    } catch {
      this.putOff();
    }
    this.isSendPay = false;
  }

  private putOff() {
    this.delay = Math.min(this.delay * 2 || FIRST_DELAY, LONGEST_DELAY);
    this.nextTryAt = host.uptime() + this.delay;
  }

  private show(awards: GDAward[]) {
    this.delay = 0;
    const { game, isValid } = this.screen;
    if (!isValid) return;
    game.packagePopUpManager.closedAllUIPurchase();
    // A piece that must not be sold unseen: the player decides about the one in the box first.
    const isAlert = awards.some(({ templateId }) => game.staticConfig.getEquipConfigById(templateId)?.sellAlert);
    if (isAlert && game.playerManager.tempEquipId) this.screen.onBtnBoxClick();
    game.showRewardManager.showUIShowGetItems(new Map(awards.entries()), true);
  }
}
