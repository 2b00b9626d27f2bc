/*
 * Shows the festival's main panel and leads to its pages. Opening it ties three red dots to the
 * manager's getters and hands the game to the wheel part, which runs the watering itself. A speech
 * bubble then runs in its own loop beside that, while the buttons push further panels over this
 * one.
 */
import { MathUtil } from '../../app/MathUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { FestivalPanel } from '../activities/FestivalPanel';
import { UIActivityHolidaySpringWheel } from './UIActivityHolidaySpringWheel';

/** The spring festival: a tree to water, and the ways to what its height brings. */
export class UIActivityHolidaySpring extends FestivalPanel.with({
  wheelScript: UIActivityHolidaySpringWheel,
  btn_taskRed: Node,
  btn_growUpRewardRed: Node,
  btn_packageRed: Node,
  /** What somebody under the tree says. */
  box_bubble: Node,
  lab_bubble: Label,
}) {
  override onShow(game: GameApplication) {
    const { scope } = this;
    const { activityHolidaySpringManager: source } = game;
    // This check stands first: when it fails, no red dot is bound, the wheel stays unfilled and
    // the chat never starts.
    if (!this.stayUntilEnd(source, UIText.spring_activityYiEnd, 'suffix')) return;
    scope.bind(this.btn_taskRed, 'active', () => source.taskRed);
    scope.bind(this.btn_growUpRewardRed, 'active', () => source.levelUpRed);
    scope.bind(this.btn_packageRed, 'active', () => source.packageRed);
    // The data is null because the wheel part reads tree, height and cans from the game.
    this.wheelScript.updateItem(game, null);
    this.chat();
  }

  /** Now and then a word; ends with the panel. */
  private async chat() {
    const { box_bubble, lab_bubble } = this;
    const words = [UIText.spring_say1, UIText.spring_say2, UIText.spring_say3];
    box_bubble.setScale(0);
    const say = () => {
      // The words change while the bubble has scale 0, so the player doesn't see them swap.
      lab_bubble.string = words[MathUtil.getRandom(0, words.length - 1)];
      return tween(box_bubble)
        .delay(MathUtil.getRandom(5, 15))
        .to(0.2, { scale: 1 }, 'cubicOut')
        .delay(5)
        .to(0.2, { scale: 0 }, 'cubicOut')
        .start();
    };
    // A truthy result starts the next round, a falsy one ends the loop. With a pause of 5, a round
    // takes 5 + 0.2 + 5 + 0.2 = 10.4 seconds.
    while (await say());
  }

  // ---- Its pages

  onBtnTaskClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHolidaySpringTask');
  }

  onBtnGrowUpRewardClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHolidaySpringLevelUp');
  }

  onBtnPackageClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHolidaySpringPackage');
  }

  onBtnRewardPreviewClick() {
    const { guiManager, staticConfig } = this.game;
    const { springGachaShowProbability, springGachaShowProbabilityQuality } = staticConfig.SettingConfig;
    // The manager gives the same wheel key here as for the prizes after a watering.
    guiManager.pushPanelFrom(this, 'UIActivityRewardList', {
      wheelKey: this.game.activityHolidaySpringManager.getWheelKey(),
      gailvSet: springGachaShowProbability,
      qualitySet: springGachaShowProbabilityQuality,
    });
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '春日庆典');
  }
}
