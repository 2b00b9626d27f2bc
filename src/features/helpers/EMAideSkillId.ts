/** Skills of helpers, by their rows of AideSkill. Those without a row are still to come. */
export enum EMAideSkillId {
  AddTradeInitCangKu = 101,
  AddTradeInitBi = 102,
  /** Takes a part off what further warehouses cost beyond the list. */
  BuyWarehouseCost = 103,
  BuyWarehouseJianShaoBaiFenBi = 104,
  TradeGoodsNotInBoatSellBaiFenBi = 105,
  AddMountGrid = 304,
  FightItemLimitCount = 501,
  AddHomeDailyFreeRefreshMaxCount = 203,
  AddMountExploreOutputMaximum = 301,
  AddFishOrderAward = 401,
  AddFishEnergyMaximum = 403,
  AddMountLiangCaoXiaoLv = 303,
  skill_201 = 201,
  fish_406 = 406,
  /** More free spins of the turntable. */
  skill_605 = 605,
  skill_505 = 505,
}
