import { Label, Node, Sprite, Toggle } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { FishItemInfo } from './FishItemInfo';

/** A fish that may stop automatic fishing. Those that always do, and those never caught, can't be switched. */
export class UIFishEntrustmentFishItem extends UIItemTemplate.with({
  icon: Sprite,
  quality: Sprite,
  /** He sees it here for the first time. */
  red: Node,
  labName: Label,
  /** He hasn't caught one yet. */
  labNone: Node,
  switchBtn: Toggle,
}) {
  declare data: FishItemInfo;

  override dataChanged() {
    const { data, game, scope } = this;
    const { fishEntrustManager, fishManager } = game;
    this.red.active = fishEntrustManager.isUnseen(data.templateId);
    const isAlways = fishEntrustManager.isSpecialFish(data.templateId);
    this.icon.image = data.icon;
    this.quality.image = data.quality;
    this.labName.string = data.name;
    scope.follow(
      () => fishManager.getFishAtlas(data.templateId) !== null,
      (isKnown) => {
        this.labNone.active = !isKnown;
        this.switchBtn.node.active = isKnown;
        this.icon.gray = !isKnown;
      },
    );
    this.switchBtn.isChecked = isAlways || fishEntrustManager.getEntrustmentData(data.templateId) !== 0;
    this.switchBtn.interactable = !isAlways;
  }

  onSwitch() {
    this.game.fishEntrustManager.setEntrustmentData(this.data.templateId, this.switchBtn.isChecked);
  }
}
