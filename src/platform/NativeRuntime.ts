import type { NativeFiles } from '../game/hotUpdate/NativeFiles';

/** What the native runtime offers to the scripts that run in it. */
export interface NativeRuntime {
  os: 'ios' | 'android';
  /** Calls a static method of one of the app's own classes. Android also wants its signature. */
  callStatic(call: { className: string; method: string; signature?: string; texts: readonly string[] }): void;
  /** Errors of the scripts that nobody caught. */
  onError?(listener: (file: string, line: number, message: string, stack: string) => void): void;
  /** Opens an address outside the game. */
  openUrl(url: string): void;
  /** Lets the client replace its own files. */
  files?: NativeFiles;
}
