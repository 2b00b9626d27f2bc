import { Component } from './Component';
import type { Point } from './geometry';
import { host } from './host';
import type { Node } from './Node';
import { glide, inside, type Span } from './scrollMotion';
import type { Touch } from './Touch';

/** Units that a finger must move before it drags; less is a tap. */
const DRAG_START = 12;
/** How much of the finger's way the content follows beyond its ends. */
const PULL = 0.45;
/** Milliseconds; only a finger's last movement counts for the fling. */
const FLING_TIME = 100;
/** Units per second; a touch stops a faster list and is no tap. */
const FAST = 150;
/** Seconds that a step of the mouse wheel takes. */
const WHEEL_TIME = 0.15;

/**
 * Moves its content behind a window, which is the content's parent.
 * Offsets count from the content's upper left corner, to the right and downwards.
 *
 * Emits on its node, with itself: "scrollbegan" when a finger drags, "scrolling" for every movement, "scrollended" at
 * rest, "touchup" when the finger lifts, and on arriving there "scrolltotop", "scrolltobottom", "scrolltoleft" and
 * "scrolltoright".
 */
export class ScrollView extends Component {
  override copied = ['content', 'horizontal', 'vertical', 'inertia', 'elastic'];
  horizontal = false;
  vertical = true;
  /** The content goes on after a fling. */
  inertia = true;
  /** The content can be pulled beyond its ends, and comes back. */
  elastic = true;
  private _content: Node | null = null;
  private contentSize = { width: 0, height: 0 };
  /** The window's edges at which the content rests: left and upper, or those that its anchor lies on. */
  private edges: Point = { x: 0, y: 0 };
  private finger: Touch | null = null;
  private dragging = false;
  /** The finger came down on moving content. */
  private caught = false;
  /** From the finger to the content's place, as if nothing held it back at the ends. */
  private grip: Point = { x: 0, y: 0 };
  /** The finger's last places in the window. */
  private trail: (Point & { at: number })[] = [];
  private moving = false;
  private velocity: Point = { x: 0, y: 0 };
  /** A scroll that takes a set time, in offsets. */
  private course: { from: Point; to: Point; passed: number; seconds: number } | null = null;

  override onMade() {
    // Also while it is hidden: its content may be placed meanwhile.
    this.node.on('sizechanged', () => this.onWindowSize());
  }

  override onEnable() {
    this.node.on('touchstart', this.onTouchStart, this);
    this.node.on('touchmove', this.onTouchMove, this);
    this.node.on('touchend', this.onTouchEnd, this);
    this.node.on('touchcancel', this.onTouchCancel, this);
    this.node.on('wheel', this.onWheel, this);
    this.onWindowSize();
  }

  override onDisable() {
    this.node.offCtx(this);
    this.finger = null;
    this.dragging = false;
    this.halt();
  }

  get content() {
    return this._content!;
  }

  set content(value: Node) {
    this._content?.off('sizechanged', this.onContentSize, this);
    this._content = value;
    if (!value) return;
    this.contentSize = { width: value.width, height: value.height };
    this.edges = this.findEdges();
    value.on('sizechanged', this.onContentSize, this);
  }

  private get window() {
    return this.content.parent ?? this.node;
  }

  // ---- Offsets

  getScrollOffset(): Point {
    return { x: this.spanX().high - this.content.x, y: this.content.y - this.spanY().low };
  }

  /** The offset at the lower right end. */
  getMaxScrollOffset(): Point {
    const x = this.spanX();
    const y = this.spanY();
    return { x: x.high - x.low, y: y.high - y.low };
  }

  /** Goes no further than the ends. Without a time it jumps. */
  scrollToOffset(x: number, y: number, seconds = 0) {
    this.halt();
    const max = this.getMaxScrollOffset();
    const to = { x: inside({ low: 0, high: max.x }, x), y: inside({ low: 0, high: max.y }, y) };
    this.course = { from: this.getScrollOffset(), to, passed: 0, seconds };
    this.go();
    if (seconds <= 0) this.animate(0);
  }

  scrollToTop(seconds = 0) {
    this.scrollToOffset(this.getScrollOffset().x, 0, seconds);
  }

  scrollToBottom(seconds = 0) {
    this.scrollToOffset(this.getScrollOffset().x, this.getMaxScrollOffset().y, seconds);
  }

  /**
   * Moves the content, and with it all that is under way: a drag, a timed scroll. For lists whose content has grown
   * before what is in view, so that the player sees nothing move.
   */
  shift(x: number, y: number) {
    const { content, grip, course } = this;
    content.setPosition(content.x + x, content.y + y);
    this.grip = { x: grip.x + x, y: grip.y + y };
    if (!course) return;
    const moved = (offset: Point) => ({ x: offset.x - x, y: offset.y + y });
    const { to } = course;
    course.from = moved(course.from);
    // What leads to the very beginning still does.
    course.to = { x: to.x && moved(to).x, y: to.y && moved(to).y };
  }

  // ---- The content's place in the window

  /** Content that fits rests on the left, or on the right if its anchor is there. */
  private spanX(): Span {
    const { content, window } = this;
    const width = content.width * content.scaleX;
    const room = window.width - width;
    const left = window.rect.x + content.anchorX * width;
    if (room < 0) return { low: left + room, high: left };
    const rest = content.anchorX === 1 ? left + room : left;
    return { low: rest, high: rest };
  }

  /** Content that fits rests at the top, or at the bottom if its anchor is there. */
  private spanY(): Span {
    const { content, window } = this;
    const height = content.height * content.scaleY;
    const room = window.height - height;
    const bottom = window.rect.y + content.anchorY * height;
    if (room < 0) return { low: bottom + room, high: bottom };
    const rest = content.anchorY === 0 ? bottom : bottom + room;
    return { low: rest, high: rest };
  }

  private place(x: number, y: number) {
    const { content } = this;
    if (x === content.x && y === content.y) return;
    const before = this.ends();
    content.setPosition(x, y);
    this.node.emit('scrolling', this);
    for (const end of this.ends()) if (!before.includes(end)) this.node.emit(`scrollto${end}`, this);
  }

  /** The ends of the content that are in sight. */
  private ends() {
    const offset = this.getScrollOffset();
    const max = this.getMaxScrollOffset();
    const ends: string[] = [];
    if (offset.y < 1) ends.push('top');
    if (offset.y > max.y - 1) ends.push('bottom');
    if (offset.x < 1) ends.push('left');
    if (offset.x > max.x - 1) ends.push('right');
    return ends;
  }

  /** What the player sees stays where it is when content is added at the end. */
  private onContentSize() {
    const { content } = this;
    const { width, height } = this.contentSize;
    this.contentSize = { width: content.width, height: content.height };
    const wider = (content.width - width) * content.scaleX;
    const higher = (content.height - height) * content.scaleY;
    const x = content.anchorX === 1 ? content.x : content.x + wider * content.anchorX;
    const y = content.anchorY === 0 ? content.y : content.y - higher * (1 - content.anchorY);
    content.setPosition(x, y);
    if (this.node.activeInHierarchy) this.settle();
  }

  /** What the player sees stays when the screen changes its size. */
  private onWindowSize() {
    if (!this._content) return;
    const { x, y } = this.edges;
    this.edges = this.findEdges();
    this.place(this.content.x + this.edges.x - x, this.content.y + this.edges.y - y);
    if (this.node.activeInHierarchy) this.settle();
  }

  private findEdges(): Point {
    const { x, y, width, height } = this.window.rect;
    return { x: this.content.anchorX === 1 ? x + width : x, y: this.content.anchorY === 0 ? y : y + height };
  }

  /** Brings resting content back between its ends after a size has changed. */
  private settle() {
    if (!this._content || this.moving || this.dragging) return;
    this.place(inside(this.spanX(), this.content.x), inside(this.spanY(), this.content.y));
  }

  // ---- Fingers

  private onTouchStart(touch: Touch) {
    if (this.finger || !this._content) return;
    this.finger = touch;
    this.trail = [];
    this.note(touch);
    this.caught = this.moving;
    const fast = this.course !== null || Math.hypot(this.velocity.x, this.velocity.y) > FAST;
    this.halt();
    if (fast) this.drag(touch);
  }

  private onTouchMove(touch: Touch) {
    if (touch !== this.finger) return;
    const finger = this.note(touch);
    if (!this.dragging) {
      if (touch.distance < DRAG_START) return;
      const sideways = Math.abs(touch.x - touch.startX) > Math.abs(touch.y - touch.startY);
      const max = this.getMaxScrollOffset();
      // A scroll view around this one may go that way.
      if (sideways ? !this.horizontal || max.x <= 0 : !this.vertical || max.y <= 0) return;
      this.drag(touch);
    }
    const { content, grip } = this;
    this.place(
      this.horizontal ? this.pulled(this.spanX(), finger.x + grip.x) : content.x,
      this.vertical ? this.pulled(this.spanY(), finger.y + grip.y) : content.y,
    );
  }

  private onTouchEnd(touch: Touch) {
    if (touch !== this.finger) return;
    this.note(touch);
    this.letGo(this.inertia ? this.fling() : { x: 0, y: 0 });
    this.node.emit('touchup', this);
  }

  private onTouchCancel(touch: Touch) {
    if (touch === this.finger) this.letGo({ x: 0, y: 0 });
  }

  private letGo(velocity: Point) {
    const dragged = this.dragging;
    this.finger = null;
    this.dragging = false;
    if (dragged || this.caught) this.release(velocity);
  }

  /** The finger has lifted from moving content. */
  protected release(velocity: Point) {
    this.velocity = velocity;
    this.go();
  }

  /** From now on the touch moves the content, and is nobody's tap. */
  private drag(touch: Touch) {
    const { content } = this;
    const start = this.trail[0];
    this.dragging = true;
    this.grip = { x: unpulled(this.spanX(), content.x) - start.x, y: unpulled(this.spanY(), content.y) - start.y };
    touch.claim(this.node);
    this.node.emit('scrollbegan', this);
  }

  /** Remembers where the finger is in the window. */
  private note(touch: Touch) {
    const place = this.window.toLocal(touch.x, touch.y);
    this.trail.push({ ...place, at: host.uptime() });
    return place;
  }

  /** Units per second of the finger's last movement; none when it rested before it lifted. */
  private fling(): Point {
    const now = host.uptime();
    const recent = this.trail.filter(({ at }) => now - at <= FLING_TIME);
    const [first, last] = [recent[0], recent[recent.length - 1]];
    const seconds = (now - first.at) / 1000;
    if (seconds <= 0) return { x: 0, y: 0 };
    return {
      x: this.horizontal ? (last.x - first.x) / seconds : 0,
      y: this.vertical ? (last.y - first.y) / seconds : 0,
    };
  }

  private pulled(span: Span, place: number) {
    const end = inside(span, place);
    return this.elastic ? end + (place - end) * PULL : end;
  }

  private onWheel(touch: Touch) {
    if (!this._content) return;
    const from = this.course?.to ?? this.getScrollOffset();
    const max = this.getMaxScrollOffset();
    const x = this.horizontal ? inside({ low: 0, high: max.x }, from.x + touch.deltaX) : from.x;
    const y = this.vertical ? inside({ low: 0, high: max.y }, from.y + touch.deltaY) : from.y;
    if (x === from.x && y === from.y) return;
    touch.stop();
    this.scrollToOffset(x, y, WHEEL_TIME);
  }

  // ---- Movement without a finger

  private go() {
    this.moving = true;
    this.schedule(this.animate);
  }

  private halt() {
    this.unschedule(this.animate);
    this.moving = false;
    this.course = null;
    this.velocity = { x: 0, y: 0 };
  }

  private readonly animate = (seconds: number) => {
    const over = this.course ? this.stepCourse(this.course, seconds) : this.stepGlide(seconds);
    if (!over) return;
    this.halt();
    this.settle();
    this.node.emit('scrollended', this);
  };

  private stepCourse(course: NonNullable<ScrollView['course']>, seconds: number) {
    course.passed += seconds;
    const over = course.passed >= course.seconds;
    const left = over ? 0 : (1 - course.passed / course.seconds) ** 3;
    const { from, to } = course;
    this.place(this.spanX().high - to.x - (from.x - to.x) * left, this.spanY().low + to.y + (from.y - to.y) * left);
    // Who hears of the movement may have started another one.
    return over && this.course === course;
  }

  private stepGlide(seconds: number) {
    const { content, velocity, elastic } = this;
    const x = glide({ position: content.x, velocity: velocity.x }, this.spanX(), elastic, seconds);
    const y = glide({ position: content.y, velocity: velocity.y }, this.spanY(), elastic, seconds);
    this.velocity = { x: x.velocity, y: y.velocity };
    const before = this.velocity;
    this.place(x.position, y.position);
    const rests = inside(this.spanX(), content.x) === content.x && inside(this.spanY(), content.y) === content.y;
    return rests && x.velocity === 0 && y.velocity === 0 && this.velocity === before;
  }
}

/** Undoes the pull beyond an end, so that a finger can take over pulled content. */
function unpulled(span: Span, place: number) {
  const end = inside(span, place);
  return end + (place - end) / PULL;
}
