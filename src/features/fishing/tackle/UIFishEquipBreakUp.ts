import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { EMFishSlot, GDFishEquip } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import type { BreakTask } from './UIFishEquipBreakTaskItem';
import { baseRows } from './UIFishEquipLvUp';

/** Gives a piece the next quality once its tasks are done. */
export class UIFishEquipBreakUp extends UIItemTemplate.with({
  list: UIItemsEx,
  proList: UIItemsEx,
  /** "lock" says why not, "normal" has the button. */
  btnContent: ContentSwitch,
  labDesc: Label,
  /** Over the values that it will have afterwards. */
  labNextTitle: Node,
}) {
  /** The slot. */
  declare data: EMFishSlot;

  override dataChanged() {
    const { game, scope } = this;
    const equip = game.fishManager.getEquipData(this.data);
    if (!equip) return;
    scope.follow(
      () => [equip.quality, equip.level],
      () => this.show(equip),
    );
    scope.follow(
      () => [...equip.breakTasks.keys()],
      () => {
        const tasks = [...equip.breakTasks.values()].map((task): BreakTask => ({ task }));
        this.list.setDataNoDestoryItems(game, tasks);
      },
    );
  }

  private show(equip: GDFishEquip) {
    const { fishManager } = this.game;
    const { templateId, quality, level } = equip;
    const last = fishManager.getMaxLv(templateId, quality);
    const isLast = level >= last;
    const isBest = quality >= fishManager.getQualityMaxLevel(templateId);
    this.btnContent.setName(isLast && !isBest ? 'normal' : 'lock');
    this.labDesc.string = isBest
      ? UIText.UIFishEquipBreak_up_max
      : StringUtil.stringFormat(UIText.UIFishEquipBreak_lv_max, last);
    const next = isBest || !isLast ? null : { quality: quality + 1, level: 1 };
    this.labNextTitle.active = next !== null;
    this.proList.setDataNoDestoryItems(this.game, baseRows(this.game, equip, next));
  }

  async onBtnBreakUpClick() {
    const { fishManager, guiTipsManager } = this.game;
    const { templateId, quality } = fishManager.getEquipData(this.data)!;
    if (quality >= fishManager.getQualityMaxLevel(templateId)) guiTipsManager.showTips('UIFishEquipBreak_max');
    else if (!fishManager.hasFinishBreakTask(this.data)) guiTipsManager.showTips('UIFishEquipBreak_rwwwc');
    else await fishManager.reqBreakUp(this.data);
  }
}
