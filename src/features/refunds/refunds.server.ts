import { make, type Player, refuse, serveAnyone } from '../../../server';
import { GDGlobal, GDRefundOrder } from '../../generated/records';

/** Milliseconds until the server hears of a payment. */
const PAYMENT_TIME = 1000;

export default [
  serveAnyone(GDGlobal, {
    CreatePatchOrder({ server }, { token, refundOrderId }, response) {
      const { refundOrders } = server.accounts.withToken(token);
      const [key] = [...refundOrders].find(([, { id }]) => id === refundOrderId) ?? refuse('UNKNOWN_ENTITY');
      response.orderId = `patch-${refundOrderId}`;
      server.clock.after(PAYMENT_TIME, () => refundOrders.delete(key));
    },
  }),
];

/** The player got his money back for something, and has to return it. */
export function refund({ account, server }: Player, originGoodsName: string, originGoodsPrice: number) {
  if (!account) return;
  const now = server.clock.now();
  const key = Math.max(-1, ...account.refundOrders.keys()) + 1;
  const times = { originPayAt: now - 86_400_000, refundAt: now };
  account.refundOrders.set(
    key,
    make(GDRefundOrder, { id: `refund-${key}`, originGoodsName, originGoodsPrice, ...times }),
  );
}
