/** The tabs of the market. */
export enum FireworksTradeTab {
  buy,
  sale,
  /** The player's own orders. */
  delegate,
}
