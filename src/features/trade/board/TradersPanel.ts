import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { UIRankRewardPreviewData } from '../../arena/ranking/UIRankRewardPreviewData';
import { boardOf } from '../boardOf';
import { TradeBaseType } from '../TradeBaseType';

/** All traders of a game, the richest first. */
export class TradersPanel extends Panel.with({
  traders: UIListView,
  /** Where places bring something. */
  btnReward: Node,
}) {
  protected showTraders(game: GameApplication, type: TradeBaseType) {
    const board = boardOf(game, type);
    this.btnReward.active = type === TradeBaseType.trade;
    this.scope.follow(
      () => board.getTeamList(),
      () => this.traders.setData(game, board.getRankList()),
    );
  }

  onBtnRewardClick() {
    const { guiManager, rankManager, staticConfig, tradeManager } = this.game;
    const rewards = rankManager.calculationRankReward(staticConfig.TradeRankRewardConfigList);
    const preview = new UIRankRewardPreviewData(rewards, tradeManager.getBestRank());
    guiManager.pushPanelFrom(this, 'UIRankRewardPreview', preview);
  }
}
