import { nameFaces } from '../fonts';
import type { Host } from '../host';
import type { Screen } from '../Screen';
import { stage } from '../Stage';
import { timers } from '../timers';
import { webStorage } from '../webStorage';
import { adaptRenderer, miniGameScreen } from './canvases';
import { openClock } from './clock';
import { Files, type Places } from './Files';
import { Keyboard } from './Keyboard';
import { findKind } from './kinds';
import type { MiniGameApi } from './MiniGameApi';
import { MiniGameAudio } from './MiniGameAudio';
import { pictureLoader } from './pictures';
import { openSocket } from './sockets';
import { listenToFingers } from './touches';

/** Package with all code but the first scene's. */
const SCRIPTS = 'scripts';
const FONTS = { normal: 'fonts/normal.ttf', bold: 'fonts/bold.ttf' };

/** Runs the client on the mini-game host that it finds around it. */
export function openMiniGame(places: Places): { host: Host; screen: Screen } {
  const kind = findKind();
  const { api } = kind;
  const screen = miniGameScreen(api);
  adaptRenderer(api);
  loadFonts(api);
  listenToFingers(api, screen);
  api.onMemoryWarning?.(() => stage.emit('lowmemory'));
  const files = new Files(api, places);
  const uptime = openClock(api);
  const keyboard = new Keyboard(api, uptime);
  const host: Host = {
    language: (api.getSystemInfoSync().language ?? 'zh-CN').replace('_', '-'),
    now: () => Date.now(),
    uptime,
    ...timers,
    requestFrame: (run) => void requestAnimationFrame(() => run()),
    insets: () => readInsets(api, screen),
    openSocket: (url) => openSocket(api, url),
    storage: webStorage(() => storageOf(api)),
    fetch: (url, request) => files.fetch(url, request),
    forgetDownloads: () => files.forget(),
    loadPicture: pictureLoader(kind, files),
    audio: new MiniGameAudio(kind, files),
    loadScripts: async () => void (await files.loadPackage(SCRIPTS)),
    onUncaughtError(listener) {
      api.onError?.(({ message, stack }) => listener(Object.assign(new Error(message), stack && { stack })));
      api.onUnhandledRejection?.(({ reason }) => listener(reason));
    },
    editText: (field) => keyboard.edit(field),
  };
  return { host, screen };
}

function loadFonts(api: MiniGameApi) {
  const normal = api.loadFont?.(FONTS.normal);
  const bold = api.loadFont?.(FONTS.bold);
  nameFaces({ ...(normal && { normal }), ...(bold && { bold }) });
}

function readInsets(api: MiniGameApi, screen: Screen) {
  const { safeArea } = api.getSystemInfoSync();
  const { width, height } = screen.size();
  // Some hosts tell it for the upright screen only, and some not at all.
  if (!safeArea || safeArea.right > width || safeArea.bottom > height) return { top: 0, bottom: 0, left: 0, right: 0 };
  return {
    top: safeArea.top / height,
    bottom: 1 - safeArea.bottom / height,
    left: safeArea.left / width,
    right: 1 - safeArea.right / width,
  };
}

/** Marks each text, since hosts give an empty one for what they don't have. */
const MARK = '=';

function storageOf(api: MiniGameApi) {
  const { setStorageSync, getStorageSync, removeStorageSync } = api;
  if (!setStorageSync || !getStorageSync || !removeStorageSync) return localStorage;
  return {
    getItem(key: string) {
      const text = getStorageSync(key);
      return typeof text === 'string' && text.startsWith(MARK) ? text.slice(MARK.length) : null;
    },
    setItem: (key: string, value: string) => setStorageSync(key, MARK + value),
    removeItem: (key: string) => removeStorageSync(key),
  };
}
