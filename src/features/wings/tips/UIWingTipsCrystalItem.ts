import { levelText } from '../../../app/amounts';
import { Button, Label, Sprite } from '../../../engine';
import type { GDWingCrystal } from '../../../generated/records';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../../ui/NodeUtil';

/** A crystal on another player's wings. A tap tells what it does. */
export class UIWingTipsCrystalItem extends UIItemTemplate.with({
  img_icon: Sprite,
  img_quality: Sprite,
  lab_level: Label,
  btn_describe: Button,
}) {
  declare data: GDWingCrystal;

  override dataChanged() {
    const { icon, resBundle, quality } = new ItemIconInfoEx(this.game, this.data.templateId);
    showPicture(this.game, this.img_icon, icon, resBundle);
    showPicture(this.game, this.img_quality, quality);
    this.lab_level.string = levelText(this.data.level);
  }

  showDescribe() {
    const { showItemTipsManager, staticConfig, wingCrystalManager } = this.game;
    const conf = staticConfig.getCrystalConfigById(this.data.templateId);
    if (!conf) return;
    const desc = wingCrystalManager.getBigCrystalAttributeList(this.data);
    showItemTipsManager.showItemTips2(
      wingCrystalManager.getName(conf),
      desc,
      getWorldPositionTop(this.btn_describe.node),
    );
  }
}
