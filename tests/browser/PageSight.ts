import { stage } from '../../src/engine';
import { reach } from '../eyes';
import { layersOf, Sight } from '../Sight';

/** Milliseconds that a step of the game may take on a slow and busy machine. */
const PATIENCE = 20_000;

/** Runs in the page: what the player sees there, and where he touches it. Waits for what isn't there yet. */
export class PageSight extends Sight {
  protected override layers() {
    return layersOf(this.node);
  }

  /** Resolves once something of this name or with this text is on the screen. */
  see(target: string) {
    return patiently(() => {
      const node = this.find(target);
      if (!this.isVisible(node)) throw new Error(`${target} is not on the screen`);
    });
  }

  /** Where a finger gets at something, in pixels of the page, once it stands still. */
  async place(target: string) {
    let before = '';
    const { x, y } = await patiently(() => {
      const point = reach(this.find(target));
      const now = JSON.stringify(point);
      if (now !== before) {
        before = now;
        throw new Error(`${target} doesn't stand still`);
      }
      return point;
    });
    const { width, height } = stage.visibleSize;
    const box = document.querySelector('canvas')!.getBoundingClientRect();
    return { x: box.left + (x / width) * box.width, y: box.bottom - (y / height) * box.height };
  }
}

/** Looks once a frame until it succeeds. */
async function patiently<T>(look: () => T): Promise<T> {
  const end = performance.now() + PATIENCE;
  while (true) {
    await new Promise(requestAnimationFrame);
    try {
      return look();
    } catch (error) {
      if (performance.now() > end) throw error;
    }
  }
}

declare global {
  var sight: PageSight;
}

globalThis.sight = new PageSight(stage.root);
