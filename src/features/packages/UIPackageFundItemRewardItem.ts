import { countText } from '../../app/amounts';
import { Label, Node, Sprite } from '../../engine';
import type { GDAward, GDGrowthGiftItem } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { FUNDS } from './funds';

export interface UIPackageFundItemRewardItemData {
  /** Its step. */
  data: GDGrowthGiftItem;
  reward: GDAward;
  isFree: boolean;
  /** Takes what the step has. */
  func(): void;
}

/** One reward of a step: a tap takes it, or tells what it is. */
export class UIPackageFundItemRewardItem extends UIItemTemplate.with({
  quality: Sprite,
  icon: Sprite,
  labNum: Label,
  /** The fund must be bought first. */
  objNoOpen: Node,
  objGetSucc: Node,
  /** Turns behind what can be taken. */
  objEffect: Node,
}) {
  declare data: UIPackageFundItemRewardItemData;
  private info!: ItemIconInfoEx;

  override dataChanged() {
    const { game, scope } = this;
    const { isFree, reward } = this.data;
    this.info = new ItemIconInfoEx(game, reward.templateId, reward.count);
    showPicture(game, this.quality, this.info.quality);
    showPicture(game, this.icon, this.info.icon, this.info.resBundle);
    this.labNum.string = countText(reward.count);
    scope.bind(this.objNoOpen, 'active', () => !isFree && !this.isBought);
    scope.bind(this.objGetSucc, 'active', () => this.isGot);
    scope.bind(this.objEffect, 'active', () => this.canGet);
  }

  private get isBought() {
    const { packageManager } = this.game;
    return packageManager.isFundBought(packageManager.curPackageFundType.value);
  }

  private get isGot() {
    const { data, isFree } = this.data;
    return isFree ? data.freeAwardGot : data.purchasedAwardGot;
  }

  private get canGet() {
    const { data, isFree } = this.data;
    const level = FUNDS[this.game.packageManager.curPackageFundType.value].level(this.game);
    return !this.isGot && level >= data.level && (isFree || this.isBought);
  }

  onBtnClick() {
    if (this.canGet) return this.data.func();
    this.game.guiManager.showItemTips(this.info, getWorldPositionTop(this.node));
  }
}
