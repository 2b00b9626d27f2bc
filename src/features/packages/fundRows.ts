import type { GDGrowthGiftItem } from '../../generated/records';

/** How high a step of a fund is with one reward on each side, and how far the next one is. */
export const FUND_ROW = 148;
export const FUND_GAP = 12;
/** What each further reward adds. */
const REWARD = 104;

/** Its level stands beside it in a list of its own, whose rows have to be as high. */
export const fundRowHeight = ({ freeAwards, purchasedAwards }: GDGrowthGiftItem) =>
  FUND_ROW + REWARD * Math.max(0, freeAwards.size - 1, purchasedAwards.size - 1);
