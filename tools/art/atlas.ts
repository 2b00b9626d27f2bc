import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
// The package names its older module format as its entry, which nobody can load.
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';

/** Largest side of a page; every phone's graphics chip takes it. */
const PAGE_SIZE = 2048;
/** Pixels between pictures. */
const GAP = 3;
/** Pictures with more pixels than this get a page of their own, so that a page is never mostly air. */
const OWN_PAGE = 900 * 900;

/** A rectangle as the packer wants it. */
interface Packed {
  x: number;
  y: number;
  width: number;
  height: number;
  picture: number;
  [more: string]: any;
}

export interface Place {
  page: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Packs PNG pictures into few pages; those that name the same page lie together. Returns the pages, and each picture's
 * place in order.
 */
export async function pack(pictures: { png: Buffer; page: string }[]): Promise<{ pages: Canvas[]; places: Place[] }> {
  const images = await Promise.all(pictures.map(({ png }) => loadImage(png)));
  const places: Place[] = [];
  const pages: { width: number; height: number; on: number[] }[] = [];
  const together = new Map<string, Packed[]>();
  for (const [i, { width, height }] of images.entries()) {
    if (width > PAGE_SIZE || height > PAGE_SIZE)
      throw new Error(`a picture of ${width} × ${height} pixels fits on no page`);
    if (width * height > OWN_PAGE) {
      places[i] = { page: pages.length, x: 0, y: 0, width, height };
      pages.push({ width, height, on: [i] });
      continue;
    }
    const { page } = pictures[i];
    together.set(page, [...(together.get(page) ?? []), { x: 0, y: 0, width, height, picture: i }]);
  }
  for (const rectangles of together.values()) {
    const packer = new MaxRectsPacker<Packed>(PAGE_SIZE, PAGE_SIZE, GAP, {
      smart: true,
      pot: false,
      square: false,
      border: 1,
    });
    packer.addArray(rectangles);
    for (const bin of packer.bins) {
      for (const { x, y, width, height, picture } of bin.rects)
        places[picture] = { page: pages.length, x, y, width, height };
      pages.push({ width: bin.width, height: bin.height, on: bin.rects.map((rectangle) => rectangle.picture) });
    }
  }

  const canvases = pages.map(({ width, height, on }) => {
    const canvas = createCanvas(width, height);
    const context = canvas.getContext('2d');
    for (const i of on) drawExtruded(context, images[i], places[i]);
    return canvas;
  });
  return { pages: canvases, places };
}

/** Repeats the outermost pixels once around the picture: scaled pictures blend with what lies beside them. */
function drawExtruded(context: ReturnType<ReturnType<typeof createCanvas>['getContext']>, image: Image, place: Place) {
  const { x, y, width, height } = place;
  context.drawImage(image, x, y);
  context.drawImage(image, 0, 0, width, 1, x, y - 1, width, 1);
  context.drawImage(image, 0, height - 1, width, 1, x, y + height, width, 1);
  context.drawImage(image, 0, 0, 1, height, x - 1, y, 1, height);
  context.drawImage(image, width - 1, 0, 1, height, x + width, y, 1, height);
}
