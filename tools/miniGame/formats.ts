import { crc32, deflateRawSync, deflateSync } from 'node:zlib';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Formats } from '../formats';

const COLOR_QUALITY = 85;
/** How much smaller each copy is with which colours spread into what is transparent. */
const SPREADS = [64, 16, 4, 2];

/**
 * What every mini-game host takes: their packages have no webp. Colours are JPEGs, with a mask where something is
 * transparent: that takes a third of a PNG.
 */
export const MINI_GAME_FORMATS: Formats = {
  tool: 'miniGame/formats.ts',
  async page(canvas) {
    const { width, height } = canvas;
    const alpha = alphaOf(canvas);
    return {
      file: [await spread(canvas).encode('jpeg', COLOR_QUALITY), 'jpg'],
      ...(alpha.some((value) => value < 255) && { mask: [toMask(alpha, width, height), 'png'] }),
    };
  },
  document: (text) => [deflateRawSync(text, { level: 9 }), 'json.bin'],
  loopMargin: 0,
  recordings: ['mp3', 'wav'],
  skeleton: 'skel.bin',
};

/** 0 for each pixel where nothing is, up to 255. */
function alphaOf(canvas: Canvas): Uint8Array {
  const { data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  return Uint8Array.from({ length: data.length / 4 }, (_, i) => data[4 * i + 3]);
}

/**
 * A PNG of transparency alone. Its palette has black in all 256 strengths, so that each pixel takes one byte in place of
 * four: that saves a third of the file.
 */
export function toMask(alpha: Uint8Array, width: number, height: number): Buffer {
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 3], 8); // bits for a pixel, and that they name a colour of the palette
  const strengths = Buffer.from(Array.from({ length: 256 }, (_, strength) => strength));
  const rows = Array.from({ length: height }, (_, y) => {
    const row = alpha.subarray(y * width, (y + 1) * width);
    const above = y ? alpha.subarray((y - 1) * width, y * width) : new Uint8Array(width);
    return packRow(row, above);
  });
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', head),
    chunk('PLTE', Buffer.alloc(3 * 256)),
    chunk('tRNS', strengths),
    chunk('IDAT', deflateSync(Buffer.concat(rows), { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** A row as it is, as steps from the left, or as steps from above, whichever is the smallest; its kind comes first. */
function packRow(row: Uint8Array, above: Uint8Array): Uint8Array {
  const kinds = [row, row.map((value, x) => value - (row[x - 1] ?? 0)), row.map((value, x) => value - above[x])];
  const sizes = kinds.map((steps) => steps.reduce((sum, step) => sum + Math.min(step, 256 - step), 0));
  const best = sizes.indexOf(Math.min(...sizes));
  return Uint8Array.of(best, ...kinds[best]);
}

function chunk(name: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(name), data]);
  const result = Buffer.alloc(content.length + 8);
  result.writeUInt32BE(data.length, 0);
  result.set(content, 4);
  result.writeUInt32BE(crc32(content), content.length + 4);
  return result;
}

/** Goes on with the colours of edges where nothing is: else the dark around a picture would shine through its rim. */
function spread(canvas: Canvas) {
  const { width, height } = canvas;
  const result = createCanvas(width, height);
  const context = result.getContext('2d');
  for (const part of SPREADS) {
    const small = createCanvas(Math.ceil(width / part), Math.ceil(height / part));
    small.getContext('2d').drawImage(canvas, 0, 0, width / part, height / part);
    // Thin colours become full ones by being painted over themselves.
    for (let coat = 0; coat < 4; coat++) context.drawImage(small, 0, 0, small.width * part, small.height * part);
  }
  context.drawImage(canvas, 0, 0);
  return result;
}
