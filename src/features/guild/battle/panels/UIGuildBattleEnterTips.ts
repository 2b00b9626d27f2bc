import { remembered } from '../../../../app/remembered';
import { StringUtil } from '../../../../app/StringUtil';
import { SwitchKeys } from '../../../../app/SwitchKeys';
import { TimeUtil } from '../../../../app/TimeUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildPost } from '../../../../generated/records';
import { UIWait } from '../../../../ui/dialogs/UIWait';
import { send } from '../../../../ui/helpers/send';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel } from '../../../../ui/Panel';
import { EMGuildBattleShowBtnType as Type } from '../EMGuildBattleShowBtnType';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { gradeOf } from './gradeOf';

/** The way to the guild battle: how far it is, what the guild has reached, and what can be done now. */
export class UIGuildBattleEnterTips extends Panel.with({
  labTime: Label,

  // The guild in this season
  gbName: Label,
  gbScore: Label,
  gblvIcon: Sprite,
  /** Over the grade: how it changes. */
  effectNode: Node,
  labCurSeason: Label,
  labSurplus: Label,

  /** An award of the season waits. */
  seasonRed: Node,

  lastContent: Node,
  none: Node,
  lastRank: Label,
  lastScore: Label,

  /** What keeps the player from signing his guild up, and the way to more race score. */
  needs: Node,
  labNeed: Label,
  btnRace: Node,

  // One of them shows what the player can do, or why he can't do anything
  btnSignUp: Node,
  btnSignUpSucc: Node,
  btnNotSignUp: Node,
  btnGetMap: Node,
  btnEnter: Node,
  btnExit: Node,
  btnActEnd: Node,
  btnGetReward: Node,
  btnWait: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { gbManager, guildManager, redPointManager } = game;
    const { scope } = this;
    this.closeOnChange(() => guildManager.isHaveUnion());
    scope.bind(this.gbName, 'string', () => guildManager.getGuildName());
    scope.bind(this.gbScore, 'string', () => String(this.record?.gradeScore ?? 0));
    scope.bind(this.labCurSeason, 'string', () =>
      StringUtil.stringFormat(UIText.UIGuildBattleEnterTips_sj, gbManager.getCurSeason()),
    );
    scope.bind(this.labSurplus, 'string', () =>
      StringUtil.stringFormat(UIText.UIGuildBattleEnterTips_sjcc, gbManager.getMonthGuildCount() ?? 0),
    );
    scope.bind(this.seasonRed, 'active', () => redPointManager.GuildBattleSeasonAward);
    scope.follow(
      () => this.record?.gradeScore ?? 0,
      (score) => this.showIcon(score),
    );
    this.showTime();
    this.showLastBattle();
    this.showState();
    this.showNeeds();
    this.checkShowSeasonResult();
  }

  private get record() {
    return this.game.gbManager.getGuildBattleActivityInfo();
  }

  // ---- What it shows

  /** What comes next, and when. */
  private get next(): [text: string, time: number] | undefined {
    const { gbManager, timerManager } = this.game;
    const activity = gbManager.getGuildBattleActivity();
    if (!activity) return undefined;
    const steps: [string, number][] = [
      [UIText.UIGuildBattleEnterTips_toSignUp, activity.signUpStartAt],
      [UIText.UIGuildBattleEnterTips_toSignUpEnd, activity.signUpEndAt],
      [UIText.UIGuildBattleEnterTips_toBattle, activity.battleStartAt],
      [UIText.UIGuildBattleEnterTips_toBattleEnd, activity.battleEndAt],
      [UIText.UIGuildBattleEnterTips_toAwardEnd, activity.rewardEndAt],
    ];
    return steps.find(([, time]) => !timerManager.hasCome(time));
  }

  private showTime() {
    const { scope } = this;
    scope.bind(this.labTime.node.parent!, 'active', () => this.next !== undefined);
    scope.bind(this.labTime, 'string', () => {
      const [text, time] = this.next ?? ['', 0];
      return StringUtil.stringFormat(text, TimeUtil.formatTime(this.game.timerManager.secondsLeft(time)));
    });
  }

  private showLastBattle() {
    const { scope } = this;
    scope.bind(this.lastContent, 'active', () => !!this.record?.preGroundId);
    scope.bind(this.none, 'active', () => !this.record?.preGroundId);
    scope.bind(this.lastRank, 'string', () => String(this.record?.preGBRank ?? 0));
    scope.bind(this.lastScore, 'string', () => String(this.record?.preGBScore ?? 0));
  }

  private showState() {
    const nodes = new Map([
      [Type.BtnSignUp, this.btnSignUp],
      [Type.BtnSignUpSucc, this.btnSignUpSucc],
      [Type.BtnNoSignUp, this.btnNotSignUp],
      [Type.BtnGetBattleMap, this.btnGetMap],
      [Type.BtnEnter, this.btnEnter],
      [Type.BtnExit, this.btnExit],
      [Type.BtnActEnd, this.btnActEnd],
      [Type.BtnGetReward, this.btnGetReward],
    ]);
    this.scope.follow(
      () => this.game.gbManager.showBtnType(),
      (type) => {
        for (const node of nodes.values()) node.active = false;
        this.btnWait.active = !nodes.has(type);
        const shown = nodes.get(type);
        if (shown) shown.active = true;
      },
    );
  }

  private get raceScore() {
    const { guildRaidManager, staticConfig } = this.game;
    return [guildRaidManager.getGuildScore(), staticConfig.GuildBattleBaseConfig.guildBattleEntryGuildRaceLimitScore];
  }

  private get isLeader() {
    return this.game.guildManager.getMyPost() === EMGuildPost.Leader;
  }

  /** Told before he presses. */
  private showNeeds() {
    const { scope } = this;
    const lacksScore = () => this.raceScore[0] < this.raceScore[1];
    const isOpen = () => this.game.gbManager.showBtnType() === Type.BtnSignUp;
    scope.bind(this.needs, 'active', () => isOpen() && (!this.isLeader || lacksScore()));
    scope.bind(this.btnRace, 'active', () => this.isLeader);
    scope.bind(this.labNeed, 'string', () =>
      this.isLeader
        ? StringUtil.stringFormat(UIText.UIGuildBattleEnterTips_need, this.raceScore.join('/'))
        : UIText.UIGuildBattleEnterTips_leaderSign,
    );
  }

  /** The grade that a score stands for. */
  private showIcon(score: number) {
    const icon = gradeOf(this.game, score)?.icon;
    if (icon) this.gblvIcon.image = icon;
  }

  // ---- The end of a season

  /** How the guild's grade has changed with the season, and then its award or why there is none. */
  async checkShowSeasonResult() {
    const { gbManager, guiManager, staticConfig, switchManager } = this.game;
    const self = gbManager.getGuildBattleSelfData;
    if (!self?.seasonStartAt || !gbManager.isSeasonRewardTime || !staticConfig.GuildBattleRewardConfigList) return;
    if (self.seasonStartAt === self.lastGotSeasonAwardAt) return;
    const hasRead = remembered(`Season${self.seasonStartAt}`, false);
    if (hasRead.value) return;

    const { preGBGradeScore = 0, seasonFinishScore = 0 } = this.record ?? {};
    this.showIcon(preGBGradeScore);
    await gbManager.playBattleLvAniByScore(this.effectNode, preGBGradeScore, seasonFinishScore, { x: 0, y: 0 });
    if (!this.node.isValid) return;
    // The guild may have fought again since.
    this.showIcon(this.record?.gradeScore ?? seasonFinishScore);

    if (gbManager.getGuildBattleMemberGBJoinCount() >= staticConfig.GuildBattleBaseConfig.quaterRewardBattleDemand) {
      if (switchManager.get(SwitchKeys.GuildBattleSeasonAward)) {
        guiManager.pushPanelFrom(this, 'UIGuildBattleSeasonAwardEnd');
      }
      return;
    }
    guiManager.showConfirmWithTitle({
      useDefalutStyleDesc: true,
      textTitle: UIText.UIGuildBattleTips_title,
      richTextDesc: UIText.UIGuildBattleSeasonAwardEnd_Error,
      hideCloseBtn: true,
      onlySure: true,
    });
    hasRead.value = true;
  }

  // ---- Signing up and entering

  async onBtnSignUpClick() {
    const { gbManager, guildManager, guiManager, guiTipsManager } = this.game;
    if (!this.isLeader) {
      guiTipsManager.showTips('UIGuildBattleEnterTips_leaderSign');
      return;
    }
    const [score, need] = this.raceScore;
    if (score < need) {
      guiManager.showConfirm({
        strContent: StringUtil.stringFormat(UIText.UIGuildBattleEnterTips_score, `${score}/${need}`),
        strBtnComfirml: UIText.determine,
        showTwoBtns: false,
        showBtnClsoed: false,
      });
      return;
    }
    await guildManager.getInfo()!.requestGuildBattleSignUp(gbManager.getActiveOpenAt());
    guiTipsManager.showTips('UIGuildBattleEnterTips_succtips');
  }

  onBtnRaceClick() {
    this.game.guildRaidManager.enter(this);
  }

  async onBtnEnterClick() {
    const { gbManager, gbMapManager, guiManager } = this.game;
    if (gbMapManager.hasEnterBattle) {
      gbMapManager.emit(GuildBattleMapEvent.enterBattle);
      return;
    }
    const isSure = await guiManager.showConfirmWithTitle({
      useDefalutStyleDesc: true,
      textTitle: UIText.UIGuildBattleMapEnter_title,
      richTextDesc: UIText.UIGuildBattleMapEnter_desc,
      about: () => gbManager.showBtnType(),
    });
    // The map opens when the server lets him in.
    if (isSure) await gbMapManager.reqEnterBattle();
  }

  // ---- What lies around it

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '峡谷征战');
  }

  onBtnGetRewardClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleAward');
  }

  onBtnRewardPreviewClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleAwardPreview');
  }

  onBtnSeasonAwardClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleSeasonAward');
  }

  async onBtnRankClick() {
    const { guildManager, guiManager, guiTipsManager } = this.game;
    const ranking = await send(() => {
      const target = guildManager.getInfo()!.requestGBSeasonGradeRank();
      guiManager.pushPanel(UIWait, { target });
      return target;
    });
    if (ranking) guiManager.pushPanelFrom(this, 'UIGuildBattleSeasonRank', ranking);
    else if (this.isValid) guiTipsManager.showTips('UIGuildBattleEnterTips_rankError');
  }

  async onBtnLastInfoClick() {
    const { gbManager, guiManager } = this.game;
    const groundId = this.record?.preGroundId;
    if (groundId) {
      guiManager.pushPanelFrom(this, 'UIGuildBattleGroundRank', await gbManager.reqGuildBattleRank(groundId));
    }
  }
}
