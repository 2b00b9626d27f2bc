import { Label } from '../../engine';
import { View } from '../../ui/View';

/** What a mythic does, in one line. */
export class UIMythicSecondProItem extends View.with({ lab: Label }) {
  setData(text: string) {
    this.lab.string = text;
  }
}
