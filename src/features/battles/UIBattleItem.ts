/*
 * Fills a row with its text and a heading chosen by `bout`, then takes over the rich text's height
 * 0.01 seconds later. Afterwards the children can be switched off and on again while the row
 * itself stays active.
 */
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Layout, Node, RichText } from '../../engine';
import { View } from '../../ui/View';

/** Values of `bout` that aren't rounds. */
const RESULT = -1;
const UNTITLED = -2;

/** One row of a battle's text log. */
export class UIBattleItem extends View.with({ lab_winText: Label, rich_item: RichText, box_bg: Node }) {
  /**
   * True when the background is shown; setChildren reads it when the children come back.
   */
  isHideBoxbg = false;

  setData({ str, bout }: { str: string; bout: number }, isShowBoundTatle: boolean) {
    this.rich_item.string = `<color=#864529><b>${str}</b></color>`;
    this.box_bg.active = this.isHideBoxbg = isShowBoundTatle;
    if (bout === RESULT) this.lab_winText.string = UIText.UIBattle_logResult;
    else if (bout === UNTITLED) this.lab_winText.string = '';
    else this.lab_winText.string = StringUtil.stringFormat(UIText.UIBattle_logRound, bout);
    // The text has its height by then.
    this.scheduleOnce(() => {
      this.node.height = this.rich_item.node.height;
      const layout = this.getComponent(Layout);
      if (layout) layout.enabled = false;
    }, 0.01);
  }

  showItemChildren() {
    this.setChildren(true);
  }

  hideItemChildren() {
    this.setChildren(false);
  }

  private setChildren(active: boolean) {
    // Goes by the order of children in the prefab, background first; a reorder there would switch
    // the wrong nodes.
    const [background, text] = this.node.children;
    text.active = active;
    // Hiding takes in both; showing leaves out a background that setData has turned off.
    if (!active || this.isHideBoxbg) background.active = active;
  }
}
