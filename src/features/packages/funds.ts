import type { GameApplication } from '../../game/GameApplication';
import type { GDAward, GDGrowthGiftInfo, GDGrowthGiftItem } from '../../generated/records';
import { EMShopType } from '../shops/EMShopType';
import { EMPackageFundType } from './EMPackageFundType';

interface Fund {
  /** It sells the fund. */
  shop: EMShopType;
  steps(info: GDGrowthGiftInfo): ReadonlyMap<number, GDGrowthGiftItem>;
  isBought(info: GDGrowthGiftInfo): boolean;
  /** The level that its steps ask for. */
  level(game: GameApplication): number;
  claim(info: GDGrowthGiftInfo, id: number): Promise<{ awards: ReadonlyMap<number, GDAward> }>;
}

/** What tells the growth funds apart. */
export const FUNDS: Readonly<Record<EMPackageFundType, Fund>> = {
  [EMPackageFundType.Old]: {
    shop: EMShopType.PackageFund,
    steps: ({ items }) => items,
    isBought: ({ purchased }) => purchased,
    level: ({ playerManager }) => playerManager.level,
    claim: (info, id) => info.requestGetAward(id),
  },
  [EMPackageFundType.PlayerLevel]: {
    shop: EMShopType.PackageFundPlayerLevel,
    steps: ({ newLevelItems }) => newLevelItems,
    isBought: ({ newLevelPurchased }) => newLevelPurchased,
    level: ({ playerManager }) => playerManager.level,
    claim: (info, id) => info.requestGetAwardNewLevel(id),
  },
  [EMPackageFundType.BoxLevel]: {
    shop: EMShopType.PackageFundBoxLevel,
    steps: ({ boxLevelItems }) => boxLevelItems,
    isBought: ({ boxLevelPurchased }) => boxLevelPurchased,
    level: ({ playerManager }) => playerManager.boxLevel,
    claim: (info, id) => info.requestGetAwardBoxLevel(id),
  },
};
