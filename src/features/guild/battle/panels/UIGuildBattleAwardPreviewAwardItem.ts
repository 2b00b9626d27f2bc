import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label } from '../../../../engine';
import { EMEquipSlot } from '../../../../generated/records';
import { EMItemType } from '../../../../items/enums';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** What a place in a battle brings. */
export class UIGuildBattleAwardPreviewAwardItem extends UIItemTemplate.with({
  labRank: Label,
  itemIconEx: UIItemIconEx,
}) {
  declare data: { index: number; data: { templateId: number; count: number } };

  override dataChanged() {
    const { data, index } = this.data;
    this.labRank.string = StringUtil.stringFormat(UIText.UIGuildBattleAwardPreviewAwardItem_rank, index);
    this.itemIconEx.setData(this.game, new ItemIconInfoEx(this.game, data.templateId, data.count));
    const item = this.game.staticConfig.getItemConfigById(data.templateId);
    const isMount = item?.type === EMItemType.Equip && item.subtype === EMEquipSlot.Mounts;
    // Mounts fill their pictures to the edges.
    this.itemIconEx.icon.node.setScale(isMount ? 0.85 : 1);
  }
}
