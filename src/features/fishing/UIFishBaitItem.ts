import { Label, Node, Sprite } from '../../engine';
import { UIFishBaseType } from '../../generated/records';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';

export interface UIFishBaitItemData {
  /** Nothing lies there. */
  isEmpty?: boolean;
  /** The player's item; empty for the bait that never runs out. */
  itemId: string;
  templateId: number;
  fishType: UIFishBaseType;
}

/** One bait in the box. */
export class UIFishBaitItem extends UIItemTemplate.with({
  /** "normal" or "empty". */
  content: ContentSwitch,
  imgIcon: Sprite,
  imgQuality: Sprite,
  /** It is on the hook. */
  selectNode: Node,
  labCnt: Label,
  banNode: Node,
}) {
  declare data: UIFishBaitItemData;

  private get mode() {
    return this.game.fishManager.getMode(this.data.fishType ?? UIFishBaseType.fish);
  }

  override dataChanged() {
    const { data, game, mode, scope } = this;
    this.content.setName(data.isEmpty ? 'empty' : 'normal');
    if (data.isEmpty) return;
    const { templateId } = data;
    this.banNode.active = mode.isBaitBanned(templateId);
    this.imgIcon.image = getItemRow(game, templateId).icon;
    this.imgQuality.image = getItemQualityTextAndColor(game, templateId).qualityFrame;
    scope.bind(this.selectNode, 'active', () => mode.curUseBaitId === templateId);
    scope.bind(this.labCnt, 'string', () => mode.baitText(templateId));
  }

  onBtnDetail() {
    const { data, game } = this;
    if (data.isEmpty) return;
    if (this.mode.isBaitBanned(data.templateId)) game.guiTipsManager.showTips('UIActHolidayIsLandBait_ban');
    else game.guiManager.pushPanel('UIFishChangeBait', data);
  }
}
