import { createCanvas } from '@napi-rs/canvas';
import { expect, onTestFinished, test } from 'vitest';
import { Bundle } from './Bundle';
import type { Host } from './host';
import { nodeHost } from './nodeHost';

test.each([
  ['one by one', true],
  ['at once', false],
])('pictures are fetched %s', async (_, oneByOne) => {
  let loading = 0;
  let most = 0;
  const phone: Host = nodeHost;
  phone.loadPicture = async () => {
    most = Math.max(most, ++loading);
    await Promise.resolve();
    loading--;
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  const bundle = await Bundle.open(
    '/bundles/resources-atlas',
    async () => {},
    () => undefined,
  );
  await bundle.loadPictures(oneByOne);
  expect(most < bundle.index.pages.length / 4).toBe(oneByOne);
});
