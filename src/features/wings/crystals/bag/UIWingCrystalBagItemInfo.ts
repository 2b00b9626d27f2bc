import { levelText } from '../../../../app/amounts';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { showPicture } from '../../../../items/icons/showPicture';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { optional } from '../../../../ui/View';
import { CrystalType } from '../CrystalType';
import type { WingCrystalItemData } from '../WingCrystalItemData';

/** Tells all about one crystal. */
export class UIWingCrystalBagItemInfo extends UIItemTemplate.with({
  quality: Sprite,
  icon: Sprite,
  /** Its size. */
  lab_state: Label,
  icon_state: Sprite,
  lab_quality_name: Label,
  lab_lv: optional(Label),
  /** What a tap on the lock will do. */
  btn_lock: optional(Button),
  lock: optional(Node),
  unlock: optional(Node),
  /** What a small or medium crystal adds, or what a big one does. */
  proItems: optional(UIItemsEx),
  addPro: optional(Label),
}) {
  declare data: WingCrystalItemData;

  override dataChanged() {
    const { data, game, scope } = this;
    const { info, conf } = data;
    this.showKind();
    if (this.lab_lv) scope.bind(this.lab_lv, 'string', () => levelText(info.level, 'lv.'));
    if (this.lock) scope.bind(this.lock, 'active', () => !info.lock);
    if (this.unlock) scope.bind(this.unlock, 'active', () => info.lock);
    const { addPro, proItems } = this;
    const isBig = conf.crystalType === CrystalType.big;
    if (addPro) {
      addPro.node.active = isBig;
      scope.bind(addPro, 'string', () => (isBig ? game.wingCrystalManager.getBigCrystalAttributeList(info, conf) : ''));
    }
    if (proItems) {
      proItems.node.active = !isBig;
      scope.follow(
        () => game.wingCrystalManager.getAttributeList(data),
        (attributes) => proItems.setData(game, attributes),
      );
    }
  }

  private showKind() {
    const { data, game, lab_quality_name: label } = this;
    const item = new ItemIconInfoEx(game, data.info.templateId);
    showPicture(game, this.icon, item.icon, item.resBundle);
    showPicture(game, this.quality, item.quality);
    label.string = StringUtil.stringFormat(UIText.qualityAndName, item.qualityText, item.name);
    label.color = item.qualityColor!;
    label.outlineColor = item.qualityOutColor!;
    label.outlineWidth = 4;
    const { name, icon } = game.wingCrystalManager.getCrystalTypeIconAndText(data.conf);
    this.lab_state.string = name;
    showPicture(game, this.icon_state, icon);
  }
}
