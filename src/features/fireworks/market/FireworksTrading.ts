import { shallowReactive } from '@vue/reactivity';
import { ofPlayer } from '../../../app/PlayerScope';
import { UIText } from '../../../app/UIText';
import { TypedEmitter } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import {
  EMFireworksOrderType,
  type EvtFireworksEntrustUpdateNotify,
  type GDFireworksAct,
  type GDFireworksOrder,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import type { Address } from '../../../net/addresses';
import { ask } from '../../../ui/helpers/ask';
import { read } from '../../../ui/helpers/send';
import type { FireworksEventMap } from '../FireworksEvents';
import { FireworksTimeState } from '../FireworksTimeState';
import { FireworksMarket } from './FireworksMarket';

/** What can be done on the festival's market. What the server refuses is rejected with its reason: `send` tells it. */
export abstract class FireworksTrading extends TypedEmitter<FireworksEventMap> {
  /** The order that the player has chosen on the market; empty: none, or the keeper. */
  readonly selectOrder = ofPlayer(() => '');
  /** The player's own orders on the market, by their ids. */
  readonly delegates = ofPlayer(() => shallowReactive(new Map<string, FireworksMarket>()));
  /** Those that the player is just ending, by their ids. */
  private readonly ending = new Map<string, Promise<unknown>>();

  constructor(readonly game: GameApplication) {
    super();
  }

  /** The player's part in the festival; null until it has arrived. */
  abstract get fireworksBaseData(): GDFireworksAct | null;
  abstract get timeState(): FireworksTimeState;
  abstract activeIsOpen(): boolean;

  /** Whether fireworks change hands: not while the festival winds up. Then the player reads it. */
  checkTrading() {
    const isTrading = this.timeState === FireworksTimeState.normal;
    if (!isTrading) this.game.guiManager.showTips(UIText.activityIsEnd);
    return isTrading;
  }

  // ---- What others buy and sell. Who fails to read it knows why, and finds nothing.

  /** Who pays most comes first. */
  async getMarketBuyList() {
    const list = await this.fetch(async (act) => (await act.requestFireworksMarketBuyList()).buyList);
    return list.sort((a, b) => b.price - a.price || byAge(a, b));
  }

  /** The cheapest come first. */
  async getMarketSaleList() {
    const list = await this.fetch(async (act) => (await act.requestFireworksMarketSellList()).sellList);
    return list.sort((a, b) => a.price - b.price || byAge(a, b));
  }

  private async fetch(request: (act: GDFireworksAct) => Promise<ReadonlyMap<number, Address<GDFireworksOrder>>>) {
    // A list may ask once more after its player has left.
    const answer = await read(async () => this.fireworksBaseData && request(this.fireworksBaseData));
    return this.game.tesselManager.getEntities(answer?.values()).map((order) => new FireworksMarket(order));
  }

  // ---- Trades

  delegateDetail(orderId: string) {
    return this.fireworksBaseData!.requestFireworksMarketEntrustInfo(orderId);
  }

  /** Whether an order can still be traded; if not, what the player reads. */
  async checkOrder(orderId: string) {
    const { entrust } = await this.delegateDetail(orderId);
    const order = this.game.tesselManager.getEntity(entrust);
    const isOpen = !!order && canTrade(order);
    return isOpen ? { failTips: '', orderInfo: order } : { failTips: UIText.fireworksOrderGone, orderInfo: null };
  }

  marketBuy(orderId: string, count: number) {
    return this.fireworksBaseData!.requestFireworksMarketBuy(orderId, count);
  }

  marketBuyNpc(count: number) {
    return this.fireworksBaseData!.requestFireworksMarketBuyNpc(count);
  }

  marketSell(orderId: string, count: number) {
    return this.fireworksBaseData!.requestFireworksMarketSell(orderId, count);
  }

  // ---- Own orders

  /** Those that have waited longest first. */
  getMarketDelegateList() {
    return [...this.delegates.value.values()].sort((a, b) => a.createTime - b.createTime);
  }

  delegateSubmit(orderType: EMFireworksOrderType, count: number, price: number) {
    const { Fireworks } = EMValueItemId;
    return this.fireworksBaseData!.requestFireworksMarketCommitEntrust(orderType, Fireworks, count, price);
  }

  /** Collects what an order has brought; what is left of it comes back. */
  async delegateAward(orderId: string) {
    const request = this.fireworksBaseData!.requestFireworksMarketFinishEntrust(orderId);
    this.ending.set(orderId, request);
    const answer = await request.finally(() => this.ending.delete(orderId));
    this.delegates.value.delete(orderId);
    return answer;
  }

  delegateCancel(orderId: string) {
    return this.delegateAward(orderId);
  }

  async refreshMyDelegateInfo() {
    if (!this.activeIsOpen()) return;
    const answer = await ask(() => this.fireworksBaseData?.requestFireworksMarketMyEntrust());
    if (!answer) return;
    const orders = this.game.tesselManager.getEntities(answer.myList.values());
    const { value: delegates } = this.delegates;
    for (const order of orders) this.noteOrder(order);
    const ids = new Set(orders.map(({ orderId }) => orderId));
    for (const id of delegates.keys()) if (!ids.has(id)) delegates.delete(id);
  }

  protected async onFireworksEntrustUpdateNotify({ order: address }: EvtFireworksEntrustUpdateNotify) {
    const order = this.game.tesselManager.getEntity(address);
    if (!order?.isGot) return order && this.noteOrder(order);
    const { value: delegates } = this.delegates;
    // Until the answer is here no other order moves up under the player's finger.
    await this.ending.get(order.orderId)?.catch(() => {});
    delegates.delete(order.orderId);
  }

  private noteOrder(order: GDFireworksOrder) {
    const { value: delegates } = this.delegates;
    const row = delegates.get(order.orderId);
    if (row) row.receiveMyOrderUpdate(order);
    else delegates.set(order.orderId, new FireworksMarket(order));
  }
}

/** Of the same price the older one; ids are texts. */
function byAge(a: FireworksMarket, b: FireworksMarket) {
  return a.createTime - b.createTime || (a.orderId < b.orderId ? 1 : -1);
}

function canTrade({ buyCount, count, isFinish, isGot, orderType, soldCount }: GDFireworksOrder) {
  if (isFinish || isGot) return false;
  if (orderType === EMFireworksOrderType.Buy) return buyCount < count;
  return orderType === EMFireworksOrderType.Sell && soldCount < count;
}
