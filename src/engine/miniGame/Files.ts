import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { inflateSync } from 'fflate';
import type { HostRequest, HostResponse } from '../host';
import { responseOf } from '../responseOf';
import { ask, type Callbacks, type DownloadTask, type FileSystem, type MiniGameApi } from './MiniGameApi';

/** Where the files of the game lie. */
export interface Places {
  /** Names of the asset bundles that come in packages of their own. */
  packages: readonly string[];
  /** Those that are there from the start. */
  first: readonly string[];
  /** Address of the others, and of what is asked for at the network's root. Ends in "/". */
  network: string;
}

/** Documents are packed small: all packages together have a limit. */
const DEFLATED = /\.json\.bin$/;
/** Hosts refuse more than ten at once, and the SDK has some of its own. */
const DOWNLOADS = 6;

/** The files of the packages, and downloads that stay on the device until a new version clears them. */
export class Files {
  private readonly system: FileSystem;
  private readonly folder: string;
  private readonly locating = new Map<string, Promise<string>>();
  private readonly packages = new Map<string, Promise<unknown>>();
  private running = 0;
  private readonly waiting: (() => void)[] = [];

  constructor(
    private readonly api: MiniGameApi,
    private readonly places: Places,
  ) {
    this.system = api.getFileSystemManager();
    this.folder = `${api.env?.USER_DATA_PATH ?? ''}/downloads`;
    this.makeFolder();
  }

  private makeFolder() {
    try {
      this.system.accessSync(this.folder);
    } catch {
      this.system.mkdirSync(this.folder);
    }
  }

  /** The path on the device of what lies at an address; it is fetched when it isn't there yet. */
  locate(url: string, onProgress?: () => void): Promise<string> {
    const [, bundle] = /^\/bundles\/([^/]+)\//.exec(url) ?? [];
    const { first, packages, network } = this.places;
    if (url.startsWith('/') && (!bundle || first.includes(bundle))) return Promise.resolve(url.slice(1));
    if (packages.includes(bundle)) return this.loadPackage(bundle, onProgress).then(() => url.slice(1));
    const address = url.startsWith('/') ? network + url.slice(1) : url;
    return this.once(this.locating, address, () => this.keep(address, onProgress));
  }

  /** Downloads a package, unless it is here. What runs in it has run then. */
  loadPackage(name: string, onProgress?: () => void) {
    return this.once(this.packages, name, () =>
      ask((answer) => follow(this.api.loadSubpackage({ name, subpackage: name, ...answer }), onProgress)),
    );
  }

  /** Several that ask at once get the same; what fails can be tried again. */
  private once<T>(known: Map<string, Promise<T>>, key: string, start: () => Promise<T>): Promise<T> {
    let going = known.get(key);
    if (!going) {
      known.set(key, (going = start()));
      going.catch(() => known.delete(key));
    }
    return going;
  }

  /** Downloads a file for good. */
  private async keep(url: string, onProgress?: () => void) {
    const ending = /(\.\w{1,5}){1,2}$/.exec(url.replace(/[?#].*/, ''))?.[0] ?? '';
    const filePath = `${this.folder}/${bytesToHex(sha1(utf8ToBytes(url)))}${ending}`;
    try {
      this.system.accessSync(filePath);
      return filePath;
    } catch {
      // Not yet.
    }
    const { statusCode, tempFilePath } = await this.download(url, onProgress);
    if (statusCode !== 200) throw new Error(`${url}: status ${statusCode}`);
    try {
      await ask((answer) => this.system.saveFile({ tempFilePath, filePath, ...answer }));
      return filePath;
    } catch (error) {
      // The device is full. What is here lasts as long as this run.
      console.warn('A download could not be kept:', error);
      return tempFilePath;
    }
  }

  private async download(url: string, onProgress?: () => void, cancelled?: Promise<void>) {
    while (this.running >= DOWNLOADS) await new Promise<void>((resolve) => this.waiting.push(resolve));
    this.running += 1;
    try {
      return await ask((answer: Callbacks<{ statusCode: number; tempFilePath: string }>) => {
        const task = this.api.downloadFile({ url, ...answer });
        follow(task, onProgress);
        cancelled?.then(() => task?.abort?.());
      });
    } finally {
      this.running -= 1;
      this.waiting.shift()?.();
    }
  }

  /** Removes all downloads. */
  forget() {
    this.locating.clear();
    for (const file of this.system.readdirSync(this.folder)) this.system.unlinkSync(`${this.folder}/${file}`);
  }

  async fetch(url: string, request: HostRequest = {}): Promise<HostResponse> {
    const { method, body, headers, isLasting, cancelled, onProgress } = request;
    if (method) return this.post(url, method, body, headers, cancelled);
    if (url.startsWith('/') || isLasting) return this.responseIn(await this.locate(url, onProgress));
    const { statusCode, tempFilePath } = await this.download(url, onProgress, cancelled);
    return statusCode === 200 ? this.responseIn(tempFilePath) : responseOf(new Uint8Array(), statusCode);
  }

  private async post(
    url: string,
    method: string,
    data: string | undefined,
    header: Record<string, string> | undefined,
    cancelled: Promise<void> | undefined,
  ) {
    const answer = await ask((callbacks: Callbacks<{ statusCode: number; data: ArrayBuffer }>) => {
      const task = this.api.request({ url, method, data, header, responseType: 'arraybuffer', ...callbacks });
      cancelled?.then(() => task?.abort?.());
    });
    return responseOf(new Uint8Array(answer.data), answer.statusCode);
  }

  /** A file as an answer. The host makes texts of its bytes by itself. */
  private async responseIn(filePath: string): Promise<HostResponse> {
    try {
      this.system.accessSync(filePath);
    } catch {
      return responseOf(new Uint8Array(), 404);
    }
    if (DEFLATED.test(filePath)) {
      return responseOf(inflateSync(new Uint8Array(await this.read<ArrayBuffer>(filePath))));
    }
    const text = () => this.read<string>(filePath, 'utf8');
    return {
      ok: true,
      status: 200,
      text,
      json: async () => JSON.parse(await text()),
      arrayBuffer: () => this.read<ArrayBuffer>(filePath),
    };
  }

  async read<T>(filePath: string, encoding?: string): Promise<T> {
    const options = encoding ? { filePath, encoding } : { filePath };
    return (await ask<{ data: T }>((answer) => this.system.readFile({ ...options, ...answer }))).data;
  }
}

function follow(task: DownloadTask | undefined, onProgress: (() => void) | undefined) {
  if (!task || !onProgress) return;
  if (task.onProgressUpdate) task.onProgressUpdate(onProgress);
  else task.onprogress = onProgress;
}
