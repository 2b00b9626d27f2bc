import type { UIRankRewardPreviewItemData } from './UIRankRewardPreviewItemData';

/** What a preview of the rewards for places shows; those of other features take it too. */
export class UIRankRewardPreviewData {
  /** Until when places can change, in epoch ms; shown while `showCD` is true. */
  endAt = 0;
  showCD = false;
  /** The rows hear of the own place by `setMeRank` in place of `updateMeRank`. */
  showSelfRank = false;

  constructor(
    readonly rewards: readonly UIRankRewardPreviewItemData[],
    /** From 1; 0 or less without a place. */
    readonly meRank: number,
  ) {}

  showCDTime(endAt: number) {
    this.showCD = true;
    this.endAt = endAt;
  }
}
