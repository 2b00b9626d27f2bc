import { StringUtil } from '../../../app/StringUtil';
import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { claim } from '../../../items/rewards/claim';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UIRankRewardPreviewData } from '../../arena/ranking/UIRankRewardPreviewData';
import { EMGuildRaceShowBtnType as Type } from './EMGuildRaceShowBtnType';
import { GuildRaceTrack } from './GuildRaceTrack';

/** The race between guilds: who leads, and what the player can do for his own. */
export class UIGuildRace extends Panel.with({
  btnHelp: Node,
  labTime: Label,
  /** What the player needs for the award, or that his guild isn't in the race. */
  labOwn: Label,
  /** The guilds on their way. */
  track: GuildRaceTrack,
  UIItemsEx,
  obj: Node,
  objJieSuanZhong: Node,

  btnGetReward: Button,
  btnTask: Button,
  btnTaskRed: Node,
  btnSignUp: Button,
  btnSignUpSucc: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { guildManager, guildRaidManager, guiTipsManager } = game;
    const { scope } = this;
    scope.follow(
      () => guildManager.isHaveUnion(),
      (isMember) => {
        if (isMember) return;
        guildRaidManager.clsoedAllPanel();
        this.onBtnClosedClick();
        guiTipsManager.showTips('tips_You have been kicked out of the guild');
      },
    );
    scope.watch(
      () => guildRaidManager.raceIng(),
      (isOn) => {
        if (isOn) return;
        guildRaidManager.clsoedAllPanel();
        guiTipsManager.showTips('tips_UIGuildRace_actiivtytIsEnd');
      },
    );
    scope.follow(
      () => this.timeText,
      (text) => {
        this.labTime.string = text;
        this.objJieSuanZhong.active = text === UIText.activityJieSuanZhong;
        this.obj.active = !this.objJieSuanZhong.active;
      },
    );
    scope.follow(
      () => guildRaidManager.getGuildRankList().map(({ player }) => player),
      () => this.UIItemsEx.setDataNoDestoryItems(game, guildRaidManager.getGuildRankList()),
    );
    scope.bind(this.labOwn, 'string', () => this.ownPart);
    this.track.updateItem(game, null);
    this.showButtons();
  }

  private get ownPart() {
    const { guildRaidManager, staticConfig } = this.game;
    if (guildRaidManager.raceIng() && !guildRaidManager.isSignUp()) return UIText.tips_UIGuildRace_noSignUp;
    const { guildRaceRewardLimitScore } = staticConfig.SettingConfig;
    const score = guildRaidManager.getSelfTask()?.score ?? 0;
    return StringUtil.stringFormat(UIText.UIGuildRace_own, score, guildRaceRewardLimitScore);
  }

  /** How long the phase lasts. */
  private get timeText() {
    const { guildRaidManager, multilingualManager, rootModel } = this.game;
    const isOn = guildRaidManager.raceIng();
    const end = isOn ? guildRaidManager.getActiveClsoedAt() : guildRaidManager.getActiveOpenAt();
    if (end === 0) return '';
    const seconds = rootModel.getCDLeftTime(end);
    if (!isOn && seconds < 0) return UIText.activityJieSuanZhong;
    const { activityEndCD_maohao, activityStartCD_maohao } = multilingualManager;
    return (isOn ? activityEndCD_maohao : activityStartCD_maohao) + TimeUtil.formatTime(seconds, true);
  }

  private showButtons() {
    const { guildRaidManager } = this.game;
    for (const [type, node] of [
      [Type.BtnGetReward, this.btnGetReward.node],
      [Type.BtnTask, this.btnTask.node],
      [Type.BtnSignUp, this.btnSignUp.node],
      [Type.BtnSignUpSucc, this.btnSignUpSucc],
    ] as const) {
      this.scope.bind(node, 'active', () => guildRaidManager.showBtnType() === type);
    }
    this.scope.bind(
      this.btnTaskRed,
      'active',
      () => guildRaidManager.showLeftTimesRed() || guildRaidManager.showMyTaskWanChengRed(),
    );
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanelFrom(this, 'UIHelp', helpManager.getHelpConf('骑士团赛'));
  }

  onBtnRewardPreviewClick() {
    const { guildRaidManager, guiManager, rankManager, staticConfig } = this.game;
    const preview = new UIRankRewardPreviewData(
      rankManager.calculationRankReward(staticConfig.GuildRaceRewardConfigList),
      guildRaidManager.myGuildRank,
    );
    preview.showCDTime(guildRaidManager.getActiveClsoedAt());
    guiManager.pushPanelFrom(this, 'UIRankRewardPreview', preview);
  }

  onBtnMemberRankClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildRaceMemberRank');
  }

  onBtnTaskClick() {
    const { guildRaidManager, guiManager } = this.game;
    if (guildRaidManager.isSignUp()) return guiManager.pushPanelFrom(this, 'UIGuildRaceTask');
    const { tips_UIGuildRace_activityIsNoStart, tips_UIGuildRace_noSignUp } = UIText;
    const reason = guildRaidManager.raceIng() ? tips_UIGuildRace_noSignUp : tips_UIGuildRace_activityIsNoStart;
    return guiManager.showTips(reason);
  }

  onBtnGetRewardClick() {
    return claim(this.game, () => this.game.guildManager.getInfo()!.requestGetGuildTaskActivityAward());
  }

  async onBtnSignUpClick() {
    const { guildManager, guiTipsManager } = this.game;
    await guildManager.getInfo()!.requestSignUpGuildTaskActivity();
    guiTipsManager.showTips('tips_UIGuildRace_activitySignUpSucc');
  }
}
