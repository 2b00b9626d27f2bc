import type { Row } from '../../app/data';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { UIListItem } from '../../ui/lists/UIListItem';

/** One hunter level. */
export class UIHuntingHunterLevelItem extends UIListItem.with({ labLevel: Label, lab01: Label, lab02: Label }) {
  declare data: Row<'HuntLevel'>;

  override dataChanged() {
    const { id, exp, taskCount } = this.data;
    this.labLevel.string = String(id);
    this.lab01.string = UIText.UIHuntingHunterLevel_text_exp + exp;
    this.lab02.string = UIText.UIHuntingHunterLevel_text_target + taskCount;
  }
}
