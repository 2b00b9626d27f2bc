import { RankReward } from './RankReward';

/** What the own place in the arena brings every day. */
export class UIRankRewardDay extends RankReward {}
