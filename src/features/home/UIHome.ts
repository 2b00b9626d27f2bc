import { levelText } from '../../app/amounts';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHome } from '../../generated/records';
import { HomePanel } from './HomePanel';

/** The player's own home: its fields, and the ways to all that makes it grow. */
export class UIHome extends HomePanel.with({
  labLevel: Label,
  labHomeWorkerFreeCount: Label,
  labHomeWorkerAllCount: Label,
  btnHomeWorkerLevelUpRed: Node,
  btnUpdateRed: Node,
  btnTrainRed: Node,
  btnPackageHome: Button,
}) {
  override onShow(game: GameApplication, home: GDHome) {
    super.onShow(game, home);
    const { homeManager, packagePopUpManager } = game;
    this.scope.bind(this.labLevel, 'string', () => levelText(homeManager.getHomeLevel(), 'LV.'));
    this.scope.bind(this.labHomeWorkerFreeCount, 'string', () => String(homeManager.homeWorkerFreeCount));
    this.scope.bind(this.labHomeWorkerAllCount, 'string', () => `/${homeManager.homeWorkerAllCount}`);
    this.scope.bind(
      this.btnHomeWorkerLevelUpRed,
      'active',
      () => homeManager.showBuyHomeWorkerRed() || homeManager.showHomeCanLevelRed(),
    );
    this.scope.bind(this.btnUpdateRed, 'active', () => homeManager.showBtnUpdateRed());
    this.scope.bind(this.btnTrainRed, 'active', () => homeManager.showHomeTrainRed());
    this.scope.bind(this.btnPackageHome.node, 'active', () => packagePopUpManager.hasSupplies());
  }

  onBtnHomeWorkerClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHomeWorker');
  }

  onBtnUpdateClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHomeReshConfrim', this.home);
  }

  onBtnTrainClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHomeTrain');
  }

  onBtnMapClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHomeMap');
  }

  onBtnPackageHomeClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIPackagePopUpHomeNew');
  }
}
