import { Label } from '../../engine';
import { View } from '../../ui/View';

/** The name on a tab, in its usual look and in its chosen one. */
export class UIShopTabButton extends View.with({ labCommon: Label, labPress: Label }) {
  setData(text: string) {
    this.labCommon.string = text;
    this.labPress.string = text;
  }
}
