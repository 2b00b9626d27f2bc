import { Color, Mesh, MeshGeometry, NineSliceSprite, Sprite as PixiSprite, Texture } from 'pixi.js';
import { type FillType, fillShape } from './fillShape';
import { findPicture } from './pictureSource';
import type { SpriteFrame } from './SpriteFrame';
import { withLook } from './withLook';

/** A picture that fills its node. */
export class Sprite extends withLook(
  {
    /** False stretches also the borders of a picture that has them. */
    sliced: true,
    /** Multiplied with the picture; "#rrggbb" or "#rrggbbaa". */
    color: '#ffffff',
    gray: false,
    fillType: 'none' as FillType,
    /** Where the shown part starts, 0 to 1: from the left, from the bottom, or in turns counter-clockwise from the right. */
    fillStart: 0,
    /** How much is shown; a negative part goes the other way. */
    fillRange: 1,
    /** raw: the node takes the picture's size. A node without a size does so, too. */
    sizeMode: 'custom' as 'custom' | 'raw',
  },
  'bundle',
  'content',
) {
  private _frame: SpriteFrame | null = null;
  /** The name last asked for; empty when the code has set the frame itself. */
  private _image = '';
  private _bundle = '';
  /** Counts the pictures asked for: only the answer to the last one counts. */
  private requests = 0;
  private view: PixiSprite | NineSliceSprite | Mesh | undefined;

  override onMade() {
    this.view = new PixiSprite({ visible: false });
    this.node.addSkin(this.view);
    this.node.on('sizechanged', this.fit, this);
    if (this._image) this.request();
    this.refresh();
  }

  override onLoad() {
    this.followEnabled();
  }

  override onEnable() {
    this.followEnabled();
  }

  override onDisable() {
    this.followEnabled();
  }

  private followEnabled() {
    this.view!.visible = this._frame !== null && this.enabled;
  }

  // ---- The picture

  get frame() {
    return this._frame;
  }

  set frame(frame: SpriteFrame | null) {
    this.requests += 1;
    this._image = '';
    this.show(frame);
  }

  /** A picture by name, from `bundle`. The old one stays until the new one is there, and when there is none. */
  get image() {
    return this._image;
  }

  set image(name: string) {
    this._image = name;
    if (this.view) this.request();
  }

  get bundle() {
    return this._bundle;
  }

  /** Set it before `image`, or the picture is looked up twice. */
  set bundle(name: string) {
    if (name === this._bundle) return;
    this._bundle = name;
    if (this.view && this._image) this.request();
  }

  /** What a copy shows: the frame, or the name that is still to be found. */
  get content(): SpriteFrame | string | null {
    return this._image || this._frame;
  }

  set content(value: SpriteFrame | string | null) {
    if (typeof value === 'string') this.image = value;
    else this.frame = value;
  }

  /**
   * Shows what is found, unless another picture is asked for meanwhile or the node goes away.
   * Says whether it is shown now.
   */
  async showLater(found: SpriteFrame | null | Promise<SpriteFrame | null>) {
    const request = ++this.requests;
    const frame = found instanceof Promise ? await found : found;
    if (request !== this.requests || !this.isValid || !frame) return false;
    this.show(frame);
    return true;
  }

  private request() {
    if (this._image) this.showLater(findPicture(this._image, this._bundle));
    else this.frame = null;
  }

  private show(frame: SpriteFrame | null) {
    this._frame = frame;
    this.refresh();
  }

  // ---- The look

  protected override refresh() {
    if (!this.view) return;
    const frame = this._frame;
    const { color, gray, sizeMode } = this.look;
    this.followEnabled();
    if (!frame) return;
    const { node } = this;
    if (sizeMode === 'raw' || (node.width === 0 && node.height === 0)) node.setSize(frame.width, frame.height);
    const view = this.viewFor(frame);
    view.texture = gray ? frame.gray : frame.texture;
    if (view instanceof NineSliceSprite && frame.insets) {
      view.leftWidth = frame.insets.left;
      view.rightWidth = frame.insets.right;
      view.topHeight = frame.insets.top;
      view.bottomHeight = frame.insets.bottom;
    }
    const tint = Color.shared.setValue(color);
    view.tint = tint.toNumber();
    view.alpha = tint.alpha;
    this.fit();
  }

  /** The kind of view that this look needs, in the place of the one before. */
  private viewFor(frame: SpriteFrame) {
    const old = this.view!;
    const { fillType, sliced } = this.look;
    const type = fillType !== 'none' ? Mesh : sliced && frame.insets ? NineSliceSprite : PixiSprite;
    if (old instanceof type) return old;
    const view =
      type === Mesh
        ? new Mesh({ geometry: new MeshGeometry({}), texture: Texture.EMPTY })
        : type === NineSliceSprite
          ? new NineSliceSprite({ texture: Texture.EMPTY })
          : new PixiSprite();
    const container = this.node.view;
    const index = container.getChildIndex(old);
    container.removeChildAt(index);
    container.addChildAt(view, index);
    old.destroy();
    this.view = view;
    return view;
  }

  /** Stretches the picture over the node. */
  private fit() {
    const view = this.view!;
    if (!this._frame) return;
    const { width, height, anchorX, anchorY } = this.node;
    view.position.set(-anchorX * width, (anchorY - 1) * height);
    if (view instanceof Mesh) {
      const { fillType, fillStart, fillRange } = this.look;
      const { points, corners } = fillShape(fillType, fillStart, fillRange);
      view.geometry.positions = points.map((value, index) => value * (index % 2 === 0 ? width : height));
      view.geometry.uvs = points;
      view.geometry.indices = corners;
    } else view.setSize(width, height);
  }
}
