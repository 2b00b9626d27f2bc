import { decodeUtf8 } from '../../engine/utf8';

/** Lists the files of one version of the client. */
export interface Manifest {
  version: string;
  /** Address of the folder that the assets are downloaded from, ending in "/". */
  packageUrl: string;
  /** Where the latest manifest is. It vouches for the code, so nobody on the way may change it. */
  remoteManifestUrl: string;
  /** Where the latest version alone is told: a small file, asked first. */
  remoteVersionUrl?: string;
  /** By their ids. */
  assets: Record<string, Asset>;
  /** Folders among the assets that files are looked for in, too. */
  searchPaths?: string[];
}

export interface Asset {
  /** Where it belongs, seen from the folder of downloaded files. Its id, unless the manifest says otherwise. */
  path: string;
  /** MD5 digest of the download, in hex. */
  md5: string;
  /** Bytes of the download. */
  size: number;
  /** It is a ZIP archive, to be unpacked where it lies. */
  compressed?: boolean;
}

/** Throws unless everything that it lists can be checked and stays within the folder of downloaded files. */
export function parseManifest(data: Uint8Array): Manifest {
  const manifest: Manifest = JSON.parse(decodeUtf8(data));
  const { version, assets, searchPaths = [] } = manifest;
  if (typeof version !== 'string') throw new Error('The manifest has no version');
  for (const [id, asset] of Object.entries(assets)) {
    asset.path ??= id;
    mustStayInside(asset.path);
    if (!asset.md5) throw new Error(`The manifest has no digest of ${id}`);
  }
  for (const path of searchPaths) mustStayInside(path);
  if (!manifest.packageUrl.endsWith('/')) manifest.packageUrl += '/';
  return manifest;
}

/** Throws when a path leads out of the folder that it belongs to. */
export function mustStayInside(path: string) {
  if (/^\/|\\|\0/.test(path) || path.split('/').includes('..')) throw new Error(`${path} leaves its folder`);
}
