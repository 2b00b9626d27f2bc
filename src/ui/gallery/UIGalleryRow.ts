import { Label } from '../../engine';
import { UIListItem } from '../lists/UIListItem';

/** Shows its place in the list. */
export class UIGalleryRow extends UIListItem.with({ labName: Label }) {
  override dataChanged() {
    this.labName.string = `${this.itemID + 1} ${this.data}`;
  }
}
