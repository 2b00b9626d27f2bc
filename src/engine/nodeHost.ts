import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import WebSocket from 'ws';
import type { Host, HostSocket, TextEditor, TextField } from './host';
import { MemoryStorage } from './MemoryStorage';
import { guarded } from './report';

/** Milliseconds from one frame to the next. */
export const FRAME = 1000 / 60;

const builtFiles = fileURLToPath(new URL('../generated/public', import.meta.url));

/** When every test begins: a Monday at noon, where the game's servers are. */
const START = Date.UTC(2026, 0, 5, 4);

const NOTHING_COVERED = { top: 0, bottom: 0, left: 0, right: 0 };

interface Timer {
  at: number;
  run: () => void;
}

/**
 * Runs the client in Node for tests and tools. Its time stands still until `advance` moves it,
 * and then what the client has under way (frames on sockets, downloads) arrives before the time goes on.
 */
export class NodeHost implements Host {
  language = 'zh-CN';
  /** Of the phone that the test plays on. */
  covered = NOTHING_COVERED;
  /** Epoch milliseconds of the device's clock. A test may set it, as a player can; nothing else notices. */
  time = START;
  /** Milliseconds that have really passed. */
  private passed = 0;
  readonly storage = new MemoryStorage();
  /** Milliseconds that every download takes. */
  downloadTime = 0;
  /** Where the game's server gives files away. */
  gameServer = '';
  /** The text that is being edited, for the test's keyboard. */
  editing: TextField | null = null;
  private timers: Timer[] = [];
  private frames: (() => void)[] = [];
  private frameCount = 0;
  /** Whole milliseconds, as the clock of a device has them. */
  private untilFrame = Math.round(FRAME);
  private readonly sockets = new Set<WebSocket>();
  private readonly delayed: (() => void)[] = [];
  private readonly downloads = new Set<Promise<unknown>>();
  /** Grows with everything that arrives or leaves. */
  private traffic = 0;
  /** What it was when all had arrived. */
  private arrived = 0;

  constructor(private readonly publicFolder = builtFiles) {}

  /** Back to the first moment, without what still waits or is stored. Whoever draws goes on. */
  restart() {
    this.time = START;
    this.timers = [];
    this.storage.clear();
    this.covered = NOTHING_COVERED;
    this.downloadTime = 0;
    // Whoever asks for the same goes on waiting for them.
    for (const begin of this.delayed.splice(0)) begin();
    this.runFrame(FRAME);
    this.frameCount = 0;
    this.untilFrame = Math.round(FRAME);
  }

  now() {
    return this.time;
  }

  uptime() {
    return this.passed;
  }

  insets() {
    return this.covered;
  }

  setTimeout(run: () => void, ms: number) {
    const timer = { at: this.passed + Math.max(0, Math.trunc(ms)), run };
    this.timers.push(timer);
    return timer;
  }

  clearTimeout(timer: unknown) {
    this.timers = this.timers.filter((other) => other !== timer);
  }

  requestFrame(run: () => void) {
    this.frames.push(run);
  }

  /** Moves the time, with timers and frames in their order. Long waits may take coarser frames. */
  async advance(ms: number, frame = FRAME) {
    let left = Math.round(ms);
    this.untilFrame = Math.min(this.untilFrame, Math.round(frame));
    await this.settle();
    for (;;) {
      const timer = this.nextTimer();
      const untilTimer = timer ? Math.max(0, timer.at - this.passed) : Number.POSITIVE_INFINITY;
      const step = Math.min(left, untilTimer, this.untilFrame);
      this.stall(step);
      this.untilFrame -= step;
      left -= step;
      if (timer && step === untilTimer) {
        this.clearTimeout(timer);
        guarded(timer.run);
        // The other side of a socket has its timers here too.
        await this.settle();
      } else if (this.untilFrame === 0) {
        this.runFrame(frame);
        await turn();
        if (this.traffic !== this.arrived) await this.settle();
      } else return;
    }
  }

  /** The phone is busy: time passes without timers and frames. They follow with the next `advance`. */
  stall(ms: number) {
    this.time += ms;
    this.passed += ms;
  }

  /** Waits until nothing is under way any more, without moving the time. */
  async settle() {
    let before: number;
    do {
      before = this.traffic;
      await Promise.all(this.downloads);
      await Promise.all([...this.sockets].map(arrivals));
      await turn();
    } while (before !== this.traffic);
    this.arrived = this.traffic;
  }

  private nextTimer() {
    let next: Timer | undefined;
    for (const timer of this.timers) if (!next || timer.at < next.at) next = timer;
    return next;
  }

  private runFrame(length: number) {
    this.frameCount += 1;
    this.untilFrame = Math.round((this.frameCount + 1) * length) - Math.round(this.frameCount * length);
    const frames = this.frames;
    this.frames = [];
    for (const run of frames) guarded(run);
  }

  openSocket(url: string): HostSocket {
    // Like a browser: each record arrives in a task of its own.
    const socket = new WebSocket(url, { allowSynchronousEvents: false } as never);
    this.traffic += 1;
    const ends: HostSocket = {
      onopen: null,
      onmessage: null,
      onclose: null,
      onerror: null,
      send: (data) => {
        this.traffic += 1;
        socket.send(data);
      },
      close: () => socket.close(),
    };
    this.sockets.add(socket);
    const heard = (run: () => void) => {
      this.traffic += 1;
      guarded(run);
    };
    socket.on('open', () => heard(() => ends.onopen?.()));
    socket.on('error', (error) => heard(() => ends.onerror?.(error)));
    socket.on('message', (data: Buffer, binary) =>
      heard(() => ends.onmessage?.(binary ? new Uint8Array(data) : data.toString())),
    );
    socket.on('close', (code, reason) => {
      this.sockets.delete(socket);
      heard(() => ends.onclose?.({ code, reason: reason.toString() }));
    });
    return ends;
  }

  /**
   * Addresses that start with "/" are the built files that the web server would give, or lie on the game server, to
   * which it would pass them on.
   */
  fetch(url: string, init?: RequestInit) {
    const { gameServer } = this;
    if (gameServer && url.startsWith('/reports/')) return this.download(() => fetch(new URL(url, gameServer), init));
    return this.download(() => (url.startsWith('/') ? this.readFile(url) : fetch(url, init)));
  }

  /** Begins when the download's time has passed; then the time waits for it. */
  async download<T>(load: () => Promise<T>): Promise<T> {
    if (this.downloadTime) {
      await new Promise<void>((begin) => {
        this.delayed.push(begin);
        this.setTimeout(begin, this.downloadTime);
      });
    }
    const loading = load();
    this.wait(loading);
    return loading;
  }

  private async readFile(url: string) {
    const path = decodeURIComponent(new URL(url, 'file://').pathname);
    try {
      return new Response(await readFile(this.publicFolder + path));
    } catch {
      return new Response(null, { status: 404 });
    }
  }

  /** The time doesn't go on before this work is done: decoding a picture, say. */
  wait(work: Promise<unknown>) {
    this.traffic += 1;
    const done: Promise<unknown> = work.then(
      () => this.downloads.delete(done),
      () => this.downloads.delete(done),
    );
    this.downloads.add(done);
  }

  /** The test runner hears them. */
  onUncaughtError() {}

  editText(field: TextField): TextEditor {
    this.editing = field;
    return {
      place: () => {},
      close: () => {
        if (this.editing === field) this.editing = null;
      },
    };
  }
}

/** Lets everything run that is ready to. */
const turn = () => new Promise((resolve) => setImmediate(resolve));

/** Frames keep their order on a socket, so what the other side sent so far is here when its pong is. */
function arrivals(socket: WebSocket) {
  return new Promise<void>((resolve) => {
    const done = () => {
      for (const event of ['open', 'pong', 'close']) socket.off(event, done);
      resolve();
    };
    for (const event of ['open', 'pong', 'close']) socket.on(event, done);
    if (socket.readyState === WebSocket.OPEN) socket.ping();
  });
}

export const nodeHost = new NodeHost();
