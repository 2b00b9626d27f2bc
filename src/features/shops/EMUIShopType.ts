/** Shops that panels list by themselves; the same numbers as in `EMShopType`. */
export enum EMUIShopType {
  /** The main shop's tab of goods for gold. */
  DiamondsShop = 2,
  BuyGemShop = 3,
  BuyTuZhiShop = 4,
  BuyWing = 5,
  /** The main shop's first tab, and the first of its three lists; the others are the shops 7 and 8. */
  GemShop = 6,
  /** The main shop's tab of diamonds for money. */
  MoneyShop = 9,
  BlueprintOrdinaryShop = 1001,
  BlueprintRareShop = 1002,
  BaitShop = 1004,
  SilverCoinShop = 1005,
}
