/*
 * Lays pictures out in a grid on one PNG, each with its name below. `sheet` decodes the exhibits
 * one after another, chooses a size and a zoom for each and leaves the drawing to `drawSliced`,
 * which cuts a picture into nine fields. Sizes and borders are in design units; `drawSliced`
 * converts them to image pixels.
 */
import { createCanvas, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import type { Borders } from './drawing';

/** What the sheet shows of a picture. */
export interface Exhibit {
  name: string;
  png: Buffer;
  /** Design units. */
  width: number;
  height: number;
  /**
   * Top, bottom, left, right, in design units.
   */
  sliced?: Borders;
}

const CELL = 200;
const COLUMNS = 9;
const LABEL = 26;

/** One picture with everything there is, named, for people to look at. Nine-slices are shown stretched. */
export async function sheet(exhibits: Exhibit[]): Promise<Buffer> {
  const rows = Math.ceil(exhibits.length / COLUMNS);
  const canvas = createCanvas(COLUMNS * CELL, rows * (CELL + LABEL));
  const context = canvas.getContext('2d');
  context.fillStyle = '#86b98a';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.textAlign = 'center';
  context.font = '600 15px sans-serif';
  for (const [i, exhibit] of exhibits.entries()) {
    const left = (i % COLUMNS) * CELL;
    const top = Math.floor(i / COLUMNS) * (CELL + LABEL);
    const image = await loadImage(exhibit.png);
    const room = CELL - 16;
    const { sliced } = exhibit;
    const width = exhibit.width * (sliced ? 1.25 : 1);
    // Only square slices grow in height too: 72 × 72 is shown as 90 × 90, but 200 × 80 as 250 ×
    // 80.
    const height = exhibit.height * (sliced && exhibit.height === exhibit.width ? 1.25 : 1);
    // Small pictures grow 1.6 times at most; one 250 wide shrinks to 184 / 250 = 0.736.
    const zoom = Math.min(1.6, room / width, room / height);
    context.save();
    context.translate(left + CELL / 2, top + CELL / 2);
    context.scale(zoom, zoom);
    context.translate(-width / 2, -height / 2);
    drawSliced(context, image, exhibit, 0, 0, width, height);
    context.restore();
    context.fillStyle = '#14301a';
    context.fillText(exhibit.name, left + CELL / 2, top + CELL + 14, CELL - 6);
  }
  return canvas.encode('png');
}

/** Draws a picture stretched to a size, its borders kept. */
export function drawSliced(
  context: SKRSContext2D,
  image: Awaited<ReturnType<typeof loadImage>>,
  { width, height, sliced }: Pick<Exhibit, 'width' | 'height' | 'sliced'>,
  x: number,
  y: number,
  toWidth: number,
  toHeight: number,
) {
  const [top, bottom, left, right] = sliced ?? [0, 0, 0, 0];
  // Image pixels per design unit, taken from the width and used for both directions.
  const zoom = image.width / width;
  // As the client does: borders shrink when there is no room for them.
  const shrink = Math.min(1, toWidth / (left + right || 1), toHeight / (top + bottom || 1));
  // Start and end in the source, then in the target. With side borders of 20 and a target 30 wide,
  // `shrink` is at most 0.75: the sides then take 15 each and the middle is empty.
  const columns = [
    [0, left, 0, left * shrink],
    [left, width - right, left * shrink, toWidth - right * shrink],
    [width - right, width, toWidth - right * shrink, toWidth],
  ];
  const rows = [
    [0, top, 0, top * shrink],
    [top, height - bottom, top * shrink, toHeight - bottom * shrink],
    [height - bottom, height, toHeight - bottom * shrink, toHeight],
  ];
  // Empty fields are skipped, so a picture without borders is drawn once, by its middle field.
  for (const [sx0, sx1, dx0, dx1] of columns)
    for (const [sy0, sy1, dy0, dy1] of rows)
      if (dx1 > dx0 && dy1 > dy0)
        context.drawImage(
          image,
          sx0 * zoom,
          sy0 * zoom,
          Math.max(1, (sx1 - sx0) * zoom),
          Math.max(1, (sy1 - sy0) * zoom),
          x + dx0,
          y + dy0,
          dx1 - dx0,
          dy1 - dy0,
        );
}
