import { type Bone, Spine } from '@esotericsoftware/spine-pixi-v8';
import { Container } from 'pixi.js';
import { bundles } from './Bundles';
import { Component } from './Component';
import { Defer } from './Defer';
import { guarded, reportError } from './report';
import type { SkeletonData } from './skeletonData';

const COPIED = ['bundle', 'skeleton', 'color', 'mix', 'timeScale', 'loop', 'animation'];

/** An animation that was asked for. */
interface Play {
  name: string;
  loop: boolean;
  /** Settles when it has played once, and when it can't or needn't any more. */
  played: Defer;
}

/** A skeletal animation, on one track. It stands still while the node is hidden. */
export class Skeleton extends Component {
  override copied = COPIED;
  /** Called with the name of each event that the animation passes. */
  onEvent: ((name: string) => void) | null = null;
  /** Called with the animation's name each time it has played to its end. */
  onComplete: ((name: string) => void) | null = null;
  /** Whether the layout's animation starts over and over. */
  loop = true;
  /** 1 is the normal speed. */
  timeScale = 1;
  /** Seconds in which one animation turns into the next. */
  mix = 0;
  private _skeleton = '';
  private _bundle = '';
  private _animation = '';
  private _color = '#ffffff';
  private readonly view = new Container();
  private spine: Spine | undefined;
  /** By name. */
  private bones = new Map<string, Bone>();
  /** The data last asked for is on its way; what is played meanwhile starts when it is there. */
  private loading: Promise<SkeletonData | null> | null = null;
  private current: Play | null = null;
  /** What happened during a step; told afterwards, because listeners may change everything. */
  private readonly news: (() => void)[] = [];

  override onMade() {
    this.node.addSkin(this.view);
    this.node.once('destroyed', () => this.stop());
    this.request();
  }

  override onLoad() {
    this.view.visible = this.enabled;
  }

  override onEnable() {
    this.view.visible = true;
  }

  override onDisable() {
    this.view.visible = this.enabled;
  }

  // ---- Data

  /** Path of the data in `bundle`. */
  get skeleton() {
    return this._skeleton;
  }

  set skeleton(path: string) {
    this._skeleton = path;
    this.request();
  }

  get bundle() {
    return this._bundle;
  }

  set bundle(name: string) {
    this._bundle = name;
    this.request();
  }

  get data(): SkeletonData | null {
    return this.spine?.skeleton.data ?? null;
  }

  /** Shows another skeleton at once, or none; it starts with the layout's animation. */
  setData(data: SkeletonData | null) {
    this.loading = null;
    this.stop();
    this.show(data);
  }

  /** Loads a skeleton and shows it, unless another one is asked for meanwhile. False when it can't be had. */
  async load(path: string, bundle: string) {
    const loading = loadData(path, bundle);
    this.loading = loading;
    const data = await loading;
    if (this.loading !== loading || !this.isValid) return false;
    this.loading = null;
    this.show(data);
    return data !== null;
  }

  private request() {
    // A layout names the skeleton before its bundle.
    if (!this.view.parent) return;
    // Without a bundle it is looked for everywhere; what lies nowhere isn't shown.
    const isThere = this._bundle || bundles.homeOf('skeleton', this._skeleton);
    if (this._skeleton && isThere) this.load(this._skeleton, this._bundle);
  }

  private show(data: SkeletonData | null) {
    this.spine?.destroy();
    this.spine = undefined;
    this.bones.clear();
    if (data) {
      this.spine = new Spine({ skeletonData: data, autoUpdate: false });
      this.bones = new Map(this.spine.skeleton.bones.map((bone) => [bone.data.name, bone]));
      this.spine.state.addListener({
        event: (_entry, event) => this.news.push(() => this.onEvent?.(event.data.name)),
        complete: (entry) => this.news.push(() => this.completed(entry.animation?.name ?? '')),
      });
      this.view.addChild(this.spine);
      this.tint();
    }
    if (this.current) this.begin(this.current);
    else if (this._animation) this.play(this._animation, this.loop);
    else this.spine?.update(0);
  }

  // ---- Playing

  /** The layout's animation, played as soon as there is data. */
  get animation() {
    return this._animation;
  }

  set animation(name: string) {
    this._animation = name;
    if (this.spine) this.play(name, this.loop);
  }

  /**
   * Plays an animation in place of the running one. The promise settles when it has played once, and also when
   * another one takes its place, when data or animation are missing, and when the node goes away.
   */
  play(name: string, loop = false): Promise<void> {
    this.stop();
    const play = { name, loop, played: new Defer() };
    if (!this.isValid) play.played.resolve();
    else {
      this.current = play;
      if (!this.loading) this.begin(play);
    }
    return play.played.promise;
  }

  /** Ends the animation and puts the skeleton back into its first pose. */
  clear() {
    this.stop();
    if (!this.spine) return;
    this.spine.state.clearTracks();
    this.spine.skeleton.setupPose();
    this.spine.update(0);
  }

  hasAnimation(name: string) {
    return Boolean(this.data?.findAnimation(name));
  }

  private begin(play: Play) {
    if (!this.spine || !this.hasAnimation(play.name)) {
      this.stop();
      return;
    }
    this.spine.state.data.defaultMix = this.mix;
    this.spine.state.setAnimation(0, play.name, play.loop);
    this.spine.update(0);
  }

  private stop() {
    this.news.length = 0;
    this.current?.played.resolve();
    this.current = null;
  }

  private completed(name: string) {
    const { current } = this;
    current?.played.resolve();
    if (current && !current.loop) this.current = null;
    this.onComplete?.(name);
  }

  override update(seconds: number) {
    if (!this.spine) return;
    this.spine.update(seconds * this.timeScale);
    while (this.news.length > 0) guarded(this.news.shift()!);
  }

  // ---- Look

  /** Multiplied with the pictures; "#rrggbb" or "#rrggbbaa". */
  get color() {
    return this._color;
  }

  set color(value: string) {
    this._color = value;
    this.tint();
  }

  private tint() {
    this.spine?.skeleton.color.setFromString(this._color);
  }

  /** Where a bone is, in the node's space; undefined when there is none of that name. */
  bone(name: string) {
    const pose = this.bones.get(name)?.appliedPose;
    if (!pose) return undefined;
    const mirrored = pose.a * pose.d - pose.b * pose.c > 0;
    return {
      x: pose.worldX,
      y: -pose.worldY,
      angle: -pose.getWorldRotationX(),
      scaleX: pose.getWorldScaleX(),
      scaleY: mirrored ? -pose.getWorldScaleY() : pose.getWorldScaleY(),
    };
  }
}

async function loadData(path: string, bundle: string) {
  try {
    return await (await bundles.load(bundles.homeOf('skeleton', path, bundle) ?? bundle)).load(path, 'skeleton');
  } catch (error) {
    reportError(error, `No skeleton ${path} in ${bundle}:`);
    return null;
  }
}
