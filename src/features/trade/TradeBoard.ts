import { MathUtil } from '../../app/MathUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward, GDTradeBoat, GDTradeBoatInfo, GDTradeMember, GDTradeRoundBag } from '../../generated/records';
import type { EMValueItemId } from '../../items/enums';
import type { Address } from '../../net/addresses';
import type { TesselEntity } from '../../net/tesselCodecUtils';
import type { TradeBaseType } from './TradeBaseType';
import { proceeds, USUAL_SHARE } from './tradeRules';

/** The rumour that a boat brings. */
export type BoatRumour = TesselEntity & Pick<GDTradeBoatInfo, 'rumourId' | 'expireTime'>;
export type Boat = TesselEntity &
  Pick<GDTradeBoat, 'seq' | 'goodsExpireTime' | 'shopGoods'> & { info: Address<BoatRumour> };
/** What a trader holds of one kind of goods. */
export type Stock = TesselEntity & Pick<GDTradeRoundBag, 'goodsID' | 'goodsCnt' | 'avgPrice'>;

/** What the records of all games have that are played on the board. */
export interface TradeGame {
  boat: Address<Boat>;
  bag: ReadonlyMap<number, Address<Stock>>;
  /** Extensions of the warehouse that the player has bought. */
  capExtCnt: number;
  endAt: number;
  requestBuy(boatSeq: number, goodsId: number, goodsCnt: number): Promise<unknown>;
  requestSell(boatSeq: number, goodsId: number, goodsCnt: number): Promise<{ awards: Map<number, GDAward> }>;
  requestExtCap(cnt: number): Promise<unknown>;
}

/** A trader in his place. */
export interface TradeRank {
  /** From 1. */
  rankIndex: number;
  data: GDTradeMember;
  type: TradeBaseType;
}

/**
 * What the trading board and its dialogs show and ask for. Games that are played there derive from it, and say what is
 * theirs: where their records are, what they pay with, who may not trade, what happens at the end.
 */
export abstract class TradeBoard {
  abstract readonly type: TradeBaseType;
  /** The currency that the board pays with. */
  abstract readonly coin: EMValueItemId;
  /** Of the panel that tells how the game has ended. */
  abstract readonly resultTitle: string;

  constructor(protected readonly game: GameApplication) {}

  /** The player's game; null while he is in none. */
  protected abstract getTrade(): TradeGame | null;
  protected abstract getMembers(): Iterable<Address<GDTradeMember>>;
  /** Room in the warehouse beyond what everybody has. */
  protected getExtraRoom() {
    return 0;
  }
  /** Coins for the next extension of the warehouse; null: there is none to be had. */
  abstract getBuyWarehouseCost(): number | null;
  /** Why the player may not buy goods, or more room; empty: he may. */
  getBuyRefusal() {
    return '';
  }
  getExtendRefusal() {
    return '';
  }
  /** The game is over while the player looks at the board, which closes when this resolves. */
  async tellEnd(): Promise<unknown> {
    return null;
  }
  /** What the result shows of a place, from 1; 0 without one. */
  describePlace(place: number): string {
    return String(place);
  }
  /** The player has seen how the game has ended. */
  onResultShown() {}

  // ---- The boat

  /** Null before the first one. */
  getBoat(): Boat | null {
    return this.game.tesselManager.getEntity(this.getTrade()?.boat);
  }

  /** What it offers, and buys as well. */
  getShopList() {
    return [...(this.getBoat()?.shopGoods.values() ?? [])].filter(Boolean).sort((a, b) => a.goodsId - b.goodsId);
  }

  private getOffer(goodsId: number) {
    return this.getShopList().find((offer) => offer.goodsId === goodsId);
  }

  /** For one; 0 for goods that it has no use for. */
  getShopPrice(goodsId: number) {
    return this.getOffer(goodsId)?.price ?? 0;
  }

  canSell({ goodsID }: Stock) {
    return this.getOffer(goodsID) !== undefined;
  }

  // ---- The warehouse

  getBagList(): Stock[] {
    return this.game.tesselManager
      .getEntities(this.getTrade()?.bag.values())
      .filter(({ goodsCnt }) => goodsCnt > 0)
      .sort((a, b) => a.goodsID - b.goodsID);
  }

  /** How many of these goods lie there. */
  getHeld(goodsId: number) {
    return this.getBagList().find(({ goodsID }) => goodsID === goodsId)?.goodsCnt ?? 0;
  }

  getBagCurCount() {
    return this.getBagList().reduce((sum, { goodsCnt }) => sum + goodsCnt, 0);
  }

  getBuyTime() {
    return this.getTrade()?.capExtCnt ?? 0;
  }

  getBagMaxCount() {
    const { initialTradeWarehouses, purchaseWarehouse } = this.game.staticConfig.SettingConfig;
    return initialTradeWarehouses + this.getBuyTime() * purchaseWarehouse + this.getExtraRoom();
  }

  /** There is more room to be had. */
  canExtend() {
    const { maxTradeWarehouses } = this.game.staticConfig.SettingConfig;
    return this.getBagMaxCount() < maxTradeWarehouses && this.getBuyWarehouseCost() !== null;
  }

  /** The part of what the player has paid that the boat gives for goods it has no use for. */
  getGoodsNotInBoatSellPrice() {
    return USUAL_SHARE;
  }

  getGoodsNotInBoatSellDesc() {
    const percent = MathUtil.withoutNoise(100 * this.getGoodsNotInBoatSellPrice());
    return StringUtil.stringFormat(UIText.tradeSellNotInBoatDesc, '\n', `${percent}%`);
  }

  /** The coins that so many of them bring now. */
  getProceeds(stock: Stock, count: number) {
    if (this.canSell(stock)) return proceeds(this.getShopPrice(stock.goodsID), count);
    return proceeds(stock.avgPrice, count, this.getGoodsNotInBoatSellPrice());
  }

  // ---- Rumours, and what has become of the last one

  getYaoYanInfo(): BoatRumour | null {
    return this.game.tesselManager.getEntity(this.getBoat()?.info);
  }

  getYaoYanDesc() {
    const { staticConfig, timerManager } = this.game;
    const { rumourId = 0, expireTime = 0 } = this.getYaoYanInfo() ?? {};
    const row = staticConfig.getTradeRumorConfigById(rumourId);
    if (!row || (expireTime > 0 && timerManager.hasCome(expireTime + 1))) return '';
    return row.desc;
  }

  getNews() {
    const lines = this.getShopList().map(({ rumourId, rumourType }) => {
      const row = this.game.staticConfig.getTradeRumorConfigById(rumourId);
      const outcome = OUTCOMES[rumourType];
      return row && outcome ? row[outcome] : '';
    });
    return lines.filter(Boolean).join('\n');
  }

  /** Null when there is neither. */
  getYaoYanAndNews() {
    const yaoyan = this.getYaoYanDesc();
    const news = this.getNews();
    return yaoyan || news ? { yaoyan, news } : null;
  }

  /** Another text whenever one of them changes; empty when there is neither. */
  getYaoYanAndNews2() {
    const told = this.getYaoYanAndNews();
    return told ? `${told.yaoyan}\n\n${told.news}` : '';
  }

  // ---- Time

  getRoundEndAt() {
    return this.getTrade()?.endAt ?? 0;
  }

  /** Which boat this is, and of how many. */
  getLunText() {
    const { staticConfig, timerManager } = this.game;
    const { goodsRefreshTime, rumorSingleTime } = staticConfig.SettingConfig;
    const startAt = this.getRoundEndAt() - 1000 * rumorSingleTime;
    const turn = MathUtil.getMathCeil((timerManager.timestamps.second - startAt) / (1000 * goodsRefreshTime));
    const pattern = `${UIText.di}{0}/{1}${UIText.lun}${UIText.tradeTurnEnd}`;
    return StringUtil.stringFormat(pattern, turn, rumorSingleTime / goodsRefreshTime);
  }

  // ---- The traders

  /** The richest first. */
  getTeamList(): GDTradeMember[] {
    return this.game.tesselManager.getEntities(this.getMembers()).sort((a, b) => this.compare(a, b));
  }

  /** Among equals, who has traded earlier. */
  protected compare(a: GDTradeMember, b: GDTradeMember) {
    return b.assets - a.assets || a.tradeTime - b.tradeTime;
  }

  getRankList(): TradeRank[] {
    return this.getTeamList().map((data, index) => ({ rankIndex: index + 1, data, type: this.type }));
  }

  /** The player's place, from 1; 0: he has none. */
  getBestRank() {
    const { rootModel, tesselManager } = this.game;
    const id = rootModel.player?.id;
    return 1 + this.getTeamList().findIndex(({ userInfo }) => tesselManager.getEntity(userInfo)?.id === id);
  }

  // ---- Requests; the boat is named by its `seq`

  requestBuy(boatSeq: number, goodsId: number, goodsCnt: number) {
    return this.getTrade()!.requestBuy(boatSeq, goodsId, goodsCnt);
  }

  requestSell(boatSeq: number, goodsId: number, goodsCnt: number) {
    return this.getTrade()!.requestSell(boatSeq, goodsId, goodsCnt);
  }

  requestExtCap(cnt: number) {
    return this.getTrade()!.requestExtCap(cnt);
  }
}

/** By `rumourType`: it was true, false, or the opposite came about. */
const OUTCOMES: Record<number, 'trueback' | 'falseback' | 'reverseback' | undefined> = {
  1: 'trueback',
  2: 'falseback',
  3: 'reverseback',
};
