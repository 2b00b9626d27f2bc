/** The tabs of the market. */
export enum FireworksTradeTab {
  buy = 1,
  sale,
  /** The player's own orders. */
  delegate,
}
