import { type ShallowRef, shallowRef } from '@vue/reactivity';
import { EMFireworksOrderType, type GDFireworksOrder } from '../../../generated/records';

type Order = Readonly<Omit<GDFireworksOrder, `_${string}`>>;
type Listed = Pick<
  Order,
  'buyCount' | 'count' | 'createTime' | 'orderId' | 'orderType' | 'playerId' | 'playerName' | 'price' | 'soldCount'
>;

/** An order, as the market shows it. It follows what the server says of the order. */
export class FireworksMarket {
  private readonly order: ShallowRef<Listed>;

  constructor(order: Listed) {
    this.order = shallowRef(order);
  }

  /** Views that show the row see what has changed. */
  receiveMyOrderUpdate(order: Listed) {
    this.order.value = order;
  }

  /** Empty: the keeper's. */
  get orderId() {
    return this.order.value.orderId;
  }

  get userId() {
    return this.order.value.playerId;
  }

  get userName() {
    return this.order.value.playerName;
  }

  get tradeType(): EMFireworksOrderType {
    return this.order.value.orderType;
  }

  /** Of one piece, in coins. */
  get price() {
    return this.order.value.price;
  }

  get cnt() {
    return this.order.value.count;
  }

  /** Traded so far. */
  get finishNum() {
    const { buyCount, orderType, soldCount } = this.order.value;
    return orderType === EMFireworksOrderType.Buy ? buyCount : soldCount;
  }

  get createTime() {
    return this.order.value.createTime;
  }
}
