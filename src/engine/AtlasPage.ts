import { ExtensionType, extensions, TextureSource } from 'pixi.js';
import type { PageInfo } from './bundleFormat';
import { host } from './host';

/** Milliseconds until a page that didn't come is asked for again. */
const AGAIN = 3000;
/** Takes the place of the renderer's own upload while a page's memory is given back. */
const RELOADER = 'reloader';

const listeners = new Set<() => void>();
/** Pages whose picture is in memory. */
const arrived = new Set<AtlasPage>();
const pages = new WeakMap<TextureSource, AtlasPage>();

/** Calls back when a page has arrived: what stands still looks different then. */
export function onPageArrived(run: () => void) {
  listeners.add(run);
}

/** Gives back the memory of pictures that the graphics card doesn't have. They come again when somebody sees them. */
export function freePages() {
  for (const page of arrived) page.free();
}

/** For whoever draws with a page by himself. */
export const fetchPage = (source: TextureSource) => void pages.get(source)?.load();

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
    pages.set(this.source, this);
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
    arrived.add(this);
    this.source.uploadMethodId = 'image';
    this.source.update();
    for (const run of listeners) run();
  }

  free() {
    const { source } = this;
    if (Object.keys(source._gpuData).length > 0) return;
    arrived.delete(this);
    source.resource = null;
    source.uploadMethodId = RELOADER;
    this.loading = undefined;
  }
}

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: RELOADER,
  ref: {
    id: RELOADER,
    /** Somebody sees the page again. */
    upload(source: TextureSource, { target, internalFormat, format, type }: any, gl: WebGLRenderingContext) {
      gl.texImage2D(target, 0, internalFormat, source.pixelWidth, source.pixelHeight, 0, format, type, null);
      fetchPage(source);
    },
  },
});
