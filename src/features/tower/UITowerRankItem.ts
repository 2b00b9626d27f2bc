import { UIText } from '../../app/UIText';
import type { GDRankPlayer } from '../../generated/records';
import { RankItem } from '../arena/ranking/RankItem';
import { EmUIPlayerInfoShowBtnProType } from '../profile/UIPlayerInfoData';

/** A player in the tower's ranking, by his highest floor. */
export class UITowerRankItem extends RankItem {
  protected override othersButton = EmUIPlayerInfoShowBtnProType.BtnProDetail;

  protected override scoreOf(player: GDRankPlayer | null) {
    return player ? player.rogueTowerLayer : this.game.towerManager.geMyMaxLayer();
  }

  override setData(rankIndex: number, name: string, icon: string, level: number, floor: number) {
    super.setData(rankIndex, name, icon, level, floor);
    this.labScore.string = floor > 0 ? `${floor} ${UIText.ceng}` : UIText.wu;
  }
}
