import { Container, Sprite as PixiSprite } from 'pixi.js';
import { findPicture } from './pictureSource';
import { type MarkedRun, type PictureMark, pictureSize, readRichText } from './richTextMarkup';
import type { SpriteFrame } from './SpriteFrame';
import { TextView } from './TextView';
import { type Align, isTextPiece, layoutText, offset, type PictureRun, type Run, type TextPiece } from './textLayout';
import { withLook } from './withLook';

interface ShownPicture extends PictureRun {
  frame: SpriteFrame;
}

/** A text in several styles, with pictures in it; `readRichText` says how it is marked. The node takes its size. */
export class RichText extends withLook(
  {
    fontSize: 24,
    /** 0 follows the largest letters of a line. */
    lineHeight: 0,
    color: '#ffffff',
    /** Longer lines are broken; 0 breaks none. */
    maxWidth: 0,
    /** The node doesn't get lower than this; `verticalAlign` places a shorter text in it. */
    minHeight: 0,
    align: 'left' as Align,
    verticalAlign: 'top' as 'top' | 'center' | 'bottom',
    /** Pictures that the text names; others are looked up like those of sprites. */
    pictures: {} as Readonly<Record<string, SpriteFrame>>,
  },
  'string',
) {
  private _string = '';
  /** Pictures found by name; null while one is looked for or when there is none. */
  private readonly found = new Map<string, SpriteFrame | null>();
  private texts: TextView | undefined;
  private readonly icons = new Container();

  override onMade() {
    this.texts = new TextView();
    this.node.addSkin(this.texts);
    this.node.addSkin(this.icons);
    this.refresh();
  }

  override onEnable() {
    this.texts!.wake();
    this.icons.visible = true;
  }

  override onDisable() {
    this.texts!.rest();
    this.icons.visible = false;
  }

  get string() {
    return this._string;
  }

  set string(value: string) {
    const text = String(value ?? '');
    if (text === this._string) return;
    this._string = text;
    this.refresh();
  }

  /** What the player reads, without the marks. */
  get text() {
    return this.read()
      .map((run) => ('text' in run ? run.text : ''))
      .join('');
  }

  private read() {
    const { fontSize, color } = this.look;
    return readRichText(this._string, { fontSize, color, bold: false, outlineColor: '#000000', outlineWidth: 0 });
  }

  protected override refresh() {
    if (!this.texts) return;
    const { node } = this;
    const { maxWidth, minHeight, lineHeight, align, verticalAlign } = this.look;
    const runs = this.read().map((run) => this.toRun(run));
    const block = layoutText(runs, { maxWidth, lineHeight, align });
    node.setSize(Math.ceil(block.width), Math.max(minHeight, block.height));
    const left = -node.anchorX * node.width;
    const top = offset(verticalAlign, node.height - block.height) - (1 - node.anchorY) * node.height;
    const texts: TextPiece[] = [];
    for (const icon of [...this.icons.children]) icon.destroy();
    for (const piece of block.pieces) {
      piece.x += left;
      piece.y += top;
      if (isTextPiece(piece)) texts.push(piece);
      else if ('frame' in piece.run) this.addIcon(piece.run as ShownPicture, piece.x, piece.y);
    }
    this.texts.show(texts);
  }

  private addIcon({ frame, width, height }: ShownPicture, x: number, y: number) {
    const icon = new PixiSprite({ texture: frame.texture, anchor: { x: 0, y: 1 }, position: { x, y } });
    icon.setSize(width, height);
    this.icons.addChild(icon);
  }

  private toRun(run: MarkedRun): Run {
    if ('text' in run) return run;
    if ('gap' in run) return { width: run.gap, height: 0, offsetX: 0, offsetY: 0 };
    return this.toPicture(run);
  }

  private toPicture(mark: PictureMark): PictureRun {
    const { src, offsetX, offsetY } = mark;
    const frame = this.look.pictures[src] ?? this.find(src);
    const shape = frame ? frame.width / frame.height : 1;
    const picture = { ...pictureSize(mark, shape, this.look.fontSize), offsetX, offsetY };
    return frame ? ({ ...picture, frame } as PictureRun) : picture;
  }

  private find(name: string) {
    if (!this.found.has(name)) {
      this.found.set(name, null);
      const found = findPicture(name, '');
      if (found instanceof Promise) found.then((frame) => this.take(name, frame));
      else this.found.set(name, found);
    }
    return this.found.get(name) ?? null;
  }

  private take(name: string, frame: SpriteFrame | null) {
    this.found.set(name, frame);
    if (frame && this.isValid) this.refresh();
  }
}
