import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import type { ItemIconInfoEx } from './ItemIconInfoEx';
import { showPicture } from './showPicture';

/** An item as a small square. A tap describes it, where the layout makes it a button. */
export class UIItemIconEx extends View.with({
  quality: Sprite,
  icon: Sprite,
  /** Holds the count. */
  nodeNum: Node,
  labNum: Label,
  labLv: Label,
}) {
  private game?: GameApplication;
  private info?: ItemIconInfoEx;

  override onLoad() {
    if (this.button) UITools.AddButtonEvent(this.button, this.onBtnClick, this, true);
  }

  setData(game: GameApplication, info: ItemIconInfoEx) {
    this.game = game;
    this.info = info;
    showPicture(game, this.quality, info.quality);
    showPicture(game, this.icon, info.icon, info.resBundle);
    this.nodeNum.active = info.count > 0;
    this.labNum.string = `x${info.count}`;
    this.labLv.node.active = info.level >= 1;
    this.labLv.string = `Lv.${info.level}`;
    this.node.setScale(info.size / 100);
    // What can't be tapped leaves the touch to what it lies on.
    if (this.button) this.button.enabled = info.canClick;
  }

  private get button() {
    return this.getComponent(Button);
  }

  private onBtnClick() {
    if (this.info) this.game!.guiManager.showItemTips(this.info, getWorldPositionTop(this.node));
  }
}
