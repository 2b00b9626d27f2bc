import { Node } from '../../engine';
import { optional } from '../../ui/View';
import { EmUIPlayerInfoShowBtnProType } from '../profile/UIPlayerInfoData';
import type { RankEntry } from './RankEntry';
import { RankItem } from './RankItem';

/** A player in the arena's ranking. Without one it asks for more of them. */
export class UIPvpRankItem extends RankItem.with({ objNull: optional(Node), objItem: optional(Node) }) {
  declare data: RankEntry | null;

  override dataChanged() {
    const { data, game } = this;
    if (this.objNull) this.objNull.active = data === null;
    if (this.objItem) this.objItem.active = data !== null;
    if (!data) return;
    const { playerManager, rootModel, tesselManager } = game;
    const { player, rankIndex } = data;
    const userInfo = player ? tesselManager.getEntity(player.userInfo) : rootModel.getMyUserInfo();
    const { BtnProDetail, BtnProDuiBi } = EmUIPlayerInfoShowBtnProType;
    this.showUser(userInfo, player ? BtnProDuiBi : BtnProDetail);
    const { level, score } = player ?? { level: playerManager.level, score: playerManager.battleScore };
    this.setData(rankIndex, playerManager.getPlayerName(userInfo), userInfo?.avatar ?? '', level, score);
  }

  onBtnMoreClick() {
    this.game.guiManager.findPanel('UIRank')?.onBtnAllRankListClick();
  }
}
