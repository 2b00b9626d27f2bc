import type { Rect } from './geometry';
import { tellError } from './report';

/** What the client needs of the place it runs in: a browser, Node, a mini-game host or a native shell. */
export interface Host {
  /** The device's language, such as "en-GB". */
  readonly language: string;
  /** Epoch milliseconds of the device's clock, which the player can set. */
  now(): number;
  /**
   * Milliseconds by a clock that nobody can set; it measures how long something takes.
   * While some phones sleep it stands still.
   */
  uptime(): number;
  /** One-shot timer; goes on while nodes are hidden or frames stand still. */
  setTimeout(run: () => void, ms: number): HostTimer;
  clearTimeout(timer: HostTimer | undefined): void;
  /** Calls back before the next picture is drawn. */
  requestFrame(run: () => void): void;
  /** What notches, rounded corners and home bars cover along each edge, in parts of the screen's width or height. */
  insets(): Record<'top' | 'bottom' | 'left' | 'right', number>;
  /** A WebSocket whose frames arrive as byte arrays. Throws when it can't be made. */
  openSocket(url: string): HostSocket;
  /** Texts that outlive the run. */
  storage: HostStorage;
  /** Resolves with whatever a server answers; rejects when nobody does. */
  fetch(url: string, request?: HostRequest): Promise<HostResponse>;
  /** Clears the files that downloads have left on the device. Absent where the host sees to them by itself. */
  forgetDownloads?(): void;
  /** A picture for the renderer, from its address or its file's bytes. Absent where nothing is drawn, as in Node. */
  loadPicture?(
    source: string | Uint8Array<ArrayBuffer>,
    mask?: string,
  ): Promise<HTMLImageElement | HTMLCanvasElement | ImageBitmap>;
  /** Absent where nothing can be heard. */
  audio?: HostAudio;
  /** Loads all code beyond the first scene's, where it comes in a package of its own. */
  loadScripts?(): Promise<void>;
  /** Runs a script of somebody else's. Absent where there is no page. */
  runScript?(url: string): Promise<void>;
  /** Errors that no script has caught, also those of promises. The host writes them to the console by itself. */
  onUncaughtError(listener: (error: unknown) => void): void;
  /** Gives the scene the whole width of a laptop's window, or that of a tablet again. Absent where it has all there is. */
  widen?(isWide: boolean): void;
  /** Lets the player edit a text by the device's own means: its keyboard, input methods, clipboard. */
  editText(field: TextField): TextEditor;
}

/** A text that the player edits. */
export interface TextField {
  text: string;
  kind: 'text' | 'number' | 'password';
  multiline: boolean;
  /** In UTF-16 units; 0 has no limit. */
  maxLength: number;
  align: 'left' | 'center' | 'right';
  color: string;
  /** After each change; returns how much of the new text is accepted. */
  onInput(text: string): string;
  /** The player is through: with the enter key, or by a touch elsewhere. */
  onEnd(isEntered?: boolean): void;
}

export interface TextEditor {
  /** All in parts of the screen: the field from the lower left corner, the font of the height. */
  place(field: Rect, fontSize: number): void;
  /** Ends the editing without `onEnd`. */
  close(): void;
  /** The device shows the text somewhere else, so the field has to go on showing it. */
  isElsewhere?: boolean;
}

export type HostTimer = unknown;

export interface HostRequest {
  /** GET unless given. */
  method?: 'POST';
  headers?: Record<string, string>;
  body?: string;
  /** A copy from before may be of an older version. */
  cache?: 'no-cache';
  credentials?: 'include';
  /** What lies at this address never changes: hosts without a cache of their own keep it as a file. */
  isLasting?: boolean;
  /** Hears that something has arrived, where `body` doesn't tell. */
  onProgress?(): void;
  /** Bytes that it may have, for hosts without a `body` to count them. */
  most?: number;
  /** When it resolves, nobody waits for the answer any more. */
  cancelled?: Promise<void>;
}

/** What came back; a browser's `Response` is one. */
export interface HostResponse {
  readonly ok: boolean;
  readonly status: number;
  text(): Promise<string>;
  json(): Promise<any>;
  arrayBuffer(): Promise<ArrayBuffer>;
  /** Gives the parts as they arrive, on hosts that can. */
  readonly body?: ReadableStream<Uint8Array> | null;
}

export interface HostAudio {
  /** Browsers are silent until the player's first touch. */
  readonly isReady: boolean;
  load(url: string): Promise<HostSound>;
  setMuted(muted: boolean): void;
}

export interface HostSound {
  /** Volumes go from 0 to 1. */
  play(options: { loop?: boolean; volume: number }): PlayingSound | Promise<PlayingSound>;
}

export interface PlayingSound {
  volume: number;
  stop(): void;
}

export interface HostSocket {
  onopen: (() => void) | null;
  /** A frame: bytes, or a text that the caller drops. */
  onmessage: ((data: Uint8Array | string) => void) | null;
  onclose: ((event: unknown) => void) | null;
  onerror: ((event: unknown) => void) | null;
  send(data: Uint8Array): void;
  close(): void;
}

export interface HostStorage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/** The host of this run; set once before anything else starts. */
export let host: Host;

export function setHost(value: Host) {
  host = value;
  host.onUncaughtError(tellError);
}
