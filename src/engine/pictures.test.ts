import { createCanvas } from '@napi-rs/canvas';
import { expect, onTestFinished, test } from 'vitest';
import type { Host } from './host';
import { nodeHost } from './nodeHost';
import { loadRemotePicture } from './pictures';

test.each([
  ['a photograph is kept no larger than a phone shows it', [4000, 3000], [1024, 768]],
  ['a small picture stays as it is', [300, 150], [300, 150]],
])('%s', async (_what, [width, height], kept) => {
  const phone: Host = nodeHost;
  phone.loadPicture = async () => createCanvas(width, height) as unknown as HTMLCanvasElement;
  onTestFinished(() => void delete phone.loadPicture);
  const picture = await loadRemotePicture('https://gallery/1.jpg');
  expect([picture.width, picture.height]).toEqual(kept);
});
