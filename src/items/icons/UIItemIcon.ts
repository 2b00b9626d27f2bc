import { countText, levelText } from '../../app/amounts';
import { Button, Label, Sprite } from '../../engine';
import { UIListItem } from '../../ui/lists/UIListItem';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { optional } from '../../ui/View';
import type { ItemIconInfoEx } from './ItemIconInfoEx';
import { showPicture } from './showPicture';

/** An item as the row of a long list. A tap describes it. */
export class UIItemIcon extends UIListItem.with({
  icon: Sprite,
  /** The frame of the quality. */
  iconDi: Sprite,
  lv: optional(Label),
  count: optional(Label),
  nodeBtn: Button,
}) {
  declare data: ItemIconInfoEx;

  override addListener() {
    UITools.AddButtonEvent(this.nodeBtn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, data, lv } = this;
    showPicture(game, this.icon, data.icon, data.resBundle);
    showPicture(game, this.iconDi, data.quality);
    this.setNum(data.count);
    if (lv) {
      lv.node.active = data.level >= 1;
      lv.string = levelText(data.level);
    }
    this.node.setScale(data.size / 100);
  }

  setNum(num: number) {
    if (!this.count) return;
    this.count.node.active = num > 0;
    this.count.string = countText(num);
  }

  onBtnClick() {
    if (this.data.canClick) this.game.guiManager.showItemTips(this.data, getWorldPositionTop(this.node));
  }
}
