import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { EMRankType, type GDRankPlayer } from '../../generated/records';
import { EmUIPlayerInfoShowBtnProType } from '../profile/UIPlayerInfoData';
import { RankItem } from './RankItem';

/** A player in the ranking of any feature: by his score in the arena, or by the tower's layer that he has reached. */
export class UIRankItem extends RankItem.with({ objScore: Node, objTower: Node, labTower: Label }) {
  declare data: {
    rankType: EMRankType;
    /** From 1; -1 without a place. */
    rankIndex: number;
    player: GDRankPlayer;
  };

  override dataChanged() {
    const { game } = this;
    const { player, rankIndex, rankType } = this.data;
    const { playerManager, tesselManager } = game;
    const userInfo = tesselManager.getEntity(player.userInfo);
    this.showUser(userInfo, EmUIPlayerInfoShowBtnProType.BtnProDetail);
    const name = playerManager.getPlayerName(userInfo);
    this.setData(rankIndex, name, userInfo?.avatar ?? '', player.level, player.score);
    this.objScore.active = rankType === EMRankType.Score;
    this.objTower.active = rankType === EMRankType.RogueTower;
    const layer = player.rogueTowerLayer;
    this.labTower.string = layer > 0 ? `${layer} ${UIText.ceng}` : UIText.wu;
  }
}
