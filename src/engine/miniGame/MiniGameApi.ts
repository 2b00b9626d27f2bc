import type { Callbacks } from './ask';

/** Lengths are points of the screen from its upper left corner. */
export interface ScreenInfo {
  pixelRatio?: number;
  windowWidth?: number;
  windowHeight?: number;
  screenWidth: number;
  screenHeight: number;
  /** May be missing. */
  safeArea?: { top: number; bottom: number; left: number; right: number };
  /** Such as "zh_CN". */
  language?: string;
}

/** The hosts name the place in different ways. */
export interface HostTouch {
  identifier: number;
  clientX?: number;
  clientY?: number;
  pageX?: number;
  pageY?: number;
  screenX?: number;
  screenY?: number;
}

type OnTouch = (listener: (event: { changedTouches: ArrayLike<HostTouch> }) => void) => void;
type OnText = (listener: (event: { value: string }) => void) => void;

export interface SocketTask {
  send(options: { data: ArrayBuffer } & Partial<Callbacks>): void;
  close(options: { code?: number; reason?: string }): void;
  onOpen(listener: () => void): void;
  onMessage(listener: (message: { data: ArrayBuffer | string }) => void): void;
  onError(listener: (error: { errMsg?: string }) => void): void;
  onClose(listener: (event: { code?: number; reason?: string }) => void): void;
}

/** Bytes; a server needn't say how many there will be. */
export interface DownloadProgress {
  totalBytesWritten?: number;
  totalBytesExpectedToWrite?: number;
}

export interface DownloadTask {
  /** Huawei sets `onprogress` instead. */
  onProgressUpdate?(listener: (progress?: DownloadProgress) => void): void;
  onprogress?: (progress?: DownloadProgress) => void;
  abort?(): void;
}

/** Reads and writes files. Those of the packages can only be read, by their path from the package's root. */
export interface FileSystem {
  readFile(options: { filePath: string; encoding?: string } & Callbacks<{ data: any }>): void;
  writeFile(options: { filePath: string; data: ArrayBuffer } & Callbacks): void;
  saveFile(options: { tempFilePath: string; filePath: string } & Callbacks): void;
  /** Throws when there is no such file. */
  accessSync(path: string): void;
  mkdirSync(path: string): void;
  readdirSync(path: string): string[];
  unlinkSync(path: string): void;
}

export interface InnerAudio {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  onEnded(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
}

/** What the engine uses of a mini-game host. */
export interface MiniGameApi {
  /** Huawei has a `document` that makes them. */
  createCanvas?(): HTMLCanvasElement;
  createImage?(): HTMLImageElement;
  /** The name of the font's family, or null. */
  loadFont?(path: string): string | null;
  getSystemInfoSync(): ScreenInfo;
  getPerformance?(): { now(): number };
  onWindowResize?(listener: () => void): void;

  onTouchStart: OnTouch;
  onTouchMove: OnTouch;
  onTouchEnd: OnTouch;
  onTouchCancel: OnTouch;

  connectSocket(options: { url: string; tcpNoDelay?: boolean } & Partial<Callbacks>): SocketTask;
  request(
    options: {
      url: string;
      method: string;
      data?: string;
      header?: Record<string, string>;
      responseType: 'arraybuffer';
    } & Callbacks<{ statusCode: number; data: ArrayBuffer }>,
  ): { abort?(): void } | undefined;
  downloadFile(options: { url: string } & Callbacks<{ statusCode: number; tempFilePath: string }>): DownloadTask;
  /** Huawei knows the package as `subpackage`. */
  loadSubpackage(options: { name: string; subpackage: string } & Callbacks): DownloadTask;

  env?: { USER_DATA_PATH: string };
  getFileSystemManager(): FileSystem;
  /** Gives an empty text for what it doesn't have. */
  getStorageSync?(key: string): unknown;
  setStorageSync?(key: string, value: string): void;
  removeStorageSync?(key: string): void;

  createInnerAudioContext(): InnerAudio;
  onShow?(listener: () => void): void;
  onHide?(listener: () => void): void;
  onMemoryWarning?(listener: () => void): void;
  onAudioInterruptionEnd?(listener: () => void): void;

  showKeyboard(
    options: {
      defaultValue: string;
      maxLength: number;
      multiple: boolean;
      confirmHold: boolean;
      confirmType: string;
    } & Partial<Callbacks>,
  ): void;
  updateKeyboard?(options: { value: string }): void;
  hideKeyboard(options: object): void;
  onKeyboardInput: OnText;
  onKeyboardConfirm: OnText;
  onKeyboardComplete: OnText;

  onError?(listener: (error: { message: string; stack?: string }) => void): void;
  onUnhandledRejection?(listener: (event: { reason: unknown }) => void): void;
}
