import { EMBattleRankAwardType } from '../../../generated/records';
import { RankReward } from './RankReward';

/** What the own place in the arena brings every week. */
export class UIRankRewardWeek extends RankReward {
  protected override type = EMBattleRankAwardType.Weekly;

  protected override isWaiting() {
    return this.game.playerManager.pendingWeeklyBattleRankAward;
  }

  protected override getEndAt() {
    return this.game.playerManager.player.weeklyBattleRoundEndAt;
  }

  protected override getRows() {
    return this.game.staticConfig.ArenaRankRewardConfigList;
  }
}
