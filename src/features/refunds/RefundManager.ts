import { delay } from '../../app/time';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRefundOrder } from '../../generated/records';
import { globalEntity } from '../../net/globalEntity';
import { isNativeApp } from '../../platform/IPlatform';

/** Milliseconds between two questions whether the server has heard of a payment. */
const PAUSE = 2000;

/** Pays refunded orders back, before the player can log in: his account is known by its token alone. */
export class RefundManager {
  constructor(private readonly game: GameApplication) {}

  private get global() {
    return globalEntity(this.game.tesselManager);
  }

  /** Nobody else brings back a line that breaks here, as it does when he pays in another app. */
  async getOrders(token: string): Promise<GDRefundOrder[]> {
    await this.game.rootModel.connect();
    const { refundOrders } = await this.global.requestListServers(token, true);
    return [...refundOrders.values()];
  }

  /** Resolves when the server knows of the payment, or should; rejects when it was cancelled or refused. */
  payBack({ id }: GDRefundOrder, token: string): Promise<void> {
    const { purchaseManager } = this.game;
    return purchaseManager.once(`refund ${id}`, async () => {
      const orderId = await this.createOrder(id, token);
      let isPaying = true;
      const paidBack = async () => {
        while (isPaying && (await this.isOpen(id, token))) await delay(PAUSE);
      };
      try {
        await purchaseManager.pay(orderId, paidBack());
      } finally {
        isPaying = false;
      }
    });
  }

  /**
   * Not with `send`: after a loss that waits until the player is back in the game, but he comes there only by paying.
   * Rejects when there is none; why, he has read.
   */
  private async createOrder(id: string, token: string): Promise<string> {
    const { guiManager, multilingualManager, platform, staticConfig } = this.game;
    const { operatorType, type } = platform;
    try {
      const { orderId } = await this.global.requestCreatePatchOrder(token, id, operatorType, isNativeApp(type));
      if (!orderId) throw new Error('No order');
      return orderId;
    } catch (error) {
      const refusal = error instanceof Error ? staticConfig.getErrorCodeStringConfigById(error.message) : null;
      // A tip would lie below the notice.
      await guiManager.showConfirm({ strContent: refusal?.cn ?? multilingualManager.login_lost, isUrgent: true });
      throw error;
    }
  }

  /** Also while the server can't be asked. */
  private async isOpen(id: string, token: string) {
    const orders = await this.getOrders(token).catch(() => null);
    return orders === null || orders.some((order) => order.id === id);
  }
}
