import { Label } from '../../../engine';
import type { GDRankPlayer } from '../../../generated/records';
import { EmUIPlayerInfoShowScoreType } from '../../profile/UIPlayerInfoData';
import type { RankEntry } from '../ranking/RankEntry';
import { RankItem } from '../ranking/RankItem';

/** A player in the peak arena's ranking, and the server that he plays on. */
export class UIPeakArenaItem extends RankItem.with({ labServerName: Label }) {
  protected override scoreType = EmUIPlayerInfoShowScoreType.PeakArenaScore;

  protected override showEntry(entry: RankEntry) {
    super.showEntry(entry);
    const { playerManager, rollServerManager } = this.game;
    const { player } = entry;
    const serverId = player ? (this.findUser(player)?.serverId ?? 0) : rollServerManager.nowServerId;
    this.labServerName.string = playerManager.getPlayerServer(serverId);
  }

  protected override scoreOf(player: GDRankPlayer | null) {
    return player ? player.crossBattleScore : this.game.peakArenaManager.battleScore;
  }
}
