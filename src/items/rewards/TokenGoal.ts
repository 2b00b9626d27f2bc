import { ClientUtil } from '../../app/ClientUtil';
import { Component, host, type Tween, tween } from '../../engine';

/** How much larger a counter gets for a moment when a token arrives. */
const SWELL = 1.25;
/** Milliseconds; tokens that arrive together ring as one. */
const RING_PAUSE = 70;

/** In the order in which they were shown. */
const goals = new Set<TokenGoal>();
let rangAt = 0;

/** Stands on a counter: what is won of the item flies there. */
export class TokenGoal extends Component {
  itemId = 0;
  private motion: Tween | null = null;

  /** The counter of an item that the player sees; the newest if there are several. */
  static find(itemId: number) {
    return [...goals].findLast((goal) => goal.itemId === itemId);
  }

  override onEnable() {
    goals.add(this);
  }

  override onDisable() {
    goals.delete(this);
  }

  /** A token has arrived. */
  take() {
    this.motion?.stop();
    this.node.setScale(SWELL);
    this.motion = tween(this.node).to(0.2, { scale: 1 }, 'quadOut');
    this.motion.start();
    if (host.uptime() - rangAt < RING_PAUSE) return;
    rangAt = host.uptime();
    ClientUtil.game.soundManager.palySound('token');
  }
}
