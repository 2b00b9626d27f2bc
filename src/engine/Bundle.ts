import type { TextureSource } from 'pixi.js';
import type { BundleIndex, PrefabPack } from './bundleFormat';
import { download, loadPage } from './pictures';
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

/** A loaded asset bundle. Pictures and layouts are there at once; the rest comes when it is asked for. */
export class Bundle {
  /** Pictures by their own name, wherever they lie; the later of two counts. */
  private readonly framePaths = new Map<string, string>();
  /** What is loaded, by type and path; also what is on its way. */
  private readonly assets = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();

  private constructor(
    private readonly address: string,
    readonly index: BundleIndex,
    private readonly pages: TextureSource[],
    private readonly prefabs: PrefabPack,
  ) {
    for (const path of Object.keys(index.frames)) this.framePaths.set(path.split('/').at(-2)!, path);
  }

  /** Loads the bundle that lies at an address and reports the progress in percent. */
  static async open(address: string, onProgress: (percent: number) => void) {
    // The other files have new names when they change; an old copy of this one would ask for files that are gone.
    const index: BundleIndex = await (await download(`${address}/index.json`, 0, { cache: 'no-cache' })).json();
    const total = 1 + index.pages.length + (index.prefabs ? 1 : 0);
    let done = 0;
    const step = <T>(result: T) => {
      done += 1;
      onProgress((done / total) * 100);
      return result;
    };
    step(index);
    const [prefabs, ...pages] = await Promise.all([
      index.prefabs
        ? download(`${address}/${index.prefabs}`, 1)
            .then((file) => file.json())
            .then(step)
        : {},
      ...index.pages.map((page) => loadPage(`${address}/${page}`).then(step)),
    ]);
    return new Bundle(address, index, pages, prefabs);
  }

  get name() {
    return this.index.name;
  }

  /** The paths of all assets of a type below a folder, in the bundle's order. */
  list(folder: string, type: AssetType) {
    return Object.keys(this.tableOf(type)).filter((path) => folder === '' || path.startsWith(`${folder}/`));
  }

  /** Of any type when none is given. */
  has(path: string, type?: AssetType) {
    const types: AssetType[] = type ? [type] : ['frame', 'prefab', 'json', 'skeleton', 'sound'];
    return types.some((one) => Object.hasOwn(this.tableOf(one), path));
  }

  /** An asset that needs no more loading. */
  get<T extends AssetType>(path: string, type: T): AssetTypes[T] | undefined {
    const key = `${type}:${path}`;
    if (!this.assets.has(key) && this.has(path, type)) {
      if (type === 'frame') this.assets.set(key, this.makeFrame(path));
      if (type === 'prefab') this.assets.set(key, this.prefabs[path]);
      if (type === 'sound') this.assets.set(key, `${this.address}/${this.index.sounds[path]}`);
    }
    return this.assets.get(key) as AssetTypes[T] | undefined;
  }

  async load<T extends AssetType>(path: string, type: T): Promise<AssetTypes[T]> {
    const ready = this.get(path, type);
    if (ready !== undefined) return ready;
    if (!this.has(path, type)) throw new Error(`Bundle ${this.name} has no ${type} ${path}`);
    const key = `${type}:${path}`;
    let loading = this.loading.get(key) as Promise<AssetTypes[T]> | undefined;
    if (!loading) {
      loading = this.fetch(path, type as 'json' | 'skeleton') as Promise<AssetTypes[T]>;
      this.loading.set(key, loading);
      loading.finally(() => this.loading.delete(key)).catch(() => {});
    }
    return loading;
  }

  /** A picture by its own name. */
  picture(name: string) {
    const path = this.framePaths.get(name);
    return path === undefined ? undefined : this.get(path, 'frame');
  }

  private tableOf(type: AssetType): object {
    if (type === 'prefab') return this.prefabs;
    return {
      frame: this.index.frames,
      json: this.index.json,
      skeleton: this.index.skeletons,
      sound: this.index.sounds,
    }[type];
  }

  private makeFrame(path: string) {
    const info = this.index.frames[path];
    return SpriteFrame.of(path.split('/').at(-2)!, this.pages[info.page], info);
  }

  private async fetch(path: string, type: 'json' | 'skeleton') {
    const file = type === 'json' ? this.index.json[path] : this.index.skeletons[path];
    const json = await (await download(`${this.address}/${file}`, 1)).json();
    const asset = type === 'json' ? json : readSkeleton(json, (name) => this.picture(name));
    this.assets.set(`${type}:${path}`, asset);
    return asset;
  }
}
