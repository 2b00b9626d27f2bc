import { MathUtil } from '../../app/MathUtil';
import { Label, Sprite, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';
import { EMValueItemId } from '../enums';
import { showPicture } from '../icons/showPicture';
import { getItemRow } from '../itemRows';
import { TokenGoal } from './TokenGoal';

/** Units that a token may be thrown to either side, and upwards. */
const SPREAD = 170;
const LEAST_HEIGHT = 20;
const MOST_HEIGHT = 210;
/** Milliseconds between the first and the last of a handful. */
const MOST_DELAY = 160;
/** Seconds that the shortest way takes, and units that each second more leads on. */
const LEAST_FLIGHT = 0.25;
const FLIGHT_SPEED = 4500;

/** A piece of a reward: it jumps out of where it was won, shows its amount and flies to the item's counter. */
export class UIAniGold extends View.with({ icon: Sprite, lab: Label }) {
  /** Colours of the amount, for gold, for experience and for everything else. */
  fontGold = '#ffe28a';
  fontExp = '#9fe8ff';
  fontFuMoDrop = '#ffffff';

  async initData(game: GameApplication, itemId: number, amount: number) {
    const { icon, resBundle } = getItemRow(game, itemId);
    showPicture(game, this.icon, icon, resBundle);
    this.lab.string = `+${amount}`;
    this.lab.color = this.colorOf(itemId);
    await this.jump();
    const goal = TokenGoal.find(itemId);
    if (goal) await this.flyTo(goal);
    else await this.fade();
    this.node.destroy();
  }

  private colorOf(itemId: number) {
    if (itemId === EMValueItemId.Gold) return this.fontGold;
    return itemId === EMValueItemId.Exp ? this.fontExp : this.fontFuMoDrop;
  }

  private jump() {
    const { node } = this;
    const way = { x: MathUtil.getRandom(-SPREAD, SPREAD), y: MathUtil.getRandom(LEAST_HEIGHT, MOST_HEIGHT) };
    node.setScale(0.4);
    return tween(node)
      .parallel(tween(node).to(0.28, { scale: 1 }, 'backOut'), tween(node).by(0.32, way, 'cubicOut'))
      .by(0.14, { y: -20 }, 'quadIn')
      .delay(MathUtil.getRandom(0, MOST_DELAY) / 1000)
      .start();
  }

  /** In a curve, ever faster; the amount stays behind. */
  private async flyTo(goal: TokenGoal) {
    const { node } = this;
    const from = node.toWorld();
    const to = goal.node.toWorld();
    const { x, y } = node.parent!.toLocal(to.x, to.y);
    const seconds = LEAST_FLIGHT + Math.hypot(to.x - from.x, to.y - from.y) / FLIGHT_SPEED;
    tween(this.lab.node).to(0.12, { opacity: 0 }).start();
    const arrives = await tween(node)
      .parallel(
        tween(node).to(seconds, { x }, 'sineOut'),
        tween(node).to(seconds, { y }, 'quadIn'),
        tween(node).to(seconds, { scale: 0.6 }, 'quadIn'),
      )
      .start();
    if (arrives && goal.isValid) goal.take();
  }

  private fade() {
    const { node } = this;
    return tween(node)
      .parallel(tween(node).by(0.3, { y: 50 }), tween(node).to(0.3, { opacity: 0 }))
      .start();
  }
}
