import { ClientUtil } from '../../../app/ClientUtil';
import { StringDefine } from '../../../app/StringDefine';
import { Label, tween } from '../../../engine';
import type { GDPropertyData } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';

/** By how good the value is, from the lowest. */
const COLOURS = [
  StringDefine.Color_Grey,
  StringDefine.QualityColor2_Lv,
  StringDefine.QualityColor3_Lan,
  StringDefine.QualityColor4_Zi,
  StringDefine.QualityColor5_Huang,
  StringDefine.QualityColor6_Cheng,
];

/** An attribute that was rolled. Rare ones say what they do in place of a value. */
export class UIFishEquipRebirthProItem extends UIItemTemplate.with({
  /** Its states: "normal", "sp"; none for what the table doesn't know. */
  contentSwitch: ContentSwitch,
  labProName: Label,
  labProValue: Label,
  labSpProName: Label,
  labSpProValue: Label,
}) {
  declare data: GDPropertyData;

  override dataChanged() {
    const { game } = this;
    const { type, value, recoinQuality } = this.data;
    const row = game.staticConfig.getAttributeConfigById(type);
    const isSpecial = game.fishManager.isSpeacialRebirthPro(type);
    this.contentSwitch.setName(row ? (isSpecial ? 'sp' : 'normal') : '');
    if (!row) return;
    const name = row.name;
    this.labSpProName.string = `[${name}]`;
    this.labSpProValue.string = row.desc;
    this.labProName.string = name;
    this.labProValue.string = ClientUtil.formatPropertyValueById(type, value);
    this.labProValue.color = COLOURS[recoinQuality - 1] ?? StringDefine.QualityColor6_Cheng;
    this.reveal(`${type}+${value}`);
  }

  /** A fresh roll springs up; what the player has seen before just stands there. */
  private reveal(key: string) {
    const { node } = this.contentSwitch;
    const { fishManager } = this.game;
    node.setScale(1);
    if (fishManager.recoinPropertiesActionState(key)) return;
    node.setScale(0.6);
    tween(node).to(0.3, { scale: 1 }, 'backOut').start();
  }
}
