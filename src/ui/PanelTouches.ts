import { host, type Touch, type TouchGuard } from '../engine';
import { Panel } from './Panel';

/** Ms for which what has opened by itself can't be pressed: nobody has read it yet. */
const READING_TIME = 400;
/** Two taps within so many ms, and so many units of each other, are one double tap. */
const DOUBLE_TIME = 350;
const DOUBLE_WAY = 60;

/** Keeps fingers from panels that they can't have meant. */
export class PanelTouches implements TouchGuard {
  private readonly readableAt = new WeakMap<Panel, number>();
  private last: { x: number; y: number; at: number; panel: Panel | null } | null = null;

  /** Nobody has asked for this panel. */
  onOpenedByItself(panel: Panel) {
    this.readableAt.set(panel, host.now() + READING_TIME);
  }

  accepts(touch: Touch) {
    const panel = panelOf(touch);
    const now = host.now();
    const left = panel ? (this.readableAt.get(panel) ?? 0) - now : 0;
    // After a change of the device's clock it isn't longer.
    if (left > 0 && left <= READING_TIME) return false;
    const { last } = this;
    if (!last?.panel || last.panel.isValid) return true;
    // The second tap of a double tap on a panel that has closed: it goes nowhere.
    const isSoon = Math.abs(now - last.at) < DOUBLE_TIME;
    return !isSoon || Math.hypot(touch.x - last.x, touch.y - last.y) > DOUBLE_WAY;
  }

  onStart(touch: Touch) {
    this.last = { x: touch.x, y: touch.y, at: host.now(), panel: panelOf(touch) };
  }
}

const panelOf = ({ path }: Touch) => path[0]?.getComponentInParents(Panel) ?? null;
