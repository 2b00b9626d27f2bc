import { Label } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';
import type { Samples } from './samples';

/** Opens a sample. */
export class UIGalleryButton extends UIItemTemplate.with({ labName: Label }) {
  declare data: [name: string, open: Samples[string]];

  override dataChanged() {
    [this.labName.string] = this.data;
  }

  onOpenClick() {
    this.data[1](this.game);
  }
}
