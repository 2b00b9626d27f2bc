import { type Node, tween } from '../../engine';

const TIME = 0.35;

/** A part of the screen that slides out of sight and back. Its parent keeps its size, so that nothing else moves it. */
export class Fold {
  isFolded = true;
  isMoving = false;
  private readonly open: { x: number; y: number };

  /** `way`: how far it goes, from where the layout has it. */
  constructor(
    private readonly node: Node,
    private readonly way: { x: number; y: number },
  ) {
    this.open = { x: node.x, y: node.y };
  }

  /** At once, without a motion. */
  set(isFolded: boolean) {
    this.isFolded = isFolded;
    const { x, y } = this.goal(isFolded);
    this.node.setPosition(x, y);
  }

  /** Another press on the way does nothing. */
  async play(isFolded: boolean) {
    if (this.isMoving || isFolded === this.isFolded) return;
    // Nothing moves that nobody sees.
    if (!this.node.active) return this.set(isFolded);
    this.isMoving = true;
    this.isFolded = isFolded;
    await tween(this.node)
      .to(TIME, this.goal(isFolded), isFolded ? 'backIn' : 'backOut')
      .start();
    this.isMoving = false;
  }

  private goal(isFolded: boolean) {
    const { x, y } = this.open;
    return isFolded ? { x: x + this.way.x, y: y + this.way.y } : { x, y };
  }
}
