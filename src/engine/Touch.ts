import type { Node } from './Node';
import { guarded } from './report';

/**
 * One finger from touching down to lifting off; places in world units.
 * A node hears of it as "touchstart", "touchmove", "touchend" and "touchcancel"; who must know before the nodes
 * inside it listens to "capturestart", "capturemove" and "captureend".
 */
export class Touch {
  readonly startX: number;
  readonly startY: number;
  /** Movement since the last event. */
  deltaX = 0;
  deltaY = 0;
  /** The node that took the touch. */
  target!: Node;
  /** The node that hears of it right now: the target or one of its parents. */
  current!: Node;
  /** Who takes part: the target, then those above it, as they stood when the finger came down. */
  path: Node[] = [];
  stopped = false;

  constructor(
    readonly id: number,
    public x: number,
    public y: number,
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Nobody else hears of this event. */
  stop() {
    this.stopped = true;
  }

  /** From now on the touch is this node's alone; the others get "touchcancel". A scroll view takes a drag so. */
  claim(node: Node) {
    if (this.path.length === 1 && this.path[0] === node) return;
    const others = this.path.filter((member) => member !== node);
    this.path = [node];
    for (const other of others) guarded(() => other.emit('touchcancel', this));
  }

  /** How far the finger is from where it came down. */
  get distance() {
    return Math.hypot(this.x - this.startX, this.y - this.startY);
  }
}
