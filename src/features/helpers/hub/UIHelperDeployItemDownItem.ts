import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A skill that works at a post. */
export class UIHelperDeployItemDownItem extends UIItemTemplate.with({ lab: Label }) {
  declare data: string;

  override dataChanged() {
    this.lab.string = this.data;
  }
}
