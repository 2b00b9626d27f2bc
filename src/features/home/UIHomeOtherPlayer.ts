import { levelText } from '../../app/amounts';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHome } from '../../generated/records';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../profile/UIPlayerIconEx';
import { HomePanel } from './HomePanel';

/** Another player's home, where there is something to carry off. */
export class UIHomeOtherPlayer extends HomePanel.with({
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labHomeLevel: Label,
  btnComeBackRed: Node,
}) {
  override onShow(game: GameApplication, home: GDHome) {
    super.onShow(game, home);
    const { homeManager } = game;
    this.scope.bind(this.labHomeLevel, 'string', () => levelText(home.centerLv, 'LV.'));
    this.scope.bind(this.btnComeBackRed, 'active', () => homeManager.isRed());
    showPlayer(this, () => home.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
    });
  }

  onBtnComeBackClick() {
    return this.game.homeManager.visit(undefined, this);
  }
}
