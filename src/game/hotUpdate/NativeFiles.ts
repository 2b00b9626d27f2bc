/** The files of a native app, as far as the client may replace its own. Folders end in "/". */
export interface NativeFiles {
  /** The folder with the files that the app came with. */
  readonly packagePath: string;
  /** The folder that the app may write to. */
  readonly writablePath?: string;
  /**
   * The folders that the client's files are looked for in, the first one first. The app begins each run with the list
   * that the storage holds under "HotUpdateSearchPaths", or with its own folder alone when there is none.
   */
  searchPaths: readonly string[];
  /** Rejects when there is no such file. */
  read(path: string): Promise<Uint8Array>;
  /** Like the next two, it makes the folders that are missing. */
  write(path: string, data: Uint8Array): Promise<void>;
  /** Copies a folder with all that is in it. */
  copy(from: string, to: string): Promise<void>;
  /** Renames a file; it takes the place of one that has the new name. */
  move(from: string, to: string): Promise<void>;
  /** Removes a file or a folder, if it is there. */
  remove(path: string): Promise<void>;
  /** Ends this run of the client and begins a new one. */
  restart(): void;
}
