import { Label, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { claim } from '../../../../items/rewards/claim';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { gradeOf } from './gradeOf';

/** The season is settled: the guild's grade then and now, and the award for it. */
export class UIGuildBattleSeasonAwardEnd extends Panel.with({
  iconBefore: Sprite,
  lablv: Label,
  iconAfter: Sprite,
  lablvEnd: Label,
  UIItemsEx,
  /** Takes the award, or says that it was taken. */
  content: ContentSwitch,
}) {
  override onShow(game: GameApplication) {
    const { preGBGradeScore = 0, seasonFinishScore = 0 } = game.gbManager.getGuildBattleActivityInfo() ?? {};
    const [reached, next] = [preGBGradeScore, seasonFinishScore].map((score) => gradeOf(game, score));
    this.iconBefore.image = reached?.icon ?? '';
    this.lablv.string = reached?.hint ?? '';
    this.iconAfter.image = next?.icon ?? '';
    this.lablvEnd.string = next?.hint ?? '';
    this.UIItemsEx.setData(game, reached ? [{ grade: reached, isLocked: false }] : []);
    this.scope.follow(
      () => this.isTaken,
      (isTaken) => this.content.setName(isTaken ? 'btn_getDone' : 'btn_get'),
    );
  }

  private get isTaken() {
    const self = this.game.gbManager.getGuildBattleSelfData;
    return self?.lastGotSeasonAwardAt === self?.seasonStartAt;
  }

  onBtnGetAwardClick() {
    const { gbManager, rootModel } = this.game;
    const { seasonStartAt } = gbManager.getGuildBattleSelfData!;
    return claim(this.game, () => rootModel.player!.requestGBSeasonSettlementRewards(seasonStartAt));
  }
}
