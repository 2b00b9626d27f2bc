/** The cards among the goods. */
export enum EMShopGoodsId {
  CardMouth = 300050,
  /** The one for good. */
  LifeMouth = 300051,
  FishCard = 300052,
}
