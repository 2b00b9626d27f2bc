import { DOMAdapter, ExtensionType, extensions, Rectangle, Texture, TextureSource } from 'pixi.js';
import { fontOf } from './fonts';
import type { TextPiece } from './textLayout';

/** Pixels of a page. */
const PAGE = 2048;
const HEIGHT = 1024;
/** Heights of shelves are multiples of this, so that freed places fit again. */
const STEP = 8;
/** Pixels around a text that stay clear, so that neighbours don't shine through. */
const MARGIN = 1;
/** Letters reach this far above and below the baseline, as a part of the font's size. */
const ASCENT = 1.05;
const DESCENT = 0.35;

/** A text on a page. All that show the same words in the same look share it. */
export interface TextPicture {
  piece: TextPiece;
  /** Pixels for one unit. */
  scale: number;
  texture: Texture;
  /** From the picture's corner to where the text's baseline starts, in units. */
  originX: number;
  originY: number;
  page: Page;
  x: number;
  y: number;
  width: number;
  height: number;
  users: number;
}

/** A row of texts of the same height, with the places that are free in it. */
interface Shelf {
  y: number;
  height: number;
  gaps: { x: number; width: number }[];
}

/** One texture full of texts. Only what is new in it travels to the graphics card. */
class Page extends TextureSource {
  readonly pictures = new Set<TextPicture>();
  fresh: TextPicture[] = [];
  private shelves: Shelf[] = [];

  constructor() {
    super({ width: PAGE, height: HEIGHT, label: 'texts' });
    this.uploadMethodId = UPLOADER;
  }

  /** Finds a place; undefined when none is free. */
  place(width: number, height: number) {
    const shelfHeight = Math.ceil(height / STEP) * STEP;
    const find = () => this.placeOnShelf(width, (shelf) => shelf.height === shelfHeight);
    const place = find() ?? (this.addShelf(shelfHeight) ? find() : undefined);
    return place ?? this.placeOnShelf(width, (shelf) => shelf.height > shelfHeight);
  }

  private placeOnShelf(width: number, suits: (shelf: Shelf) => boolean) {
    for (const shelf of this.shelves) {
      const gap = suits(shelf) && shelf.gaps.find((free) => free.width >= width);
      if (!gap) continue;
      const { x } = gap;
      gap.x += width;
      gap.width -= width;
      return { x, y: shelf.y };
    }
    return undefined;
  }

  /** Between the others, or below them; false when there is no room. */
  private addShelf(height: number) {
    let y = 0;
    let index = 0;
    while (index < this.shelves.length && this.shelves[index].y - y < height) {
      y = this.shelves[index].y + this.shelves[index].height;
      index += 1;
    }
    if (y + height > HEIGHT) return false;
    this.shelves.splice(index, 0, { y, height, gaps: [{ x: 0, width: PAGE }] });
    return true;
  }

  /** Drops the texts that nobody shows. */
  sweep(drop: (picture: TextPicture) => void) {
    for (const picture of this.pictures) {
      if (picture.users > 0) continue;
      this.pictures.delete(picture);
      drop(picture);
    }
    this.fresh = this.fresh.filter((picture) => picture.users > 0);
    for (const shelf of this.shelves) shelf.gaps = this.gapsOf(shelf);
    this.shelves = this.shelves.filter((shelf) => shelf.gaps[0]?.width !== PAGE);
  }

  private gapsOf(shelf: Shelf) {
    const taken = [...this.pictures].filter((picture) => picture.y === shelf.y).sort((a, b) => a.x - b.x);
    const gaps: Shelf['gaps'] = [];
    let x = 0;
    for (const picture of taken) {
      if (picture.x > x) gaps.push({ x, width: picture.x - x });
      x = picture.x + picture.width;
    }
    if (x < PAGE) gaps.push({ x, width: PAGE - x });
    return gaps;
  }
}

/** Pictures of texts, many to a texture, so that a screen full of labels is drawn at one go. */
class TextAtlas {
  private readonly pages: Page[] = [];
  private readonly pictures = new Map<string, TextPicture>();

  /** The picture of a text; give it back with `release`. */
  take(piece: TextPiece, scale: number): TextPicture {
    const { fontSize, bold, color, outlineColor, outlineWidth } = piece.style;
    const key = `${scale} ${fontSize} ${bold} ${color} ${outlineWidth && outlineColor} ${outlineWidth} ${piece.text}`;
    let picture = this.pictures.get(key);
    if (!picture) {
      picture = this.add(piece, scale);
      this.pictures.set(key, picture);
    }
    picture.users += 1;
    return picture;
  }

  release(picture: TextPicture) {
    picture.users -= 1;
  }

  /** Sends new texts to the graphics card. */
  upload() {
    for (const page of this.pages) if (page.fresh.length > 0) page.update();
  }

  private add(piece: TextPiece, wantedScale: number): TextPicture {
    const { fontSize, outlineWidth } = piece.style;
    // Letters may lean out of their own width.
    const side = outlineWidth + fontSize * 0.1;
    const scale = Math.min(wantedScale, (PAGE - 2 * MARGIN) / (piece.width + 2 * side));
    const width = Math.min(PAGE, Math.ceil((piece.width + 2 * side) * scale) + 2 * MARGIN);
    const height = Math.ceil((fontSize * (ASCENT + DESCENT) + 2 * outlineWidth) * scale) + 2 * MARGIN;
    const { page, x, y } = this.place(width, height);
    const texture = new Texture({
      source: page,
      frame: new Rectangle(x, y, width, height),
      orig: new Rectangle(0, 0, width / scale, height / scale),
    });
    // Whole pixels, so that equal letters look equal.
    const originX = Math.round(side * scale + MARGIN) / scale;
    const originY = Math.round((fontSize * ASCENT + outlineWidth) * scale + MARGIN) / scale;
    const picture = { piece, scale, texture, originX, originY, page, x, y, width, height, users: 0 };
    page.pictures.add(picture);
    page.fresh.push(picture);
    return picture;
  }

  private place(width: number, height: number) {
    return this.findPlace(width, height) ?? this.sweep(width, height) ?? this.openPage(width, height);
  }

  private findPlace(width: number, height: number) {
    for (const page of this.pages) {
      const place = page.place(width, height);
      if (place) return { page, ...place };
    }
    return undefined;
  }

  private sweep(width: number, height: number) {
    for (const page of this.pages) page.sweep((picture) => picture.texture.destroy());
    for (const [key, picture] of this.pictures) if (picture.users === 0) this.pictures.delete(key);
    return this.findPlace(width, height);
  }

  private openPage(width: number, height: number) {
    const page = new Page();
    this.pages.push(page);
    return { page, ...page.place(width, Math.min(height, HEIGHT))! };
  }
}

export const textAtlas = new TextAtlas();

/** Texts that lie side by side on a page and travel to the graphics card together. */
interface Strip {
  x: number;
  y: number;
  width: number;
  height: number;
  pictures: TextPicture[];
}

function toStrips(pictures: Iterable<TextPicture>) {
  const strips: Strip[] = [];
  for (const picture of [...pictures].sort((a, b) => a.y - b.y || a.x - b.x)) {
    const { x, y, width, height } = picture;
    const strip = strips[strips.length - 1];
    if (strip?.y === y && strip.x + strip.width === x) {
      strip.width += width;
      strip.height = Math.max(strip.height, height);
      strip.pictures.push(picture);
    } else strips.push({ x, y, width, height, pictures: [picture] });
  }
  return strips;
}

let easel: CanvasRenderingContext2D | undefined;

/** Draws texts and gives the pixels. */
function paint({ x, width, height, pictures }: Strip) {
  easel ??= DOMAdapter.get()
    .createCanvas(512, 64)
    .getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
  // The first texts are few, and a phone takes long to make a large one.
  if (easel.canvas.width < width) easel.canvas.width = PAGE;
  if (easel.canvas.height < height) easel.canvas.height = Math.max(height, 256);
  easel.clearRect(0, 0, width, height);
  easel.lineJoin = 'round';
  for (const picture of pictures) paintText(easel, picture, picture.x - x);
  return easel.getImageData(0, 0, width, height);
}

function paintText(context: CanvasRenderingContext2D, { piece, scale, originX, originY }: TextPicture, left: number) {
  const { fontSize, bold, color, outlineColor, outlineWidth } = piece.style;
  const x = left + originX * scale;
  const y = originY * scale;
  context.font = fontOf(fontSize * scale, bold);
  if (outlineWidth > 0) {
    context.lineWidth = outlineWidth * 2 * scale;
    context.strokeStyle = outlineColor;
    context.strokeText(piece.text, x, y);
  }
  context.fillStyle = color;
  context.fillText(piece.text, x, y);
}

const UPLOADER = 'texts';

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOADER,
  ref: {
    id: UPLOADER,
    upload(page: Page, glTexture: any, gl: WebGLRenderingContext) {
      const { target, internalFormat, format, type } = glTexture;
      let pictures: Iterable<TextPicture> = page.fresh;
      // A new texture, also after the device took the old one away.
      if (glTexture.width !== PAGE) {
        gl.texImage2D(target, 0, internalFormat, PAGE, HEIGHT, 0, format, type, null);
        glTexture.width = PAGE;
        glTexture.height = HEIGHT;
        pictures = page.pictures;
      }
      for (const strip of toStrips(pictures)) {
        const { width, height, data } = paint(strip);
        gl.texSubImage2D(target, 0, strip.x, strip.y, width, height, format, type, new Uint8Array(data.buffer));
      }
      page.fresh = [];
    },
  },
});
