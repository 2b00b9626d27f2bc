import {
  type AssetType,
  type AssetTypes,
  type Bundle,
  bundles,
  host,
  loadPicturesOf,
  loadRemoteJson,
  type PrefabComponent,
  type PrefabNode,
  reportError,
  type SpriteFrame,
} from '../engine';
import type { GameApplication } from '../game/GameApplication';
import type { PlatformType } from '../platform/IPlatform';
import { Debuger } from './Debuger';
import { EMBundleName, FEATURE_FOLDERS } from './EMBundleName';
import { REMOTE_SERVER_ADDRESS, REMOTE_SERVER_ADDRESS_BYTE, REMOTE_SERVER_ROOT } from './settings';

/** From 0 to 1. */
type Progress = ((fraction: number) => void) | null;

const BYTE_HOST: `${PlatformType}` = 'BYTE';
/** Top folder of the pictures that are found by name. */
const PICTURES = 'altas';
/** Milliseconds after which the fishing bundle is fetched in advance. */
const PRELOAD_DELAY = 2000;

/** Layouts, pictures and data of the asset bundles, and JSON from the content network. */
export class AssetsManager {
  /** Layouts by bundle and path. */
  readonly prefabs = byBundle<PrefabNode>();
  /** Pictures by bundle and name. */
  readonly spriteFramesMap = byBundle<SpriteFrame>();
  /** Asset paths of all pictures of the registered bundles, by name. */
  readonly imgNameMap = byBundle<string>();
  readonly bundle = new Map<string, Bundle>();
  /** Layouts whose pictures needn't be looked through again. */
  private readonly ready = new WeakSet<PrefabNode>();

  constructor(readonly game: GameApplication) {}

  get backupRemoteServer() {
    return this.game.platform?.type === BYTE_HOST ? REMOTE_SERVER_ADDRESS_BYTE : REMOTE_SERVER_ADDRESS;
  }

  // ---- Bundles

  /**
   * Loads a bundle and makes its pictures known by name. Whoever wants a layout, a picture or the like needn't: they are
   * found in the bundle that has them, also when another one is named.
   */
  async start(updateProgress: Progress, bundleName: string = EMBundleName.Dynamic) {
    const bundle = await this.preloadBundle(bundleName, updateProgress);
    this.bundle.set(bundleName, bundle);
    const names = of(this.imgNameMap, bundleName);
    names.clear();
    for (const path of bundle.list(PICTURES, 'frame')) {
      const folders = path.split('/');
      if (folders.at(-1) === 'spriteFrame') names.set(folders.at(-2)!, path);
    }
    return true;
  }

  /** Loads a bundle, if need be from the backup server, and registers nothing. */
  async preloadBundle(bundleName: string, updateProgress: Progress = null) {
    try {
      return await this.loadBundlePromise(updateProgress, bundleName);
    } catch (error) {
      Debuger.LogWorning(`load ${bundleName}: ${error}`);
    }
    try {
      return await this.loadBundlePromise(updateProgress, this.backupRemoteServer + bundleName);
    } catch (error) {
      Debuger.LogError(`load ${bundleName}: ${error}`);
      throw error;
    }
  }

  /** One attempt at a bundle's name or address. */
  loadBundlePromise(updateProgress: Progress, bundleName: string) {
    const folder = FEATURE_FOLDERS[bundleName];
    return bundles.load(
      folder && bundles.knows(folder) ? folder : bundleName,
      updateProgress && ((percent) => updateProgress(percent / 100)),
    );
  }

  /** Fetches soon what the player will probably enter. */
  startPreloadBundle() {
    if (!bundles.knows(FEATURE_FOLDERS[EMBundleName.Fish]!)) return;
    host.setTimeout(() => this.preloadBundle(EMBundleName.Fish).catch(() => {}), PRELOAD_DELAY);
  }

  /** Fetches all that the player's next screen needs, while he waits for it. What fails is fetched again when it is needed. */
  fetchAhead(...bundleNames: string[]) {
    return this.fetch(bundleNames, async (ahead) => {
      await Promise.all(ahead.map((bundle) => bundle.loadLayouts()));
      await Promise.all(ahead.map((bundle) => bundle.loadPictures()));
    });
  }

  /** The same for later screens, while he may be waiting for something else: picture after picture, the first ones first. */
  fetchMeanwhile(...bundleNames: string[]) {
    return this.fetch(bundleNames, async (ahead) => {
      const loadPictures = async () => {
        for (const bundle of ahead) await bundle.loadPictures(true);
      };
      await Promise.all([...ahead.map((bundle) => bundle.loadLayouts()), loadPictures()]);
    });
  }

  /** Resolves once all pictures of a layout are here, also those of its skeletons. */
  async fetchPicturesOf(prefabUrl: string, bundleName?: string) {
    const prefab = await this.getPrefab(prefabUrl, bundleName);
    if (!prefab) return;
    await Promise.all([
      ...picturesIn(prefab).map((picture) => picture.load()),
      // Whoever shows one tells what was wrong with it.
      ...namesIn(prefab, 'Skeleton').map((path) => this.load(path, 'skeleton').then(loadPicturesOf, () => {})),
    ]);
  }

  /** Whether a layout is here, and nobody needs to wait for the pictures that it shows at first. */
  isReady(prefabUrl: string, bundleName?: string) {
    const prefab = this.findPrefab(prefabUrl, bundleName);
    if (!prefab || this.ready.has(prefab)) return !!prefab;
    if (picturesIn(prefab, true).some(({ isNew }) => isNew)) return false;
    this.ready.add(prefab);
    return true;
  }

  private async fetch(bundleNames: string[], load: (bundles: Bundle[]) => Promise<unknown>) {
    try {
      await load(await Promise.all(bundleNames.map((name) => bundles.load(name))));
    } catch (error) {
      Debuger.LogWorning(`not yet: ${error}`);
    }
  }

  isBundleAlready(bundleName: string) {
    return this.bundle.has(bundleName);
  }

  private async register(bundleName: string) {
    if (!this.isBundleAlready(bundleName)) await this.start(null, bundleName);
    return this.bundle.get(bundleName)!;
  }

  // ---- Assets

  /** A picture by name; null when there is none. */
  async getSpriteFrame(path: string, bundleName?: string): Promise<SpriteFrame | null> {
    const asked = bundleName || EMBundleName.Atlas;
    const frames = of(this.spriteFramesMap, asked);
    const known = frames.get(path);
    if (known) return known;
    if (!path) return null;
    const name = homeOf('frame', path, asked);
    const paths = of(this.imgNameMap, name);
    try {
      if (!paths.has(path)) await this.start(null, name);
      const src = paths.get(path);
      if (src === undefined) return null;
      const frame = await this.load(src, 'frame', name);
      frames.set(path, frame);
      return frame;
    } catch (error) {
      reportError(error, 'getSpriteFrame error:');
      return null;
    }
  }

  isPrefabLoaded(prefabUrl: string, bundleName?: string) {
    return this.findPrefab(prefabUrl, bundleName) !== undefined;
  }

  /** A layout that needs no loading. */
  private findPrefab(prefabUrl: string, bundleName: string = EMBundleName.Dynamic) {
    const home = bundles.homeOf('prefab', prefabUrl, bundleName);
    return of(this.prefabs, bundleName).get(prefabUrl) ?? (home && bundles.get(home)?.get(prefabUrl, 'prefab'));
  }

  /** A layout; null when there is none. */
  async getPrefab(prefabUrl: string, bundleName: string = EMBundleName.Dynamic): Promise<PrefabNode | null> {
    const prefabs = of(this.prefabs, bundleName);
    const known = prefabs.get(prefabUrl);
    if (known) return known;
    try {
      const bundle = await this.register(homeOf('prefab', prefabUrl, bundleName));
      const prefab = await bundle.load(prefabUrl, 'prefab');
      prefabs.set(prefabUrl, prefab);
      return prefab;
    } catch (error) {
      reportError(error, 'getPrefab error:');
      return null;
    }
  }

  async isAssetExists(src: string, type?: AssetType | null, bundleName: string = EMBundleName.Dynamic) {
    const home = type ? homeOf(type, src, bundleName) : bundleName;
    return (await this.register(home)).has(src, type ?? undefined);
  }

  async load<T extends AssetType>(src: string, type: T, bundleName: string = EMBundleName.Dynamic) {
    const home = bundles.homeOf(type, src, bundleName);
    const bundle = home ? await this.register(home) : this.registered(bundleName);
    return bundle.load(src, type);
  }

  /** All assets of a type below a folder, by path. */
  async loadDir<T extends AssetType>(
    src: string,
    type: T,
    bundleName: string = EMBundleName.Dynamic,
  ): Promise<Map<string, AssetTypes[T]>> {
    const bundle = this.registered(bundleName);
    const paths = bundle.list(src, type);
    const assets = await Promise.all(paths.map((path) => bundle.load(path, type)));
    return new Map(paths.map((path, index) => [path, assets[index]]));
  }

  private registered(bundleName: string) {
    const bundle = this.bundle.get(bundleName);
    if (!bundle) throw new Error(`Bundle ${bundleName} is not registered`);
    return bundle;
  }

  /** An asset that is already loaded. */
  get<T extends AssetType>(src: string, type: T, bundleName: string = EMBundleName.Dynamic) {
    return this.bundle.get(homeOf(type, src, bundleName))?.get(src, type);
  }

  // ---- The content network

  /** A document below a root, else below the backup server's, else null. */
  async loadRemoteJson(url: string, root: string = REMOTE_SERVER_ROOT): Promise<any> {
    Debuger.LogContent(`load json file ${url}`);
    try {
      return await loadRemoteJson(`${root.replace(/\/$/, '')}/${url}`, 1);
    } catch {
      const { backupRemoteServer } = this;
      return root === REMOTE_SERVER_ROOT && backupRemoteServer !== root
        ? this.loadRemoteJson(url, backupRemoteServer)
        : null;
    }
  }
}

const homeOf = (type: AssetType, name: string, bundleName: string) =>
  bundles.homeOf(type, name, bundleName) ?? bundleName;

/** All components of a layout, also those of its lists' rows. `isSeen`: without what is hidden at first. */
function* componentsOf(part: PrefabNode, isSeen: boolean): Generator<PrefabComponent> {
  if (isSeen && part.active === false) return;
  for (const component of part.components ?? []) {
    yield component;
    for (const value of Object.values(component.props ?? {})) {
      if (value && typeof value === 'object' && '$prefab' in value) {
        yield* componentsOf(value.$prefab as PrefabNode, isSeen);
      }
    }
  }
  for (const child of part.children ?? []) yield* componentsOf(child, isSeen);
}

/** What the sprites or skeletons of a layout show, by name. */
function namesIn(prefab: PrefabNode, kind: 'Sprite' | 'Skeleton', isSeen = false) {
  const shown = kind === 'Sprite' ? 'image' : 'skeleton';
  const components = [...componentsOf(prefab, isSeen)].filter((component) => component.kind === kind);
  return [...new Set(components.map(({ props }) => props?.[shown]))].filter(Boolean) as string[];
}

function picturesIn(prefab: PrefabNode, isSeen?: boolean) {
  return namesIn(prefab, 'Sprite', isSeen).flatMap((name) => {
    const home = bundles.homeOf('frame', name, EMBundleName.Atlas);
    return (home && bundles.get(home)?.picture(name)) || [];
  });
}

function byBundle<T>() {
  return new Map<string, Map<string, T>>(Object.values(EMBundleName).map((name) => [name, new Map()]));
}

/** The inner map of a bundle; bundles outside the list get theirs when they are first asked for. */
function of<T>(maps: Map<string, Map<string, T>>, bundleName: string) {
  let map = maps.get(bundleName);
  if (!map) maps.set(bundleName, (map = new Map()));
  return map;
}
