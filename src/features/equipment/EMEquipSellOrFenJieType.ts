/** What becomes of equipment that the player doesn't want. Stored with his settings. */
export enum EMEquipSellOrFenJieType {
  Sell = 1,
  /** Decomposed into materials. */
  FenJie = 2,
}
