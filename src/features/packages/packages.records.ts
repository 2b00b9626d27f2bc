import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record } from '../../net/records';

export const ReqGetMonthCardAwards = message();
export const RespGetMonthCardAwards = message({ awards: map(int32, GDAward) });
export const ReqGetLifetimeCardAwards = message();
export const RespGetLifetimeCardAwards = message({ awards: map(int32, GDAward) });
export const ReqGetFishCardAwards = message();
export const RespGetFishCardAwards = message({ awards: map(int32, GDAward) });

/** Cards that bring something every day. Times are 0 until there is one. */
export const GDMonthCardsInfo = entity(
  {
    monthCardEndAt: int64,
    monthCardGotAt: int64, // when he last took what the card brings
    lifetimeCardBought: boolean,
    lifetimeCardGotAt: int64,
    fishCardEndAt: int64,
    fishCardGotAt: int64,
  },
  {
    requests: {
      GetMonthCardAwards: [ReqGetMonthCardAwards, RespGetMonthCardAwards],
      GetLifetimeCardAwards: [ReqGetLifetimeCardAwards, RespGetLifetimeCardAwards],
      GetFishCardAwards: [ReqGetFishCardAwards, RespGetFishCardAwards],
    },
  },
);

/** One step of a growth fund. */
export const GDGrowthGiftItem = record({
  id: int32,
  level: int32, // that the player or his box must have
  freeAwards: map(int32, GDAward),
  purchasedAwards: map(int32, GDAward), // for those who have bought the fund
  freeAwardGot: boolean,
  purchasedAwardGot: boolean,
});

export const ReqGetGrowthGiftAward = message({ id: int32 });
export const RespGetGrowthGiftAward = message({ awards: map(int32, GDAward) });
export const ReqGetGrowthGiftAwardNewLevel = message({ id: int32 });
export const RespGetGrowthGiftAwardNewLevel = message({ awards: map(int32, GDAward) });
export const ReqGetGrowthGiftAwardBoxLevel = message({ id: int32 });
export const RespGetGrowthGiftAwardBoxLevel = message({ awards: map(int32, GDAward) });

/** The player's growth funds: the old one, that of his box's level, and that of his own. */
export const GDGrowthGiftInfo = entity(
  {
    purchased: boolean,
    items: map(int32, GDGrowthGiftItem),
    boxLevelPurchased: boolean,
    boxLevelItems: map(int32, GDGrowthGiftItem),
    newLevelPurchased: boolean,
    newLevelItems: map(int32, GDGrowthGiftItem),
  },
  {
    requests: {
      GetAward: [ReqGetGrowthGiftAward, RespGetGrowthGiftAward],
      GetAwardNewLevel: [ReqGetGrowthGiftAwardNewLevel, RespGetGrowthGiftAwardNewLevel],
      GetAwardBoxLevel: [ReqGetGrowthGiftAwardBoxLevel, RespGetGrowthGiftAwardBoxLevel],
    },
  },
);

/** A package that the player is offered for a while. */
export const GDPopUpPackageItem = record({ packageId: int32, createdAt: int64, endAt: int64 });

export const EVPopUpPackage = message({ packageId: int32 });

export const GDPopUpPackage = entity(
  { packages: map(int32, GDPopUpPackageItem) },
  { notifies: { popup: EVPopUpPackage } },
);

addFields(GDPlayer, {
  monthCards: address(GDMonthCardsInfo),
  growthGiftInfo: address(GDGrowthGiftInfo),
  popupPackages: address(GDPopUpPackage),
});
