import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { inflateSync } from 'fflate';
import type { HostRequest, HostResponse } from '../host';
import { loadOnce } from '../loadOnce';
import { RequestFailure } from '../report';
import { responseOf } from '../responseOf';
import type { Turns } from '../takeTurns';
import { ask, type Callbacks } from './ask';
import type { DownloadProgress, DownloadTask, FileSystem, MiniGameApi } from './MiniGameApi';

/** Where the build has put the asset bundles. */
export interface Places {
  /** Names of those that are there from the start. */
  first: readonly string[];
  /** Of those that come in packages of their own. */
  packages: readonly string[];
  /** Address of all others, ending in "/". It changes with them, so what lies there never does. */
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
  private readonly located = new Map<string, Promise<string>>();
  /** Paths of the downloads that this run has asked for. */
  private readonly wanted = new Set<string>();
  private readonly packages = new Map<string, Promise<unknown>>();
  private running = 0;
  private readonly queue: (() => void)[] = [];
  /** They hear that the network lives, also while their own download still waits for its turn. */
  private readonly hopeful = new Set<() => void>();

  constructor(
    private readonly api: MiniGameApi,
    private readonly places: Places,
  ) {
    this.system = api.getFileSystemManager();
    this.folder = `${api.env?.USER_DATA_PATH ?? ''}/downloads`;
    // Without the folder nothing can be kept, and the game goes on all the same.
    if (!this.has(this.folder)) attempt(() => this.system.mkdirSync(this.folder));
  }

  private has(path: string) {
    try {
      this.system.accessSync(path);
      return true;
    } catch {
      return false;
    }
  }

  // ---- Where things are

  /** The path on the device of what lies at an address; it is fetched when it isn't there yet, perhaps `inTurn`. */
  async locate(url: string, inTurn?: Turns): Promise<string> {
    const [, bundle] = /^\/bundles\/([^/]+)\//.exec(url) ?? [];
    const { first, packages, network } = this.places;
    const path = url.slice(1);
    if (url.startsWith('/') && (!bundle || first.includes(bundle))) return path;
    if (packages.includes(bundle)) {
      await this.loadPackage(bundle);
      return path;
    }
    const address = bundle ? network + path : url;
    return loadOnce(this.located, address, () => this.keep(address, inTurn));
  }

  /** Downloads a package, unless it is here. What runs in it has run then. */
  loadPackage(name: string) {
    return loadOnce(this.packages, name, () =>
      reach(`package ${name}`, (answer) => this.follow(this.api.loadSubpackage({ name, subpackage: name, ...answer }))),
    );
  }

  /** Downloads a file for good. */
  private async keep(url: string, inTurn?: Turns) {
    const ending = /(\.\w{1,5}){1,2}$/.exec(url.replace(/[?#].*/, ''))?.[0] ?? '';
    const filePath = this.pathFor(utf8ToBytes(url), ending);
    if (this.has(filePath)) return filePath;
    const fetch = () => this.download(url);
    const { statusCode, tempFilePath } = await (inTurn ? inTurn(fetch) : fetch());
    if (statusCode !== 200) throw new RequestFailure(`${url}: status ${statusCode}`);
    try {
      await this.store((answer) => this.system.saveFile({ tempFilePath, filePath, ...answer }));
      return filePath;
    } catch (error) {
      // What is here lasts as long as this run.
      console.warn('A download could not be kept:', error);
      return tempFilePath;
    }
  }

  private pathFor(content: Uint8Array, ending: string) {
    const path = `${this.folder}/${bytesToHex(sha1(content))}${ending}`;
    this.wanted.add(path);
    return path;
  }

  /** Writes a file. When the device is full, what only earlier runs have asked for makes room. */
  private async store(write: (answer: Callbacks) => void) {
    try {
      await ask(write);
    } catch {
      this.remove((path) => !this.wanted.has(path));
      await ask(write);
    }
  }

  /** Makes a file of what didn't come as one; gives its path. */
  async write(bytes: Uint8Array<ArrayBuffer>, ending: string) {
    const filePath = this.pathFor(bytes, `.${ending}`);
    await this.store((answer) => this.system.writeFile({ filePath, data: bytes.buffer, ...answer }));
    return filePath;
  }

  /** Removes all downloads. */
  forget() {
    this.located.clear();
    this.remove(() => true);
  }

  private remove(isUseless: (path: string) => boolean) {
    const files = attempt(() => this.system.readdirSync(this.folder)) ?? [];
    for (const path of files.map((file) => `${this.folder}/${file}`)) {
      if (isUseless(path)) attempt(() => this.system.unlinkSync(path));
    }
  }

  // ---- The network

  private async download(url: string, { most = Number.POSITIVE_INFINITY, cancelled }: HostRequest = {}) {
    while (this.running >= DOWNLOADS) await new Promise<void>((resolve) => this.queue.push(resolve));
    this.running += 1;
    try {
      return await reach(url, (answer: Callbacks<{ statusCode: number; tempFilePath: string }>) => {
        const task = this.api.downloadFile({ url, ...answer });
        const giveUp = (errMsg: string) => {
          task?.abort?.();
          // Not every host tells that it has; the next download has to get its turn.
          answer.fail({ errMsg });
        };
        this.follow(task, ({ totalBytesWritten = 0, totalBytesExpectedToWrite = 0 }) => {
          if (Math.max(totalBytesWritten, totalBytesExpectedToWrite) > most) giveUp('too long');
        });
        cancelled?.then(() => giveUp('cancelled'));
      });
    } finally {
      this.running -= 1;
      this.queue.shift()?.();
    }
  }

  private follow(task: DownloadTask | undefined, onProgress?: (progress: DownloadProgress) => void) {
    const tellAll = (progress?: DownloadProgress) => {
      for (const hear of this.hopeful) hear();
      onProgress?.(progress ?? {});
    };
    if (task?.onProgressUpdate) task.onProgressUpdate(tellAll);
    else if (task) task.onprogress = tellAll;
  }

  async fetch(url: string, request: HostRequest = {}): Promise<HostResponse> {
    const { onProgress } = request;
    if (onProgress) this.hopeful.add(onProgress);
    try {
      return await this.answer(url, request);
    } finally {
      if (onProgress) this.hopeful.delete(onProgress);
    }
  }

  private async answer(url: string, request: HostRequest) {
    if (request.method) return this.post(url, request);
    if (url.startsWith('/') || request.isLasting) return this.read(await this.locate(url));
    const { statusCode, tempFilePath } = await this.download(url, request);
    return statusCode === 200 ? this.read(tempFilePath) : responseOf(new Uint8Array(), statusCode);
  }

  private async post(url: string, { method, body, headers, cancelled }: HostRequest) {
    const answer = await reach(url, (callbacks: Callbacks<{ statusCode: number; data: ArrayBuffer }>) => {
      const options = { url, method: method!, data: body, header: headers, responseType: 'arraybuffer' as const };
      const task = this.api.request({ ...options, ...callbacks });
      cancelled?.then(() => task?.abort?.());
    });
    return responseOf(new Uint8Array(answer.data), answer.statusCode);
  }

  // ---- Reading

  private async read(path: string): Promise<HostResponse> {
    if (!this.has(path)) return responseOf(new Uint8Array(), 404);
    if (DEFLATED.test(path)) return responseOf(inflateSync(new Uint8Array(await this.readBytes(path))));
    // The host makes texts by itself, and faster.
    const text = () => this.readFile<string>({ filePath: path, encoding: 'utf8' });
    return {
      ok: true,
      status: 200,
      text,
      json: async () => JSON.parse(await text()),
      arrayBuffer: () => this.readBytes(path),
    };
  }

  readBytes(filePath: string) {
    return this.readFile<ArrayBuffer>({ filePath });
  }

  private async readFile<T>(options: { filePath: string; encoding?: string }): Promise<T> {
    return (await ask<{ data: T }>((answer) => this.system.readFile({ ...options, ...answer }))).data;
  }
}

/** Does what the device may refuse, and the game can do without. */
function attempt<T>(work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    console.warn('The device refuses:', error);
    return undefined;
  }
}

/** Asks for something that is far away, and may not be reached. */
async function reach<T>(what: string, operation: (callbacks: Callbacks<T>) => void) {
  try {
    return await ask(operation);
  } catch (error) {
    const { errMsg = error } = (error ?? {}) as { errMsg?: string };
    throw new RequestFailure(`${what}: ${errMsg}`, { cause: error });
  }
}
