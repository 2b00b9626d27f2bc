import { StringUtil } from '../../app/StringUtil';
import { Button, Label, Node, ScrollView, tween } from '../../engine';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { fillRows } from '../../ui/lists/rows';
import { Panel } from '../../ui/Panel';

/** Seconds after which the panel closes by itself. */
const SHOWN = 10;
const COLUMNS = 4;
const ROW = 140;
const GAP = 50;
const MARGIN = 60;
/** Height of the backdrop around a single row, and most rows that a screen has room for. */
const ONE_ROW = 362;
const MOST_ROWS = 5;
/** Of more one can be seen in part, so that nobody misses the rest. */
const ROWS_OF_MORE = 4.6;
/** Room above the rows, in which they may swell, and below, for long names. */
const PADDING = 32;
/** Seconds from one item to the next; all are there before anybody could wait for them. */
const STEP = 0.035;
const MOST_STEPS = 12;

/** Tells what was won: a small celebration that one tap ends. */
export abstract class ObtainedItemsPanel extends Panel.with({
  btnClosed: Button,
  /** As high as its rows need. */
  bg: Node,
  rays: Node,
  labTime: Label,
  /** The template of the rows. */
  objItem: Node,
  /** Holds four rows and more; fewer stand in the middle. */
  objItemParent: Node,
  objXiaoYu4ItemParent: Node,
  scroll: ScrollView,
}) {
  override depth = IPanelDepth.PanelFour;
  private secondsLeft = SHOWN;

  protected async showItems(entries: readonly unknown[]) {
    const { game, bg, scroll, objItem } = this;
    const all = Math.ceil(entries.length / COLUMNS);
    const lines = all > MOST_ROWS ? ROWS_OF_MORE : all;
    const height = lines * ROW + (lines - 1) * GAP;
    bg.height = lines <= 1 ? ONE_ROW : height + MARGIN;
    scroll.node.height = height + 2 * PADDING;
    // A tap on the list ends the celebration, too.
    scroll.node.touchThrough = true;
    const parent = entries.length < COLUMNS ? this.objXiaoYu4ItemParent : this.objItemParent;
    const rows: Node[] = [];
    fillRows(game, rows, entries, parent, () => objItem.clone());
    tween(this.rays).by(30, { angle: 360 }).repeat().start();
    game.soundManager.palySound('obtain');
    await this.reveal(rows);
    if (!this.isValid) return;
    this.showTime();
    this.schedule(() => this.countDown(), 1);
  }

  /** Lets them appear. The time in which the panel closes begins afterwards. */
  protected async reveal(rows: readonly Node[]) {
    rows.forEach(popUp);
  }

  private countDown() {
    this.secondsLeft--;
    this.showTime();
    if (this.secondsLeft === 0) this.onBtnClosedClick();
  }

  private showTime() {
    const text = this.game.languageManager.getText('nSecondsHouCLosedUI');
    this.labTime.string = StringUtil.stringFormat(text, this.secondsLeft);
  }

  override onBtnClosedClick() {
    this.game.showRewardManager.closedUIShowGetItemsPanelFunc?.();
    super.onBtnClosedClick();
  }
}

export function popUp(row: Node, index = 0) {
  row.setScale(0);
  tween(row)
    .delay(Math.min(index, MOST_STEPS) * STEP)
    .to(0.2, { scale: 1 }, 'backOut')
    .start();
}
