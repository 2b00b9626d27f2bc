import { ClientUtil } from '../../app/ClientUtil';
import { Debuger } from '../../app/Debuger';
import { Component, instantiate, type Node, type Point, Scope } from '../../engine';
import { RedPoint } from './RedPoint';

/** Units from the target's right edge to the middle of the dot; from its upper edge at first, and once it has changed its size. */
const RIGHT = 20;
const TOP = 15;
const TOP_RESIZED = 20;

/**
 * Puts a red dot onto a button while it is lit. Layouts add it to any element:
 * `add={{ RgRedPoint: { checkKey: 'Mail' } }}`.
 */
export class RgRedPoint extends Component {
  override copied = ['checkKey', 'pos', 'target'];
  /** The name of the dot, as its feature declares it. */
  checkKey = '';
  /** Place in the target's space. Without one the dot stays at the upper right corner, whatever size the target takes. */
  pos: Point | null = null;
  /** Carries the dot; the own node unless given. */
  target: Node | null = null;
  private readonly scope = new Scope(this);
  /** Made when it is needed for the first time. */
  private rdDisplay: Promise<RedPoint | null> | null = null;
  private isLit = false;

  override onLoad() {
    const { checkManager } = ClientUtil.game;
    if (!this.checkKey) return;
    if (!checkManager.get(this.checkKey)) Debuger.LogWorning(`no check data, checkKey: ${this.checkKey}`);
    this.scope.follow(
      () => checkManager.isRed(this.checkKey),
      (isLit) => this.onCounterChange(isLit),
    );
  }

  override onDestroy() {
    this.scope.dispose();
  }

  private async onCounterChange(isLit: boolean) {
    this.isLit = isLit;
    if (isLit) this.rdDisplay ??= this.initRdNode();
    const dot = await this.rdDisplay;
    if (dot?.isValid) dot.isShow = this.isLit;
  }

  private async initRdNode() {
    const prefab = await ClientUtil.game.assetsManager.getPrefab('prefabs/item/RedPoint');
    const target = this.target ?? this.node;
    if (!prefab || !target.isValid) return null;
    const dot = target.addChild(instantiate(prefab));
    if (this.pos) dot.setPosition(this.pos.x, this.pos.y);
    else followCorner(dot, target);
    return dot.getComponent(RedPoint);
  }
}

function followCorner(dot: Node, target: Node) {
  const place = (top: number) => {
    const { x, y, width, height } = target.rect;
    dot.setPosition(x + width - RIGHT, y + height - top);
  };
  target.on('sizechanged', () => place(TOP_RESIZED));
  place(TOP);
}
