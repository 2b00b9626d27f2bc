import { ExtensionType, extensions, glUploadImageResource, type Texture, TextureSource } from 'pixi.js';
import type { PageInfo } from './bundleFormat';
import { host } from './host';

/** Milliseconds until a page that didn't come is asked for again. */
const AGAIN = 3000;
const UPLOADER = 'page';

const listeners = new Set<() => void>();
/** Downloads of pages. */
const downloads = new Set<Promise<unknown>>();
/** Pages whose picture is in memory since then, because nobody has seen it yet. */
const arrived = new Map<AtlasPage, number>();

/** Calls back when a page has arrived: what stands still looks different then. */
export function onPageArrived(run: () => void) {
  listeners.add(run);
}

/** Gives back the memory of pictures that nobody has seen for so many ms. They come again when somebody sees them. */
export function freePages(age = 0) {
  for (const [page, since] of arrived) if (host.uptime() - since >= age) page.free();
}

/** Resolves once no page is on its way. */
export async function lineIsFree() {
  while (downloads.size > 0) await Promise.race([...downloads]).catch(() => {});
}

/** A page of an atlas. Its pictures have their sizes at once, and nothing on them until it has arrived. */
export class AtlasPage extends TextureSource {
  private loading: Promise<void> | undefined;
  /** Its pictures are still on their way. */
  isComing = false;
  /** It has come, or is missing: nobody waits for it. */
  isKnown = !host.loadPicture;
  /** The card has a copy. */
  isOnCard = false;

  constructor(
    private readonly url: string,
    { width, height }: PageInfo,
    /** Where the picture's transparency lies, when it has a file of its own. */
    private readonly mask?: string,
  ) {
    super({ width, height, autoGarbageCollect: true });
    this.uploadMethodId = UPLOADER;
    this.on('unload', () => {
      this.isOnCard = false;
    });
  }

  /** Resolves when it can be drawn, for which it may be fetched once more, and also when it is missing. */
  load() {
    return this.isOnCard ? Promise.resolve() : this.loadResource();
  }

  /** Fetches it, unless it has come before: for whoever may need it later. */
  fetchAhead(): Promise<void> {
    // Nobody looks at it where nothing is drawn.
    this.loading ??= host.loadPicture ? this.fetch() : Promise.resolve();
    return this.loading;
  }

  /**
   * The card's copy is lost, or somebody needs one of his own: the page has a resource at its next "update", for that
   * moment.
   */
  loadResource() {
    if (!this.isComing && !this.resource) this.loading = undefined;
    return this.fetchAhead();
  }

  /** Ends when it is missing, and goes on trying: a picture has no button for another try. */
  private async fetch(): Promise<void> {
    this.isComing = true;
    const download = host.loadPicture!(this.url, this.mask);
    downloads.add(download);
    try {
      this.resource = await download;
    } catch (error) {
      console.warn(`No picture ${this.url}:`, error);
      host.setTimeout(() => this.fetch(), AGAIN);
      return;
    } finally {
      downloads.delete(download);
      this.isKnown = true;
    }
    this.isComing = false;
    arrived.set(this, host.uptime());
    this.update();
    for (const run of listeners) run();
  }

  /** Gives the picture's memory back. The card has its own copy, or asks for the picture when somebody sees it. */
  free() {
    const { resource } = this;
    arrived.delete(this);
    // Nobody has seen it: whoever opens a panel with it waits as if it came for the first time.
    if (!this.isOnCard) this.isKnown = false;
    this.resource = null;
    (resource as ImageBitmap | null)?.close?.();
  }
}

/** The page that a picture lies on; none for a picture of its own. */
export const pageOf = ({ source }: Texture) => (source instanceof AtlasPage ? source : undefined);

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOADER,
  ref: {
    id: UPLOADER,
    upload(page: AtlasPage, glTexture: any, gl: WebGLRenderingContext, version: number) {
      page.isOnCard = !!page.resource;
      if (page.resource) {
        glUploadImageResource.upload(page as any, glTexture, gl as any, version);
        // Once all who wait for it have had it.
        queueMicrotask(() => page.free());
        return;
      }
      const { target, internalFormat, format, type } = glTexture;
      gl.texImage2D(target, 0, internalFormat, page.pixelWidth, page.pixelHeight, 0, format, type, null);
      page.loadResource();
    },
  },
});
