/** Items of enchanting. */
export enum EMEnchantItemId {
  Dust = 30100001,
  LifeCrystal = 30100002,
  ManaCrystal = 30100003,
  Core = 30100004,
}
