import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { unzipSync } from 'fflate';
import { download } from '../../app/download';
import { decodeUtf8, encodeUtf8 } from '../../engine/utf8';
import { type Asset, type Manifest, mustStayInside, parseManifest } from './Manifest';
import type { NativeFiles } from './NativeFiles';

/** Lies in the folder of an update. */
const MANIFEST = 'project.manifest';
/** Downloads at the same time. When as many have failed, the others are left for another try. */
const LANES = 4;
/** Connections on which nobody can change what comes; the device itself may do without. */
const SAFE_ADDRESS = /^(https:\/\/|http:\/\/(localhost|127\.0\.0\.1)[:/])/;

export interface UpdateProgress {
  files: number;
  totalFiles: number;
  bytes: number;
  totalBytes: number;
}

/** Hears of an update while it runs. */
export interface UpdateListener {
  /** A download is what the manifest says. */
  onVerified(asset: Asset): void;
  /** `updated` names the file that has just come in. */
  onProgress(progress: UpdateProgress, updated?: string): void;
  onAssetError(id: string, message: string): void;
}

/**
 * Replaces the client's files by those of a newer version. Two folders take turns: while the client runs on one,
 * the next version is put together in the other, and only what is complete and checked is ever run.
 */
export class AssetsUpdater {
  /** Of the files that the client runs on. */
  local: Manifest | null = null;
  /** Of the newer version that `check` has found. */
  private remote: Manifest | null = null;
  /** Folder of the update that the client runs on, if it does. */
  private readonly current: string | undefined;
  private readonly unused: string[];
  /** Keeps what has arrived until all of it is there. */
  private readonly downloads: string;

  constructor(
    private readonly files: NativeFiles,
    storagePath: string,
    private readonly versionCompareHandle: (a: string, b: string) => number,
  ) {
    const folders = [`${storagePath}/a/`, `${storagePath}/b/`];
    this.current = folders.find((folder) => files.searchPaths.includes(folder));
    this.unused = folders.filter((folder) => folder !== this.current);
    this.downloads = `${storagePath}/downloads/`;
  }

  /**
   * Reads which files the client runs on. False when it should not run on the last update any more:
   * the app itself has come with newer files, or the update has lost some.
   */
  async loadLocalManifest(path: string): Promise<boolean> {
    const shipped = parseManifest(await this.files.read(path));
    const updated = this.current ? await this.readUpdate(this.current) : shipped;
    if (!updated || this.versionCompareHandle(updated.version, shipped.version) < 0) return false;
    this.local = updated;
    for (const folder of this.unused) await this.files.remove(folder);
    return true;
  }

  private async readUpdate(folder: string) {
    try {
      return parseManifest(await this.files.read(folder + MANIFEST));
    } catch {
      return null;
    }
  }

  // ---- Check

  /** Whether there is a newer version. Rejects when its manifest can't be had. */
  async check(): Promise<boolean> {
    const { remoteManifestUrl, remoteVersionUrl } = this.local!;
    this.remote = null;
    if (remoteVersionUrl && (await this.isLatest(remoteVersionUrl))) return false;
    if (!SAFE_ADDRESS.test(remoteManifestUrl)) throw new Error(`${remoteManifestUrl} is not safe from changes`);
    const manifest = parseManifest(await download(remoteManifestUrl));
    if (!this.isNewer(manifest.version)) return false;
    this.remote = manifest;
    return true;
  }

  /** Without a usable answer the manifest itself will tell. */
  private async isLatest(versionUrl: string) {
    try {
      return !this.isNewer(JSON.parse(decodeUtf8(await download(versionUrl))).version);
    } catch {
      return false;
    }
  }

  private isNewer(version: string) {
    return this.versionCompareHandle(this.local!.version, version) < 0;
  }

  get hasNewVersion() {
    return this.remote !== null;
  }

  /** Bytes to download for the new version. */
  get totalBytes() {
    return this.changes().reduce((sum, [, { size }]) => sum + size, 0);
  }

  private changes() {
    const before = this.local!.assets;
    return Object.entries(this.remote!.assets).filter(([id, asset]) => before[id]?.md5 !== asset.md5);
  }

  // ---- Update

  /**
   * Brings the new version, for the next run. Resolves with the folders that its files lie in.
   * When it fails, what has arrived stays for the next try.
   */
  async update(listener: UpdateListener): Promise<string[]> {
    const changes = this.changes();
    const progress = { files: 0, totalFiles: changes.length, bytes: 0, totalBytes: this.totalBytes };
    const waiting = changes.values();
    let failures = 0;
    const work = async () => {
      for (const [id, asset] of waiting) {
        try {
          await this.bring(asset, progress, listener);
        } catch (error) {
          failures += 1;
          listener.onAssetError(id, (error as Error).message);
        }
        if (failures >= LANES) return;
      }
    };
    await Promise.all(Array.from({ length: LANES }, work));
    const missing = progress.totalFiles - progress.files;
    if (missing > 0) throw new Error(`${missing} of ${progress.totalFiles} files are missing.`);
    return this.install(changes.map(([, asset]) => asset));
  }

  /** Gets one asset into the folder of downloads, where it may lie since an earlier try. */
  private async bring(asset: Asset, progress: UpdateProgress, listener: UpdateListener) {
    const target = this.downloads + asset.path;
    if (await this.isThere(target, asset)) progress.bytes += asset.size;
    else {
      const data = await this.fetch(asset, progress, listener);
      await this.files.write(target, data);
    }
    listener.onVerified(asset);
    progress.files += 1;
    listener.onProgress(progress, asset.path);
  }

  private async isThere(path: string, asset: Asset) {
    try {
      return isIntact(await this.files.read(path), asset);
    } catch {
      return false;
    }
  }

  private async fetch(asset: Asset, progress: UpdateProgress, listener: UpdateListener) {
    const address = asset.path.split('/').map(encodeURIComponent).join('/');
    let received = 0;
    try {
      const data = await download(this.remote!.packageUrl + address, (length) => {
        received += length;
        progress.bytes += length;
        listener.onProgress(progress);
      });
      if (!isIntact(data, asset)) throw new Error('The file is damaged');
      return data;
    } catch (error) {
      progress.bytes -= received;
      listener.onProgress(progress);
      throw error;
    }
  }

  /** Puts the new version together: what the last update brought, and over it what has changed since. */
  private async install(changed: readonly Asset[]) {
    const { files, downloads, current } = this;
    const [next] = this.unused;
    const remote = this.remote!;
    await files.remove(next);
    if (current) {
      await files.copy(current, next);
      for (const [id, { path }] of Object.entries(this.local!.assets)) {
        if (!remote.assets[id]) await files.remove(next + path);
      }
    }
    for (const { path, compressed } of changed) {
      if (compressed) await this.unpack(downloads + path, next + path.slice(0, path.lastIndexOf('/') + 1));
      else await files.move(downloads + path, next + path);
    }
    await files.write(next + MANIFEST, encodeUtf8(JSON.stringify(remote)));
    await files.remove(downloads);
    return [next, ...(remote.searchPaths ?? []).map((path) => next + path)];
  }

  private async unpack(archive: string, folder: string) {
    for (const [path, data] of Object.entries(unzipSync(await this.files.read(archive)))) {
      mustStayInside(path);
      if (!path.endsWith('/')) await this.files.write(folder + path, data);
    }
  }
}

const isIntact = (data: Uint8Array, asset: Asset) => bytesToHex(md5(data)) === asset.md5;
