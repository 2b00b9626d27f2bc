import { TextureSource } from 'pixi.js';
import type { PageInfo } from './bundleFormat';
import { host } from './host';

/** Milliseconds until a page that didn't come is asked for again. */
const AGAIN = 3000;

const listeners = new Set<() => void>();

/** Calls back when a page has arrived: what stands still looks different then. */
export function onPageArrived(run: () => void) {
  listeners.add(run);
}

/** A page of an atlas. Its pictures have their sizes at once, and nothing on them until it has arrived. */
export class AtlasPage {
  readonly source: TextureSource;
  private loading: Promise<void> | undefined;

  constructor(
    private readonly url: string,
    { width, height }: PageInfo,
    /** Where the picture's transparency lies, when it has a file of its own. */
    private readonly mask?: string,
  ) {
    this.source = new TextureSource({ width, height, autoGarbageCollect: true });
  }

  /** Fetches it once, and goes on trying: a picture that is missing has no button for another try. */
  load(): Promise<void> {
    // Nobody looks at it where nothing is drawn.
    this.loading ??= host.loadPicture ? this.fetch() : Promise.resolve();
    return this.loading;
  }

  private async fetch() {
    for (;;) {
      try {
        this.source.resource = await host.loadPicture!(this.url, this.mask);
        break;
      } catch (error) {
        console.warn(`No picture ${this.url}:`, error);
        await new Promise<void>((resolve) => host.setTimeout(resolve, AGAIN));
      }
    }
    this.source.uploadMethodId = 'image';
    this.source.update();
    for (const run of listeners) run();
  }
}
