import { createCanvas } from '@napi-rs/canvas';
import { expect, onTestFinished, test } from 'vitest';
import { Bundle } from './Bundle';
import type { Host } from './host';
import { nodeHost } from './nodeHost';

test('pictures that are fetched ahead leave the line to what the player waits for', async () => {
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
  await bundle.fetchAhead();
  expect(most).toBeLessThan(bundle.index.pages.length / 4);
});
