import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { EMRankType, type GDRankPlayer } from '../../../generated/records';
import { EmUIPlayerInfoShowBtnProType } from '../../profile/UIPlayerInfoData';
import type { RankEntry } from './RankEntry';
import { RankItem } from './RankItem';

/** A player in the ranking of any feature: by his score in the arena, or by the tower's layer that he has reached. */
export class UIRankItem extends RankItem.with({ objScore: Node, objTower: Node, labTower: Label }) {
  declare data: RankEntry & { rankType: EMRankType; player: GDRankPlayer };
  protected override othersButton = EmUIPlayerInfoShowBtnProType.BtnProDetail;

  override dataChanged() {
    super.dataChanged();
    const { player, rankType } = this.data;
    this.objScore.active = rankType === EMRankType.Score;
    this.objTower.active = rankType === EMRankType.RogueTower;
    const layer = player.rogueTowerLayer;
    this.labTower.string = layer > 0 ? `${layer} ${UIText.ceng}` : UIText.wu;
  }
}
