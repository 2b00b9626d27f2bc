import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { RespGBSettlementRewards } from '../../../../generated/records';
import { playOnce } from '../../../../ui/helpers/playOnce';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { gradeOf } from './gradeOf';
import { showChange } from './showChange';

/** How the battle went for the guild, and what it brings the player. */
export class UIGuildBattleAward extends Panel.with({
  gradeNode: Node,
  lvIcon: Sprite,
  labPlace: Label,
  labScore: Label,
  /** How much the grade score has changed; shown with the award. */
  gradeChange: Node,
  labGrade: Label,
  UIItemsEx,
  /** Why he gets nothing. */
  none: Label,
  /** The award waits still: the request for it was lost. */
  btnGetReward: Node,
  btnSure: Node,
}) {
  private isAsking = false;

  override onShow(game: GameApplication) {
    const { gbManager, soundManager } = game;
    soundManager.palySound('gvg_horn');
    this.scope.follow(
      () => gbManager.getGuildBattleActivityInfo(),
      (record) => {
        if (!record || this.awards) return;
        this.showPlace(record.preGBRank, record.preGBScore);
        this.lvIcon.image = gradeOf(game, record.gradeScore)?.icon ?? '';
      },
    );
    this.scope.bind(this.none, 'string', () => this.reason);
    // The server may need a moment longer than the map to end the battle.
    this.scope.follow(
      () => gbManager.isCanGetBattleReward(),
      (isDue) => {
        if (isDue) this.onBtnGetRewardClick();
        else this.showButtons();
      },
    );
  }

  private awards: RespGBSettlementRewards['awards'] | null = null;

  private showPlace(place: number, score: number) {
    this.labPlace.string = StringUtil.stringFormat(UIText.UIGuildBattleAward_place, place);
    this.labScore.string = String(score);
  }

  private showButtons() {
    const isDue = !this.awards && this.game.gbManager.isCanGetBattleReward();
    this.btnGetReward.active = isDue && !this.isAsking;
    this.btnSure.active = !isDue;
    this.none.node.active = !isDue && !this.awards;
  }

  /** Why there is no award, or not yet. */
  private get reason() {
    const { gbManager, timerManager } = this.game;
    const self = gbManager.getGuildBattleSelfData;
    const { battleStartAt: battle, rewardEndAt = 0 } = gbManager.getGuildBattleActivity() ?? {};
    if (!self || self.battleStartAt !== battle) return UIText.UIGuildBattleAward_none;
    if (self.exitBattleAt === battle) return UIText.UIGuildBattleAward_surrendered;
    if (self.lastGotAwardAt === battle) return UIText.UIGuildBattleAward_taken;
    return timerManager.hasCome(rewardEndAt) ? UIText.UIGuildBattleAward_none : UIText.UIGuildBattleAward_soon;
  }

  async onBtnGetRewardClick() {
    if (this.isAsking || this.awards) return;
    this.isAsking = true;
    this.showButtons();
    const response = await this.game.gbMapManager.requestAward();
    this.isAsking = false;
    if (!this.node.isValid) return;
    if (response) this.showAward(response);
    this.showButtons();
  }

  private showAward({ awards, gradeScore, preGBGradeScore, preGBRank, preGBScore }: RespGBSettlementRewards) {
    this.awards = awards;
    this.gradeChange.active = true;
    this.showPlace(preGBRank, preGBScore);
    showChange(this.labGrade, gradeScore - preGBGradeScore);
    this.lvIcon.image = gradeOf(this.game, gradeScore)?.icon ?? '';
    this.UIItemsEx.setData(this.game, awards.values());
    playOnce(this.gradeNode, 'effect/gvg_victory');
  }
}
