import { EMFunctionType } from '../../app/EMFunctionType';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Tells where boxes come from, and leads there. */
export class UIGetBoxGuide extends Panel {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;

  onBtnHomeClick() {
    this.goTo(EMFunctionType.Home);
  }

  onBtnBossClick() {
    this.goTo(EMFunctionType.WildBoss);
  }

  onBtnShopClick() {
    this.goTo(EMFunctionType.Shop);
  }

  /** The list stays while nothing opens. */
  private async goTo(type: EMFunctionType) {
    const hasOpened = await this.game.functionManager.enter(type);
    if (hasOpened && this.isValid) this.onBtnClosedClick();
  }
}
