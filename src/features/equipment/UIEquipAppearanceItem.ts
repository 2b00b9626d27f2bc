import type { Row } from '../../app/data';
import { StringDefine } from '../../app/StringDefine';
import { Button, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';
import { newAppearancesOf } from './newAppearancesOf';

export interface AppearanceRow {
  /** The appearance's item; null: none, the worn piece shows itself. */
  data: Row<'Item'> | null;
  callback: (data: Row<'Item'> | null) => void;
}

/** An appearance that the player can choose. */
export class UIEquipAppearanceItem extends UIItemTemplate.with({
  btn: Button,
  /** The look of an appearance, and that of the row for none. */
  objItem: Node,
  objNoHaveItem: Node,
  itemQuality: Sprite,
  itemIcon: Sprite,
  /** It is locked. */
  objNoHaveLock: Node,
  /** It is in use. */
  objItemAppearanceIcon: Node,
  objSelect: Node,
  /** It is new. */
  objRed: Node,
}) {
  declare data: AppearanceRow;

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game, 'panel_open');
  }

  override dataChanged() {
    const { game, scope } = this;
    const { equipManager } = game;
    const row = this.data.data;
    const id = row?.id ?? equipManager.selectNullIndex_UIEquipAppearanceItem;
    this.objItem.active = row !== null;
    this.objNoHaveItem.active = row === null;
    scope.bind(this.objSelect, 'active', () => equipManager.selectIndex_UIEquipAppearanceItem.value === id);
    this.objRed.active = this.objNoHaveLock.active = this.objItemAppearanceIcon.active = false;
    if (!row) return;
    showPicture(game, this.itemQuality, StringDefine.Quality_ResName + row.quality);
    showPicture(game, this.itemIcon, row.icon, row.resBundle);
    scope.bind(this.objNoHaveLock, 'active', () => !equipManager.isHaveEquip(id));
    const isUsed = () => equipManager.getEquipAppearanceItemIdByEMEquipSlot(row.subtype) === id;
    scope.bind(this.objItemAppearanceIcon, 'active', isUsed);
    const isNew = () => newAppearancesOf(game, row.subtype)?.has(id) ?? false;
    scope.bind(this.objRed, 'active', () => equipManager.isHaveEquip(id) && isNew());
  }

  private onBtnClick() {
    const { data, callback } = this.data;
    if (data) newAppearancesOf(this.game, data.subtype)?.delete(data.id);
    return callback(data);
  }
}
