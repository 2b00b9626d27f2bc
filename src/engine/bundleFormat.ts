import type { PrefabNode } from './prefabFormat';

/** `index.json` of an asset bundle. Files lie beside it, named by their content. */
export interface BundleIndex {
  name: string;
  /** Atlas pictures, with their pixels. */
  pages: PageInfo[];
  /** Pictures by asset path: "altas/<folders>/<picture name>/spriteFrame". */
  frames: Record<string, FrameInfo>;
  /** File with all layouts of the bundle: {@link PrefabPack}. Absent when it has none. */
  prefabs?: string;
  /** The paths of those layouts. */
  layouts?: string[];
  /** Bundles whose pictures its layouts and skeletons show. */
  needs?: string[];
  /** JSON documents: asset path to file. */
  json: Record<string, string>;
  /** Skeletons: asset path to file; their attachments are pictures of the same bundle, by picture name. */
  skeletons: Record<string, string>;
  /** Sounds: asset path to file. Music may name the seconds between which it repeats: "….mp3#t=0.2,31.5". */
  sounds: Record<string, string>;
}

export interface PageInfo {
  file: string;
  /** A second file with the transparency, in packages whose pictures are JPEGs. */
  mask?: string;
  width: number;
  height: number;
}

export interface FrameInfo {
  /** Index into `pages`. */
  page: number;
  /** Place in the atlas, in its pixels. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Atlas pixels for one unit of the design; 1 when left out. */
  scale?: number;
  /** Nine-slice borders in design units: top, bottom, left, right. */
  sliced?: [number, number, number, number];
}

/** What lies in each bundle, by name. Pictures have no folders here. */
export type Catalogue = Record<string, Partial<Record<'frame' | 'prefab' | 'skeleton' | 'sound', string[]>>>;

/** Layouts by asset path, for example "prefabs/panels/UIDescribe". */
export type PrefabPack = Record<string, PrefabNode>;
