import { type Node, ScrollView } from '../../engine';
import type { UIItemsEx } from './UIItemsEx';

/** Shows an arrow above and one below a vertical list while there are more rows that way. */
export class ScrollViewArrowVertical {
  private scrollView!: ScrollView;
  private upNode!: Node;
  private downNode!: Node;
  /** So much must be hidden beyond an edge for its arrow to show. */
  private showArrowEdge = 0;

  /** `showPercent` is a share of a row's height. */
  initWithUIItemEx(itemEx: UIItemsEx, upNode: Node, downNode: Node, showPercent = 1) {
    const scrollView = itemEx.node.getComponentInChildren(ScrollView);
    this.initWithScrollView(scrollView, itemEx.objItem, upNode, downNode, showPercent);
  }

  initWithScrollView(scrollView: ScrollView | null, itemTemp: Node, upNode: Node, downNode: Node, showPercent = 1) {
    if (!scrollView) return;
    this.scrollView = scrollView;
    this.upNode = upNode;
    this.downNode = downNode;
    this.showArrowEdge = itemTemp.height * showPercent;
    for (const event of ['sizechanged', 'scrolling', 'scrollended']) {
      scrollView.node.on(event, this.updateNodeVisible, this);
    }
    scrollView.content.on('sizechanged', this.updateNodeVisible, this);
    this.updateNodeVisible();
  }

  updateNodeVisible() {
    const above = this.scrollView.getScrollOffset().y;
    const most = this.scrollView.getMaxScrollOffset().y;
    // Pulled beyond its ends, a list that fits has nothing more to show.
    this.upNode.active = most > 0 && above >= this.showArrowEdge;
    this.downNode.active = most > 0 && most - above >= this.showArrowEdge;
  }
}
