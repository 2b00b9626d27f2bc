import { Component, host, type Node, type Point, type Touch } from '../engine';

/** `touches` are the fingers on the target, by their id. */
export type GestureEvent =
  | { type: 'TOUCH_BEGAN' | 'TOUCH_MOVED' | 'TOUCH_ENDED' | 'CLICK'; data: Touch }
  /** Clicks in quick succession. */
  | { type: 'QUICK_CLICK'; data: { times: number } }
  /** `dp`: the way since the last of these. */
  | { type: 'DRAG'; data: { dp: Point; touches: ReadonlyMap<number, Touch> } }
  /** `zoom`: how many times as far apart the fingers are as at the last of these. */
  | { type: 'PINCH'; data: { zoom: number; touches: ReadonlyMap<number, Touch> } }
  /** No finger is left. */
  | { type: 'TOUCH_FINISHED' };

/** Units that a finger moves before it drags. */
const dragMinDis = 30;

/**
 * Reads clicks, drags and pinches from the fingers on a node, and emits each as "gesture" with a `GestureEvent`.
 * In layouts: `add={{ Gesture: {}, ...handlers({ gesture: 'onGestureEvent' }) }}`.
 */
export class Gesture extends Component {
  override copied = ['target', 'clickMaxInterval'];
  /** Where the fingers are watched; the own node unless given. */
  target: Node | null = null;
  /** Milliseconds between two quick clicks, at most. */
  clickMaxInterval = 300;
  private readonly touches = new Map<number, Touch>();
  private dragging = false;
  /** How far the drag has been told. */
  private startP: Point = { x: 0, y: 0 };
  /** Between two fingers, as it was told. */
  private startDistance = 0;
  private curClickTimes = 0;
  private lastClickTime = Number.NEGATIVE_INFINITY;

  override onEnable() {
    const target = this.target ?? this.node;
    target.on('capturestart', this.onStart, this);
    target.on('capturemove', this.onMove, this);
    target.on('captureend', this.onEnd, this);
    target.on('touchcancel', this.onCancel, this);
  }

  override onDisable() {
    (this.target ?? this.node).offCtx(this);
    this.touches.clear();
    this.dragging = false;
  }

  private tell(event: GestureEvent) {
    this.node.emit('gesture', event);
  }

  private onStart(touch: Touch) {
    this.touches.set(touch.id, touch);
    if (this.touches.size === 1) this.startP = { x: touch.x, y: touch.y };
    else this.startDistance = this.distance();
    this.tell({ type: 'TOUCH_BEGAN', data: touch });
  }

  private onMove(touch: Touch) {
    if (!this.touches.has(touch.id)) return;
    this.tell({ type: 'TOUCH_MOVED', data: touch });
    // However many fingers move within a frame, they make one step.
    this.scheduleOnce(this.tellMoves);
  }

  private readonly tellMoves = () => {
    this.unschedule(this.tellMoves);
    if (this.touches.size === 1) this.drag([...this.touches.values()][0]);
    if (this.touches.size === 2) this.pinch();
  };

  private drag(touch: Touch) {
    if (!this.dragging && touch.distance < dragMinDis) return;
    this.dragging = true;
    this.claim();
    const dp = { x: touch.x - this.startP.x, y: touch.y - this.startP.y };
    this.startP = { x: touch.x, y: touch.y };
    if (dp.x !== 0 || dp.y !== 0) this.tell({ type: 'DRAG', data: { dp, touches: this.touches } });
  }

  private pinch() {
    this.claim();
    const distance = this.distance();
    const zoom = distance / this.startDistance;
    this.startDistance = distance;
    if (zoom > 0 && zoom !== 1 && Number.isFinite(zoom))
      this.tell({ type: 'PINCH', data: { zoom, touches: this.touches } });
  }

  /** Buttons under the fingers let go of them. */
  private claim() {
    for (const touch of this.touches.values()) touch.claim(this.target ?? this.node);
  }

  private distance() {
    const [a, b] = this.touches.values();
    return Math.hypot(a.x - b.x, a.y - b.y);
  }

  private onEnd(touch: Touch) {
    if (this.touches.has(touch.id)) this.tellMoves();
    const isAlone = this.touches.size === 1 && this.touches.has(touch.id);
    if (isAlone && !this.dragging) this.click(touch);
    this.finish(touch);
  }

  private onCancel(touch: Touch) {
    this.finish(touch);
  }

  private click(touch: Touch) {
    this.tell({ type: 'CLICK', data: touch });
    const now = host.uptime();
    this.curClickTimes = now - this.lastClickTime < this.clickMaxInterval ? this.curClickTimes + 1 : 1;
    this.lastClickTime = now;
    if (this.curClickTimes > 1) this.tell({ type: 'QUICK_CLICK', data: { times: this.curClickTimes } });
  }

  /** The first finger that lifts ends the gesture; what others still do counts no more. */
  private finish(touch: Touch) {
    this.touches.clear();
    this.dragging = false;
    this.tell({ type: 'TOUCH_ENDED', data: touch });
    this.tell({ type: 'TOUCH_FINISHED' });
  }
}
