/** Goods that the game treats in a way of their own. */
export enum EMShopGoodsId {
  /** A single one. Agreed with the operator: larger packs are sold also to who holds the most that he can. */
  ArenaTicket = 1010,
  CardMouth = 300050,
  /** The one for good. */
  LifeMouth = 300051,
  FishCard = 300052,
}
