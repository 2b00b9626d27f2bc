import { RankRewardPreview } from './RankRewardPreview';

/** What the places in any ranking bring. */
export class UIRankRewardPreview extends RankRewardPreview {}
