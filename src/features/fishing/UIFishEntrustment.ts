import { Button, Node, Toggle } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';

/** The settings of automatic fishing, and its start. What is changed is saved at once. */
export class UIFishEntrustment extends Panel.with({
  altasTog: Toggle,
  orderTog: Toggle,
  designEntBtn: Button,
  redNode: Node,
}) {
  override closesOutside = true;
  private confirm: (() => void) | undefined;

  override onShow(game: GameApplication, { btnConfrim }: { btnConfrim?: () => void } = {}) {
    const { fishEntrustManager } = game;
    this.confirm = btnConfrim;
    this.altasTog.isChecked = fishEntrustManager.newAtlas.value;
    this.orderTog.isChecked = fishEntrustManager.submitOrder.value;
    this.scope.bind(this.redNode, 'active', () => fishEntrustManager.getEntrustmentRedMap() !== undefined);
  }

  altasClick() {
    const { fishEntrustManager } = this.game;
    fishEntrustManager.newAtlas.value = this.altasTog.isChecked;
    fishEntrustManager.onSaveEntrustData();
  }

  orderClick() {
    const { fishEntrustManager } = this.game;
    fishEntrustManager.submitOrder.value = this.orderTog.isChecked;
    fishEntrustManager.onSaveEntrustData();
  }

  openDesignEntrust() {
    const { fishManager, guiManager } = this.game;
    guiManager.pushPanel('UIFishDesignatedEntrustment', fishManager.fishBaseData?.sceneInUse ?? 1);
  }

  onBtnConfrimClick() {
    this.game.fishEntrustManager.onEntrustStart();
    this.confirm?.();
    this.onBtnClosedClick();
  }
}
