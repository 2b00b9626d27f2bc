import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleRankAwardType, EMRankType, type RespGetRank } from '../../../generated/records';
import { claim } from '../../../items/rewards/claim';
import { RankPanel } from '../ranking/RankPanel';
import { UIPeakArenaFightTime } from './UIPeakArenaFightTime';

/** The home of the peak arena: its season and ranking, what waits to be claimed, and the way to the fights. */
export class UIPeakArena extends RankPanel.with({
  labSeason: Label,
  labSeasonEnd: Label,
  /** Awards that wait. */
  objAwards: Node,
  btnDayReward: Button,
  btnWeekReward: Button,

  UIPeakArenaFightTime,
  red_btnlog: Node,
}) {
  override showMask = true;
  protected override rankType = EMRankType.CrossBattle;

  override onShow(game: GameApplication, showData: RespGetRank) {
    const { peakArenaManager } = game;
    this.setRank(showData, true);
    this.showSeason();
    this.showAwards();
    this.UIPeakArenaFightTime.updateItem(game, null);
    this.scope.bind(this.red_btnlog, 'active', () => peakArenaManager.showLogRed());
    this.scope.watch(
      () => peakArenaManager.isSettling(),
      (isSettling) => (isSettling ? this.endRound() : this.updateRank()),
    );
    peakArenaManager.updateRankFunc = () => this.updateRank();
  }

  override onHide() {
    this.game.peakArenaManager.updateRankFunc = null;
  }

  private showSeason() {
    const { gameDataManager, peakArenaManager, rootModel, timerManager } = this.game;
    const until = (time: number) => gameDataManager.getSecondTimeChinese(Math.max(0, rootModel.getCDLeftTime(time)));
    this.scope.bind(this.labSeason, 'string', () => {
      const season = peakArenaManager.getActivity();
      return season ? StringUtil.stringFormat(UIText.UIPeakArena_season, season.roundId) : UIText.UIPeakArena_pause;
    });
    this.scope.bind(this.labSeasonEnd, 'string', () => {
      const season = peakArenaManager.getActivity();
      if (season && !timerManager.hasCome(season.startAt)) return UIText.UIPeakArena_begins + until(season.startAt);
      if (peakArenaManager.activeIsOpen()) return UIText.activityEndCD_maohao + until(season!.endAt);
      return season ? UIText.UIPeakArena_ended : UIText.UIPeakArena_soon;
    });
  }

  // ---- Awards

  private showAwards() {
    const { peakArenaManager } = this.game;
    const hasDay = () => peakArenaManager.showDayRewardRed();
    const hasWeek = () => peakArenaManager.showWeekRewardRed();
    this.scope.bind(this.btnDayReward.node, 'active', hasDay);
    this.scope.bind(this.btnWeekReward.node, 'active', hasWeek);
    this.scope.bind(this.objAwards, 'active', () => hasDay() || hasWeek());
  }

  onBtnDayRewardClick() {
    return this.claim(EMBattleRankAwardType.Daily);
  }

  onBtnWeekRewardClick() {
    return this.claim(EMBattleRankAwardType.Weekly);
  }

  private claim(type: EMBattleRankAwardType) {
    return claim(this.game, () => this.game.peakArenaManager.getInfo()!.requestGetBattleRankAward(type));
  }

  // ---- Fights

  /** No fight may start while the places are being settled. */
  private endRound() {
    const { guiManager, peakArenaManager } = this.game;
    peakArenaManager.closedAllUI();
    if (guiManager.getPanelIsTop(this)) guiManager.pushPanelFrom(this, 'UIPeakArenaJieSuanIng');
  }

  onBtnFightClick() {
    const { guiManager, peakArenaManager } = this.game;
    if (!peakArenaManager.activeIsOpen()) guiManager.showTips(this.labSeasonEnd.string);
    else
      guiManager.pushPanelFrom(this, peakArenaManager.isSettling() ? 'UIPeakArenaJieSuanIng' : 'UIPeakArenaFightList');
  }

  onBtnLogClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIPeakArenaLog');
  }
}
