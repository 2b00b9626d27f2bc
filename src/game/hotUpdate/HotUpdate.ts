import { Debuger } from '../../app/Debuger';
import { host, Label, Node, ProgressBar } from '../../engine';
import { encodeUtf8 } from '../../engine/utf8';
import { View } from '../../ui/View';
import { AssetsUpdater, type UpdateListener, type UpdateProgress } from './AssetsUpdater';
import { customManifest } from './customManifest';
import { type Asset, parseManifest } from './Manifest';

/** The app reads it before it loads the scripts. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';
const STORAGE_FOLDER = 'rovuvedor-remote-asset';
/** Milliseconds in which the player can read that the update is through. */
const RESTART_DELAY = 1000;

/** Brings native apps new scripts and assets without the store. Elsewhere it does nothing. */
export class HotUpdate
  extends View.with({
    /** The view of the update; hidden until one begins. */
    updateUI: Node,
    /** Tells how things stand. */
    info: Label,
    byteProgress: ProgressBar,
    byteLabel: Label,
    fileProgress: ProgressBar,
    fileLabel: Label,
    checkBtn: Node,
    updateBtn: Node,
    retryBtn: Node,
  })
  implements UpdateListener
{
  /** The manifest that the app came with, among its files. */
  manifestUrl = 'project.manifest';
  /** A check or an update is running. */
  _updating = false;
  /** The last update failed and may be tried again. */
  _canRetry = false;
  /** Folder of downloaded files. */
  _storagePath = '';
  _am: AssetsUpdater | null = null;
  private readonly files = globalThis.nativeRuntime?.files;

  override onLoad() {
    if (!this.files) return;
    this._storagePath = (this.files.writablePath ?? '/') + STORAGE_FOLDER;
    Debuger.LogContent(`Storage path for remote asset: ${this._storagePath}`);
    this._am = new AssetsUpdater(this.files, this._storagePath, this.versionCompareHandle);
    this.info.string = 'Hot update is ready, please check or directly update.';
    this.clearProgress();
  }

  /** Below 0 when B is the newer version. A shorter one is older than a longer one that begins with it. */
  versionCompareHandle(versionA: string, versionB: string): number {
    const partsA = versionA.split('.');
    const partsB = versionB.split('.');
    for (const [index, part] of partsA.entries()) {
      const a = Number.parseInt(part, 10);
      const b = Number.parseInt(partsB[index] ?? '0', 10);
      if (a !== b) return a - b;
    }
    return partsB.length > partsA.length ? -1 : 0;
  }

  show() {
    this.updateUI.active = true;
  }

  /** For an app that came without a manifest. */
  loadCustomManifest() {
    if (!this._am || this._am.local) return;
    this._am.local = parseManifest(encodeUtf8(customManifest));
    this.info.string = 'Using custom manifest';
  }

  // ---- Check

  /** Resolves when the client is up to date; rejects with "needUpdate" or "needRetry". */
  async checkUpdatePromise(): Promise<true> {
    if (!this._am) return true;
    if (this._updating) {
      this.info.string = 'Checking or updating ...';
      return Promise.reject('needRetry');
    }
    this._updating = true;
    const finding = await this.lookForUpdate(this._am, 'Failed to load local manifest ...');
    this._updating = false;
    Debuger.LogContent(`Code: ${finding}`);
    return finding === 'upToDate' || Promise.reject(finding);
  }

  onCheckBtnClick() {
    // The label tells how it went.
    this.checkUpdatePromise().catch(() => {});
  }

  private async lookForUpdate(am: AssetsUpdater, noManifest: string): Promise<'upToDate' | 'needUpdate' | 'needRetry'> {
    try {
      if (!am.local) await this.loadLocalManifest(am);
    } catch (error) {
      Debuger.LogContent(String(error));
      this.info.string = noManifest;
      return 'needRetry';
    }
    try {
      if (!(await am.check())) {
        this.info.string = 'Already up to date with the latest remote version.';
        return 'upToDate';
      }
    } catch (error) {
      Debuger.LogContent(String(error));
      this.info.string = 'Fail to download manifest file, hot update skipped.';
      return 'needRetry';
    }
    this.info.string = `New version found, please try to update. (${Math.ceil(am.totalBytes / 1024)}kb)`;
    this.checkBtn.active = false;
    this.clearProgress();
    return 'needUpdate';
  }

  private async loadLocalManifest(am: AssetsUpdater) {
    const files = this.files!;
    if (await am.loadLocalManifest(files.packagePath + this.manifestUrl)) return;
    host.storage.removeItem(SEARCH_PATHS);
    files.restart();
    throw new Error('The client starts again with the files that the app came with');
  }

  private clearProgress() {
    this.byteProgress.progress = 0;
    this.fileProgress.progress = 0;
  }

  // ---- Update

  /** Downloads the new version, then starts the client again. */
  hotUpdate() {
    if (!this._am || this._updating) return;
    this.show();
    this.install(this._am);
  }

  /** Downloads what the last update failed to get. */
  retry() {
    if (!this._am || this._updating || !this._canRetry) return;
    this.info.string = 'Retry failed Assets...';
    this.install(this._am);
  }

  private async install(am: AssetsUpdater) {
    this._updating = true;
    this._canRetry = false;
    this.updateBtn.active = false;
    this.retryBtn.active = false;
    try {
      const noManifest = 'No local manifest file found, hot update skipped.';
      if (am.hasNewVersion || (await this.lookForUpdate(am, noManifest)) === 'needUpdate') {
        this.restartWith(await am.update(this));
        return;
      }
    } catch (error) {
      this.info.string = `Update failed. ${(error as Error).message}`;
      this.retryBtn.active = true;
      this._canRetry = true;
    }
    this._updating = false;
  }

  /** The new files come first from now on; those of the update before are not needed any more. */
  private restartWith(folders: readonly string[]) {
    const files = this.files!;
    const others = files.searchPaths.filter((path) => !path.startsWith(`${this._storagePath}/`));
    const searchPaths = JSON.stringify([...folders, ...others]);
    Debuger.LogContent(searchPaths);
    host.storage.setItem(SEARCH_PATHS, searchPaths);
    files.searchPaths = [...folders, ...others];
    this.info.string = 'Update finished. ';
    host.setTimeout(() => files.restart(), RESTART_DELAY);
  }

  // ---- While it runs

  onVerified({ path, md5, compressed }: Asset) {
    this.info.string = `Verification passed : ${path}${compressed ? '' : ` (${md5})`}`;
  }

  onProgress({ files, totalFiles, bytes, totalBytes }: UpdateProgress, updated?: string) {
    this.byteProgress.progress = bytes / totalBytes;
    this.fileProgress.progress = files / totalFiles;
    this.byteLabel.string = `${bytes} / ${totalBytes}`;
    this.fileLabel.string = `${files} / ${totalFiles}`;
    if (!updated) return;
    this.info.string = `Updated file: ${updated}`;
    Debuger.LogContent(`${this.fileLabel.string}, ${this.byteLabel.string}`);
  }

  onAssetError(id: string, message: string) {
    this.info.string = `Asset update error: ${id}, ${message}`;
    Debuger.LogContent(this.info.string);
  }
}
