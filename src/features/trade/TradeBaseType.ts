/** The games that are played on the trading board. */
export enum TradeBaseType {
  /** A round of the boat trade. */
  trade = 0,
  /** A party's game, with a host. */
  anchorTrade = 1,
}

/** What the board and its dialogs are opened with, besides what each shows. */
export interface UITradeBaseData {
  readonly type: TradeBaseType;
}
