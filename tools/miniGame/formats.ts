import { deflateRawSync } from 'node:zlib';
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
    const mask = maskOf(canvas);
    return {
      file: [await spread(canvas).encode('jpeg', COLOR_QUALITY), 'jpg'],
      ...(mask && { mask: [await mask.encode('png'), 'png'] }),
    };
  },
  document: (text) => [deflateRawSync(text, { level: 9 }), 'json.bin'],
  loopMargin: 0,
  recordings: ['mp3', 'wav'],
  skeleton: 'skel.bin',
};

/** The picture's transparency alone; nothing when it has none. */
function maskOf(canvas: Canvas) {
  const { width, height } = canvas;
  const mask = createCanvas(width, height);
  const context = mask.getContext('2d');
  context.drawImage(canvas, 0, 0);
  context.globalCompositeOperation = 'source-in';
  context.fillRect(0, 0, width, height);
  const { data } = context.getImageData(0, 0, width, height);
  for (let i = 3; i < data.length; i += 4) if (data[i] < 255) return mask;
  return undefined;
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
