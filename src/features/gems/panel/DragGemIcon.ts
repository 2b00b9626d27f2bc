import { shallowRef } from '@vue/reactivity';
import { type Node, type Point, stopTweens, type Touch, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { GemIcon } from '../../../items/icons/GemIcon';
import { View } from '../../../ui/View';

/** A shorter way, both across and up, is a tap. */
const TAP = 10;
/** Seconds in which it grows to its size, and from which part of it. */
const GROWTH = 0.05;
const SMALL = 0.51;
/** How high a gem floats above the finger that lays it, by its rows. */
const LIFTS = [0, 114, 138, 162];

/** Where a gem was let go, in world units. */
export interface GemDrop {
  gem: GDItem;
  /** The middle of the gem. */
  place: Point;
  /** The middle of the upper left cell of its shape. */
  corner: Point;
  isTap: boolean;
}

interface Held {
  gem: GDItem;
  touch: Touch;
  /** From the finger to the middle of the gem. */
  offset: Point;
  drop(drop: GemDrop): void;
}

/** The gem that a finger holds, above everything else. One at a time: further fingers take nothing. */
export class DragGemIcon extends View.with({ gemIcon: GemIcon }) {
  private held: Held | null = null;
  /** Where the held gem would be let go now; null while none is held. */
  readonly aim = shallowRef<GemDrop | null>(null);
  private game!: GameApplication;

  /** `ground` hears of all fingers that came down on it, also when what they touched is gone. */
  setData(game: GameApplication, ground: Node) {
    this.game = game;
    this.node.active = false;
    ground.on('touchmove', this.onTouchMove, this);
    ground.on('touchend', this.onTouchEnd, this);
    ground.on('touchcancel', this.onTouchEnd, this);
  }

  /** Shows the gem under the finger, or above it where it shall be laid exactly. */
  take(gem: GDItem, touch: Touch, isLifted: boolean, drop: Held['drop']) {
    if (!this.begin({ gem, touch, offset: { x: 0, y: 0 }, drop })) return;
    if (isLifted) this.held!.offset.y = LIFTS[this.gemIcon.rows] ?? 0;
    this.moveTo(touch);
    this.node.setScale(SMALL);
    tween(this.node).to(GROWTH, { scaleX: 1, scaleY: 1 }).start();
  }

  /** Takes a gem from where it lies, without a jump. `corner` is the middle of its upper left cell, in world units. */
  takeFrom(corner: Point, gem: GDItem, touch: Touch, drop: Held['drop']) {
    if (!this.begin({ gem, touch, offset: { x: 0, y: 0 }, drop })) return;
    const lies = this.toParent(corner);
    const finger = this.toParent(touch);
    const { x, y } = this.gemIcon.placeOf({ x: 0, y: 0 });
    this.held!.offset = { x: lies.x - x - finger.x, y: lies.y - y - finger.y };
    this.moveTo(touch);
  }

  /** The gem goes back to where it came from. */
  cancel() {
    this.held = null;
    this.aim.value = null;
    this.node.active = false;
    this.game.gemstoneManager.heldGem.value = null;
  }

  private begin(held: Held) {
    if (this.held) return false;
    this.held = held;
    stopTweens(this.node);
    this.node.setScale(1);
    this.gemIcon.setData(held.gem.gemInfo!);
    this.node.active = true;
    this.game.gemstoneManager.heldGem.value = held.gem;
    return true;
  }

  private toParent({ x, y }: Point) {
    return this.node.parent!.toLocal(x, y);
  }

  private moveTo(touch: Touch) {
    const { x, y } = this.toParent(touch);
    const { offset } = this.held!;
    this.node.setPosition(x + offset.x, y + offset.y);
  }

  private onTouchMove(touch: Touch) {
    if (this.held?.touch.id !== touch.id) return;
    this.moveTo(touch);
    this.aim.value = this.dropAt(touch);
  }

  private dropAt(touch: Touch): GemDrop {
    const { gemIcon, held, node } = this;
    const corner = gemIcon.placeOf({ x: 0, y: 0 });
    const isTap = Math.abs(touch.x - touch.startX) <= TAP && Math.abs(touch.y - touch.startY) <= TAP;
    return {
      gem: held!.gem,
      place: node.toWorld(),
      corner: gemIcon.node.toWorld(corner.x, corner.y),
      isTap,
    };
  }

  /** Also when the system takes the finger away: the gem falls where it is. */
  private onTouchEnd(touch: Touch) {
    const { held } = this;
    if (held?.touch.id !== touch.id) return;
    stopTweens(this.node);
    this.node.setScale(1);
    this.moveTo(touch);
    const drop = this.dropAt(touch);
    this.cancel();
    held.drop(drop);
  }
}
