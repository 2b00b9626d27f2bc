import { AttributeItemData } from '../../../app/AttributeItemData';
import { ClientUtil } from '../../../app/ClientUtil';
import type { GameApplication } from '../../../game/GameApplication';
import type { EMFishSlot, GDFishEquip } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';

/** Raises the level of a piece for pearls, up to the last one that its quality has. */
export class UIFishEquipLvUp extends UIItemTemplate.with({
  list: UIItemsEx,
  labCost: UICostIdNumTemplate,
  /** Its states: "normal", "break" (first a better quality), "max". */
  btnContent: ContentSwitch,
}) {
  /** The slot. */
  declare data: EMFishSlot;
  onGoBreak = () => {};

  override dataChanged() {
    const { game, scope } = this;
    const equip = game.fishManager.getEquipData(this.data);
    if (!equip) return;
    scope.follow(
      () => [equip.quality, equip.level],
      () => this.show(equip),
    );
  }

  private show(equip: GDFishEquip) {
    const { fishManager } = this.game;
    const { templateId, quality, level } = equip;
    const isLast = level >= fishManager.getMaxLv(templateId, quality);
    const isBest = quality >= fishManager.getQualityMaxLevel(templateId);
    this.labCost.setData(this.game, EMValueItemId.Pearl, fishManager.getlvUpCost(templateId, quality, level), true);
    this.btnContent.setName(isLast ? (isBest ? 'max' : 'break') : 'normal');
    const next = isLast ? null : { quality, level: level + 1 };
    this.list.setDataNoDestoryItems(this.game, baseRows(this.game, equip, next));
  }

  async onBtnLvUpClick() {
    const { fishManager, guiTipsManager } = this.game;
    const { templateId, quality, level } = fishManager.getEquipData(this.data)!;
    if (level >= fishManager.getMaxLv(templateId, quality)) guiTipsManager.showTips('UIFishEquipLv_max');
    else if (fishManager.getlvUpCost(templateId, quality, level) > fishManager.pearl) {
      guiTipsManager.showTips('UIFishEquipLv_zzbz');
    } else await fishManager.reqLvUp(this.data);
  }

  onBtnGoBreakClick() {
    this.onGoBreak();
  }
}

/** What the piece is good at, now and at another quality and level. */
export function baseRows(
  { fishManager }: GameApplication,
  { templateId, quality, level, baseProperties }: GDFishEquip,
  next: { quality: number; level: number } | null,
): AttributeItemData[] {
  return [...baseProperties]
    .sort(([a], [b]) => a - b)
    .map(([position, { type, value }]) => {
      const valueAt = (at: { quality: number; level: number }) =>
        fishManager.getlvUpPropBonusValue(templateId, position, at.quality, at.level, value, type);
      const row = new AttributeItemData(type, valueAt({ quality, level }));
      if (next) row.nextLevelNum = ClientUtil.formatPropertyValueById(type, valueAt(next));
      return row;
    });
}
