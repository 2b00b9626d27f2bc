import { Label } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

export interface ResourceLine {
  title: string;
  desc: string;
}

/** Something to know about a ground. */
export class UIGuildBattleResourceItem extends UIItemTemplate.with({ title: Label, desc: Label }) {
  declare data: ResourceLine;

  override dataChanged() {
    this.title.string = this.data.title;
    this.desc.string = this.data.desc;
  }
}
