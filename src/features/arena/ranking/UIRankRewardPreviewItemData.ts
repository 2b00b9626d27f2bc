import type { RewardItemData } from '../../../items/icons/RewardItemData';
import type { Band } from './rankRewards';

/** What the players of some places get. */
export class UIRankRewardPreviewItemData {
  constructor(
    readonly id: number,
    readonly rankRangeShow: string,
    readonly rewards: readonly RewardItemData[],
    /** Which places these are; null: only the text tells. */
    readonly band: Band | null = null,
  ) {}

  /** Whether a place, from 1, is one of them. */
  holds(place: number): boolean {
    const { band } = this;
    return band !== null && place >= band.min && (band.max === -1 || place < band.max);
  }
}
