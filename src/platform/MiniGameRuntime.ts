import type { Callbacks } from '../engine/miniGame/ask';

/** A button that the host draws over the game. Its place is in points of the screen, from the upper left corner. */
export interface HostButton {
  onTap(callback: (result?: any) => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

/** In points of the screen from its upper left corner. */
interface MenuButton {
  left: number;
  bottom: number;
  height: number;
}

/** The game comes to the front: `query` is that of the card or link which brought it there. */
export interface ShowEvent {
  query?: Record<string, string>;
}

/** What a mini-game host offers to the game. Each lacks some of it; those that are asked for first are marked. */
export interface MiniGameRuntime {
  getLaunchOptionsSync(): { scene?: number; query?: Record<string, string> };
  getSystemInfoSync(): { platform: string; screenWidth: number; screenHeight: number };
  getMenuButtonBoundingClientRect?(): MenuButton;
  /** The same on ByteDance. */
  getMenuButtonLayout?(): MenuButton;
  getSetting(options: { withSubscriptions: boolean } & Callbacks<{ subscriptionsSetting: unknown }>): void;

  onShow?(listener: (event: ShowEvent) => void): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  onMemoryWarning?(listener: () => void): void;
  triggerGC?(): void;
  getUpdateManager?(): UpdateManager;
  exitMiniProgram?(): void;

  showModal(options: {
    title: string;
    content: string;
    showCancel: boolean;
    success(answer: { confirm: boolean }): void;
  }): void;
  showLoading(options: { title: string; mask: boolean }): void;
  hideLoading(): void;
  setClipboardData(options: { data: string } & Callbacks): void;
  navigateToMiniProgram(options: { appId: string; path: string; extraData: unknown } & Callbacks): void;

  chooseImage(options: { count: number } & Callbacks<{ tempFilePaths: string[] } | undefined>): void;
  getFileSystemManager(): {
    readFile(options: { filePath: string; encoding: string } & Callbacks<{ data: string }>): void;
  };
  /** QQ only. */
  uploadFile(options: UploadOptions & { filePath: string } & Callbacks<{ data: string }>): void;
  createInnerAudioContext(): AudioPlayer;
  showShareMenu(): void;

  /** WeChat only. */
  getUserCryptoManager(): {
    getLatestUserKey(options: Callbacks<{ encryptKey: string; version: number; iv: string }>): void;
  };
  createGameClubButton(options: object): HostButton;

  /** ByteDance only. */
  getGameRecorderManager(): GameRecorder;

  /** Huawei only. */
  hasShortcutInstalled(options: Callbacks<boolean>): void;
  installShortcut(options: { message: string } & Callbacks): void;
}

/** Fetches new versions of the game. */
interface UpdateManager {
  onUpdateReady(listener: () => void): void;
  /** Restarts the game with the new version. */
  applyUpdate(): void;
}

export interface UploadOptions {
  url: string;
  /** The form field that carries the file. */
  name: string;
  formData?: Record<string, string>;
  header?: Record<string, string>;
}

export interface AudioPlayer {
  src: string;
  autoplay: boolean;
  loop: boolean;
  volume: number;
  play(): void;
  onPlay(listener: () => void): void;
  onError(listener: (error: { errMsg: string; errCode: number }) => void): void;
}

/** Records the screen. */
export interface GameRecorder {
  start(options?: object): void;
  stop(): void;
  onStart(listener: () => void): void;
  onStop(listener: (recording: { videoPath: string }) => void): void;
}
