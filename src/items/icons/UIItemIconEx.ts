import { countText, levelText } from '../../app/amounts';
import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import { GemIcon } from './GemIcon';
import type { ItemIconInfoEx } from './ItemIconInfoEx';
import { showPicture } from './showPicture';

/** Width of a gem with three columns. */
const GEM_SIZE = 84;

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
  private gem?: GemIcon;

  override onLoad() {
    if (this.button) UITools.AddButtonEvent(this.button, this.onBtnClick, this, true);
  }

  setData(game: GameApplication, info: ItemIconInfoEx) {
    this.game = game;
    this.info = info;
    showPicture(game, this.quality, info.quality);
    this.showIcon(info);
    this.nodeNum.active = info.count > 0;
    this.labNum.string = countText(info.count);
    this.labLv.node.active = info.level >= 1;
    this.labLv.string = levelText(info.level);
    this.node.setScale(info.size / 100);
    // What can't be tapped leaves the touch to what it lies on.
    if (this.button) this.button.enabled = info.canClick;
  }

  /** A gem that somebody owns has colours of its own. */
  private showIcon({ gdItem, icon, resBundle }: ItemIconInfoEx) {
    const gem = gdItem?.gemInfo;
    this.icon.enabled = !gem;
    if (this.gem) this.gem.node.active = !!gem;
    if (!gem) {
      showPicture(this.game!, this.icon, icon, resBundle);
      return;
    }
    this.gem ??= this.icon.node.addChild(new Node('gem')).addComponent(GemIcon);
    this.gem.setData(gem);
    this.gem.node.setScale((this.gem.node.scaleX * this.icon.node.width) / GEM_SIZE);
  }

  private get button() {
    return this.getComponent(Button);
  }

  private onBtnClick() {
    if (this.info) this.game!.guiManager.showItemTips(this.info, getWorldPositionTop(this.node));
  }
}
