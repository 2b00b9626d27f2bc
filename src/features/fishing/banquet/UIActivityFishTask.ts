import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { showTimeLeft } from '../../activities/showTimeLeft';
import { TaskPage } from '../../activities/TaskPage';
import { showBanquetLevel } from './showBanquetLevel';

/** The banquet: its tasks, and the ways to its shop and its level rewards. */
export class UIActivityFishTask extends TaskPage.with({ labLv: Label, btnShopRed: Node, btnFundRed: Node }) {
  override showMask = true;
  override closesOutside = true;

  protected get source() {
    return this.game.activityFishManager;
  }

  override onShow(game: GameApplication) {
    const { scope, source } = this;
    showBanquetLevel(this);
    scope.bind(this.btnShopRed, 'active', () => source.showShopRed());
    scope.bind(this.btnFundRed, 'active', () => source.showFundRed());
    super.onShow(game);
  }

  protected override showTime() {
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => this.source.getActiveClsoedAt(), { form: 'suffix', onEnd });
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityFishShop');
  }

  onBtnFundClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityFishFund');
  }
}
