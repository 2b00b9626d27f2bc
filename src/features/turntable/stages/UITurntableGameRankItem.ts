import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GDRankPlayer } from '../../../generated/records';
import type { RankEntry } from '../../arena/ranking/RankEntry';
import { RankItem } from '../../arena/ranking/RankItem';
import { EmUIPlayerInfoShowBtnProType } from '../../profile/UIPlayerInfoData';

/** A treasure hunter in the ranking, and the server that he plays on. */
export class UITurntableGameRankItem extends RankItem.with({ labServerName: Label }) {
  protected override othersButton = EmUIPlayerInfoShowBtnProType.BtnProDetail;
  /** Set by the layout on the player's own row, which may say among how many percent he is. */
  isSelfRank = false;

  protected override showEntry(entry: RankEntry) {
    super.showEntry(entry);
    const { playerManager, rankManager, rollServerManager } = this.game;
    const { player, rankIndex, rankPercent } = entry;
    // Agreed with the operator: the player's own face leads nowhere while he isn't on the page.
    if (!player) this.UIPlayerIconEx.setData(this.game, null);
    const serverId = player ? (this.findUser(player)?.serverId ?? 0) : rollServerManager.nowServerId;
    this.labServerName.string = playerManager.getPlayerServer(serverId);
    if (!this.isSelfRank || rankIndex < 0) return;
    const { UITurntableGameRank_percent } = UIText;
    const place = rankManager.getTurntableRankIndex(rankIndex, rankPercent, '', UITurntableGameRank_percent);
    if (!place.isRankPercent) return;
    this.spRank.node.active = false;
    this.labRank.node.active = true;
    this.labRank.string = place.rankText;
  }

  protected override scoreOf(player: GDRankPlayer | null) {
    return player ? player.turntableBossScore : this.game.turntableGameManager.getScore();
  }
}
