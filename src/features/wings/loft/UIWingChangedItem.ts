import type { Row } from '../../../app/data';
import { Node, Sprite } from '../../../engine';
import { EMEquipSlot } from '../../../generated/records';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

export interface WingEntry {
  data: Row<'Wings'>;
  func: (data: Row<'Wings'>, script: UIWingChangedItem) => void;
  /** 1: the player owns it. */
  order: number;
}

/** A wing to choose. */
export class UIWingChangedItem extends UIItemTemplate.with({
  icon: Sprite,
  quality: Sprite,
  objLock: Node,
  objUsed: Node,
  objSelect: Node,
}) {
  declare data: WingEntry;

  override dataChanged() {
    const { game, scope } = this;
    const { data, order } = this.data;
    const { icon, resBundle, quality } = new ItemIconInfoEx(game, data.id);
    showPicture(game, this.icon, icon, resBundle);
    showPicture(game, this.quality, quality);
    this.objLock.active = !order;
    scope.bind(this.objUsed, 'active', () => game.rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId === data.id);
    scope.bind(this.objSelect, 'active', () => game.wingDataManager.selectWingId.value === data.id);
  }

  onBtnClick() {
    return this.data.func(this.data.data, this);
  }
}
