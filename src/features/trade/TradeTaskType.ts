/** What a trader's task counts: goods bought, goods sold, rounds finished. */
export enum TradeTaskType {
  Buy = 1,
  Sell = 2,
  Round = 3,
}
