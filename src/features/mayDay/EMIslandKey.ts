/** The May-Day festival and its parts, by the keys of their rows. */
export enum EMIslandKey {
  festival = 'island',
  islandDig = 'islandDig',
  islandShop = 'islandShop',
  islandCashShop = 'islandCashShop',
}
