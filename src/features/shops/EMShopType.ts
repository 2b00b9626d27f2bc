/** Shops by their ids. Those that the main shop and other panels list by themselves are in `EMUIShopType`. */
export enum EMShopType {
  /** First-recharge packs while the switch `UsedNewRecharge` is off. */
  PackageFirstCharge = 10,
  PackageDaily = 11,
  PackageFundPlayerLevel = 12,
  PackageFundBoxLevel = 13,
  FishPackageDaily = 14,
  PackageHome = 20,
  PackageFund = 21,
  PackagePopUpWing = 22,
  PackagePopUpShenqi = 23,
  PackagePopUpHome = 24,
  PackagePopUpFuMo = 25,
  PackagePopUpMount = 26,
  PackagePopUpGem = 27,
  SpecialShop = 30,
  /** First-recharge packs of the servers below `firstChargeSafeModeServer`, and those of all others. */
  PPackageFirstChargeNewMinServer = 31,
  PackageFirstChargeNewMaxServer = 32,
  PackagePopUpFishYinBi = 33,
  PackagePopUpFishZhenZhu = 34,
  /** The three kinds of supplies for the home and for fishing. */
  PackagePopUpHomeShiWuBtn3 = 35,
  PackagePopUpHomeShiLiaoBtn2 = 36,
  PackagePopUpFishMuLiaoBtn1 = 37,
  ShoeLieShop = 1003,
  /** For silver. What the player has bought there is kept with his fishing. */
  FishShop = 1006,
  TradeShop = 1007,
  PeakArenaShop = 1008,
  GuildShop = 1009,
  TowerShop = 1010,
  /** Draws of wing crystals. */
  WingCrytalShop = 1011,
  IsLandShop = 1012,
  ActivityHolidayShop = 1101,
  /** What the player has bought there is kept with his fireworks. */
  FireworksCoinShop = 1113,
  FishActivityFund = 1201,
  ActivityHolidayGiftBag = 2001,
  FireworksGift = 2005,
  FireworksTaskShop = 2006,
}
