import { Node } from '../../engine';
import { View } from '../View';

/** The dot that badges put onto buttons. */
export class RedPoint extends View.with({ img: Node }) {
  get isShow() {
    return this.img.active;
  }

  set isShow(shown: boolean) {
    this.img.active = shown;
  }
}
