/** The tabs of the fishers' shop. */
export enum EMUIFishShopType {
  bait = 0,
  silverCoin = 1,
}
