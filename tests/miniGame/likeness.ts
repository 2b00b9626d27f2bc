import { createCanvas, loadImage } from '@napi-rs/canvas';

/** Pictures are compared this much smaller: edges of letters and leaves may differ by a pixel. */
const PART = 4;
/** Steps of a colour, of 255, that nobody sees. */
const UNSEEN = 24;

/** How much of two pictures looks the same, from 0 to 1. */
export async function likeness(one: Buffer, other: Buffer) {
  const [a, b] = await Promise.all([one, other].map(shrink));
  if (a.length !== b.length) return 0;
  let same = 0;
  for (let i = 0; i < a.length; i += 4) {
    if ([0, 1, 2].every((color) => Math.abs(a[i + color] - b[i + color]) < UNSEEN)) same += 1;
  }
  return same / (a.length / 4);
}

async function shrink(picture: Buffer) {
  const image = await loadImage(picture);
  const width = Math.round(image.width / PART);
  const height = Math.round(image.height / PART);
  const context = createCanvas(width, height).getContext('2d');
  context.drawImage(image, 0, 0, width, height);
  return context.getImageData(0, 0, width, height).data;
}
