import type { GameApplication } from '../../game/GameApplication';
import { EMRankType, type RespGetRank } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { RankPanel } from '../arena/ranking/RankPanel';

/** Who has climbed highest in this round. */
export class UITowerRank extends RankPanel {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
  protected override rankType = EMRankType.RogueTower;

  override onShow(_game: GameApplication, ranking: RespGetRank) {
    this.setRank(ranking);
  }
}
