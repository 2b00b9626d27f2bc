import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { showTimeLeft } from '../activities/showTimeLeft';
import { TaskPage } from '../activities/TaskPage';
import { showWeekLevel } from './showWeekLevel';

/** The week's theme: its tasks, and the ways to its shop and its level rewards. */
export class UIActivityWeeklyNew extends TaskPage.with({
  labTitle: Label,
  /** The theme's own picture. */
  tex: Sprite,
  labLv: Label,
  itemIcon: Sprite,
  btnShopRed: Node,
  btnFundRed: Node,
}) {
  override showMask = true;
  override closesOutside = true;

  protected get source() {
    return this.game.activityWeeklyNewManager;
  }

  override onShow(game: GameApplication) {
    const { scope, source } = this;
    // When it is over, he still reads what it was.
    scope.bind(this.labTitle, 'string', () => source.getName() ?? this.labTitle.string);
    scope.bind(this.tex, 'image', () => source.getActivityWeekTexIcon());
    showWeekLevel(this);
    scope.bind(this.btnShopRed, 'active', () => source.showShopRed());
    scope.bind(this.btnFundRed, 'active', () => source.showLevelUpRed());
    super.onShow(game);
  }

  protected override showTime() {
    const { game, labTime, source } = this;
    const onEnd = () => {
      game.guiManager.showTips(this.labTitle.string + UIText.yiEnd);
      this.onBtnClosedClick();
    };
    showTimeLeft(this, labTime, () => source.getActivityWeeklyClosedAt(), { form: 'suffix', onEnd });
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityWeeklyNewShop');
  }

  onBtnFundClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityWeeklyNewShopLevelUp');
  }
}
