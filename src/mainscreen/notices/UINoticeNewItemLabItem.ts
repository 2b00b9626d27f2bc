import { Label } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A paragraph of an announcement. */
export class UINoticeNewItemLabItem extends UIItemTemplate.with({ Label }) {
  declare data: string;

  override dataChanged() {
    this.Label.string = this.data;
  }
}
