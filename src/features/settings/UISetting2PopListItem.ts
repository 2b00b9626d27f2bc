import { Button, Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';

/** A level to choose. */
export class UISetting2PopListItem extends UIItemTemplate.with({
  btn: Button,
  /** The usual look, and the pressed one. */
  objCommon: Node,
  objPress: Node,
  labCommon: Label,
  labPress: Label,
}) {
  declare data: { str: string; level: number; callback: (level: number) => void };

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, false, this.game);
    this.objCommon.active = true;
    this.objPress.active = false;
  }

  override dataChanged() {
    this.labCommon.string = this.labPress.string = this.data.str;
  }

  onBtnClick() {
    return this.data.callback(this.data.level);
  }
}
