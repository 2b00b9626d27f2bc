import { Label, Node, Sprite } from '../../engine';
import { showQuality } from '../../items/itemQuality';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { UIBoxLevelUpProItemData } from './BoxLevelUpManager';

/** The chance of one quality, now and at the box's next level. */
export class UIBoxLevelUpProItem extends UIItemTemplate.with({
  curLevelBg: Sprite,
  labQuality: Label,
  curLevelProValue: Label,
  /** The arrow and the next chance. */
  nextLevelBg: Node,
  nextLevelProValue: Label,
}) {
  declare data: UIBoxLevelUpProItemData;

  override dataChanged() {
    const { isMaxLevel, curLevelProValue, nextLevelProValue, bg, quality } = this.data;
    this.game.atlasManager.AttachImage(this.curLevelBg, bg);
    this.labQuality.string = showQuality(quality, bg).qualityText.slice(1, -1);
    this.curLevelProValue.string = curLevelProValue;
    this.nextLevelProValue.string = nextLevelProValue;
    this.nextLevelBg.active = !isMaxLevel;
  }
}
