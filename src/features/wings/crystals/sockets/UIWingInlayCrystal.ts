import { Node, Skeleton } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { GDBattleTarget } from '../../../../generated/records';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel } from '../../../../ui/Panel';
import { UIWingInlayCrystalType } from '../WingCrystalManager';
import { UIWingCrystalItem } from './UIWingCrystalItem';

/** The crystals on the player's wings, or on those of another one. */
export class UIWingInlayCrystal extends Panel.with({
  /** One for each socket, in the order of the game's table. */
  UIItemsEx: [UIWingCrystalItem],
  /** The light in the middle. */
  effect: Skeleton,
  /** The buttons for one's own. */
  objOwn: Node,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication, target?: GDBattleTarget) {
    const { wingCrystalManager, staticConfig } = game;
    wingCrystalManager.clear();
    if (target) {
      wingCrystalManager.curUIWingInlayCrystalType.value = UIWingInlayCrystalType.LookOtherPlayer;
      wingCrystalManager.otherPlayerGDBattleTarget.value = target;
    }
    this.UIItemsEx.forEach((view, index) => {
      const slot = staticConfig.CrystalSlotConfigList[index];
      view.node.active = !!slot;
      if (slot) view.updateItem(game, slot);
    });
    this.effect.play('animation', true);
    this.objOwn.active = !target;
  }

  override onHide() {
    this.game.wingCrystalManager.clear();
  }

  onBtnGetShuiJingClick() {
    this.game.guiManager.pushPanel('UIWingCrystalShopNew');
  }

  onBtbAllProClick() {
    this.game.guiManager.pushPanel('UIWingCrystalAllPros');
  }

  onBtnBagClick() {
    this.game.guiManager.pushPanel('UIWingCrystalBag');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '水晶');
  }
}
