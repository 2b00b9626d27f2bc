import { TimeUtil } from '../../app/TimeUtil';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { countdown } from '../../ui/helpers/countdown';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** Homes to rob: some that chance has brought, and those of the player's enemies. */
export class UIHomeRob extends Panel.with({
  upUIItemsEx: UIItemsEx,
  enemyUIItemsEx: UIItemsEx,
  /** New ones can be drawn, or not yet. */
  objUpdate: Node,
  objNoCanUpdate: Node,
  labRefreshRandomEnemiesCDTime: Label,
}) {
  override closesOutside = true;
  override goesOn = true;

  override onShow(game: GameApplication) {
    const { homeManager, timerManager } = game;
    const home = () => homeManager.getPlayerHome();
    const nextAt = () => home()?.nextRefreshRandomEnemiesAt ?? 0;
    this.scope.follow(
      () => homeManager.getPreviews(home()?.randomEnemies),
      (homes) => this.upUIItemsEx.setData(game, homes),
    );
    this.scope.follow(
      () => homeManager.getEnemies(),
      (homes) => this.enemyUIItemsEx.setData(game, homes),
    );
    this.scope.bind(this.objUpdate, 'active', () => timerManager.hasCome(nextAt()));
    this.scope.bind(this.objNoCanUpdate, 'active', () => !timerManager.hasCome(nextAt()));
    countdown(game, this.scope, this.labRefreshRandomEnemiesCDTime, nextAt, { format: TimeUtil.formatTimeFenAndMiao });
  }

  onBtnRefreshRandomEnemiesClick() {
    return this.game.homeManager.getPlayerHome()?.requestRefreshRandomEnemy();
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, UIHelpSpecial, '领地抢夺');
  }
}
