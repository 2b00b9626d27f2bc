import { comesTrue } from '../../app/comesTrue';
import { getSettingStr } from '../../app/configTexts';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, ProgressBar, Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RespGetHunterFinalAward } from '../../generated/records';
import { listAttributes } from '../../items/attributes/listAttributes';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { UIWait } from '../../ui/dialogs/UIWait';
import { countdown } from '../../ui/helpers/countdown';
import { send, watchLosses } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';
import { UIHuntingAttributeConversion } from './UIHuntingAttributeConversion';
import { UIHuntingGame } from './UIHuntingGame';
import { UIHuntingHunterLevel } from './UIHuntingHunterLevel';
import { UIHuntingResult } from './UIHuntingResult';
import { UIHuntingShop } from './UIHuntingShop';
import { UIHuntingTeamInfo } from './UIHuntingTeamInfo';

/** Milliseconds for which he waits for his hunter at most. */
const PATIENCE = 10_000;

/** The hunters' camp: from here the player joins a hunt and goes to it, and here he gets what it has brought. */
export class UIHunting extends Panel.with({
  labOpenTimeDesc: Label,
  /** Until the round begins, and while it runs. */
  objActiveNoOpen: Node,
  labCD: Label,
  objActiveOpen: Node,
  /** He hasn't joined; the grey button stands for no entries left. */
  objBtnJoin: Node,
  btnActiveJoin: Button,
  btnActiveJoinGray: Node,
  labPlayTime: Label,
  btnActiveEnter: Button,
  btnActiveEnterRed: Node,
  labLevel: Label,
  slider: ProgressBar,
  labExp: Label,
  objlevelupEffct: Node,
  levelupEffct: Skeleton,
  lab_levelupEffct_level: Label,
}) {
  /** The hunter level that is shown. */
  level = 0;
  /** The award of the last hunt, while it is asked for. */
  private award: Promise<void> | null = null;

  override onShow(game: GameApplication) {
    const { huntingManager, timerManager } = game;
    const { scope } = this;
    this.labOpenTimeDesc.string = UIText.activityTimeCD_maohao + getSettingStr(game, 'huntOpenShowTxt');
    const startAt = () => huntingManager.getActiveStartAt();
    countdown(game, scope, this.labCD, startAt, { format: TimeUtil.formatTime });
    scope.bind(this.objActiveNoOpen, 'active', () => !timerManager.hasCome(startAt()));
    scope.bind(this.objActiveOpen, 'active', () => timerManager.hasCome(startAt()));
    scope.bind(this.objBtnJoin, 'active', () => !huntingManager.isJoin());
    scope.bind(this.btnActiveEnter.node, 'active', () => huntingManager.isJoin());
    scope.bind(
      this.btnActiveEnterRed,
      'active',
      () => huntingManager.activeIng() && (huntingManager.showTargetRed() || huntingManager.showHelpCardRed()),
    );
    scope.bind(this.labPlayTime, 'string', () => `${UIText.leftAdmissionTimes} ${huntingManager.getPlayTime()}`);
    scope.bind(this.btnActiveJoin.node, 'active', () => huntingManager.getPlayTime() > 0);
    scope.bind(this.btnActiveJoinGray, 'active', () => huntingManager.getPlayTime() <= 0);

    scope.follow(
      () => huntingManager.getInfo()?.exp,
      // What an award has brought shows after it.
      () => this.award || this.refreshLevel(false),
    );
    scope.follow(
      () => huntingManager.isJoin(),
      (isJoined) => {
        if (!isJoined) huntingManager.closedAllUI();
      },
    );
    scope.follow(
      () => huntingManager.showUIHuntResult(),
      (isDue) => isDue && this.getFinalAward(),
    );
  }

  // ---- The end of a hunt

  private getFinalAward(): Promise<void> {
    this.award ??= this.askForAward().finally(() => {
      this.award = null;
    });
    return this.award;
  }

  /** Again and again while the request gets lost: the next hunt would take the award's place. */
  private async askForAward() {
    const { huntingManager } = this.game;
    let hasLost: () => boolean;
    do {
      hasLost = watchLosses();
      const response = await send(() => huntingManager.getInfo()!.requestGetFinalAward());
      if (response) await this.showResult(response);
      // Also when only the answer was lost, and `send` has shown what came.
      if (this.isValid) await this.refreshLevel(true);
    } while (hasLost() && this.isValid && huntingManager.showUIHuntResult());
  }

  /** What he has reached, and what it brings. */
  private async showResult(response: RespGetHunterFinalAward) {
    const { guiManager, showRewardManager } = this.game;
    showRewardManager.show(() => guiManager.pushPanel(UIHuntingResult, response));
    await showRewardManager.showUIShowGetItems(response.awards, true);
  }

  // ---- The hunter's level

  private async refreshLevel(showEffect: boolean) {
    const level = this.game.huntingManager.getInfo()?.level ?? 0;
    const isNew = level !== this.level;
    this.level = level;
    if (showEffect && isNew) await this.playLevelUp();
    if (this.isValid) this.showLevelAndExp();
  }

  private async playLevelUp() {
    this.objlevelupEffct.active = true;
    this.lab_levelupEffct_level.string = String(this.level);
    this.game.soundManager.palySound('hunting_won');
    await this.levelupEffct.play('come');
    if (this.isValid) this.objlevelupEffct.active = false;
  }

  /** The highest level needs no more. */
  private showLevelAndExp() {
    const { huntingManager, staticConfig } = this.game;
    const exp = huntingManager.getInfo()?.exp ?? 0;
    const need = staticConfig.getHuntLevelConfigById(this.level)?.exp ?? 0;
    this.labLevel.string = String(this.level);
    this.labExp.string = need > 0 ? `${exp}/${need}` : String(exp);
    this.slider.progress = need > 0 ? Math.min(1, exp / need) : 1;
  }

  // ---- Buttons

  onBtnActiveJoinClick() {
    const { guiTipsManager, huntingManager } = this.game;
    if (huntingManager.getPlayTime() > 0) return this.join();
    guiTipsManager.showTips('noJoinTimes');
  }

  private async join() {
    const { guiManager, huntingManager } = this.game;
    if (!(await this.isSure())) return;
    const { attributes } = await huntingManager.getInfo()!.requestJoin();
    // Who has left the camp meanwhile finds the way into the woods here.
    if (!this.isValid) return;
    const list = listAttributes(this.game, attributes);
    guiManager.pushPanel(UIHuntingAttributeConversion, { list, closedfunc: () => this.onBtnActiveEnterClick() });
  }

  /** Nothing of the last hunt waits any more, and he agrees. */
  private async isSure(): Promise<boolean> {
    const { guiManager, huntingManager } = this.game;
    if (huntingManager.showUIHuntResult()) await this.getFinalAward();
    if (!this.isValid) return false;
    const question = { strContent: UIText.UIHunting_proZhuanHuanText, strBtnComfirml: UIText.comfirml };
    return guiManager.showConfirm({ ...question, showTwoBtns: true });
  }

  /** Who has just joined may have to wait for his hunter. */
  async onBtnActiveEnterClick() {
    const { guiManager, huntingManager } = this.game;
    const target = comesTrue(() => huntingManager.getGDHunter() !== null, PATIENCE);
    if (!huntingManager.getGDHunter()) guiManager.pushPanel(UIWait, { target });
    if ((await target) && this.isValid) guiManager.pushPanel(UIHuntingGame);
  }

  onBtnTeamInfoClick() {
    const { guiManager, guiTipsManager, huntingManager } = this.game;
    if (huntingManager.getHuntMembers().length > 0) guiManager.pushPanel(UIHuntingTeamInfo, { bool: false });
    else guiTipsManager.showTips('noJoinActivity');
  }

  onBtnLevelClick() {
    this.game.guiManager.pushPanel(UIHuntingHunterLevel);
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanel(UIHuntingShop);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelpSpecial, '狩猎活动说明');
  }
}
