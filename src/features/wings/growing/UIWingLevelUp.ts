import { ref } from '@vue/reactivity';
import { StringUtil } from '../../../app/StringUtil';
import { delay } from '../../../app/time';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, ProgressBar, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIConfirm } from '../../../ui/dialogs/UIConfirm';
import { playOnce } from '../../../ui/helpers/playOnce';
import { Repeater } from '../../../ui/helpers/Repeater';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { headerParts, showWingHeader, stageText } from '../showWing';
import { EMWingState, noCost, type WingCost } from '../WingDataManager';
import { WingFigure } from '../WingFigure';
import { usualExp } from '../wingRules';
import { stageRows } from './stageRows';

/** Seconds between two ordinary steps of a run. */
const PAUSE = 0.3;

/** Feeds feathers to the wing, one by one or in a run, until it is ready for its next stage. */
export class UIWingLevelUp extends Panel.with({
  // The wing
  figure: WingFigure,
  ...headerParts,
  labLevel: Label,
  labLevel2: Label,
  defaulPros: UIItemsEx,
  /** Where it lights up. */
  wingCrit: Node,
  /** Where gained experience flies up from, and its number. */
  baojiTipParent: Node,
  baojiTip: Label,

  // Its experience
  expNode: Node,
  slider: ProgressBar,
  labSlider: Label,

  // What can be done
  objLevelUp: Node,
  btnLevelUp: Button,
  btnLevelUpUICost: UICostIdNumTemplate,
  cailiaoUICost: UICostIdNumTemplate,
  btnContinuous: Button,
  objCancel: Node,
  /** Stops a run; in the place of the button while one goes on. */
  obj_continuousGetAward: Button,
  btnJinjie: Button,
  objMaxLevelPanel: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  /** From a tap until what it brought was seen. */
  private readonly steps = new Repeater(this);
  /** The box is ticked: the next step begins a run. */
  private readonly isNonStop = ref(false);
  private state = EMWingState.Max;
  /** Gold first, then feathers. */
  private costs: WingCost[] = [];

  override onShow(game: GameApplication) {
    const { playerManager, rootModel, wingDataManager } = game;
    wingDataManager.callInfoFlush = this.stageOver;
    wingDataManager.target = this;
    this.scope.follow(
      () => rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId ?? 0,
      (templateId) => {
        if (templateId) showWingHeader(game, this, templateId);
        this.figure.setData(game, templateId);
      },
    );
    // What a step brings shows when its light has gone. Whatever else changes the wing shows at once.
    this.scope.follow(
      () => [this.steps.isBusy, playerManager.wingStage, playerManager.wingStageLevel, playerManager.wingExp],
      () => {
        if (!this.steps.isBusy) this.stageOver();
      },
    );
    this.scope.bind(this.objCancel, 'active', () => this.isNonStop.value);
    this.scope.bind(this.obj_continuousGetAward.node, 'active', () => this.steps.isRunning);
  }

  override onHide() {
    const { wingDataManager } = this.game;
    if (wingDataManager.target !== this) return;
    wingDataManager.callInfoFlush = null;
    wingDataManager.target = null;
  }

  // ---- What the wing is

  stageOver() {
    this.flushAddInfo();
    this.flushExp();
  }

  flushAddInfo() {
    const { game } = this;
    const { playerManager, wingDataManager } = game;
    const [material, button] = [noCost(), noCost()];
    this.state = wingDataManager.getLevelUpState(material, button);
    this.costs = [button, material];
    const canLevelUp = this.state === EMWingState.LevelUp;
    if (canLevelUp) {
      this.btnLevelUpUICost.setData(game, button.id, button.num, true);
      this.cailiaoUICost.setData(game, material.id, material.num, true);
    } else this.stopContinuousGetAward();
    this.objLevelUp.active = this.expNode.active = canLevelUp;
    this.btnJinjie.node.active = this.state === EMWingState.StageUp;
    this.objMaxLevelPanel.active = this.state === EMWingState.Max;

    const missing = (wingDataManager.stageRow?.level ?? 0) - playerManager.wingStageLevel;
    this.labLevel.string = stageText(game);
    this.labLevel2.node.active = this.state !== EMWingState.Max;
    this.labLevel2.string = canLevelUp
      ? StringUtil.stringFormat(UIText.UIWingLevelUp_level2, missing)
      : UIText.UIWingLevelUp_level1;
    const { base, own } = stageRows(game);
    this.defaulPros.setDataNoDestoryItems(game, [...base, ...own]);
  }

  flushExp() {
    const { playerManager, staticConfig } = this.game;
    const full = staticConfig.SettingConfig.WingsUpgradeExp;
    this.labSlider.string = `${playerManager.wingExp}/${full}`;
    this.slider.progress = playerManager.wingExp / full;
  }

  // ---- A step, or a run of them

  onBtnLevelUpClick() {
    const step = () => this.levelUp();
    return this.isNonStop.value ? this.steps.start(step) : this.steps.once(step);
  }

  /** Resolves when what it has brought was seen; false ends a run. */
  private async levelUp(): Promise<boolean> {
    const { guiManager, packageManager, playerManager, rootModel, wingDataManager } = this.game;
    if (this.state !== EMWingState.LevelUp) return false;
    if (!wingDataManager.canPay(this.costs, true)) {
      this.stopContinuousGetAward();
      return false;
    }
    const level = playerManager.wingStageLevel;
    const response = await send(() => rootModel.player!.requestUpgradeWingStageLevel());
    if (!response || !this.isValid) return false;
    const { gotExp } = response;
    if (gotExp <= 0) {
      guiManager.pushPanel(UIConfirm, { strContent: UIText.UIWingLevelUp_failed, showBtnClsoed: true });
      return false;
    }
    this.flyNum(gotExp);
    if (playerManager.wingStageLevel !== level) await this.playCritEffect('come3');
    else if (gotExp > usualExp(packageManager.usedMonthCard())) {
      const shown = this.playCritEffect('come2');
      if (this.steps.isRunning) await shown;
    } else {
      this.game.soundManager.palySound('wing_feather');
      if (this.steps.isRunning) await delay(1000 * PAUSE);
    }
    if (this.isValid) this.stageOver();
    return true;
  }

  private flyNum(gotExp: number) {
    const number = this.baojiTipParent.addChild(this.baojiTip.node.clone());
    number.active = true;
    number.getComponent(Label)!.string = `+${gotExp}`;
    tween(number)
      .to(0.5, { y: number.y + 100 }, 'quadOut')
      .call(() => number.destroy())
      .start();
  }

  private playCritEffect(name: 'come2' | 'come3') {
    this.game.soundManager.palySound(name === 'come3' ? 'wing_level' : 'wing_lucky');
    return playOnce(this.wingCrit, 'effect/wing_grow', { animation: name });
  }

  onBtnContinuous() {
    if (this.isNonStop.value) {
      this.stopContinuousGetAward();
      return;
    }
    this.isNonStop.value = true;
    // The step that is under way begins the run.
    if (this.steps.isBusy) return this.steps.start(() => this.levelUp());
  }

  onBtnStopContinuous() {
    this.game.guiTipsManager.showTips('UIWingLevelUp_stopped');
    this.stopContinuousGetAward();
  }

  stopContinuousGetAward() {
    this.isNonStop.value = false;
    this.steps.stop();
  }

  // ---- The way to others

  onBtnStageAddClick() {
    this.game.guiManager.pushPanel('UIWingStageAddInfo');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '翅膀');
  }

  onBtnJinjieClick() {
    this.game.guiManager.pushPanel('UIWingAdvance');
  }
}
