import { MathUtil } from '../../app/MathUtil';

/** What the client shows and the server reckons, in one place. */

/** Friends who can help a trader, and how many of them do in a round. */
export const HELPER_SLOTS = 12;
export const HELPERS_IN_USE = 2;

/** The part of its purchase price that goods bring which the boat has no use for, and that they count for at the end. */
export const USUAL_SHARE = 0.25;

/** The coins for so many goods. */
export function proceeds(price: number, count: number, share = 1): number {
  return wholeCoins(price * count * MathUtil.withoutNoise(share));
}

/**
 * What the next extension of a warehouse costs, before `wholeCoins`. Beyond the list its last price goes on. `off` and
 * `offBeyond` are the fractions that helpers take off, the second one only there.
 */
export function extensionCost(prices: readonly number[], bought: number, off = 0, offBeyond = 0): number {
  const isBeyond = bought >= prices.length;
  const price = isBeyond ? (prices.at(-1) ?? 0) * (1 - MathUtil.withoutNoise(offBeyond)) : prices[bought];
  return price * (1 - MathUtil.withoutNoise(off));
}

/** Nobody pays or gets parts of a coin. */
export function wholeCoins(amount: number): number {
  return MathUtil.Rounddown(amount, 0);
}
