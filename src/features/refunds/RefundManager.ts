import { ClientUtil } from '../../app/ClientUtil';
import { delay } from '../../app/time';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRefundOrder } from '../../generated/records';
import { globalEntity } from '../../net/globalEntity';

/** Milliseconds between two questions whether the server has heard of a payment. */
const PAUSE = 2000;

/** After a loss `send` waits until the player is back in the game, but he comes there only by paying. */
async function askOutside<T>(request: () => Promise<T>): Promise<T | null> {
  let answer: T | null = null;
  await ClientUtil.sendMessage(async () => {
    answer = await request();
  });
  return answer;
}

/** Pays refunded orders back, before the player can log in: his account is known by its token alone. */
export class RefundManager {
  constructor(private readonly game: GameApplication) {}

  private get global() {
    return globalEntity(this.game.tesselManager);
  }

  async getOrders(token: string): Promise<GDRefundOrder[]> {
    const { refundOrders } = await this.global.requestListServers(token, true);
    return [...refundOrders.values()];
  }

  /** Resolves when the server knows of the payment, or should; rejects when it was cancelled or refused. */
  payBack({ id }: GDRefundOrder, token: string): Promise<void> {
    const { purchaseManager } = this.game;
    return purchaseManager.once(`refund ${id}`, async () => {
      const orderId = await purchaseManager.createOrder(
        (platform, isNative) => this.global.requestCreatePatchOrder(token, id, platform, isNative),
        askOutside,
      );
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

  /** Also while the server can't be asked. */
  private async isOpen(id: string, token: string) {
    const orders = await this.getOrders(token).catch(() => null);
    return orders === null || orders.some((order) => order.id === id);
  }
}
