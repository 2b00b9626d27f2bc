import { host, type Node, stage, type Touch, type TouchGuard } from '../engine';
import { Panel } from './Panel';
import { Sight } from './Sight';

/** Ms for which what has opened by itself can't be pressed: nobody has read it yet. */
const READING_TIME = 400;
/**
 * Two taps within so many ms, and so many units of each other, are one double tap. So is a tap so soon after a panel can
 * be seen: on a slow phone that takes a while.
 */
const DOUBLE_TIME = 350;
const DOUBLE_WAY = 60;
/** Units that a finger moves at most while it taps. */
const TAP_WAY = 12;

/** Keeps fingers from what they can't have meant. */
export class PanelTouches implements TouchGuard {
  private readonly readableAt = new WeakMap<Panel, number>();
  private readonly seen = new WeakMap<Touch, Sight>();
  private last: { touch: Touch; at: number; seen: Sight; panel: Panel | null } | null = null;
  /** When the latest panel was drawn first. */
  private drawnAt = 0;

  /** `masked`: the panel that the mask lies under now. */
  constructor(
    private readonly onTouch: () => void,
    private readonly masked: () => Panel | undefined,
  ) {}

  /** `byItself`: nobody has asked for this panel. */
  onOpened(panel: Panel, byItself: boolean) {
    const note = () => {
      this.drawnAt = host.uptime();
      if (byItself) this.readableAt.set(panel, this.drawnAt + READING_TIME);
    };
    note();
    stage.once('frame', note);
  }

  accepts(touch: Touch) {
    const panel = this.meantPanel(touch.path[0]);
    const now = host.uptime();
    if (panel && now < (this.readableAt.get(panel) ?? 0)) return false;
    const { last } = this;
    if (!last || now - Math.max(last.at, this.drawnAt) >= DOUBLE_TIME) return true;
    const { startX, startY, distance } = last.touch;
    // Who scrolls on with quick strokes, or stops what he has flung, taps nothing twice.
    if (distance > TAP_WAY || Math.hypot(touch.x - startX, touch.y - startY) > DOUBLE_WAY) return true;
    // The second tap of a double tap means what the first one has touched: not what has opened there, lay below it,
    // took its place or moved up. A tap on the mask means the panel above it.
    const { node, isAlike } = last.seen;
    return stage.touches.takers(startX, startY)[0] === node && isAlike && this.meantPanel(node) === last.panel;
  }

  private meantPanel(node: Node) {
    return panelOf(node) ?? this.masked() ?? null;
  }

  onStart(touch: Touch) {
    const seen = new Sight(touch.path[0]);
    this.seen.set(touch, seen);
    this.last = { touch, at: host.uptime(), seen, panel: this.meantPanel(seen.node) };
    this.onTouch();
  }

  isMeant(touch: Touch) {
    return this.seen.get(touch)?.isSame !== false;
  }
}

const panelOf = (node: Node) => node.getComponentInParents(Panel) ?? null;
