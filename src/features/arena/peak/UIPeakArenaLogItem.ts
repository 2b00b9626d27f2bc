import { Label } from '../../../engine';
import type { GDBattleTarget } from '../../../generated/records';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../../profile/UIPlayerInfoData';
import { toPeakFight } from '../toFight';
import { UIEnemyItem } from '../UIEnemyItem';

/** An attack in the peak arena, by somebody of another server. */
export class UIPeakArenaLogItem extends UIEnemyItem.with({ labServerName: Label }) {
  override dataChanged() {
    super.dataChanged();
    const { playerManager, tesselManager } = this.game;
    this.scope.bind(this.labServerName, 'string', () => {
      const serverId = tesselManager.getEntity(this.data.target.userInfo)?.serverId ?? 0;
      return `(${playerManager.getPlayerServer(serverId)})`;
    });
  }

  protected override protectEndAtOf(attacker: GDBattleTarget) {
    return attacker.crossProtectEndAt;
  }

  override toFight() {
    return toPeakFight(this.game, this.gdBattleTarget, (me) => me.requestRevenge(this.data.target.id, true));
  }

  override onBtnHeadClick() {
    this.lookAtAttacker(EmUIPlayerInfoShowBtnProType.BtnProDuiBi, EmUIPlayerInfoShowScoreType.PeakArenaScore);
  }
}
