import { Container } from 'pixi.js';
import { arrangeAll } from './arrange';
import { host } from './host';
import { Node } from './Node';
import { Touches } from './Touches';
import { TypedEmitter } from './TypedEmitter';
import { stepTweens } from './tween';
import { updates } from './updates';

/** The design's size; what is visible is never smaller in either direction. */
export const DESIGN = { width: 750, height: 1300 };

/** Seconds; what moves doesn't jump further than this after a pause. */
const LONGEST_FRAME = 1;

/** Which side of the design fits the screen exactly; the other one shows more. */
type FitPolicy = 'width' | 'height';

/** What the player's hand and eye don't reach, in units. */
export interface SafeArea {
  /** From each edge of the screen to what no notch, rounded corner or home bar covers. */
  top: number;
  bottom: number;
  left: number;
  right: number;
  /** The upper right corner belongs to the host's own menu button; 0 without one. */
  cornerWidth: number;
  cornerHeight: number;
}

const ALL_SAFE: SafeArea = { top: 0, bottom: 0, left: 0, right: 0, cornerWidth: 0, cornerHeight: 0 };

/**
 * The running scene: its root, the screen that it fills, and its frames.
 * Emits "resize" after the visible size changed, "step" before each frame and "frame" with its seconds. Hosts emit
 * "lowmemory" on it before they close the game for want of memory.
 */
export class Stage extends TypedEmitter {
  /** As large as the screen; the world's origin is its lower left corner. */
  readonly root = new Node('Canvas');
  /** The renderer's top. */
  readonly view = new Container();
  readonly touches = new Touches(this.root);
  safeArea = ALL_SAFE;
  private policy: FitPolicy = 'width';
  private pixels = { ...DESIGN };
  /** Pixels for one of the screen's own points, in which devices tell their size. */
  pixelRatio = 1;
  /** Milliseconds from the last frame to this one, also when the phone was busy for long. */
  frameTime = 0;
  /** Steps with every second frame of the host only, which saves the battery. */
  skipsFrames = false;

  constructor() {
    super();
    this.view.addChild(this.root.view);
    this.fit();
    this.root.enterTree();
  }

  /** What the screen shows, in units. */
  get visibleSize() {
    return { width: this.root.width, height: this.root.height };
  }

  /** Pixels of the screen for one unit. */
  get scale() {
    return this.view.scale.x;
  }

  setPolicy(policy: FitPolicy) {
    if (policy === this.policy) return;
    this.policy = policy;
    this.fit();
  }

  /** The screen has this many pixels now. */
  resize(width: number, height: number) {
    if (width === this.pixels.width && height === this.pixels.height) return;
    this.pixels = { width, height };
    this.fit();
  }

  setSafeArea(area: Partial<SafeArea>) {
    const next = { ...ALL_SAFE, ...area };
    if (Object.entries(next).every(([side, value]) => this.safeArea[side as keyof SafeArea] === value)) return;
    this.safeArea = next;
    this.emit('resize');
  }

  private fit() {
    const { width, height } = this.pixels;
    const scale = this.policy === 'width' ? width / DESIGN.width : height / DESIGN.height;
    this.view.scale.set(scale);
    this.view.position.set(0, height);
    this.root.setPosition(width / scale / 2, height / scale / 2);
    this.root.setSize(width / scale, height / scale);
    this.emit('resize');
  }

  /** Steps with the host's frames from now on. */
  run() {
    let last = host.uptime();
    let hasStepped = false;
    const frame = () => {
      hasStepped = !(hasStepped && this.skipsFrames);
      if (!hasStepped) {
        host.requestFrame(frame);
        return;
      }
      const now = host.uptime();
      this.frameTime = now - last;
      last = now;
      host.requestFrame(frame);
      this.step(Math.min(this.frameTime / 1000, LONGEST_FRAME));
    };
    host.requestFrame(frame);
  }

  /** One frame: what moves, then layouts, then whoever listens: the picture is drawn there. */
  step(seconds: number) {
    updates.step(seconds);
    stepTweens(seconds);
    arrangeAll();
    this.emit('frame', seconds);
  }
}

/** The scene of this run. */
export const stage = new Stage();
