import { CanvasSource, DOMAdapter, type ICanvas, Rectangle, Texture } from 'pixi.js';
import { type AtlasPage, pageOf } from './AtlasPage';
import type { FrameInfo } from './bundleFormat';
import { host } from './host';

/** Borders that keep their size when a picture is stretched, in units. */
export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** A picture: a part of an atlas page, or a picture of its own. */
export class SpriteFrame {
  /** Null stretches the whole picture. */
  insets: Insets | null = null;
  private grayTexture: Texture | undefined;

  constructor(
    readonly name: string,
    /** Its size is the picture's in units. */
    readonly texture: Texture,
  ) {}

  static of(name: string, source: AtlasPage, { x, y, width, height, scale = 1, sliced }: FrameInfo) {
    const texture = new Texture({
      source,
      frame: new Rectangle(x, y, width, height),
      orig: new Rectangle(0, 0, width / scale, height / scale),
    });
    const frame = new SpriteFrame(name, texture);
    if (sliced) frame.insets = { top: sliced[0], bottom: sliced[1], left: sliced[2], right: sliced[3] };
    return frame;
  }

  /** It has never been here, and may still come. */
  get isNew() {
    return pageOf(this.texture)?.isKnown === false;
  }

  get width() {
    return this.texture.width;
  }

  get height() {
    return this.texture.height;
  }

  /** Resolves when it can be drawn. Until then it has its size, and nothing on it. */
  async load() {
    await pageOf(this.texture)?.load();
  }

  /** The picture without its colours. Drawn once; a filter would cost in every frame. */
  get gray() {
    this.grayTexture ??= withoutColors(this.texture);
    return this.grayTexture;
  }
}

function withoutColors(texture: Texture) {
  if (!host.loadPicture) return texture;
  const { width, height } = texture.frame;
  const canvas = DOMAdapter.get().createCanvas(width, height);
  const gray = new Texture({ source: new CanvasSource({ resource: canvas }) });
  if (texture.source.resource) drawGray(texture, canvas);
  else {
    pageOf(texture)?.loadResource();
    texture.source.once('update', () => {
      drawGray(texture, canvas);
      gray.source.update();
    });
  }
  return new Texture({ source: gray.source, orig: texture.orig });
}

function drawGray({ source, frame }: Texture, canvas: ICanvas) {
  const picture = source.resource;
  const { x, y, width, height } = frame;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  const draw = () => context.drawImage(picture, x, y, width, height, 0, 0, width, height);
  draw();
  context.globalCompositeOperation = 'saturation';
  context.fillStyle = '#000000';
  context.fillRect(0, 0, width, height);
  // The fill also covered what is transparent.
  context.globalCompositeOperation = 'destination-in';
  draw();
}
