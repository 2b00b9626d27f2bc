import { Button, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A switch whose owner says whether it is on, and what a tap does. */
export class UISettingSelectBtn extends UIItemTemplate.with({ btn: Button, objOpen: Node, objClosed: Node }) {
  show(isOn: boolean) {
    this.objOpen.active = isOn;
    this.objClosed.active = !isOn;
  }
}
