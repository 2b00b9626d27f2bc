import type { Point } from './geometry';
import { ScrollView } from './ScrollView';

/** Units per second from which a short flick turns the page. */
const FLICK = 300;
const TURN_TIME = 0.3;

/** Shows the content's children one at a time. Emits "pageturned" on its node, with itself, when another one is chosen. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  private _currentPage = 0;

  get currentPage() {
    return this._currentPage;
  }

  get pages() {
    return this.content.children.filter((page) => page.active);
  }

  scrollToPage(page: number, seconds = TURN_TIME) {
    if (this.pages.length === 0) return;
    const index = Math.min(Math.max(page, 0), this.pages.length - 1);
    const { x, y } = this.offsetOf(index);
    this.scrollToOffset(x, y, seconds);
    if (index === this._currentPage) return;
    this._currentPage = index;
    this.node.emit('pageturned', this);
  }

  protected override release(velocity: Point) {
    // Content that moves to the left or up shows later pages.
    const speed = this.horizontal ? -velocity.x : velocity.y;
    if (Math.abs(speed) > FLICK) this.scrollToPage(this._currentPage + Math.sign(speed));
    else this.scrollToPage(this.nearest());
  }

  private nearest() {
    const offset = this.getScrollOffset();
    const distances = this.pages.map((_, index) => {
      const page = this.offsetOf(index);
      return Math.hypot(page.x - offset.x, page.y - offset.y);
    });
    return distances.indexOf(Math.min(...distances));
  }

  /** The offset that shows a page's upper left corner. */
  private offsetOf(index: number): Point {
    const page = this.pages[index].boundingBox();
    const { x, y, height } = this.content.rect;
    return {
      x: this.horizontal ? page.x - x : 0,
      y: this.horizontal ? 0 : y + height - page.y - page.height,
    };
  }
}
