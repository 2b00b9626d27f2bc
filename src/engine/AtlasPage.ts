import { ExtensionType, extensions, glUploadImageResource, TextureSource } from 'pixi.js';
import type { PageInfo } from './bundleFormat';
import { host } from './host';

/** Milliseconds until a page that didn't come is asked for again. */
const AGAIN = 3000;
const UPLOADER = 'page';

const listeners = new Set<() => void>();
/** Attempts to fetch a page. */
const attempts = new Set<Promise<unknown>>();
/** Pages whose picture is in memory since then, because nobody has seen it yet. */
const arrived = new Map<AtlasPage, number>();
const pages = new WeakMap<TextureSource, AtlasPage>();

/** Calls back when a page has arrived: what stands still looks different then. */
export function onPageArrived(run: () => void) {
  listeners.add(run);
}

/** Gives back the memory of pictures that nobody has seen for so many ms. They come again when somebody sees them. */
export function freePages(age = 0) {
  for (const [page, since] of arrived) if (host.uptime() - since >= age) page.free();
}

/** For whoever draws with a page by himself: its source has a resource at the next "update", for that moment. */
export const fetchPage = (source: TextureSource) => void pages.get(source)?.loadAgain();

/** Resolves once the pictures on this source can be seen. */
export const arrival = (source: TextureSource) => pages.get(source)?.arrive();

/** Whether the pictures on this source have never been here, and may still come. */
export const isNew = (source: TextureSource) => pages.get(source)?.isKnown === false;

/** Resolves once no page is on its way. One that is missing rests before the next attempt, and holds up no other. */
export async function lineIsFree() {
  while (attempts.size > 0) await Promise.race([...attempts]);
}

/** Whether the pictures on this source are still on their way. */
export const isComing = (source: TextureSource) => pages.get(source)?.isComing ?? false;

/** A page of an atlas. Its pictures have their sizes at once, and nothing on them until it has arrived. */
export class AtlasPage {
  readonly source: TextureSource;
  private loading: Promise<void> | undefined;
  isComing = false;
  /** It has come, or is missing: nobody needs to wait for it. */
  isKnown = !host.loadPicture;
  /** The card has a copy. */
  isOnCard = false;

  constructor(
    private readonly url: string,
    { width, height }: PageInfo,
    /** Where the picture's transparency lies, when it has a file of its own. */
    private readonly mask?: string,
  ) {
    this.source = new TextureSource({ width, height, autoGarbageCollect: true });
    this.source.uploadMethodId = UPLOADER;
    this.source.on('unload', () => {
      this.isOnCard = false;
    });
    pages.set(this.source, this);
  }

  /** Fetches it once, and goes on trying: a picture that is missing has no button for another try. */
  load(): Promise<void> {
    // Nobody looks at it where nothing is drawn.
    this.loading ??= host.loadPicture ? this.fetch() : Promise.resolve();
    return this.loading;
  }

  /** Fetches it once more when its memory was given back meanwhile. */
  arrive() {
    return this.isOnCard ? Promise.resolve() : this.loadAgain();
  }

  /** The card's copy is lost, or somebody needs one of his own. */
  loadAgain() {
    if (!this.isComing && !this.source.resource) this.loading = undefined;
    return this.load();
  }

  private async fetch() {
    this.isComing = true;
    for (;;) {
      const attempt = this.tryToFetch();
      attempts.add(attempt);
      const hasCome = await attempt;
      attempts.delete(attempt);
      this.isKnown = true;
      if (hasCome) break;
      await new Promise<void>((resolve) => host.setTimeout(resolve, AGAIN));
    }
    this.isComing = false;
    arrived.set(this, host.uptime());
    this.source.update();
    for (const run of listeners) run();
  }

  /** Gives whether it has come. */
  private async tryToFetch() {
    try {
      this.source.resource = await host.loadPicture!(this.url, this.mask);
      return true;
    } catch (error) {
      console.warn(`No picture ${this.url}:`, error);
      return false;
    }
  }

  /** Gives the picture's memory back. The card has its own copy, or asks for the picture when somebody sees it. */
  free() {
    const { source } = this;
    const { resource } = source;
    arrived.delete(this);
    source.resource = null;
    (resource as ImageBitmap | null)?.close?.();
  }
}

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOADER,
  ref: {
    id: UPLOADER,
    upload(source: TextureSource, glTexture: any, gl: WebGLRenderingContext, version: number) {
      const page = pages.get(source)!;
      page.isOnCard = !!source.resource;
      if (source.resource) {
        glUploadImageResource.upload(source as any, glTexture, gl as any, version);
        // Once all who wait for it have had it.
        queueMicrotask(() => page.free());
        return;
      }
      const { target, internalFormat, format, type } = glTexture;
      gl.texImage2D(target, 0, internalFormat, source.pixelWidth, source.pixelHeight, 0, format, type, null);
      page.loadAgain();
    },
  },
});
