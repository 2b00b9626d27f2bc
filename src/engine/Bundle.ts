import { AtlasPage, lineIsFree } from './AtlasPage';
import type { BundleIndex, PrefabPack } from './bundleFormat';
import { download } from './download';
import { host } from './host';
import { loadOnce } from './loadOnce';
import type { PrefabNode } from './prefabFormat';
import { SpriteFrame } from './SpriteFrame';
import { readSkeleton, type SkeletonData } from './skeletonData';

/** What a bundle holds. A sound is the address of its file. */
export interface AssetTypes {
  frame: SpriteFrame;
  prefab: PrefabNode;
  json: any;
  skeleton: SkeletonData;
  sound: string;
}

export type AssetType = keyof AssetTypes;

/** What comes with a bundle's layouts: the code of their classes. */
type Code = () => Promise<unknown>;

/** Milliseconds until more is fetched ahead after a page was missing: the line may be broken. */
const PAUSE = 10_000;

/** A published page names the list of files by what they are, so that pages of earlier versions go on finding theirs. */
const INDEX: string | undefined = import.meta.env?.VITE_INDEX;

/**
 * An asset bundle whose index is here. Its pictures are there at once, empty until their page has arrived; the rest comes
 * when it is asked for.
 */
export class Bundle {
  /** Pictures by their own name, wherever they lie; the later of two counts. */
  private readonly framePaths = new Map<string, string>();
  private readonly pages: AtlasPage[];
  private readonly frames = new Map<string, SpriteFrame>();
  /** What there is of each type, by path. */
  private readonly contents: Record<AssetType, object>;
  /** What is loaded, by type and path. */
  private readonly assets = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<any>>();

  private constructor(
    private readonly address: string,
    readonly index: BundleIndex,
    private readonly code: Code,
    private readonly findElsewhere: (picture: string) => SpriteFrame | undefined,
  ) {
    this.pages = index.pages.map(
      (page) => new AtlasPage(`${address}/${page.file}`, page, page.mask && `${address}/${page.mask}`),
    );
    const { frames, json, skeletons, sounds, layouts = [] } = index;
    const prefabs = Object.fromEntries(layouts.map((path) => [path, true]));
    this.contents = { frame: frames, prefab: prefabs, json, skeleton: skeletons, sound: sounds };
    for (const path of Object.keys(frames)) this.framePaths.set(path.split('/').at(-2)!, path);
  }

  /** Opens the bundle that lies at an address. */
  static async open(address: string, code: Code, findElsewhere: (picture: string) => SpriteFrame | undefined) {
    // The other files have new names when they change; an old copy of this one would ask for files that are gone.
    const file = await (INDEX
      ? download(`${address}/${INDEX}`)
      : download(`${address}/index.json`, { cache: 'no-cache' }));
    const index: BundleIndex = await file.json();
    return new Bundle(address, index, code, findElsewhere);
  }

  get name() {
    return this.index.name;
  }

  /** The paths of all assets of a type below a folder, in the bundle's order. */
  list(folder: string, type: AssetType) {
    return Object.keys(this.contents[type]).filter((path) => folder === '' || path.startsWith(`${folder}/`));
  }

  /** Of any type when none is given. */
  has(path: string, type?: AssetType) {
    const tables = type ? [this.contents[type]] : Object.values(this.contents);
    return tables.some((table) => Object.hasOwn(table, path));
  }

  /** An asset that needs no more loading. */
  get<T extends AssetType>(path: string, type: T): AssetTypes[T] | undefined {
    if (type === 'frame' && this.has(path, type)) {
      this.pages[this.index.frames[path].page].fetchAhead();
      return this.frameAt(path) as AssetTypes[T];
    }
    if (type === 'sound' && this.has(path, type)) return `${this.address}/${this.index.sounds[path]}` as AssetTypes[T];
    return this.assets.get(`${type}:${path}`) as AssetTypes[T] | undefined;
  }

  async load<T extends AssetType>(path: string, type: T): Promise<AssetTypes[T]> {
    const ready = this.get(path, type);
    if (ready !== undefined) return ready;
    if (!this.has(path, type)) throw new Error(`Bundle ${this.name} has no ${type} ${path}`);
    if (type === 'prefab') return (await this.loadLayouts())[path] as AssetTypes[T];
    return loadOnce(this.loading, `${type}:${path}`, () => this.fetch(path, type as 'json' | 'skeleton'));
  }

  /** All layouts, with the code that they need. */
  loadLayouts(): Promise<PrefabPack> {
    return loadOnce(this.loading, 'layouts', async () => {
      const { prefabs } = this.index;
      if (!prefabs) return {};
      const [file] = await Promise.all([
        download(`${this.address}/${prefabs}`, { retries: 1, isLasting: true }),
        this.code(),
      ]);
      const layouts: PrefabPack = await file.json();
      for (const [path, prefab] of Object.entries(layouts)) this.assets.set(`prefab:${path}`, prefab);
      return layouts;
    });
  }

  /**
   * Fetches all skeletons and pictures, for whoever will soon need them. `oneByOne` leaves the line to what the player
   * waits for meanwhile.
   */
  async loadPictures(oneByOne = false) {
    // One that is missing keeps nothing else away: whoever shows it asks again, and tells what was wrong.
    const skeletons = Object.keys(this.index.skeletons).map((path) => this.load(path, 'skeleton').catch(() => {}));
    await Promise.all([
      ...skeletons,
      oneByOne ? this.loadInTurn() : Promise.all(this.pages.map((page) => page.fetchAhead())),
    ]);
  }

  private async loadInTurn() {
    for (const page of this.pages) {
      await lineIsFree();
      await page.fetchAhead();
      if (page.isComing) await new Promise<void>((resolve) => host.setTimeout(resolve, PAUSE));
    }
  }

  /** A picture by its own name, for skeletons: they have many, and those that nobody sees don't load. */
  picture(name: string) {
    const path = this.framePaths.get(name);
    return path === undefined ? undefined : this.frameAt(path);
  }

  private frameAt(path: string) {
    const info = this.index.frames[path];
    const frame = this.frames.get(path) ?? SpriteFrame.of(path.split('/').at(-2)!, this.pages[info.page], info);
    this.frames.set(path, frame);
    return frame;
  }

  private async fetch(path: string, type: 'json' | 'skeleton') {
    const file = type === 'json' ? this.index.json[path] : this.index.skeletons[path];
    const content = await download(`${this.address}/${file}`, { retries: 1, isLasting: true });
    const data = /\.skel(\.bin)?$/.test(file) ? new Uint8Array(await content.arrayBuffer()) : await content.json();
    const find = (name: string) => this.picture(name) ?? this.findElsewhere(name);
    const asset = type === 'json' ? data : readSkeleton(data, find);
    this.assets.set(`${type}:${path}`, asset);
    return asset;
  }
}
