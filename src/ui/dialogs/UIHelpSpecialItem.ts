import type { Row } from '../../app/data';
import { Label } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';

/** A paragraph of the help, under its heading. */
export class UIHelpSpecialItem extends UIItemTemplate.with({ labTitle: Label, labDesc: Label }) {
  declare data: Row<'Help'>;

  override dataChanged() {
    this.labTitle.string = this.data.name;
    this.labDesc.string = this.data.desc;
  }
}
