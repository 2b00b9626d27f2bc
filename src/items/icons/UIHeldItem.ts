import { numberText } from '../../app/amounts';
import { ClientUtil } from '../../app/ClientUtil';
import { Button, Label, Scope, Sprite } from '../../engine';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import { getItemRow } from '../itemRows';

/** How much the player holds of an item. It follows by itself; a tap describes the item. */
export class UIHeldItem extends View.with({ icon: Sprite, num: Label }) {
  itemId = 0;
  /** 23456 in place of 2.3万. */
  inFull = false;
  private readonly scope = new Scope(this);

  override onLoad() {
    const { game } = ClientUtil;
    const { icon, resBundle } = getItemRow(game, this.itemId);
    game.atlasManager.AttachImage(this.icon, icon, resBundle);
    UITools.AddButtonEvent(this.getComponent(Button)!, this.onBtnClick, this, false);
  }

  override onEnable() {
    const write = this.inFull ? numberText : ClientUtil.formatNum;
    this.scope.bind(this.num, 'string', () => write(ClientUtil.game.rootModel.getItemCount(this.itemId)));
  }

  override onDisable() {
    this.scope.dispose();
  }

  private onBtnClick() {
    ClientUtil.game.showItemTipsManager.showItemTips(this.itemId, getWorldPositionTop(this.node));
  }
}
