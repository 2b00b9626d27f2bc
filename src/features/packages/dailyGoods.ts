import type { ShopManager } from '../shops/ShopManager';
import { EMUIPackageDailyType } from './EMUIPackageDailyType';

const RESETS: Partial<Record<EMUIPackageDailyType, string>> = {
  [EMUIPackageDailyType.Day1]: 'day',
  [EMUIPackageDailyType.Week2]: 'week',
  [EMUIPackageDailyType.Month3]: 'month',
};

/** What a shop of packages lists under a tab. Goods that reset at other times stand under all of them. */
export function dailyGoods(shopManager: ShopManager, shopType: number, tab: EMUIPackageDailyType) {
  const known = Object.values(RESETS);
  return shopManager
    .getShoopGoods(shopType)
    .filter(({ conf }) => conf.limitReset === RESETS[tab] || !known.includes(conf.limitReset));
}

/** When they can be bought again, in epoch ms; 0: never. */
export function nextResetOf(shopManager: ShopManager, shopType: number, tab: EMUIPackageDailyType): number {
  const own = dailyGoods(shopManager, shopType, tab).flatMap(({ info }) => info.nextResetAt || []);
  return own.length ? Math.min(...own) : shopManager.getShoopInfo(shopType).nextResetAt;
}
