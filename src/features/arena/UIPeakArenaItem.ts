import { Label, Node } from '../../engine';
import { optional } from '../../ui/View';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../profile/UIPlayerInfoData';
import type { RankEntry } from './RankEntry';
import { RankItem } from './RankItem';

/** A player in the peak arena's ranking, and the server that he plays on. */
export class UIPeakArenaItem extends RankItem.with({
  objNull: optional(Node),
  objItem: optional(Node),
  labServerName: Label,
}) {
  declare data: RankEntry | null;

  override dataChanged() {
    const { data, game } = this;
    if (this.objNull) this.objNull.active = data === null;
    if (this.objItem) this.objItem.active = data !== null;
    if (!data) return;
    const { peakArenaManager, playerManager, rollServerManager, rootModel, tesselManager } = game;
    const { player, rankIndex } = data;
    const userInfo = player ? tesselManager.getEntity(player.userInfo) : rootModel.getMyUserInfo();
    const { BtnProDetail, BtnProDuiBi } = EmUIPlayerInfoShowBtnProType;
    this.showUser(userInfo, player ? BtnProDuiBi : BtnProDetail, EmUIPlayerInfoShowScoreType.PeakArenaScore);
    const level = player ? player.level : playerManager.level;
    const score = player ? player.crossBattleScore : peakArenaManager.battleScore;
    this.setData(rankIndex, playerManager.getPlayerName(userInfo), userInfo?.avatar ?? '', level, score);
    const serverId = player ? (userInfo?.serverId ?? 0) : rollServerManager.nowServerId;
    this.labServerName.string = playerManager.getPlayerServer(serverId);
  }
}
