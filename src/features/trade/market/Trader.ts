import { addressOf, type Player, refuse } from '../../../../server';
import type { GDTradeMember } from '../../../generated/records';
import type { EMValueItemId } from '../../../items/enums';
import { give, held, pay } from '../../../items/items.server';
import type { Stock, TradeGame } from '../TradeBoard';
import { extensionCost, proceeds, USUAL_SHARE, wholeCoins } from '../tradeRules';
import type { Quay } from './Quay';

/** What a trader's helpers change for him. */
export interface Terms {
  /** Fractions that extensions of the warehouse are cheaper by: always, and beyond the list of their prices. */
  extensionOff: number;
  extensionOffBeyond: number;
  /** The part of their purchase price that goods bring which the boat has no use for. */
  unsoldShare: number;
}

const USUAL: Terms = { extensionOff: 0, extensionOffBeyond: 0, unsoldShare: USUAL_SHARE };

interface Stall {
  quay: Pick<Quay, 'boat' | 'isOver' | 'offerOf'>;
  /** What the player's client sees of the game. */
  trade: Pick<TradeGame, 'capExtCnt'> & {
    bag: Map<number, TradeGame['bag'] extends ReadonlyMap<number, infer A> ? A : never>;
  };
  /** The class of what lies in the bag. */
  Stock: new () => Stock;
  /** How the others see him. */
  member: GDTradeMember;
  coin: EMValueItemId;
  /** Room that he has from the start, beyond everybody's. */
  extraRoom?: number;
  /** As they are now. */
  terms?: () => Terms;
}

/** What a player buys, sells and holds in one game. Refuses what he can't do. */
export class Trader {
  constructor(
    private readonly player: Player,
    private readonly stall: Stall,
  ) {
    this.sumUp();
  }

  private get terms() {
    return this.stall.terms?.() ?? USUAL;
  }

  private get stocks(): Stock[] {
    return this.player.server.world.all(this.stall.trade.bag.values());
  }

  private get load() {
    return this.stocks.reduce((sum, { goodsCnt }) => sum + goodsCnt, 0);
  }

  private get room() {
    const { initialTradeWarehouses, purchaseWarehouse } = this.player.server.config.SettingConfig;
    const { extraRoom = 0, trade } = this.stall;
    return initialTradeWarehouses + extraRoom + trade.capExtCnt * purchaseWarehouse;
  }

  /** He has them already, at their usual price. */
  store(goodsId: number, goodsCnt: number) {
    const { price } = this.player.server.config.getTradeGoodsConfigById(goodsId)!;
    Object.assign(this.stockOf(goodsId), { goodsCnt, avgPrice: price });
    this.sumUp();
  }

  buy({ boatSeq, goodsId, goodsCnt }: { boatSeq: number; goodsId: number; goodsCnt: number }) {
    this.check(boatSeq, goodsCnt);
    const { price } = this.stall.quay.offerOf(goodsId) ?? refuse('NOT_READY');
    if (this.load + goodsCnt > this.room) refuse('TRADE_NO_ROOM');
    pay(this.player, [[this.stall.coin, price * goodsCnt]]);
    const stock = this.stockOf(goodsId);
    const paid = stock.avgPrice * stock.goodsCnt + price * goodsCnt;
    stock.goodsCnt += goodsCnt;
    stock.avgPrice = Math.round(paid / stock.goodsCnt);
    this.hasTraded();
  }

  /** Gives what a response carries of it. */
  sell({ boatSeq, goodsId, goodsCnt }: { boatSeq: number; goodsId: number; goodsCnt: number }) {
    this.check(boatSeq, goodsCnt);
    const stock = this.stockOf(goodsId);
    if (stock.goodsCnt < goodsCnt) refuse('ITEM_NOT_ENOUGH');
    const price = this.stall.quay.offerOf(goodsId)?.price;
    const coins =
      price === undefined ? proceeds(stock.avgPrice, goodsCnt, this.terms.unsoldShare) : proceeds(price, goodsCnt);
    stock.goodsCnt -= goodsCnt;
    const awards = give(this.player, [[this.stall.coin, coins]]);
    this.hasTraded();
    return awards;
  }

  extend(count: number) {
    const { maxTradeWarehouses, purchaseWarehouse, tradeBuyWarehouseCost } = this.player.server.config.SettingConfig;
    const { extensionOff, extensionOffBeyond } = this.terms;
    const { trade } = this.stall;
    if (this.stall.quay.isOver) refuse('TRADE_OVER');
    if (!(count >= 1) || this.room + (count - 1) * purchaseWarehouse >= maxTradeWarehouses) refuse('NOT_READY');
    let cost = 0;
    for (let bought = trade.capExtCnt; bought < trade.capExtCnt + count; bought++) {
      cost += wholeCoins(extensionCost(tradeBuyWarehouseCost, bought, extensionOff, extensionOffBeyond));
    }
    pay(this.player, [[this.stall.coin, cost]]);
    trade.capExtCnt += count;
    this.sumUp();
  }

  private check(boatSeq: number, count: number) {
    const { quay } = this.stall;
    if (quay.isOver) refuse('TRADE_OVER');
    if (boatSeq !== quay.boat.seq) refuse('TRADE_BOAT_GONE');
    if (!(count >= 1)) refuse('NOT_READY');
  }

  private stockOf(goodsId: number): Stock {
    const { bag } = this.stall.trade;
    const { world } = this.player.server;
    const known = world.at(bag.get(goodsId));
    if (known) return known;
    const stock = world.create(this.stall.Stock, { goodsID: goodsId });
    bag.set(goodsId, addressOf(stock));
    return stock;
  }

  private hasTraded() {
    this.stall.member.tradeTime = this.player.server.clock.now();
    this.sumUp();
  }

  /** Goods count for a quarter of what they have cost. */
  private sumUp() {
    const goods = this.stocks.reduce(
      (sum, { avgPrice, goodsCnt }) => sum + proceeds(avgPrice, goodsCnt, USUAL_SHARE),
      0,
    );
    this.stall.member.assets = held(this.player, this.stall.coin) + goods;
  }
}
