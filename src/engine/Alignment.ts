import { Component } from './Component';
import type { Node } from './Node';
import { stage } from './Stage';

/** Keeps its node at distances from its parent's edges or middle, whatever size the parent takes. */
export class Alignment extends Component {
  static override executionOrder = -10000;
  override copied = [
    'top',
    'bottom',
    'left',
    'right',
    'horizontalCenter',
    'verticalCenter',
    'safeArea',
    'belowMenu',
    'besideMenu',
  ];
  /** Both of opposite edges stretch the node. */
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  /** To the right of the middle. */
  horizontalCenter?: number;
  /** Above the middle. */
  verticalCenter?: number;
  /** Edges count from where no notch or rounded corner covers the screen; for children of what fills it. */
  safeArea = false;
  /** The menu button that some hosts lay over the screen's upper right corner is at least this far above the node. */
  belowMenu?: number;
  /** The node moves to the left until it is clear of that button, or ends there if it is stretched. */
  besideMenu = false;
  private parent: Node | null = null;
  private busy = false;

  override onEnable() {
    this.node.on('parentchanged', this.onParentChanged, this);
    this.node.on('sizechanged', this.updateAlignment, this);
    if (this.safeArea || this.besideMenu || this.belowMenu !== undefined)
      stage.on('resize', this.updateAlignment, this);
    this.onParentChanged();
  }

  override onDisable() {
    this.node.offCtx(this);
    this.parent?.offCtx(this);
    stage.offCtx(this);
  }

  private onParentChanged() {
    this.parent?.offCtx(this);
    this.parent = this.node.parent;
    this.parent?.on('sizechanged', this.updateAlignment, this);
    this.updateAlignment();
  }

  /** The near edges of the host's menu button, as the parent counts; out of the way without one. */
  private menu(parent: Node) {
    const { cornerWidth, cornerHeight } = stage.safeArea;
    if (cornerHeight === 0 || !(this.besideMenu || this.belowMenu !== undefined)) {
      return { left: Number.POSITIVE_INFINITY, bottom: Number.POSITIVE_INFINITY };
    }
    const { width, height } = stage.visibleSize;
    const { x, y } = parent.toLocal(width - cornerWidth, height - cornerHeight);
    return { left: x, bottom: y };
  }

  /** Places the node now; it does so by itself when the node's or its parent's size changes. */
  updateAlignment() {
    const { node, parent } = this;
    if (!parent || this.busy) return;
    this.busy = true;
    const { rect } = parent;
    const safe = this.safeArea ? stage.safeArea : { top: 0, bottom: 0, left: 0, right: 0 };
    const left = this.left === undefined ? undefined : rect.x + safe.left + this.left;
    const bottom = this.bottom === undefined ? undefined : rect.y + safe.bottom + this.bottom;
    const menu = this.menu(parent);
    const farthest = this.besideMenu ? menu.left : Number.POSITIVE_INFINITY;
    const right =
      this.right === undefined ? undefined : Math.min(rect.x + rect.width - safe.right - this.right, farthest);
    const highest = this.belowMenu === undefined ? Number.POSITIVE_INFINITY : menu.bottom - this.belowMenu;
    const top = this.top === undefined ? undefined : Math.min(rect.y + rect.height - safe.top - this.top, highest);
    if (left !== undefined && right !== undefined) node.width = Math.max(0, right - left);
    if (bottom !== undefined && top !== undefined) node.height = Math.max(0, top - bottom);
    const x = placeOf(left, right, rect.x + rect.width / 2, this.horizontalCenter, node.width, node.anchorX);
    const y = placeOf(bottom, top, rect.y + rect.height / 2, this.verticalCenter, node.height, node.anchorY);
    node.setPosition(x ?? node.x, y ?? node.y);
    node.y -= Math.max(0, node.y + (1 - node.anchorY) * node.height - highest);
    node.x -= Math.max(0, node.x + (1 - node.anchorX) * node.width - farthest);
    this.busy = false;
  }
}

/** Where the anchor goes, if anything says it. */
function placeOf(
  low: number | undefined,
  high: number | undefined,
  middle: number,
  center: number | undefined,
  size: number,
  anchor: number,
) {
  if (low !== undefined) return low + anchor * size;
  if (high !== undefined) return high - (1 - anchor) * size;
  if (center !== undefined) return middle + center + (anchor - 0.5) * size;
  return undefined;
}
