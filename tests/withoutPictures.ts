import { createCanvas } from '@napi-rs/canvas';
import { onTestFinished, vi } from 'vitest';
import { bundles, Defer } from '../src/engine';
import type { Host } from '../src/engine/host';
import { nodeHost } from '../src/engine/nodeHost';

/** Until the test ends, all pictures are on their way, or missing. Whoever plays begins after it. */
export function withoutPictures(why: 'late' | 'missing') {
  const phone: Host = nodeHost;
  const arrival = new Defer<HTMLImageElement>();
  phone.loadPicture = () => (why === 'late' ? arrival.promise : Promise.reject(new Error('404')));
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  bundles.clear();
  onTestFinished(() => {
    // Other tests wait for what is on its way.
    arrival.resolve(createCanvas(2048, 2048) as unknown as HTMLImageElement);
    delete phone.loadPicture;
    bundles.clear();
    warning.mockRestore();
  });
}
