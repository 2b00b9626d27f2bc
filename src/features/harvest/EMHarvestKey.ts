/** The parts of the harvest festival, by the keys of their rows. */
export enum EMHarvestKey {
  harvestWheel = 'harvestWheel',
  harvestSignIn = 'harvestSignIn',
  harvestCashShop = 'harvestCashShop',
  harvestExchange = 'harvestExchange',
  harvestShop = 'harvestShop',
}
