import { delay, nextPause } from '../../app/time';
import { Defer, host, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMPurchaseOrderStatus,
  type GDAward,
  type GDPurchaseOrder,
  type GDShopGoodsInfo,
} from '../../generated/records';
import { isLost } from '../../net/Transport';
import { hostAnswer } from '../../platform/hostAnswer';
import { isNativeApp } from '../../platform/IPlatform';
import { platform as sdk } from '../../platform/Platform';
import { send } from '../../ui/helpers/send';

/** Milliseconds after a payment in which the server should have heard of it. */
const PATIENCE = 60_000;
/** Milliseconds until a refused claim is tried again, at most. */
const LONGEST_PAUSE = 60_000;

/** Sells for real money. What was bought is claimed by the main screen. */
export class PurchaseManager {
  /** Purchases under way, by what they pay for: whoever asks for the same again joins in and doesn't pay twice. */
  private readonly running = new Map<string, Promise<void>>();
  /** Orders whose claim has failed: the pause after the last refusal, 0 before the first, and when they are due again. */
  private readonly failures = new WeakMap<GDPurchaseOrder, { pause: number; dueAt: number }>();
  /** Orders whose goods have come, also while the server still has to say so. */
  private readonly claimed = new WeakSet<GDPurchaseOrder>();

  constructor(private readonly game: GameApplication) {}

  /** Resolves when the payment went through; rejects when it was cancelled or refused. A refusal the player reads. */
  purchase({ goodsId }: GDShopGoodsInfo): Promise<void> {
    const { guiTipsManager, rootModel } = this.game;
    return this.once(this.nameOf(goodsId), async () => {
      if (!rootModel.isCanPayIos()) {
        guiTipsManager.showTips('cannotPayNow');
        throw new Error('No payments for now');
      }
      const { operatorType, type } = this.game.platform;
      const { player } = rootModel;
      const order = await send(() => player!.requestCreatePurchaseOrder(goodsId, operatorType, isNativeApp(type)));
      if (!order?.orderId) throw new Error('No order');
      await this.payOrder(order.orderId);
    });
  }

  private nameOf(goodsId: number) {
    return `${this.game.rootModel.player?.id} goods ${goodsId}`;
  }

  /** One purchase at a time for everything that can be paid. */
  once(what: string, pay: () => Promise<void>): Promise<void> {
    const known = this.running.get(what);
    if (known) return known;
    const purchase = pay().finally(() => this.running.delete(what));
    this.running.set(what, purchase);
    return purchase;
  }

  private async payOrder(orderId: string) {
    const told = new Defer();
    const scope = new Scope(this);
    scope.follow(
      () => this.orders.find(({ id }) => id === orderId)?.status ?? EMPurchaseOrderStatus.Waiting,
      (status) => {
        if (status === EMPurchaseOrderStatus.Cancel) told.reject(new Error('The order was cancelled'));
        else if (status >= EMPurchaseOrderStatus.Ready) told.resolve();
      },
    );
    try {
      await this.pay(orderId, told.promise);
    } finally {
      scope.dispose();
    }
  }

  /** Has the host take the payment, until the server tells of it, but not for ever: some hosts never say how it ended. */
  async pay(orderId: string, told: Promise<void>) {
    const payment = hostAnswer(sdk.pay({ orderId })).then(() => delay(PATIENCE));
    await Promise.race([told, payment]);
  }

  // ---- Claims

  private get orders(): GDPurchaseOrder[] {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntities(rootModel.player?.purchaseOrders.values());
  }

  /** A paid order whose goods the player hasn't got yet. One whose claim has failed lets the others go first. */
  get lastReadyOrder(): GDPurchaseOrder | null {
    const { Ready } = EMPurchaseOrderStatus;
    const dueAt = (order: GDPurchaseOrder) => this.failures.get(order)?.dueAt ?? 0;
    const ready = this.orders.filter((order) => order.status === Ready && this.isOpen(order));
    const [first] = ready.sort((a, b) => dueAt(a) - dueAt(b));
    return first && dueAt(first) <= host.uptime() ? first : null;
  }

  wasRefused(order: GDPurchaseOrder) {
    return !!this.failures.get(order)?.pause;
  }

  /** The player has paid for these goods, or is about to, and hasn't got them yet. */
  isComing({ goodsId }: GDShopGoodsInfo): boolean {
    const { Confirming, Ready } = EMPurchaseOrderStatus;
    const isPaid = (order: GDPurchaseOrder) => [Confirming, Ready].includes(order.status) && this.isOpen(order);
    // The orders first: a watch follows what it has read of them.
    return (
      this.orders.some((order) => order.goodsId === goodsId && isPaid(order)) || this.running.has(this.nameOf(goodsId))
    );
  }

  private isOpen(order: GDPurchaseOrder) {
    return !this.claimed.has(order);
  }

  async getOrderReward(order: GDPurchaseOrder): Promise<GDAward[]> {
    try {
      const { awards } = await order.requestGetReward();
      this.claimed.add(order);
      return [...awards.values()];
    } catch (error) {
      const now = host.uptime();
      const last = this.failures.get(order)?.pause ?? 0;
      const pause = nextPause(last, LONGEST_PAUSE);
      this.failures.set(order, isLost(error) ? { pause: last, dueAt: now } : { pause, dueAt: now + pause });
      throw error;
    }
  }
}
