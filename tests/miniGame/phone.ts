// Runs in a worker of a real browser and stands in for a mini-game host: it offers what the host's pages say, as strictly
// as they say it, and takes everything else away before the game's first line runs.
import { MENU } from './menu';
import { takeAway } from './takeAway';

/** What stays on the phone when the game ends. */
export interface Memory {
  storage: Record<string, string>;
  /** Files of the game's own folder. */
  files: Record<string, ArrayBuffer>;
}

export type Kind = 'wechat' | 'bytedance' | 'qq' | 'huawei';

/** What the test tells the phone first. */
export interface Start {
  kind: Kind;
  screen: OffscreenCanvas;
  width: number;
  height: number;
  memory: Memory;
  /** Paths of all files in the packages. */
  packaged: string[];
}

type Listener = (event: any) => void;

const {
  fetch,
  Blob,
  WebSocket,
  OffscreenCanvas,
  FontFace,
  TextDecoder,
  createImageBitmap,
  importScripts,
  performance,
  postMessage,
} = globalThis as any;
const fonts: FontFaceSet = (globalThis as any).fonts;
const { addEventListener: hear } = EventTarget.prototype;
const later = setTimeout;

const OWN = 'phone://user';
const FIRST = 'game.js';
const AT_ONCE = { requests: 10, sockets: 5, sounds: 10 };
/** The name of the host's object. */
const NAMES = { wechat: 'wx', bytedance: 'tt', qq: 'qq', huawei: 'qg' };
const CONTEXT_OPTIONS = ['antialias', 'antialiasSamples', 'preserveDrawingBuffer', 'alpha'];

let start: Start;
let isRunning = false;
/** Folders of the packages that have been loaded. */
const loaded: string[] = [];
let subpackages: { name: string; root: string }[] = [];
const listeners = new Map<string, Listener[]>();
const open = { requests: 0, sockets: 0, sounds: 0 };
const memory = () => start.memory;

const callAll = (all: Listener[], detail: unknown = {}) => {
  for (const listener of all) listener(detail);
};
const fire = (event: string, detail?: unknown) => callAll(listeners.get(event) ?? [], detail);
const on = (event: string) => (listener: Listener) => {
  listeners.set(event, [...(listeners.get(event) ?? []), listener]);
};
const tell = (what: string, detail: unknown = null) => postMessage({ what, detail });
const keep = () => tell('memory', memory());

/** Answers by callbacks, as the host does, never at once. */
function answer<T>(options: any, work: () => T | Promise<T>) {
  new Promise<void>((resolve) => later(resolve, 1))
    .then(work)
    .then(
      (result) => options.success?.(result),
      (error) => options.fail?.({ errMsg: String(error) }),
    )
    .finally(() => options.complete?.());
}

// ---- Files

const isIn = (path: string, folder: string) => path.startsWith(folder);
const packageOf = (path: string) => subpackages.find(({ root }) => isIn(path, root))?.root ?? '';

function exists(path: string) {
  if (isIn(path, OWN)) {
    const name = path.slice(OWN.length);
    return name in memory().files || Object.keys(memory().files).some((file) => isIn(file, `${name}/`));
  }
  return start.packaged.includes(path) && loaded.includes(packageOf(path));
}

async function readBytes(path: string): Promise<ArrayBuffer> {
  if (temporary.has(path)) return temporary.get(path)!;
  if (!exists(path)) throw new Error(`no such file ${path}`);
  if (isIn(path, OWN)) return memory().files[path.slice(OWN.length)];
  return (await fetch(`/raw/${path}`)).arrayBuffer();
}

const temporary = new Map<string, ArrayBuffer>();
let temporaryCount = 0;

const files = {
  readFile: (options: any) =>
    answer(options, async () => {
      const bytes = await readBytes(options.filePath);
      return { data: options.encoding === 'utf8' ? new TextDecoder().decode(bytes) : bytes };
    }),
  writeFile: (options: any) =>
    answer(options, () => {
      if (!isIn(options.filePath, OWN)) throw new Error('permission denied');
      if (Object.prototype.toString.call(options.data) !== '[object ArrayBuffer]') throw new Error('invalid data');
      memory().files[options.filePath.slice(OWN.length)] = options.data;
      keep();
    }),
  saveFile: (options: any) =>
    answer(options, async () => {
      if (!isIn(options.filePath, OWN)) throw new Error('permission denied');
      memory().files[options.filePath.slice(OWN.length)] = await readBytes(options.tempFilePath);
      temporary.delete(options.tempFilePath);
      keep();
    }),
  accessSync(path: string) {
    if (!exists(path) && !temporary.has(path)) throw new Error(`no such file or directory ${path}`);
  },
  mkdirSync(path: string) {
    if (exists(path)) throw new Error('file already exists');
    memory().files[`${path.slice(OWN.length)}/.`] = new ArrayBuffer(0);
  },
  readdirSync: (path: string) =>
    Object.keys(memory().files)
      .filter((file) => isIn(file, `${path.slice(OWN.length)}/`) && !file.endsWith('/.'))
      .map((file) => file.slice(path.length - OWN.length + 1)),
  unlinkSync(path: string) {
    if (!exists(path)) throw new Error('no such file');
    delete memory().files[path.slice(OWN.length)];
    keep();
  },
};

// ---- Code: modules as the host runs them

const modules = new Map<string, { exports: any }>();
let defined: ((...args: unknown[]) => void) | undefined;

function run(path: string) {
  const known = modules.get(path);
  if (known) return known.exports;
  if (!exists(path)) throw new Error(`module '${path}' is not defined`);
  const module = { exports: {} };
  modules.set(path, module);
  load(`/code/${path}`, require, module);
  return module.exports;

  function require(name: string) {
    if (!name.startsWith('.')) throw new Error(`module '${name}' is not defined`);
    return run(resolvePath([...path.split('/').slice(0, -1), ...name.split('/')]));
  }
}

/** Runs a file as the body of a function, as the host does. */
function load(address: string, require?: unknown, module: { exports: object } = { exports: {} }) {
  importScripts(address);
  const { wx, tt, qq, qg } = { [NAMES[start.kind]]: api } as any;
  defined!(require, module, module.exports, GameGlobal, wx, tt, qq, qg);
}

function resolvePath(parts: string[]) {
  const path: string[] = [];
  for (const part of parts) {
    if (part === '..') path.pop();
    else if (part !== '.') path.push(part);
  }
  return path.join('/');
}

/** No names of their own: whoever wants them asks for this object. */
const GameGlobal: any = {};
GameGlobal.GameGlobal = GameGlobal;

// ---- Pictures and canvases

/** What the browser draws in the place of the host's pictures. */
const bitmaps = new WeakMap<object, ImageBitmap>();
const drawable = (value: any) => bitmaps.get(value) ?? value;

class Picture {
  width = 0;
  height = 0;
  onload?: () => void;
  onerror?: (error: unknown) => void;
  private path = '';

  get src() {
    return this.path;
  }

  set src(path: any) {
    this.path = path;
    answer({ success: () => this.onload?.(), fail: (error: unknown) => this.onerror?.(error) }, async () => {
      const bytes = await readPicture(path);
      const [first, second] = new Uint8Array(bytes);
      // PNG or JPEG.
      if (!((first === 0x89 && second === 0x50) || (first === 0xff && second === 0xd8)))
        throw new Error('unknown picture');
      const bitmap = await createImageBitmap(new Blob([bytes]));
      bitmaps.set(this, bitmap);
      Object.assign(this, { width: bitmap.width, height: bitmap.height });
    });
  }
}

async function readPicture(source: any): Promise<ArrayBuffer> {
  const isBytedance = start.kind === 'bytedance';
  if (isBytedance && typeof source !== 'string') return source;
  if (typeof source !== 'string') throw new Error('src is a text');
  if (/^https?:/.test(source)) return (await fetch(source)).arrayBuffer();
  if (isBytedance && !isIn(source, OWN)) throw new Error('packages have no pictures');
  return readBytes(source);
}

/** Drawing functions take the host's pictures too. */
function acceptPictures(type: any, names: string[]) {
  for (const name of names) {
    const draw = type.prototype[name];
    type.prototype[name] = function (...args: unknown[]) {
      if (!hasPicture && args.some((value: any) => bitmaps.has(value))) {
        hasPicture = true;
        tell('picture');
      }
      return draw.apply(this, args.map(drawable));
    };
  }
}

/** The player sees the first one. */
let hasPicture = false;

function toCanvas(canvas: any) {
  const getContext = canvas.getContext.bind(canvas);
  // What only pages have.
  for (const name of [
    'addEventListener',
    'removeEventListener',
    'dispatchEvent',
    'convertToBlob',
    'transferToImageBitmap',
  ]) {
    Object.defineProperty(canvas, name, { value: undefined, writable: true });
  }
  canvas.getContext = (kind: string, options: any = {}) => {
    if (kind === 'webgl2' && start.kind !== 'wechat') return null;
    const known = CONTEXT_OPTIONS.filter((name) => name in options).map((name) => [name, options[name]]);
    const settings = kind === '2d' ? {} : { alpha: false, ...Object.fromEntries(known) };
    return getContext(kind, settings);
  };
  return canvas;
}

let hasScreen = false;

function createCanvas() {
  if (hasScreen) return toCanvas(new OffscreenCanvas(300, 150));
  hasScreen = true;
  return toCanvas(start.screen);
}

/** Family names of the fonts in the first package; the host reads them when they are asked for. */
const families = new Map<string, string>();

async function readFonts() {
  for (const path of start.packaged.filter((file) => file.endsWith('.ttf') && packageOf(file) === '')) {
    const bytes = await readBytes(path);
    const family = `host font ${families.size}`;
    const weight = new DataView(bytes).getUint16(tableOf(bytes, 'OS/2') + 4);
    fonts.add(await new FontFace(family, bytes, { weight: String(weight) }).load());
    families.set(path, family);
  }
}

function tableOf(font: ArrayBuffer, tag: string) {
  const view = new DataView(font);
  for (let at = 12; ; at += 16) {
    const name = String.fromCharCode(...new Uint8Array(font, at, 4));
    if (name === tag) return view.getUint32(at + 8);
  }
}

// ---- The network

function take(kind: keyof typeof open) {
  if (open[kind] >= AT_ONCE[kind]) throw new Error(`more than ${AT_ONCE[kind]} ${kind} at once`);
  open[kind] += 1;
}

function request(options: any, work: () => Promise<unknown>) {
  answer(options, async () => {
    if (!/^https?:/.test(options.url)) throw new Error('invalid url');
    take('requests');
    try {
      return await work();
    } finally {
      open.requests -= 1;
    }
  });
}

function downloadFile(options: any) {
  const progress: Listener[] = [];
  request(options, async () => {
    const response = await fetch(options.url);
    temporaryCount += 1;
    const tempFilePath = `phone://tmp/${temporaryCount}`;
    const bytes = await response.arrayBuffer();
    temporary.set(tempFilePath, bytes);
    const { byteLength } = bytes;
    const whole = { progress: 100, totalBytesWritten: byteLength, totalBytesExpectedToWrite: byteLength };
    for (const listener of progress) listener(whole);
    return { statusCode: response.status, tempFilePath };
  });
  return { onProgressUpdate: (listener: Listener) => progress.push(listener), abort() {} };
}

function loadSubpackage(options: any) {
  answer(options, async () => {
    const wanted = start.kind === 'huawei' ? options.subpackage : options.name;
    const found = subpackages.find(({ name }) => name === wanted);
    if (!found) throw new Error(`no subpackage ${wanted}`);
    // The test may stand in its way.
    const { ok } = await fetch(`/package/${wanted}`);
    if (!ok) throw new Error('download failed');
    loaded.push(found.root);
    run(`${found.root}game.js`);
  });
  return { onProgressUpdate() {} };
}

function connectSocket({ url }: { url: string }) {
  take('sockets');
  const socket: WebSocket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  let isOpen = false;
  const on = (event: string, run: Listener) => hear.call(socket, event, run);
  const task = {
    send({ data, success, fail }: any) {
      if (!isOpen) fail?.({ errMsg: 'the socket is not open' });
      else if (typeof data !== 'string' && Object.prototype.toString.call(data) !== '[object ArrayBuffer]')
        throw new Error('data is a text or an ArrayBuffer');
      else {
        socket.send(data);
        success?.();
      }
    },
    close: ({ code = 1000, reason = '' } = {}) => socket.close(code, reason),
    onOpen: (run: Listener) => on('open', () => run({})),
    onMessage: (run: Listener) => on('message', ({ data }) => run({ data })),
    onError: (run: Listener) => on('error', () => run({ errMsg: 'the socket failed' })),
    onClose: (run: Listener) => on('close', ({ code, reason }) => run({ code, reason })),
  };
  on('open', () => {
    isOpen = true;
  });
  on('close', () => {
    open.sockets -= 1;
  });
  return task;
}

// ---- Sound

class Player {
  src = '';
  loop = false;
  volume = 1;
  autoplay = false;
  private readonly ended: Listener[] = [];
  private readonly failed: Listener[] = [];

  constructor() {
    take('sounds');
  }

  play() {
    const isKnown = /\.(mp3|aac|m4a|wav)$/.test(this.src) && exists(this.src);
    if (!isKnown) callAll(this.failed, { errMsg: `can't play ${this.src}`, errCode: 10004 });
    else {
      tell('sound', { src: this.src, loop: this.loop, volume: this.volume });
      if (!this.loop) later(() => callAll(this.ended), 200);
    }
  }

  pause() {}
  stop() {}
  seek() {}
  destroy() {
    open.sounds -= 1;
  }
  onPlay() {}
  onCanplay() {}
  onEnded(run: Listener) {
    this.ended.push(run);
  }
  onError(run: Listener) {
    this.failed.push(run);
  }
}

// ---- The host's object

const begin = performance.now();
const api: any = {
  env: { USER_DATA_PATH: OWN },
  createCanvas,
  createImage: () => new Picture(),
  loadFont: (path: string) => families.get(path) ?? null,
  getSystemInfoSync: () => ({
    platform: 'android',
    language: 'zh_CN',
    pixelRatio: 1,
    screenWidth: start.width,
    screenHeight: start.height,
    windowWidth: start.width,
    windowHeight: start.height,
    statusBarHeight: 56,
    safeArea: { top: 56, left: 0, right: start.width, bottom: start.height - 34 },
  }),
  getMenuButtonBoundingClientRect: () => MENU,
  getLaunchOptionsSync: () => ({ scene: 1001, query: {} }),
  // Microseconds, as on phones.
  getPerformance: () => ({ now: () => (performance.now() - begin) * 1000 }),
  setPreferredFramesPerSecond() {},

  onTouchStart: on('touchstart'),
  onTouchMove: on('touchmove'),
  onTouchEnd: on('touchend'),
  onTouchCancel: on('touchcancel'),

  connectSocket,
  downloadFile,
  loadSubpackage,
  request: (options: any) =>
    request(options, async () => {
      const { url, method, header, data } = options;
      const response = await fetch(url, { method, headers: header, body: data });
      const bytes = await response.arrayBuffer();
      const body = options.responseType === 'arraybuffer' ? bytes : new TextDecoder().decode(bytes);
      return { statusCode: response.status, data: body };
    }),

  getFileSystemManager: () => files,
  getStorageSync: (key: string) => memory().storage[key] ?? '',
  setStorageSync(key: string, value: string) {
    if (JSON.stringify(value).length > 1 << 20) throw new Error('exceed storage item max length');
    memory().storage[key] = value;
    keep();
  },
  removeStorageSync(key: string) {
    delete memory().storage[key];
    keep();
  },

  createInnerAudioContext: () => new Player(),
  onAudioInterruptionEnd: on('interruptionend'),

  showKeyboard: (options: any) => {
    const { defaultValue, maxLength } = options;
    tell('keyboard', { value: defaultValue, maxLength });
    answer(options, () => {});
  },
  updateKeyboard: ({ value }: { value: string }) => tell('keyboardvalue', value),
  hideKeyboard: (options: any) => {
    tell('keyboard', null);
    answer(options, () => {});
  },
  onKeyboardInput: on('input'),
  onKeyboardConfirm: on('confirm'),
  onKeyboardComplete: on('complete'),

  onShow: on('show'),
  onHide: on('hide'),
  onMemoryWarning: on('memorywarning'),
  triggerGC() {},
  setKeepScreenOn() {},
  exitMiniProgram() {},
  getUpdateManager: () => ({ onCheckForUpdate() {}, onUpdateReady() {}, onUpdateFailed() {}, applyUpdate() {} }),
  getSetting: (options: any) => answer(options, () => ({ subscriptionsSetting: {} })),
  getUserCryptoManager: () => ({
    getLatestUserKey: (options: any) => answer(options, () => Promise.reject('none')),
  }),
  createGameClubButton: () => ({ onTap() {}, show() {}, hide() {}, destroy() {} }),
  setClipboardData: (options: any) => answer(options, () => {}),
};

/** Takes from the host's object what this one lacks, and gives the global names that only this one has. */
const differ: Record<Kind, () => object> = {
  wechat: () => ({}),
  bytedance() {
    api.getMenuButtonLayout = api.getMenuButtonBoundingClientRect;
    delete api.getMenuButtonBoundingClientRect;
    api.getGameRecorderManager = () => ({ start() {}, stop() {}, onStart() {}, onStop() {} });
    return {};
  },
  qq() {
    delete api.getMenuButtonBoundingClientRect;
    delete api.getPerformance;
    delete api.loadFont;
    api.showShareMenu = () => {};
    return {};
  },
  huawei() {
    const { getStorageSync, setStorageSync, removeStorageSync } = api;
    const canvas = createCanvas();
    const { createImage } = api;
    for (const name of [
      'getMenuButtonBoundingClientRect',
      'getPerformance',
      'loadFont',
      'createCanvas',
      'createImage',
      'getStorageSync',
      'setStorageSync',
      'removeStorageSync',
    ]) {
      delete api[name];
    }
    return {
      document: {
        getElementById: (id: string) => (id === 'canvas' ? canvas : null),
        createElement: (kind: string) => (kind === 'canvas' ? createCanvas() : createImage()),
      },
      localStorage: {
        getItem: (key: string) => getStorageSync(key) || null,
        setItem: setStorageSync,
        removeItem: removeStorageSync,
      },
    };
  },
};

hear.call(globalThis, 'message', async ({ data }: any) => {
  if (data.start) {
    start = data.start;
    const manifest = await (await fetch(`/raw/${start.kind === 'huawei' ? 'manifest' : 'game'}.json`)).json();
    const listed = manifest.subpackages ?? manifest.subPackages;
    subpackages = listed.map(({ name, root, resource }: any) => ({ name, root: root ?? resource }));
    loaded.push('');
    await readFonts();
    acceptPictures(OffscreenCanvasRenderingContext2D, ['drawImage']);
    acceptPictures(WebGLRenderingContext, ['texImage2D', 'texSubImage2D']);
    acceptPictures(WebGL2RenderingContext, ['texImage2D', 'texSubImage2D']);
    const define = (code: typeof defined) => {
      defined = code;
    };
    takeAway({ define, ...differ[start.kind]() });
    run(FIRST);
    isRunning = true;
  } else if (data.event) fire(data.event, data.detail);
  else {
    const { id, method, args } = data.look;
    try {
      while (!isRunning) await new Promise((resolve) => later(resolve, 50));
      if (!GameGlobal.eyes) load('/watcher.js');
      tell('seen', { id, result: await GameGlobal.eyes[method](...args) });
    } catch (error) {
      tell('seen', { id, error: String(error) });
    }
  }
});
