import { countText } from '../../app/amounts';
import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GDMythicLog, GDMythicLogItem } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { getItemRow } from '../../items/itemRows';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** One draw: when it was, and what each landing brought. */
export class UIMythicLogItem extends UIItemTemplate.with({ labTime: Label, labLian: Label, uiItemsEx: UIItemsEx }) {
  declare data: GDMythicLog;

  override dataChanged() {
    const { createdAt, items, multi } = this.data;
    const { year, mouth, day, hour, minute, s } = TimeUtil.getDataTimeFormat(createdAt);
    this.labTime.string = `[${year}${mouth}${day}${hour}${minute}${s}]`;
    this.labLian.string = multi > 1 ? StringUtil.stringFormat(UIText.UIMythicLog_landings, multi) : '';
    this.uiItemsEx.setData(
      this.game,
      [...items.values()].map((line) => this.describe(line)),
    );
  }

  /** What it was, and how many. */
  private describe({ itemId, count, gotMythicTicket, gotUniversalFragment, isRefresh }: GDMythicLogItem) {
    const name = (id: number) => getItemRow(this.game, id).name;
    if (isRefresh) return { str01: UIText.UIMythicLog_spring, str02: '' };
    if (gotUniversalFragment) {
      return { str01: name(EMValueItemId.MythicUniversalFragment), str02: countText(gotUniversalFragment) };
    }
    const tickets = gotMythicTicket ? ` + ${name(EMValueItemId.MythicTicket)} ${countText(gotMythicTicket)}` : '';
    return { str01: `${name(itemId)}${tickets}`, str02: countText(count) };
  }
}
