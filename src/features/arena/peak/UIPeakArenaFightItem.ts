import { Label } from '../../../engine';
import { EmUIPlayerInfoShowScoreType } from '../../profile/UIPlayerInfoData';
import { toPeakFight } from '../toFight';
import { UIFightTargetItem } from '../UIFightTargetItem';

/** An opponent in the peak arena, and the server that he plays on. */
export class UIPeakArenaFightItem extends UIFightTargetItem.with({ labServerName: Label }) {
  protected override scoreType = EmUIPlayerInfoShowScoreType.PeakArenaScore;

  override dataChanged() {
    super.dataChanged();
    const { playerManager, tesselManager } = this.game;
    this.scope.bind(this.labServerName, 'string', () =>
      playerManager.getPlayerServer(tesselManager.getEntity(this.data.target.userInfo)?.serverId ?? 0),
    );
  }

  protected override getScore() {
    return this.data.target.crossScore;
  }

  protected override getProtectEndAt() {
    return this.data.target.crossProtectEndAt;
  }

  override toFight() {
    const { target } = this.data;
    return toPeakFight(this.game, target, (me) => me.requestAttackPlayer(target.id, true));
  }
}
