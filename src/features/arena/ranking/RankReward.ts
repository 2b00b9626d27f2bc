import type { Row } from '../../../app/data';
import { Button, Node } from '../../../engine';
import { EMBattleRankAwardType } from '../../../generated/records';
import { claim } from '../../../items/rewards/claim';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { arenaReward } from './rankRewards';
import { UIRankRewardPreviewData } from './UIRankRewardPreviewData';

/** What the own place in the arena brings every day; every week with the members of `UIRankRewardWeek`. */
export class RankReward extends UIItemTemplate.with({
  /** An award waits. */
  objCanGetReward: Node,
  btnGetReward: Button,
  /** Else what the present place would bring. */
  objNoCanGetReward: Node,
  UIItemsEx,
}) {
  /** The own place, from 1; -1 without one. */
  declare data: number;
  protected type: EMBattleRankAwardType = EMBattleRankAwardType.Daily;

  override dataChanged() {
    const { game, scope } = this;
    scope.bind(this.objCanGetReward, 'active', () => this.isWaiting());
    scope.bind(this.objNoCanGetReward, 'active', () => !this.isWaiting());
    const row = arenaReward(this.getRows(), this.data);
    this.UIItemsEx.setData(game, row && game.rankManager.calculationRewardList(row));
  }

  protected isWaiting() {
    return this.game.playerManager.pendingDailyBattleRankAward;
  }

  protected getEndAt() {
    return this.game.playerManager.player.dailyBattleRoundEndAt;
  }

  protected getRows(): readonly Row<'ArenaRankReward'>[] {
    return this.game.staticConfig.ArenaDailyRankRewardConfigList;
  }

  onBtnGetRewardClick() {
    return claim(this.game, () => this.game.rootModel.player!.requestGetBattleRankAward(this.type));
  }

  /** All places and what they bring. */
  onBtnRankRewardPrewClick() {
    const { guiManager, rankManager } = this.game;
    const preview = new UIRankRewardPreviewData(rankManager.calculationRankReward(this.getRows()), this.data);
    preview.showCDTime(this.getEndAt());
    guiManager.pushPanel('UIRankRewardPreview', preview);
  }
}
