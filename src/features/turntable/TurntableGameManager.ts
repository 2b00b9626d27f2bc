import { ClientUtil } from '../../app/ClientUtil';
import type { Row } from '../../app/data';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { Component } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMTurntableGameTeamApplyType,
  type GDTurntable,
  type GDTurntableBossRecord,
  type GDTurntableTeam,
  type GDTurntableTeamApply,
  type GDTurntableTeamMember,
  type RespListApprove,
  type RespListRecord,
  type RespListTeamMatch,
} from '../../generated/records';
import { read, send } from '../../ui/helpers/send';
import { EMBattleType } from '../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../battles/UIBattleNewPanelShowData';
import { EMUITurntableGameLogItemType } from './EMUITurntableGameLogItemType';
import { EMUITurntableGameMyTeamType } from './EMUITurntableGameMyTeamType';
import { EMUITurntableGameTeamListItemType } from './EMUITurntableGameTeamListItemType';
import { UITurntableGameItemShowType } from './UITurntableGameItemShowType';

/** The seats of a team. */
const SEATS = [1, 2, 3];

/** Newest first. */
const byTime = (a: { time: number }, b: { time: number }) => b.time - a.time;

/** Reads the board and the treasure hunt: the player's team, its run, its fights. Watchers may ask all of it. */
export class TurntableGameManager {
  /** The fights that the list of stages shows; null while it is closed. */
  readonly respListRecord = ofPlayer<RespListRecord | null>(() => null);
  /** The teams that the player has seen last. */
  readonly lastRespListTeamMatch = ofPlayer<RespListTeamMatch | null>(() => null);
  /** The applications that the leader looks at. */
  readonly appList = ofPlayer<GDTurntableTeamApply[]>(() => []);

  // What the player has seen. A hunt is known by the time of its end.
  private readonly seenMembers = remembered('showGameMemberRedKey', { memberUId: [] as string[] });
  private readonly seenStart = remembered('showUIGameStartKeyOnlyMemberKey', { bossEndTime: 0 });
  private readonly seenEnd = remembered('showUIGameEndKey', { bossEndTime: 0 });
  private readonly lastVisit = remembered('turntableEveryDayKey', { time: 0 });

  constructor(private readonly game: GameApplication) {}

  private get playerId() {
    return this.game.rootModel.player?.id ?? '';
  }

  // ---- Where everything is; null until it has arrived, and without a team

  /** The player's board. It also sends what he asks for without being in a team. */
  getInfo(): GDTurntable {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.turntable)!;
  }

  getGDTurntableMyTeam() {
    return this.game.tesselManager.getEntity(this.getInfo()?.myTeam);
  }

  getStageInfo() {
    return this.getGDTurntableMyTeam()?.stage ?? null;
  }

  getGDTurntableTeam() {
    return this.game.tesselManager.getEntity(this.getGDTurntableMyTeam()?.team);
  }

  isHaveTeam() {
    return this.getGDTurntableTeam() !== null;
  }

  /** What he can do in his team. */
  getGDTurntableTeamPlayer() {
    return this.game.tesselManager.getEntity(this.getGDTurntableMyTeam()?.teamPlayer);
  }

  getGDTurntableTeamBoss() {
    return this.game.tesselManager.getEntity(this.getGDTurntableTeam()?.boss);
  }

  // ---- The team

  /** The number that players tell each other. */
  getTeamId() {
    return this.getGDTurntableTeam()?.teamId ?? 0;
  }

  getTeamIndexList() {
    return SEATS;
  }

  getTurntableTeamLevelLimit() {
    return this.getGDTurntableTeam()?.levelLimit ?? 0;
  }

  getTurntableTeamApplyType() {
    return this.getGDTurntableTeam()?.applyType ?? 0;
  }

  /** In any order, and by their seats. */
  getMembers(team: GDTurntableTeam) {
    const list = this.game.tesselManager.getEntities(team.member.values());
    return { list, map: new Map(list.map((member) => [member.teamPos, member])) };
  }

  /** By their seats, in the seats' order. */
  getTurntableTeamMembersMap(team: GDTurntableTeam) {
    const { map } = this.getMembers(team);
    return new Map(SEATS.flatMap((seat) => (map.has(seat) ? [[seat, map.get(seat)!] as const] : [])));
  }

  gdTurntableTeamMemberArr(team: GDTurntableTeam | null): GDTurntableTeamMember[] {
    return team ? [...this.getTurntableTeamMembersMap(team).values()] : [];
  }

  getGDTeamMemberByIndex(team: GDTurntableTeam | null, index: number) {
    return (team && this.getMembers(team).map.get(index)) ?? null;
  }

  /** Of the player's own team. While two of them change seats, both may have the same one. */
  getTeammates(): GDTurntableTeamMember[] {
    const team = this.getGDTurntableTeam();
    return team ? this.getMembers(team).list : [];
  }

  getMe() {
    const { playerId } = this;
    return this.getTeammates().find((member) => member.playerId === playerId);
  }

  selfIsLeader() {
    return this.getMe()?.isLeader ?? false;
  }

  getIsLeaderAndPos() {
    const { isLeader = false, teamPos: pos = 0 } = this.getMe() ?? {};
    return { isLeader, pos };
  }

  /** After its leader. */
  getTurntableTeamName(team: GDTurntableTeam) {
    const leader = this.getMembers(team).list.find(({ isLeader }) => isLeader);
    const name = this.game.playerManager.getPlayerName(leader?.userInfo ?? null);
    return StringUtil.stringFormat(UIText.UITurntable_teamName, name);
  }

  getJobText(isLeader: boolean) {
    return isLeader ? UIText.UITurntable_leader : UIText.UITurntable_member;
  }

  /** What the player can do about a team on the list. */
  getTurntableTeamShowType(team: GDTurntableTeam): EMUITurntableGameTeamListItemType {
    const { list } = this.getMembers(team);
    if (list.some(({ playerId }) => playerId === this.playerId)) return EMUITurntableGameTeamListItemType.ShowYiJoin;
    if (list.length >= SEATS.length) return EMUITurntableGameTeamListItemType.ShowYiManYuan;
    if (team.applyType === EMTurntableGameTeamApplyType.ShouDong) {
      return EMUITurntableGameTeamListItemType.ShowBtnShenQing;
    }
    return EMUITurntableGameTeamListItemType.ShowBtnJoin;
  }

  /** Whether the team can change now. Not during a hunt, as the player reads then. */
  canCaoZuo() {
    if (!this.isGameIng()) return true;
    this.game.guiTipsManager.showTips('UITurntable_notNow');
    return false;
  }

  getAppList(resp: RespListApprove | null): GDTurntableTeamApply[] {
    return this.game.tesselManager.getEntities(resp?.list.values()).sort(byTime);
  }

  // ---- Times of the hunt; 0: there is none

  getBossEndTime() {
    return this.getGDTurntableTeam()?.bossEndTime ?? 0;
  }

  getBossEndTimeAt() {
    return this.getBossEndTime();
  }

  /** When the team has rested. */
  geLengQueCDTime() {
    return this.getGDTurntableTeam()?.bossCdTime ?? 0;
  }

  /** Until then the fights and their awards are kept. */
  getBossStageEndAt() {
    return this.getGDTurntableTeam()?.bossStageEndAt ?? 0;
  }

  /** Who watches runs again when the time has passed, not every second. */
  private isPast(time: number) {
    return this.game.timerManager.hasCome(time + 1);
  }

  /** The team hunts. */
  isGameIng() {
    const end = this.getBossEndTime();
    return end > 0 && !this.isPast(end);
  }

  /** Fights of this hunt and their awards still count. */
  isStageOpen() {
    const end = this.getBossStageEndAt();
    return end <= 0 || !this.isPast(end);
  }

  /** What stands where a hunt is started, and the seconds that it counts down. */
  shoEMUITurntableGameMyTeamType(): [type: EMUITurntableGameMyTeamType, seconds?: number] {
    const hunt = this.secondsLeft(this.getBossEndTime());
    if (hunt >= 0) return [EMUITurntableGameMyTeamType.ShowEndCD, hunt];
    const rest = this.secondsLeft(this.geLengQueCDTime());
    if (rest >= 0) return [EMUITurntableGameMyTeamType.ShowLengQueCD, rest];
    const { ShowBtnEnterGame, ShowBtnEnterGameGray } = EMUITurntableGameMyTeamType;
    return [this.selfIsLeader() ? ShowBtnEnterGame : ShowBtnEnterGameGray];
  }

  /** Negative when that is over, or was never set. Changes every second only until then. */
  private secondsLeft(end: number) {
    return end <= 0 || this.isPast(end) ? -1 : Math.max(0, this.game.rootModel.getCDLeftTime(end));
  }

  // ---- What the player has done

  /** Hunts that still bring something today; below 0 when he has hunted for nothing. */
  getTodayJoinLeftTimes() {
    const { TreasureHuntDailyCount } = this.game.staticConfig.TreasureHunterBaseConfig;
    return TreasureHuntDailyCount - (this.getDay()?.dailyEnterCnt ?? 0);
  }

  getTodayCreateTeamLeftTimes() {
    const { TeamBuildingDailyCount } = this.game.staticConfig.TreasureHunterBaseConfig;
    return TeamBuildingDailyCount - (this.getDay()?.dailyCreateCnt ?? 0);
  }

  /** What was counted today; null when the counted day is over. */
  private getDay() {
    const stage = this.getStageInfo();
    return stage && !this.game.timerManager.hasCome(stage.dailyExpireAt) ? stage : null;
  }

  /** The ranking's period is over, and the server hasn't settled it yet. */
  private isScoreExpired() {
    const end = this.getGDTurntableMyTeam()?.stageExpireAt ?? 0;
    return end !== 0 && this.isPast(end) && (this.getStageInfo()?.score ?? 0) > 0;
  }

  getScore() {
    return this.isScoreExpired() ? 0 : (this.getStageInfo()?.score ?? 0);
  }

  /** A ranking has brought something that he hasn't claimed. */
  showBtnGetRewardInRank() {
    return this.isScoreExpired() || (this.getGDTurntableMyTeam()?.needAward ?? 0) > 0;
  }

  // ---- Stages and fights

  getBossLevelOpen({ id }: Row<'TreasureHunterLevel'>) {
    return id <= (this.getGDTurntableTeamBoss()?.openBossId ?? 0);
  }

  /** In the player's language. */
  getStageName({ id, name }: Row<'TreasureHunterLevel'>) {
    const { languageManager } = this.game;
    const key = `TreasureHunterLevel_name_${id}`;
    return languageManager.hasText(key) ? languageManager.getText(key) : name;
  }

  /** How the last fight of a stage went, and the path of its report. */
  getUITurntableGameItemShowType(gameItemId: number): { type: UITurntableGameItemShowType; key: string } {
    const records = this.game.tesselManager.getEntities(this.respListRecord.value?.list.values());
    const [last] = records.filter(({ progress }) => progress === gameItemId).sort(byTime);
    const { showBtnBattle, showBtnWin, showBtnLose } = UITurntableGameItemShowType;
    return last ? { type: last.isWin ? showBtnWin : showBtnLose, key: last.url } : { type: showBtnBattle, key: '' };
  }

  /** He is one of those who hunt, or have hunted last. */
  private isHunter() {
    return this.getGDTurntableTeamBoss()?.players.has(this.playerId) ?? false;
  }

  /** The fights that the player may see. */
  getLogList(resp: RespListRecord | null): GDTurntableBossRecord[] {
    if (!this.isHunter() || !this.isStageOpen()) return [];
    return this.game.tesselManager.getEntities(resp?.list.values()).sort(byTime);
  }

  /** He has claimed this fight's awards. */
  yiGetReward(key: string) {
    return this.getStageInfo()?.bossAward.has(key) ?? false;
  }

  /** What a fight with so many awards offers: to claim them, or its replay. */
  showBtnGetRewardOrBtnLuXiangInLogItem(awardsSize: number, key: string): EMUITurntableGameLogItemType {
    const isClaimable =
      awardsSize > 0 &&
      !this.yiGetReward(key) &&
      !this.getStageInfo()?.bossAwardLimit &&
      this.getTodayJoinLeftTimes() >= 0;
    return isClaimable ? EMUITurntableGameLogItemType.ShowBtnGetReward : EMUITurntableGameLogItemType.ShowBtnLuXiang;
  }

  /** Plays a fight again, then shows how it went. */
  async toWatchRecord(url: string, isWin: boolean) {
    const { battleManager, guiManager, guiTipsManager } = this.game;
    const answer = await send(async () => ({ report: await battleManager.downLoadBattleReport(url) }));
    if (!answer) return;
    if (!answer.report) {
      guiTipsManager.showTips('UITurntable_noReplay');
      return;
    }
    await guiManager.pushPanel('UIBattleNewPanel', {
      data: new UIBattleNewPanelShowData(null, EMBattleType.Turntable, answer.report, false, null),
      closedFunc: () => guiManager.pushPanel('UITurntableGameResult', { win: isWin, key: '', award: new Map() }),
    });
  }

  // ---- What opens and closes

  /** His team; without one those that look for players. Both go with the board, which follows what he does there. */
  async openUITurntableTeam(board: Component) {
    const { guiManager, timerManager } = this.game;
    if (this.isHaveTeam()) {
      await guiManager.pushPanelFrom(board, 'UITurntableGameMyTeam');
      return;
    }
    const last = this.lastRespListTeamMatch.value;
    const isFresh = last !== null && !timerManager.hasCome(last.cdEndAt);
    const list = isFresh ? last : await read(() => this.getInfo().requestListTeamMatch());
    if (list && !this.isHaveTeam()) await guiManager.pushPanelFrom(board, 'UITurntableGameTeamList', list);
  }

  /** He is in no team any more. */
  closedAllHaveTeamUI() {
    this.game.guiManager.closePanels(
      'UITurntableGameLookCustoms',
      'UITurntableGameMyTeam',
      'UITurntableGameMyTeamAppList',
      'UITurntableGameTeamSet',
      'UITurntableGameMenu',
    );
  }

  /** He has a team now. */
  closedAllNoHaveTeamUI() {
    this.game.guiManager.closePanels('UITurntableGameTeamList', 'UITurntableGameTeamSearch');
  }

  /** The hunt is over. */
  closedAllGameUI() {
    this.game.guiManager.closePanels('UITurntableGame');
  }

  /** The leader wants to start a hunt. */
  async toEnterGame() {
    const { guiManager } = this.game;
    const rested = this.geLengQueCDTime();
    if (rested > 0 && !this.isPast(rested)) {
      await guiManager.pushPanel('UITurntableGameLengQueCD');
      return;
    }
    const isFull = this.gdTurntableTeamMemberArr(this.getGDTurntableTeam()).length >= SEATS.length;
    const { UITurntable_startFull, UITurntable_startNotFull } = UIText;
    const about = () => this.selfIsLeader() && !this.isGameIng();
    const warning = StringUtil.stringFormat(
      isFull ? UITurntable_startFull : UITurntable_startNotFull,
      StringDefine.NewLine,
    );
    const start = { strContent: warning, strBtnComfirml: UIText.comfirml, showTwoBtns: true, about };
    if (!(await guiManager.showConfirm(start))) return;
    const isForNothing = this.getTodayJoinLeftTimes() <= 0;
    const question = { strContent: UIText.UITurntable_startForNothing, showBtnClsoed: true, about };
    if (isForNothing && !(await guiManager.showConfirm(question))) return;
    await this.sendToEnterGame();
  }

  sendToEnterGame() {
    return send(async () => this.getGDTurntableTeamPlayer()?.requestEnterBoss());
  }

  /** He has followed the invitation of a team. */
  async requestActivateShare(teamId: number) {
    const { guiManager, guiTipsManager } = this.game;
    await ClientUtil.waitConnect();
    const response = await send(() => this.getInfo().requestJoinTeamByShare(teamId));
    if (response?.applyeType === EMTurntableGameTeamApplyType.ShouDong) guiTipsManager.showTips('UITurntable_applied');
    if (response?.applyeType !== EMTurntableGameTeamApplyType.ZiDong) return;
    const board = guiManager.findPanel('UITurntable');
    if (board) board.enterGame();
    else await guiManager.pushPanel('UITurntable', { showGame: true });
  }

  // ---- What the player has seen

  saveTurntableTeamMemberSaveData(list: readonly GDTurntableTeamMember[]) {
    this.seenMembers.value = { memberUId: list.map(({ playerId }) => playerId) };
  }

  /** Somebody has come or gone since he last looked. */
  needShowNewMemberRed(list: readonly GDTurntableTeamMember[]) {
    const { memberUId } = this.seenMembers.value;
    return list.length > memberUId.length || memberUId.some((id) => list.every(({ playerId }) => playerId !== id));
  }

  saveTurntableTeamShowGameStartOnlyMemberSaveData() {
    this.seenStart.value = { bossEndTime: this.getBossEndTime() };
  }

  /** A member hasn't heard yet that his leader has started this hunt. */
  clientShowUIGameStart_OnlyMember() {
    const end = this.getBossEndTime();
    return end !== 0 && this.seenStart.value.bossEndTime !== end;
  }

  saveTurntableTeamUIShowGameEndSaveData() {
    this.seenEnd.value = { bossEndTime: this.getBossEndTime() };
  }

  /** He hasn't heard yet that this hunt, in which he has taken part, is over. */
  clientShowUIGameEnd() {
    const end = this.getBossEndTime();
    return end !== 0 && this.isHunter() && this.seenEnd.value.bossEndTime !== end;
  }

  saveTurntableGameEveryDaySaveData() {
    this.lastVisit.value = { time: this.game.timerManager.timestamps.second };
  }

  needShowEveryDayKeyRed() {
    return !this.game.timerManager.isToday(this.lastVisit.value.time);
  }

  // ---- Red dots

  /** He can still buy a free spin today, without what helpers add. */
  hasSpinToBuy() {
    return this.getInfo() !== null && this.getSpinsToBuy(0) > 0;
  }

  /** Free spins that he can still buy today. */
  getSpinsToBuy(more = this.game.helperManager.getXunBaoAddFreeTimes()) {
    const { addTurntableTimeLimit, addTurntableLimitRefreshTime: dayStart } = this.game.staticConfig.SettingConfig;
    const {
      dailyFreeSpinBuyTimes = 0,
      lastBuyDailyFreeSpinAt = 0,
      lastAdBuyDailyFreeSpinAt = 0,
    } = this.getInfo() ?? {};
    const isToday = (time: number) => this.game.timerManager.isToday(time, dayStart);
    const isCounted = isToday(lastBuyDailyFreeSpinAt) || isToday(lastAdBuyDailyFreeSpinAt);
    return addTurntableTimeLimit + more - (isCounted ? dailyFreeSpinBuyTimes : 0);
  }

  hasNewMember() {
    const team = this.getGDTurntableTeam();
    return team !== null && this.needShowNewMemberRed(this.getMembers(team).list);
  }

  hasApplication() {
    return this.selfIsLeader() && !this.isGameIng() && this.getGDTurntableTeam()!.needApprove;
  }

  /** A fight's awards wait for him. */
  hasFightAward() {
    const keys = this.getGDTurntableTeam()?.recordAwardKeys.keys() ?? [];
    if (!this.isHunter() || !this.isStageOpen()) return false;
    const { ShowBtnGetReward } = EMUITurntableGameLogItemType;
    return [...keys].some((key) => this.showBtnGetRewardOrBtnLuXiangInLogItem(1, key) === ShowBtnGetReward);
  }
}
