import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';

/** What a season brings: for joining its battles at once, for the guild's grade at its end. */
export class UIGuildBattleSeasonAward extends Panel.with({
  labJoined: Label,
  steps: UIItemsEx,
  labDemand: Label,
  grades: UIItemsEx,
  /** The award of the last season waits. */
  btnSeasonEnd: Node,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { gbManager, staticConfig } = game;
    const { attendRewardValue, quaterRewardBattleDemand } = staticConfig.GuildBattleBaseConfig;
    this.scope.bind(this.labJoined, 'string', () =>
      StringUtil.stringFormat(UIText.UIGuildBattleSeasonAward_joined, gbManager.battleAccJoinCount),
    );
    this.steps.setData(
      game,
      attendRewardValue.map((_, index) => index + 1),
    );
    this.labDemand.string = StringUtil.stringFormat(UIText.UIGuildBattleSeasonAward_demand, quaterRewardBattleDemand);
    const score = gbManager.getGuildBattleActivityInfo()?.gradeScore ?? 0;
    this.grades.setData(
      game,
      staticConfig.GuildBattleRewardConfigList.map((grade) => ({ grade, isLocked: score < grade.score })),
    );
    this.scope.bind(this.btnSeasonEnd, 'active', () => gbManager.isCanGetSeasonReward());
    this.scope.bind(this.labDemand.node, 'active', () => !gbManager.isCanGetSeasonReward());
  }

  onBtnSeasonEndClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleSeasonAwardEnd');
  }
}
