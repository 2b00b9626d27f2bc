import { levelText } from '../../../../app/amounts';
import { Label, Node, Sprite } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { showPicture } from '../../../../items/icons/showPicture';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { optional } from '../../../../ui/View';
import type { WingCrystalItemData } from '../WingCrystalItemData';

/** Which list the cell stands in. */
export enum UIWingCrystalBagItemType {
  Bag = 1,
  LevelUp = 2,
}

/** A crystal in a list. */
export class UIWingCrystalBagItem extends UIListItem.with({
  quality: Sprite,
  icon: Sprite,
  lab_lv: Label,
  obj_lock: Node,
  obj_used: optional(Node),
  obj_select: Node,
}) {
  declare data: WingCrystalItemData;
  type = UIWingCrystalBagItemType.Bag;

  override dataChanged() {
    const { data, game, scope } = this;
    const { info } = data;
    const { wingCrystalManager } = game;
    const { icon, resBundle, quality } = new ItemIconInfoEx(game, info.templateId);
    showPicture(game, this.icon, icon, resBundle);
    showPicture(game, this.quality, quality);
    scope.bind(this.lab_lv, 'string', () => (info.level > 0 ? levelText(info.level, 'lv.') : ''));
    scope.bind(this.obj_lock, 'active', () => info.lock);
    if (this.obj_used) scope.bind(this.obj_used, 'active', () => wingCrystalManager.isInlay(data));
    scope.bind(this.obj_select, 'active', () =>
      this.type === UIWingCrystalBagItemType.Bag
        ? wingCrystalManager.selectBagItemData.value?.info.id === info.id
        : wingCrystalManager.selectLevelUpBagItemData.value.has(info.id),
    );
  }

  onBtnClick() {
    const { clickBagItemFunc, clickLevelUpBagItemFunc } = this.game.wingCrystalManager;
    const hook = this.type === UIWingCrystalBagItemType.Bag ? clickBagItemFunc : clickLevelUpBagItemFunc;
    hook?.(this.data);
  }
}
