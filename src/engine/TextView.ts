import { Container, Sprite } from 'pixi.js';
import { type TextPicture, textAtlas } from './TextAtlas';
import type { TextPiece } from './textLayout';

/** Views that are to be drawn but don't show their latest text yet. */
const stale = new Set<TextView>();
const awake = new Set<TextView>();
/** Pixels for one unit; 0 while nothing is drawn. */
let scale = 0;

/** The renderer's side of a text. It is painted when the next picture is drawn, and only while it is shown. */
export class TextView extends Container {
  pieces: readonly TextPiece[] = [];
  private pictures: TextPicture[] = [];

  /** Places count from the node's anchor, y downwards. */
  show(pieces: readonly TextPiece[]) {
    this.pieces = pieces;
    if (awake.has(this)) stale.add(this);
  }

  wake() {
    this.visible = true;
    awake.add(this);
    stale.add(this);
  }

  rest() {
    this.visible = false;
    awake.delete(this);
    stale.delete(this);
    this.release();
  }

  paint() {
    this.release();
    this.pictures = this.pieces.map((piece) => textAtlas.take(piece, scale));
    while (this.children.length > this.pieces.length) this.children[this.children.length - 1].destroy();
    this.pictures.forEach(({ texture, originX, originY }, index) => {
      const sprite = (this.children[index] as Sprite | undefined) ?? this.addChild(new Sprite({ roundPixels: true }));
      const { x, y } = this.pieces[index];
      sprite.texture = texture;
      sprite.position.set(x - originX, y - originY);
    });
  }

  private release() {
    for (const picture of this.pictures) textAtlas.release(picture);
    this.pictures = [];
  }
}

/** Brings all texts on the screen up to date; `pixels` of the screen for one unit. */
export function paintTexts(pixels: number) {
  if (pixels !== scale) {
    scale = pixels;
    for (const view of awake) stale.add(view);
  }
  if (stale.size === 0) return;
  for (const view of stale) view.paint();
  stale.clear();
  textAtlas.upload();
}
