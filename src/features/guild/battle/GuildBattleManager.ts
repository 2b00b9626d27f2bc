import { Debuger } from '../../../app/Debuger';
import { EMBundleName } from '../../../app/EMBundleName';
import { delay } from '../../../app/time';
import { UIText } from '../../../app/UIText';
import { Node, Scope, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMRewardState } from '../../../items/enums';
import { ask } from '../../../ui/helpers/ask';
import { read } from '../../../ui/helpers/send';
import { EMGuildBattleShowBtnType } from './EMGuildBattleShowBtnType';
import { GBSeasonState } from './GBSeasonState';
import { GBTimeState } from './GBTimeState';

const DAY = 86_400_000;
/** So long after its start a battle's ground is still being made, in ms. */
const PREPARATION = 10_000;
/** The ground is asked for at the earliest so long after a change, and so long before the ground is ready, in ms. */
const FIRST_ASK = 500;
const LAST_ASK = 3000;

/** The times of battles and seasons, and what they bring the player. */
export class GuildBattleManager {
  static readonly member = 'gbManager';
  private readonly scope = new Scope(this);

  constructor(private readonly game: GameApplication) {}

  // ---- Where everything is; null until it has arrived

  getGuildBattleActivity() {
    const { guildManager, tesselManager } = this.game;
    return tesselManager.getEntity(guildManager.getGuildInfo()?.guildBattleActivityGlobal);
  }

  /** The guild's own record of the battles. */
  getGuildBattleActivityInfo() {
    const { guildManager, tesselManager } = this.game;
    return tesselManager.getEntity(guildManager.getGuildInfo()?.guildBattleActivityGuild);
  }

  get getGuildBattleSelfData() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.guildBattleSelf);
  }

  private get base() {
    return this.game.staticConfig.GuildBattleBaseConfig;
  }

  // ---- The battle's times

  get dyTime() {
    return PREPARATION;
  }

  getActiveOpenAt() {
    return this.getGuildBattleActivity()?.battleStartAt ?? 0;
  }

  getActiveSignUpEndAt() {
    return this.getGuildBattleActivity()?.signUpEndAt ?? 0;
  }

  getActiveClsoedAt() {
    return this.getGuildBattleActivity()?.battleEndAt ?? 0;
  }

  /** From the first moment on, but not in the last. */
  private isBetween(start: number, end: number) {
    const { timerManager } = this.game;
    return timerManager.hasCome(start) && !timerManager.hasCome(end);
  }

  get battleTimeState() {
    const activity = this.getGuildBattleActivity();
    const isOn = !!activity && this.isBetween(activity.battleStartAt, activity.battleEndAt);
    return isOn ? GBTimeState.battle : GBTimeState.battleEnd;
  }

  battleIng() {
    return this.battleTimeState === GBTimeState.battle;
  }

  get seasonState() {
    const activity = this.getGuildBattleActivity();
    const { timerManager } = this.game;
    if (!activity || activity.seasonStartAt <= 0 || !timerManager.hasCome(activity.seasonStartAt)) {
      return GBSeasonState.none;
    }
    if (!timerManager.hasCome(activity.seasonEndAt)) return GBSeasonState.battle;
    const settledAt = activity.seasonEndAt + this.base.guildBattleSeasonClosingTime * 1000;
    return timerManager.hasCome(settledAt) ? GBSeasonState.resultEnd : GBSeasonState.result;
  }

  /** Seconds until the activity is entered; 0 when that is over. */
  getCountDownTime() {
    const end = this.getActiveOpenAt() + this.base.guildBattlePreTime * 1000;
    return Math.max(0, Math.floor((end - this.game.timerManager.timestamps.second) / 1000));
  }

  getActiveIsOpenSign() {
    const activity = this.getGuildBattleActivity();
    return !!activity && this.isBetween(activity.signUpStartAt, activity.signUpEndAt + 1);
  }

  // ---- What the entry shows

  showBtnType(): EMGuildBattleShowBtnType {
    const { gbMapManager, guildManager, timerManager } = this.game;
    const activity = this.getGuildBattleActivity();
    const record = this.getGuildBattleActivityInfo();
    const self = this.getGuildBattleSelfData;
    const Type = EMGuildBattleShowBtnType;
    if (!activity || !record) return Type.BtnNone;
    const isSignedUp = record.battleStartAt === activity.battleStartAt;

    const isAwardDue =
      this.isBetween(activity.rewardStartAt, activity.rewardEndAt) &&
      record.groundId !== '' &&
      self?.battleGuildId === guildManager.getGuildSId() &&
      self.lastGotAwardAt !== self.battleStartAt &&
      self.battleStartAt === activity.battleStartAt &&
      gbMapManager.isGuildBattleEnd;
    if (isAwardDue) return self.exitBattleAt === record.battleStartAt ? Type.BtnNone : Type.BtnGetReward;

    if (this.battleIng()) {
      if (record.groundId === '' || !isSignedUp) return Type.BtnNoSignUp;
      if (record.battleStartAt === self?.exitBattleAt) return Type.BtnExit;
      if (!timerManager.hasCome(record.battleStartAt + this.dyTime + 1)) return Type.BtnGetBattleMap;
      return gbMapManager.isGuildBattleEnd ? Type.BtnActEnd : Type.BtnEnter;
    }

    if (timerManager.hasCome(activity.battleStartAt + 1)) return Type.BtnNone;
    if (timerManager.hasCome(activity.signUpEndAt)) return isSignedUp ? Type.BtnSignUpSucc : Type.BtnNoSignUp;
    const { seasonEndAt, seasonStartAt, signUpStartAt } = activity;
    if (timerManager.hasCome(signUpStartAt)) return isSignedUp ? Type.BtnSignUpSucc : Type.BtnSignUp;
    return signUpStartAt > seasonStartAt && signUpStartAt < seasonEndAt ? Type.BtnSignNoStart : Type.BtnNone;
  }

  /** His guild fights now, and he hasn't given up. */
  battleFlag() {
    const activity = this.getGuildBattleActivity();
    const record = this.getGuildBattleActivityInfo();
    return (
      !!activity &&
      !!record &&
      record.groundId !== '' &&
      activity.battleStartAt === record.battleStartAt &&
      !this.game.gbMapManager.isGuildBattleEnd &&
      this.getGuildBattleSelfData?.exitBattleAt !== record.battleStartAt
    );
  }

  /** While his guild is being matched, or fights, nobody leaves it. */
  battleMatchingIng() {
    const { guildManager, timerManager } = this.game;
    const activity = this.getGuildBattleActivity();
    const record = this.getGuildBattleActivityInfo();
    if (!guildManager.getInfo() || !activity || !record) return false;
    const type = this.showBtnType();
    const isMatched = type === EMGuildBattleShowBtnType.BtnSignUpSucc && timerManager.hasCome(activity.signUpEndAt);
    const isIn = isMatched || type === EMGuildBattleShowBtnType.BtnEnter;
    if (isIn && record.battleStartAt === activity.battleStartAt) return true;
    return this.isBetween(this.getActiveSignUpEndAt(), this.getActiveClsoedAt() + 1);
  }

  // ---- Who takes part

  getServerFlag() {
    const { rootModel, timerManager } = this.game;
    const createdAt = rootModel.nowLoginServerCreateTime;
    return createdAt === -1 || timerManager.hasCome(createdAt + this.base.guildBattleServerTimeLimit * 1000);
  }

  isOldGuildOrMember() {
    const { guildManager, timerManager } = this.game;
    if (!guildManager.getGuildBaseInfo() || !this.getServerFlag()) return false;
    return timerManager.hasCome(guildManager.getMeJoinAt() + this.base.guildBattleNewMemberLimitTime * 1000 + 1);
  }

  // ---- Battles joined, and their rewards

  /** What the player's record says belongs to this season, or still to the last one. */
  private get isOfThisSeason() {
    const self = this.getGuildBattleSelfData;
    const activity = this.getGuildBattleActivity();
    if (!self || !activity) return false;
    const isBefore =
      self.seasonStartAt < activity.seasonStartAt && !this.game.timerManager.hasCome(activity.seasonStartAt);
    return self.seasonStartAt === activity.seasonStartAt || isBefore;
  }

  get battleAccJoinCount() {
    return this.isOfThisSeason ? this.getGuildBattleSelfData!.joinCount : 0;
  }

  getGuildBattleMemberGBJoinCount() {
    const { guildManager, rootModel } = this.game;
    return guildManager.getGuildInfo()?.memberGBJoinCount.get(rootModel.player?.id ?? '') ?? 0;
  }

  /** How far a step of the season's join rewards is, from 1. */
  joinRewardState(step: number) {
    const self = this.getGuildBattleSelfData;
    if (!self || !this.isOfThisSeason || self.joinCount < this.base.attendRewardValue[step - 1]) {
      return EMRewardState.NoCanReward;
    }
    const isTaken = self.joinRewardsRecord.get(self.seasonStartAt)?.record.get(step);
    return isTaken ? EMRewardState.GetRewardSucc : EMRewardState.CanGetReward;
  }

  /** The first step that can be taken; 0: none. */
  get joinRewardStep() {
    const steps: readonly number[] = this.base.attendRewardValue ?? [];
    return 1 + steps.findIndex((_, index) => this.joinRewardState(index + 1) === EMRewardState.CanGetReward);
  }

  isCanGetJoinReward() {
    return this.joinRewardStep > 0;
  }

  /** The player's last season is settled. */
  get isSeasonRewardTime() {
    const activity = this.getGuildBattleActivity();
    const self = this.getGuildBattleSelfData;
    if (!activity || !self) return false;
    const state = this.seasonState;
    return (
      state === GBSeasonState.resultEnd ||
      (state === GBSeasonState.battle && activity.seasonStartAt > self.seasonStartAt)
    );
  }

  isCanGetSeasonReward() {
    const self = this.getGuildBattleSelfData;
    return (
      !!self &&
      this.isSeasonRewardTime &&
      this.game.guildManager.getGuildSId() === self.battleGuildId &&
      self.lastGotSeasonAwardAt !== self.seasonStartAt &&
      this.getGuildBattleMemberGBJoinCount() >= this.base.quaterRewardBattleDemand
    );
  }

  isCanGetBattleReward() {
    const self = this.getGuildBattleSelfData;
    if (!self || self.lastGotAwardAt === self.battleStartAt) return false;
    return this.showBtnType() === EMGuildBattleShowBtnType.BtnGetReward;
  }

  // ---- Red dots

  showRaidRed() {
    return this.isCanGetJoinReward() || this.isCanGetSeasonReward() || this.isCanGetBattleReward();
  }

  showBtnSignUpRed() {
    return this.game.redPointManager.GuildBattleSignUp;
  }

  getShowRedCount(): number {
    const { redPointManager } = this.game;
    const { GuildBattleIng, GuildBattleJoinAward, GuildBattleSeasonAward, GuildBattleSignUp } = redPointManager;
    return GuildBattleJoinAward || GuildBattleIng || GuildBattleSeasonAward || GuildBattleSignUp ? 1 : 0;
  }

  // ---- Grades and seasons

  /** The grade of a score; 0: none. */
  getLvbyScore(score: number) {
    return this.game.staticConfig.GuildBattleRewardConfigList?.find((row) => score >= row.score)?.id ?? 0;
  }

  /** Plays how a grade changes, if it does. */
  async playBattleLvAniByScore(baseNode: Node, before: number, after: number, pos: { x: number; y: number }) {
    const { staticConfig } = this.game;
    const [from, to] = [before, after].map((score) =>
      staticConfig.getGuildBattleRewardConfigById(this.getLvbyScore(score)),
    );
    if (!from || !to || from === to) return;
    const node = baseNode.addChild(new Node('grade'));
    node.setPosition(pos.x, pos.y);
    const skeleton = node.addComponent(Skeleton);
    await skeleton.load('spine/se_guildrank', EMBundleName.GuildBattle);
    const [start, end] = [Number(from.animation), Number(to.animation)];
    // Up one by one, down at once.
    const steps = end > start ? Array.from({ length: end - start }, (_, step) => start + step) : [];
    for (const grade of steps) await skeleton.play(`${grade}_${grade + 1}`, false);
    if (end < start) await skeleton.play(`${start}_${end}`, false);
    if (node.isValid) node.destroy();
  }

  /** Which season of the year runs, from 1. */
  getCurSeason() {
    const starts: readonly string[] | undefined = this.base?.guildBattleSeasonStart;
    if (!starts) return 0;
    const now = this.game.timerManager.getServerDate(this.game.timerManager.timestamps.second);
    const times = starts.map((start) => {
      const [month, day, hour, minute] = start.split('_').map(Number);
      return new Date(now.getFullYear(), month - 1, day, hour, minute);
    });
    const begun = times.filter((time) => now > time).length;
    if (begun === 0) return 1;
    return begun === times.length ? begun - 1 : begun;
  }

  /** Days of this season on which a battle is still to come, without today. */
  getMonthGuildCount() {
    const activity = this.getGuildBattleActivity();
    if (!activity || !this.base) return undefined;
    if (this.seasonState === GBSeasonState.none) return 0;
    const { timerManager } = this.game;
    let days = 0;
    for (let day = timerManager.todayTimes + DAY; day < activity.seasonEndAt; day += DAY) {
      if (this.base.guildBattleWeekNums.includes(timerManager.getServerDate(day).getDay())) days++;
    }
    return days;
  }

  /** The ranking of a battle. */
  reqGuildBattleRank(groundId: string) {
    return this.game.guildManager.getInfo()!.requestGBBattlefieldRank(groundId);
  }

  // ---- The ground follows the battle

  /** Who asks for the ground: only the last one goes on. */
  private asked: object | null = null;

  /** Once the player is in the game: keeps the ground of his guild's battle loaded. */
  async init() {
    const { gbMapManager, playerScope } = this.game;
    this.scope.dispose();
    this.scope.watch(
      () => this.battleTimeState,
      (state) => {
        Debuger.LogContent(`[GuildBattleManager]init: ${state}`);
        this.askForGround();
      },
    );
    playerScope.onEnd(() => {
      this.asked = null;
      this.scope.dispose();
    });
    // Whether he has been there before may arrive after the ground.
    let isAsked = false;
    this.scope.follow(
      () => gbMapManager.isSelfKnown,
      (isKnown) => {
        if (isKnown && !isAsked) gbMapManager.checkAndShowResumePanel(UIText.UIGuildBattleResume_desc);
        isAsked ||= isKnown;
      },
    );
    if ((await read(() => gbMapManager.reqGroundInfo())) === null) await this.askForGround();
  }

  /** Asks where the guild fights, until the server tells it or the battle is over: false. Null: somebody else asks now. */
  async askForGround(): Promise<boolean | null> {
    const turn = {};
    this.asked = turn;
    for (;;) {
      // Not all members at once.
      await delay(FIRST_ASK + Math.floor(Math.random() * (this.dyTime - LAST_ASK - FIRST_ASK)));
      if (!this.battleIng()) return false;
      if (turn !== this.asked) return null;
      if (await ask(() => this.game.gbMapManager.reqGroundInfo())) return true;
    }
  }
}
