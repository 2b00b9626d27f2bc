import { EMFunctionType } from '../../app/EMFunctionType';
import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';
import { UIBuyBox } from './UIBuyBox';

/** Tells where boxes come from, as far as the player can go there, and leads there. */
export class UIGetBoxGuide extends Panel.with({ objHome: Node, objBoss: Node }) {
  override closesOutside = true;

  override onShow({ functionManager }: GameApplication) {
    this.scope.bind(this.objHome, 'active', () => functionManager.canEnter(EMFunctionType.Home));
    this.scope.bind(this.objBoss, 'active', () => functionManager.canEnter(EMFunctionType.WildBoss));
  }

  onBtnHomeClick() {
    return this.goTo(this.game.functionManager.enter(EMFunctionType.Home));
  }

  onBtnBossClick() {
    return this.goTo(this.game.functionManager.enter(EMFunctionType.WildBoss));
  }

  onBtnBuyClick() {
    return this.goTo(this.game.guiManager.pushPanel(UIBuyBox));
  }

  /** The list stays while nothing opens. */
  private async goTo(opening: Promise<unknown>) {
    if ((await opening) && this.isValid) this.onBtnClosedClick();
  }
}
