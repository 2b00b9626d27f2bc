import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import type {
  GDGuildTaskActivityGuildBase,
  GDGuildTaskActivityMember,
  GDGuildTaskActivityTask,
} from '../../../generated/records';
import type { View } from '../../../ui/View';
import { EMGuildRaceShowBtnType } from './EMGuildRaceShowBtnType';
import { GuildRaidType } from './GuildRaidType';

const HELP = '公会副本';

export interface GuildRankEntry {
  rankIndex: number;
  player: GDGuildTaskActivityGuildBase;
}

export interface MemberRankEntry {
  rankIndex: number;
  player: GDGuildTaskActivityMember;
}

/** The race between guilds, and their training boss. */
export class GuildRaidManager {
  /** For testers: the race is there on every server. */
  isTest = false;

  constructor(private readonly game: GameApplication) {}

  // ---- Where everything is; null until it has arrived

  getInfo() {
    const { guildManager, tesselManager } = this.game;
    return tesselManager.getEntity(guildManager.getInfo()?.guildTaskActivity);
  }

  /** The times of the round. */
  getGuildTaskActivity() {
    const { guildManager, tesselManager } = this.game;
    return tesselManager.getEntity(guildManager.getGuildInfo()?.guildTaskActivityGlobal);
  }

  getGuildTaskActivityInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.info);
  }

  getGuild() {
    const { guildManager, tesselManager } = this.game;
    return tesselManager.getEntity(guildManager.getGuildInfo()?.guildTaskActivityGuild);
  }

  getGroup() {
    return this.game.tesselManager.getEntity(this.getInfo()?.group);
  }

  getMembers(): GDGuildTaskActivityMember[] {
    return this.game.tesselManager.getEntities(this.getGuild()?.members.values());
  }

  getSelfTask(): GDGuildTaskActivityMember | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.member);
  }

  getCurrentTask(): GDGuildTaskActivityTask | null {
    return this.game.tesselManager.getEntity(this.getSelfTask()?.currentTask);
  }

  private userOf({ userInfo }: GDGuildTaskActivityMember) {
    return this.game.tesselManager.getEntity(userInfo);
  }

  // ---- The round

  getActiveOpenAt() {
    return this.getGuildTaskActivity()?.startAt ?? 0;
  }

  getActiveClsoedAt() {
    return this.getGuildTaskActivity()?.endAt ?? 0;
  }

  raceIng() {
    const { timerManager } = this.game;
    const end = this.getActiveClsoedAt();
    return end > 0 && timerManager.hasCome(this.getActiveOpenAt()) && !timerManager.hasCome(end);
  }

  /** Not every server has the race. */
  get isThere() {
    return this.isTest || this.game.rootModel.isZvoZero();
  }

  private get isSignUpTime() {
    const activity = this.getGuildTaskActivity();
    return !!activity && !this.raceIng() && !this.game.timerManager.hasCome(activity.signUpEndAt + 1);
  }

  private get isOfThisRound() {
    return this.getGuildTaskActivityInfo()?.roundId === this.getGuildTaskActivity()?.roundId;
  }

  /** The guild takes part in the race that runs. */
  isSignUp() {
    return this.raceIng() && this.isOfThisRound && !!this.getGuildTaskActivityInfo()?.joined;
  }

  canSendJoinRace() {
    const info = this.getGuildTaskActivityInfo();
    return this.isThere && this.isSignUpTime && !!info && !(this.isOfThisRound && info.signUp);
  }

  /** It was founded after this round's sign-up. */
  isNewGuild() {
    const activity = this.getGuildTaskActivity();
    return !!activity && this.game.guildManager.getGuildInfo()!.createdAt > activity.signUpEndAt;
  }

  isNewMember() {
    const { guildManager, staticConfig, timerManager } = this.game;
    const wait = staticConfig.SettingConfig.guildRaceNewMemberLimitTime * 1000;
    return !timerManager.hasCome(guildManager.getMeJoinAt() + wait);
  }

  /** Why the race is closed to the player; empty when it isn't. */
  get obstacle(): string {
    if (!this.isThere) return UIText.noOpenTips_guildRaid;
    if (this.isNewGuild()) return UIText.tips_UIGuildRaceTask_NoCanJoin_NewGuild;
    if (!this.isNewMember()) return '';
    const hours = Math.ceil(this.game.staticConfig.SettingConfig.guildRaceNewMemberLimitTime / 3600);
    return StringUtil.stringFormat(UIText.tips_UIGuildRaceTask_NoCanJoin_NewMember, hours);
  }

  /** Leads to the race, or tells why not. */
  enter(from: View) {
    const { guiManager } = this.game;
    if (this.obstacle) guiManager.showTips(this.obstacle);
    else guiManager.pushPanelFrom(from, 'UIGuildRace');
  }

  // ---- Tasks

  getAddBuyTimes() {
    return this.getSelfTask()?.buyTaskTimes ?? 0;
  }

  /** Tasks taken, and how many the player may take. */
  getSelfTaskValue() {
    const { completeTaskCount = 0, failureTaskCount = 0 } = this.getSelfTask() ?? {};
    return {
      cur: completeTaskCount + failureTaskCount + (this.getCurrentTask() ? 1 : 0),
      max: this.game.staticConfig.SettingConfig.guildRaceTaskLimit + this.getAddBuyTimes(),
    };
  }

  getLeftTime() {
    const { cur, max } = this.getSelfTaskValue();
    return Math.max(max - cur, 0);
  }

  isCanBuyMaxTimes() {
    return this.getAddBuyTimes() < this.game.staticConfig.SettingConfig.guildRaceExtraTaskLimit;
  }

  /** The guild's board. */
  getTaskList() {
    return this.game.tesselManager.getEntities(this.getGuild()?.freeTasks.values()).sort((a, b) => a.index - b.index);
  }

  // ---- Rankings

  getGuildRankList(): GuildRankEntry[] {
    const { tesselManager } = this.game;
    const numberOf = ({ guildBaseInfo }: GDGuildTaskActivityGuildBase) =>
      tesselManager.getEntity(guildBaseInfo)?.guildId ?? 0;
    return tesselManager
      .getEntities(this.getGroup()?.guilds.values())
      .sort((a, b) => b.totalScore - a.totalScore || numberOf(a) - numberOf(b))
      .map((player, index) => ({ rankIndex: index + 1, player }));
  }

  private get ownRank() {
    const { guildManager, tesselManager } = this.game;
    const id = guildManager.getGuildId();
    return this.getGuildRankList().find(({ player }) => tesselManager.getEntity(player.guildBaseInfo)?.guildId === id);
  }

  /** 0: the guild has no place. */
  get myGuildRank() {
    return this.ownRank?.rankIndex ?? 0;
  }

  getGuildScore() {
    return this.ownRank?.player.totalScore ?? 0;
  }

  private byScore(a: GDGuildTaskActivityMember, b: GDGuildTaskActivityMember) {
    return b.score - a.score || (this.userOf(b)?.level ?? 0) - (this.userOf(a)?.level ?? 0);
  }

  getGuildMemberRankList(): MemberRankEntry[] {
    const { tesselManager } = this.game;
    const joinedAt = (member: GDGuildTaskActivityMember) =>
      tesselManager.getEntity(this.userOf(member)?.guildMember)?.joinAt ?? 0;
    return this.getMembers()
      .sort((a, b) => this.byScore(a, b) || joinedAt(a) - joinedAt(b))
      .map((player, index) => ({ rankIndex: index + 1, player }));
  }

  /** Members who are at a task. */
  getGuildMemberTaskRankList() {
    return this.getMembers()
      .filter(({ currentTask }) => this.game.tesselManager.getEntity(currentTask))
      .sort((a, b) => this.byScore(a, b));
  }

  // ---- What the player can do

  showBtnGetReward() {
    const { guildManager, staticConfig } = this.game;
    const score = this.getSelfTask()?.score ?? 0;
    return (
      !!guildManager.getInfo()?.guildTaskActivityHasAward &&
      score >= staticConfig.SettingConfig.guildRaceRewardLimitScore
    );
  }

  showBtnType(): EMGuildRaceShowBtnType {
    if (this.showBtnGetReward()) return EMGuildRaceShowBtnType.BtnGetReward;
    if (this.isSignUpTime) {
      if (this.isOfThisRound && this.getGuildTaskActivityInfo()?.signUp) return EMGuildRaceShowBtnType.BtnSignUpSucc;
      if (this.canSendJoinRace()) return EMGuildRaceShowBtnType.BtnSignUp;
    }
    return EMGuildRaceShowBtnType.BtnTask;
  }

  // ---- Red dots

  showMyTaskWanChengRed() {
    const task = this.getCurrentTask();
    return this.isSignUp() && !!task && task.progress >= task.request;
  }

  showLeftTimesRed() {
    const isIn = this.isSignUp() && !this.isNewMember() && !this.isNewGuild();
    return isIn && this.getLeftTime() > 0 && !this.getCurrentTask();
  }

  showRaidRed() {
    return this.isThere && (this.showBtnGetReward() || this.showLeftTimesRed() || this.showMyTaskWanChengRed());
  }

  showBtnSignUpRed() {
    return !this.isNewGuild() && !this.isNewMember() && this.showBtnType() === EMGuildRaceShowBtnType.BtnSignUp;
  }

  /** Fights against the training boss that are left today. */
  getBossLeftTimes() {
    const { rootModel, staticConfig, tesselManager, timerManager } = this.game;
    const boss = tesselManager.getEntity(rootModel.player?.guildBoss);
    if (!boss) return 0;
    const made = timerManager.hasCome(boss.bossDailyCntExpireAt) ? 0 : boss.bossDailyCnt;
    return Math.max(staticConfig.SettingConfig.guildBossDailyLimtCount - made, 0);
  }

  showBossRed() {
    return this.getBossLeftTimes() > 0;
  }

  // ---- Texts, panels

  /** What the menu says of an adventure. */
  getActivityDownDesc(type: GuildRaidType) {
    const rows = this.game.staticConfig.HelpConfigList.filter((row) => row.interface === HELP);
    const row = rows.find(({ id, name }) => {
      if (type === GuildRaidType.Battle) return name === BATTLE_NAME || id === BATTLE_HELP;
      return id === (type === GuildRaidType.Race ? RACE_HELP : BOSS_HELP);
    });
    return row?.desc ?? '';
  }

  /** The race is over, or the player has left the guild. */
  clsoedAllPanel() {
    this.game.guiManager.closePanels('UIGuildRaceTask', 'UIGuildRaceTaskItemTips', 'UIGuildRaceTaskPlayerTips');
  }
}

const BOSS_HELP = 30;
const RACE_HELP = 31;
const BATTLE_HELP = 32;
/** The operator may have given its row another id; in other languages the name is another. */
const BATTLE_NAME = '峡谷征战';
