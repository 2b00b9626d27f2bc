import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { toMask } from './formats';

test('a mask has the transparency that was put in', async () => {
  const [width, height] = [64, 16];
  const alpha = Uint8Array.from({ length: width * height }, (_, i) => (i % 3 ? (i * 7) % 256 : i >> 2));
  const context = createCanvas(width, height).getContext('2d');
  context.drawImage(await loadImage(toMask(alpha, width, height)), 0, 0);
  const { data } = context.getImageData(0, 0, width, height);
  expect(alpha.map((_, i) => data[4 * i + 3])).toEqual(alpha);
});
