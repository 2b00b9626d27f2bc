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
  fetch(url: string, init?: RequestInit): Promise<Response>;
  /** Errors that no script has caught, also those of promises. The host writes them to the console by itself. */
  onUncaughtError(listener: (error: unknown) => void): void;
  /** Lets the player edit a text by the device's own means: its keyboard, input methods, clipboard. */
  editText(field: TextField): TextEditor;
}

/** A text that the player edits. */
export interface TextField {
  text: string;
  kind: 'text' | 'number' | 'password';
  multiline: boolean;
  align: 'left' | 'center' | 'right';
  color: string;
  /** After each change; returns how much of the new text is accepted. */
  onInput(text: string): string;
  /** The player is through: enter key, or a touch elsewhere. */
  onEnd(): void;
}

export interface TextEditor {
  /** All in parts of the screen: the field from the lower left corner, the font of the height. */
  place(field: Rect, fontSize: number): void;
  /** Ends the editing without `onEnd`. */
  close(): void;
}

export type HostTimer = unknown;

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
