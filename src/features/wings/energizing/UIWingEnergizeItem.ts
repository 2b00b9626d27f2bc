import { levelText } from '../../../app/amounts';
import { Label, Node, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Attributes with a picture of their own: speed, health, attack, defence. */
const DRAWN = 4;

interface EnergizeRow {
  data: { wingsAttribute: number; wingPowerLevel: number; serverWingIndex: number };
  clickCallback: (type: number) => void;
}

/** An attribute of the wing, and how much power it has. */
export class UIWingEnergizeItem extends UIItemTemplate.with({
  icon: Sprite,
  labName: Label,
  labLevel: Label,
  objSelect: Node,
}) {
  declare data: EnergizeRow;

  override dataChanged() {
    const { wingsAttribute: type, wingPowerLevel } = this.data.data;
    showPicture(this.game, this.icon, `wing_power_${type <= DRAWN ? type : 0}`);
    this.labName.string = this.game.staticConfig.getAttributeConfigById(type)?.name ?? '';
    this.labLevel.string = levelText(wingPowerLevel);
  }

  /** Marks it while it is the chosen one. */
  updataItemData(selected: number) {
    this.objSelect.active = this.data.data.wingsAttribute === selected;
  }

  onBtnClick() {
    return this.data.clickCallback(this.data.data.wingsAttribute);
  }
}
