// The body of the phone: its glass, its keyboard, and what it remembers when the game ends.
import type { Kind, Memory, Start } from './phone';

const KINDS = ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const;

class Phone {
  memory: Memory = { storage: {}, files: {} };
  /** What the game has opened the keyboard with. */
  keyboard: { value: string; maxLength: number } | null = null;
  /** The game has drawn its first picture. */
  hasPicture = false;
  /** Files that were played. */
  readonly sounds: string[] = [];
  private kind: Kind = 'wechat';
  private worker: Worker | undefined;
  private readonly looks = new Map<number, { resolve(value: unknown): void; reject(error: Error): void }>();

  /** Starts the game anew. */
  start(kind: Kind, packaged: string[]) {
    this.kind = kind;
    this.worker?.terminate();
    document.querySelector('canvas')?.remove();
    const canvas = document.body.appendChild(document.createElement('canvas'));
    const { clientWidth: width, clientHeight: height } = canvas;
    const screen = canvas.transferControlToOffscreen();
    this.worker = new Worker('/phone.js');
    this.worker.onmessage = ({ data }) => this.hear(data.what, data.detail);
    const start: Start = { kind, screen, width, height, memory: this.memory, packaged };
    this.worker.postMessage({ start }, [screen]);
    for (const kind of KINDS) canvas.addEventListener(kind, (event) => this.touch(event), { passive: false });
  }

  private hear(what: string, detail: any) {
    if (what === 'memory') this.memory = detail;
    else if (what === 'keyboard') this.keyboard = detail;
    else if (what === 'keyboardvalue') this.keyboard!.value = detail;
    else if (what === 'picture') this.hasPicture = true;
    else if (what === 'sound') this.sounds.push(detail.src);
    else if (what === 'seen') {
      const look = this.looks.get(detail.id)!;
      this.looks.delete(detail.id);
      if ('error' in detail) look.reject(new Error(detail.error));
      else look.resolve(detail.result);
    }
  }

  private touch(event: TouchEvent) {
    event.preventDefault();
    // The hosts name the place in different ways.
    const place = (x: number, y: number) =>
      this.kind === 'bytedance' ? { screenX: x, screenY: y } : { clientX: x, clientY: y, pageX: x, pageY: y };
    const list = (touches: TouchList) =>
      [...touches].map(({ identifier, clientX, clientY }) => ({ identifier, ...place(clientX, clientY) }));
    this.fire(event.type, { touches: list(event.touches), changedTouches: list(event.changedTouches) });
  }

  fire(event: string, detail: unknown = {}) {
    this.worker!.postMessage({ event, detail });
  }

  /** Types on the host's keyboard, which tells of each letter and at the end of the whole text. */
  type(text: string) {
    const { keyboard } = this;
    if (!keyboard) throw new Error('There is no keyboard');
    for (const letter of text) {
      keyboard.value = (keyboard.value + letter).slice(0, keyboard.maxLength);
      this.fire('input', { value: keyboard.value });
    }
    this.fire('confirm', { value: keyboard.value });
    this.fire('complete', { value: keyboard.value });
  }

  /** Asks the eyes in the game. */
  look<M extends keyof Eyes>(method: M, ...args: unknown[]): Promise<Awaited<ReturnType<Eyes[M]>>> {
    const id = this.looks.size + Math.random();
    return new Promise((resolve, reject) => {
      this.looks.set(id, { resolve: resolve as (value: unknown) => void, reject });
      this.worker!.postMessage({ look: { id, method, args } });
    });
  }
}

/** What the test may ask of the game. */
type Eyes = Pick<import('./eyes').Eyes, 'see' | 'painted' | 'place' | 'text' | 'within' | 'safeArea'>;

declare global {
  var phone: Phone;
}

globalThis.phone = new Phone();
