import type { GDPlayerAideWorker } from '../../generated/records';

// What a helper, an area, a sale or a gift is up to, and the words that several screens share for it.

export enum EMHelperStateType {
  /** Free, and bound. */
  Unkonw,
  /** Not bound, and so for sale. */
  JieBangLe,
  /** On the market. */
  SellZhong,
  /** Exploring. */
  DiaoChaZhong,
  /** At a post. */
  BuShuZhong,
}

/** Of an area. */
export enum EMInvestigateState {
  /** Nobody is there. */
  weiDianCha,
  /** Helpers explore it. */
  diaoChaZhong,
  /** They have come upon something, and the player decides. */
  chuLiShiJian,
}

/** Of an area, as its `eventStatus` tells it. */
export enum Expedition {
  None,
  UnderWay,
  /** They have come upon something. */
  HasFound,
}

/** What a row of the player's own sales shows. */
export enum EMUIHelperTradeSellItemStateType {
  Null,
  Sell,
  /** The time on the market is over. */
  SellEndCd,
  SellSucc,
}

export enum EMHelperSellItemStateType {
  /** A helper on the market. */
  Unkonw,
  /** What a sold one has brought. */
  SellSucc,
}

/** How the market is ordered, as the server is asked. */
export enum EMHelperTradeDownType {
  Unkonw = 0,
  Skill = 1,
  Attribute = 2,
}

/** What can be chosen for it; the same numbers. */
export enum EMHelperTradeBuyPanelPopListType {
  Skill = 1,
  Pro = 2,
}

/** What has become of a keepsake that the player has sent. */
export enum HelperXinWuSendType {
  NoExpire_NoPlayerGet,
  NoExpire_HavePlayerGetSucc,
  /** Nobody has opened it in time. */
  Expire_CanShouHui,
  Expire_ShouHuiSucc,
}

/** One of the player's sales: a helper on the market, or what a sold one has brought. */
export class HelperSellItemData {
  readonly type: EMHelperSellItemStateType;

  constructor(
    readonly data: GDPlayerAideWorker | null,
    readonly reward = 0,
    /** By which it is claimed. */
    readonly rewardPlayerId = '',
  ) {
    this.type = data ? EMHelperSellItemStateType.Unkonw : EMHelperSellItemStateType.SellSucc;
  }
}
