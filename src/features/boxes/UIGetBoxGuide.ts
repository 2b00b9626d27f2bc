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

  private goTo(type: EMFunctionType) {
    const { functionManager } = this.game;
    if (functionManager.tellsWhyNot(type)) return;
    this.onBtnClosedClick();
    functionManager.enter(type);
  }
}
