import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBattleRankAwardType, EMRankType, type RespGetRank } from '../../generated/records';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';
import { UIPeakArenaFightTime } from './UIPeakArenaFightTime';
import { UIPeakArenaItem } from './UIPeakArenaItem';

/** The home of the peak arena: its season and ranking, what waits to be claimed, and the way to the fights. */
export class UIPeakArena extends Panel.with({
  labSeason: Label,
  labSeasonEnd: Label,
  /** Awards that wait. */
  objAwards: Node,
  btnDayReward: Button,
  btnWeekReward: Button,

  UIListView,
  objNullPanel: Node,
  /** The own row, below the list. */
  MyItem: UIPeakArenaItem,

  UIPeakArenaFightTime,
  red_btnlog: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication, showData: RespGetRank) {
    const { peakArenaManager } = game;
    this.setRank(showData);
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
    const { gameDataManager, peakArenaManager, rootModel } = this.game;
    this.scope.bind(this.labSeason, 'string', () =>
      StringUtil.stringFormat(UIText.UIPeakArena_season, peakArenaManager.getActivity()?.roundId ?? 0),
    );
    this.scope.bind(this.labSeasonEnd, 'string', () => {
      if (!peakArenaManager.activeIsOpen()) return UIText.UIPeakArena_ended;
      const left = Math.max(0, rootModel.getCDLeftTime(peakArenaManager.getActiveClsoedAt()));
      return UIText.activityEndCD_maohao + gameDataManager.getSecondTimeChinese(left);
    });
  }

  // ---- The ranking

  setRank(resp: RespGetRank) {
    const { selfData, list } = this.game.peakArenaManager.getRankList(resp);
    this.UIListView.setData(this.game, list);
    this.objNullPanel.active = list.length === 0;
    this.MyItem.updateItem(this.game, 0, selfData);
  }

  private async updateRank() {
    const { rootModel, staticConfig } = this.game;
    const { rankListSecondRequestShow } = staticConfig.SettingConfig;
    const response = await send(this, () =>
      rootModel.player!.requestGetRank(EMRankType.CrossBattle, rankListSecondRequestShow, 0),
    );
    if (response && this.isValid) this.setRank(response);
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
    this.claim(this.btnDayReward, EMBattleRankAwardType.Daily);
  }

  onBtnWeekRewardClick() {
    this.claim(this.btnWeekReward, EMBattleRankAwardType.Weekly);
  }

  private async claim(button: Button, type: EMBattleRankAwardType) {
    const { peakArenaManager, showRewardManager } = this.game;
    const response = await send(button, () => peakArenaManager.getInfo()!.requestGetBattleRankAward(type));
    if (response) showRewardManager.showUIShowGetItems(response.awards);
  }

  // ---- Fights

  /** No fight may start while the places are being settled. */
  private endRound() {
    const { guiManager, peakArenaManager } = this.game;
    peakArenaManager.closedAllUI();
    if (guiManager.getPanelIsTop(this)) guiManager.pushPanel('UIPeakArenaJieSuanIng');
  }

  onBtnFightClick() {
    const { guiManager, guiTipsManager, peakArenaManager } = this.game;
    if (!peakArenaManager.activeIsOpen()) guiTipsManager.showTips(UIText.UIPeakArena_ended, false);
    else guiManager.pushPanel(peakArenaManager.isSettling() ? 'UIPeakArenaJieSuanIng' : 'UIPeakArenaFightList');
  }

  onBtnLogClick() {
    this.game.guiManager.pushPanel('UIPeakArenaLog');
  }
}
