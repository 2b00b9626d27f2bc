import { cp, mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { NativeFiles } from './NativeFiles';

/** A native app's files on a real disk, for tests and tools that run in Node. */
export class DiskFiles implements NativeFiles {
  readonly packagePath: string;
  readonly writablePath: string;
  searchPaths: readonly string[];
  restarts = 0;

  /** `stored` is what the storage holds under "HotUpdateSearchPaths" at the start of the run. */
  constructor(folder: string, stored: string | null = null) {
    this.packagePath = `${folder}/package/`;
    this.writablePath = `${folder}/data/`;
    this.searchPaths = stored ? JSON.parse(stored) : [this.packagePath];
  }

  async read(path: string) {
    return new Uint8Array(await readFile(path));
  }

  /** Reads a file as the running client would: from the first folder that has it. */
  async find(path: string) {
    for (const folder of this.searchPaths) {
      const text = await readFile(folder + path, 'utf8').catch(() => null);
      if (text !== null) return text;
    }
    return null;
  }

  async write(path: string, data: Uint8Array | string) {
    await mkdir(dirname(path), { recursive: true });
    await writeFile(path, data);
  }

  async copy(from: string, to: string) {
    await cp(from, to, { recursive: true });
  }

  async move(from: string, to: string) {
    await mkdir(dirname(to), { recursive: true });
    await rename(from, to);
  }

  async remove(path: string) {
    await rm(path, { recursive: true, force: true });
  }

  restart() {
    this.restarts += 1;
  }
}
