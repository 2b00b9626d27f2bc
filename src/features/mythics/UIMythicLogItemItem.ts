import { Label } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** One line of a draw in the log. */
export class UIMythicLogItemItem extends UIItemTemplate.with({ lab1: Label, lab2: Label }) {
  declare data: { str01: string; str02: string };

  override dataChanged() {
    this.lab1.string = this.data.str01;
    this.lab2.string = this.data.str02;
  }
}
