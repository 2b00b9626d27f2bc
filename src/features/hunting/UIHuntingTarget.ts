import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { claim } from '../../items/rewards/claim';
import { countdown } from '../../ui/helpers/countdown';
import { UIListView } from '../../ui/lists/UIListView';
import { HuntingPanel } from './HuntingPanel';

/** The scores that the group races for, and what they bring. */
export class UIHuntingTarget extends HuntingPanel.with({
  /** The player's own score. */
  labTeamScore: Label,
  labTeamTarget: Label,
  labCD: Label,
  /** Claims everything; or what there is still to reach. */
  objCanGetReward: Node,
  btnGetReward: Button,
  objNoCanGetReward: Node,
  labNoCanGetReward: Label,
  targets: UIListView,
}) {
  override onShow(game: GameApplication) {
    const { huntingManager } = game;
    const { scope } = this;
    const { UIHunting_text_personalScore, UIHunting_text_completeTarget } = UIText;
    scope.bind(
      this.labTeamScore,
      'string',
      () => `${UIHunting_text_personalScore}${UIText.colon}${huntingManager.getMyScore()}`,
    );
    scope.bind(
      this.labTeamTarget,
      'string',
      () => `${UIHunting_text_completeTarget}${UIText.colon}${huntingManager.getHuntTargetDesc()}`,
    );
    countdown(game, scope, this.labCD, () => huntingManager.getEndAt(), {
      format: (seconds) => UIText.activityEndCD_maohao + TimeUtil.formatTime(seconds),
    });
    const boss = () => huntingManager.getHuntTargetBossDesc(true);
    scope.bind(this.objCanGetReward, 'active', () => boss() === '');
    scope.bind(this.objNoCanGetReward, 'active', () => boss() !== '');
    scope.bind(this.labNoCanGetReward, 'string', boss);
    scope.bind(this.btnGetReward.node, 'active', () => huntingManager.showTargetRed());
    this.targets.setData(game, huntingManager.getHuntTargetList());
  }

  onBtnGetRewardClick() {
    return claim(this.game, () => this.game.huntingManager.getGDHunter()!.requestGetAllTargetAward());
  }
}
