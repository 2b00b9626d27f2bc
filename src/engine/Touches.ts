import { contains } from './geometry';
import type { Node } from './Node';
import { guarded } from './report';
import { Touch } from './Touch';

const EVENTS = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'capturestart', 'capturemove', 'captureend'];

/** Decides about fingers before the nodes hear of them. */
export interface TouchGuard {
  /** False: this finger can't have meant what it would touch now. */
  accepts(touch: Touch): boolean;
  /** It touches down. */
  onStart(touch: Touch): void;
  /** It lifts: false when what it has touched shows something else by now. */
  isMeant(touch: Touch): boolean;
}

type Kind = 'start' | 'move' | 'end' | 'cancel';

/** The id of what is no finger. */
const WHEEL = -1;

/** Brings fingers to the nodes that they touch. */
export class Touches {
  private readonly active = new Map<number, Touch>();

  guard: TouchGuard | null = null;

  constructor(private readonly root: Node) {}

  start(id: number, x: number, y: number) {
    this.cancel(id);
    const touch = this.touchAt(id, x, y);
    if (!touch || this.guard?.accepts(touch) === false) return;
    this.guard?.onStart(touch);
    this.active.set(id, touch);
    this.send('start', touch);
  }

  private touchAt(id: number, x: number, y: number) {
    const touch = new Touch(id, x, y);
    touch.path = this.takers(x, y);
    touch.target = touch.path[0];
    return touch.path.length > 0 ? touch : null;
  }

  /** Whether a finger that touches down here now would be heard. */
  accepts(x: number, y: number) {
    const touch = this.touchAt(0, x, y);
    return !touch || this.guard?.accepts(touch) !== false;
  }

  /** Whoever hears of a finger that has come down has gone, and lets it touch what lies below instead. */
  passOn(touch: Touch) {
    touch.path = this.takers(touch.x, touch.y);
    touch.target = touch.path[0];
    if (touch.target) {
      this.guard?.onStart(touch);
      this.send('start', touch);
    }
    touch.stop();
  }

  move(id: number, x: number, y: number) {
    const touch = this.advance(id, x, y);
    if (touch) this.send('move', touch);
  }

  end(id: number, x: number, y: number) {
    const touch = this.advance(id, x, y);
    if (!touch) return;
    this.active.delete(id);
    this.send('end', touch);
  }

  cancel(id: number) {
    const touch = this.active.get(id);
    if (!touch) return;
    this.active.delete(id);
    this.send('cancel', touch);
  }

  cancelAll() {
    for (const id of [...this.active.keys()]) this.cancel(id);
  }

  private advance(id: number, x: number, y: number) {
    const touch = this.active.get(id);
    if (!touch) return undefined;
    touch.deltaX = x - touch.x;
    touch.deltaY = y - touch.y;
    touch.x = x;
    touch.y = y;
    return touch;
  }

  /** The mouse wheel was turned over a point. Nodes hear of it as "wheel", with a touch that carries the movement. */
  wheel(x: number, y: number, deltaX: number, deltaY: number) {
    const touch = new Touch(WHEEL, x, y);
    touch.path = this.takers(x, y);
    touch.deltaX = deltaX;
    touch.deltaY = deltaY;
    this.tell(touch.path, 'wheel', touch);
  }

  private send(kind: Kind, touch: Touch) {
    touch.stopped = false;
    if (kind !== 'cancel') this.tell([...touch.path].reverse(), `capture${kind}`, touch);
    if (!touch.stopped) this.tell(touch.path, `touch${kind}`, touch);
  }

  private tell(nodes: Node[], event: string, touch: Touch) {
    for (const node of nodes) {
      if (!node.isValid || !touch.path.includes(node)) continue;
      touch.current = node;
      guarded(() => node.emit(event, touch));
      if (touch.stopped) return;
    }
  }

  /** The top-most node under the point that listens to touches, its listening parents, and so on below see-through ones. */
  takers(x: number, y: number): Node[] {
    const takers: Node[] = [];
    this.search(this.root, x, y, takers);
    return takers;
  }

  /** True when a node has taken the touch, so that nothing lower gets it. */
  private search(node: Node, x: number, y: number, takers: Node[]): boolean {
    if (!node.active) return false;
    const { x: localX, y: localY } = node.fromParent(x, y);
    const inside = contains(node.rect, localX, localY);
    if (node.clipsTouch && !inside) return false;
    const before = takers.length;
    for (let index = node.children.length - 1; index >= 0; index--) {
      if (!this.search(node.children[index], localX, localY, takers)) continue;
      if (listens(node)) takers.push(node);
      return true;
    }
    if (!listens(node)) return false;
    const touched = inside || takers.length > before;
    if (touched) takers.push(node);
    return touched && !node.touchThrough;
  }
}

/** Whether the node takes touches. */
export const listens = (node: Node) => EVENTS.some((event) => node.listenerCount(event) > 0);
