import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMRankType, type RespGetRank } from '../../../generated/records';
import { claim } from '../../../items/rewards/claim';
import { countdown } from '../../../ui/helpers/countdown';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { RankPanel } from '../../arena/ranking/RankPanel';
import { UIRankRewardPreviewData } from '../../arena/ranking/UIRankRewardPreviewData';

/** Who hunts best, what the own place brings, and what the last one has brought. */
export class UITurntableGameRank extends RankPanel.with({
  labTime: Label,
  rewards: UIItemsEx,
  objUnranked: Node,
  btnClaim: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
  protected override rankType = EMRankType.TurntableBoss;
  protected override showsPercent = true;

  override onShow(game: GameApplication, ranking: RespGetRank) {
    const { turntableGameManager: manager } = game;
    this.setRank(ranking, true);
    this.scope.bind(this.btnClaim, 'active', () => manager.showBtnGetRewardInRank());
    countdown(game, this.scope, this.labTime, () => manager.getGDTurntableMyTeam()?.stageExpireAt ?? 0, {
      format: (seconds) => UIText.UITurntableGameRank_ends + TimeUtil.formatTimeChinese(seconds),
    });
  }

  override setRank(ranking: RespGetRank, frist = false) {
    const place = super.setRank(ranking, frist);
    const { rewards } = this.game.rankManager.getTurntableRankRewardByIndex(place, place < 0 ? 0 : ranking.percent);
    this.rewards.setData(this.game, rewards);
    this.objUnranked.active = rewards.length === 0;
    return place;
  }

  onBtnPreviewClick() {
    const { guiManager, rankManager, staticConfig } = this.game;
    // Which band is his own is shown here already.
    const bands = staticConfig.TreasureHunterRankRewardConfigList.map(({ rankRange: _, ...band }) => band);
    const preview = new UIRankRewardPreviewData(rankManager.calculationRankReward(bands), -1);
    return guiManager.pushPanelFrom(this, 'UIRankRewardPreview', preview);
  }

  onBtnClaimClick() {
    return claim(this.game, () => this.game.turntableGameManager.getInfo().requestBossRankAward());
  }
}
