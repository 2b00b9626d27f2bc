import { StringDefine } from '../../app/StringDefine';
import { Label } from '../../engine';
import type { GDNotice } from '../../generated/records';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** One announcement: its title, and its text cut into paragraphs at empty lines. */
export class UINoticeNewItem extends UIItemTemplate.with({ labTitle: Label, UIItemsEx }) {
  declare data: GDNotice;

  override dataChanged() {
    const { languageManager } = this.game;
    this.labTitle.string = languageManager.getTextData(this.data, 'title');
    const content = languageManager.getTextData(this.data, 'content');
    this.UIItemsEx.setData(this.game, content.split(StringDefine.NewLine.repeat(2)));
  }
}
