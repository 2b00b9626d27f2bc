import { arrangeAll, Component, type Node, type ScrollView } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { fillRows, showEmptyState } from './rows';
import { ScrollViewArrowVertical } from './ScrollViewArrowVertical';

/** Makes one row for each element of a short list, from a template that stands in the layout. */
export class UIItemsEx extends Component {
  /** The template; hidden itself. */
  objItem!: Node;
  objItemParent!: Node;
  /** Shown while there are elements, and while there are none. */
  objHaveItems: Node | null = null;
  objNoHaveItems: Node | null = null;
  scrollView: ScrollView | null = null;
  /** Shown while there is more above, and below. */
  objUp: Node | null = null;
  objDown: Node | null = null;
  /** The rows, in the order of the list. */
  items: Node[] = [];
  game!: GameApplication;

  override onLoad() {
    this.objItem.active = false;
    if (this.objUp && this.objDown) new ScrollViewArrowVertical().initWithUIItemEx(this, this.objUp, this.objDown);
  }

  /** Makes all rows anew and shows the first ones. */
  setData(game: GameApplication, list?: Iterable<unknown> | null) {
    for (const row of this.items.splice(0)) row.destroy();
    this.setDataNoDestoryItems(game, list);
    this.scrollView?.scrollToOffset(0, 0);
  }

  /** Fills the rows that exist and stays where it is; for lists that change often. */
  setDataNoDestoryItems(game: GameApplication, list?: Iterable<unknown> | null) {
    this.game = game;
    this.objItem.active = false;
    fillRows(game, this.items, list, this.objItemParent, () => this.objItem.clone());
    showEmptyState(this.items, this.objHaveItems, this.objNoHaveItems);
  }

  /** Moves a list that scrolls so that this row stands in the middle, as far as that goes. */
  showRow(index: number) {
    const { items, scrollView } = this;
    if (!items[index] || !scrollView) return;
    arrangeAll();
    scrollView.scrollToOffset(0, -items[index].y - scrollView.node.height / 2);
  }

  /** One more row below the others, for lists that are too much for one frame. */
  add(element: unknown) {
    const added: Node[] = [];
    fillRows(this.game, added, [element], this.objItemParent, () => this.objItem.clone());
    this.items.push(...added);
  }
}
