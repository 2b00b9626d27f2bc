import { Sprite, stage } from '../../src/engine';
import { pageOf } from '../../src/engine/AtlasPage';
import { isVisible, reach } from '../eyes';
import { layersOf, Sight } from '../Sight';

/** Milliseconds that a step of the game may take on a slow and busy machine. */
const PATIENCE = 20_000;

/** Runs beside the built game: what the player sees there, and where he touches it. Waits for what isn't there yet. */
export class PatientSight extends Sight {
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

  /** Resolves once nothing on the screen waits for its picture any more. */
  painted() {
    return patiently(() => {
      const isBlank = ({ node, frame }: Sprite) => frame && isVisible(node) && pageOf(frame.texture)?.isComing;
      const blank = this.node.getComponentsInChildren(Sprite).find(isBlank);
      if (blank) throw new Error(`${blank.frame!.name} has not arrived`);
    });
  }

  /** Where a finger gets at something once it stands still, in parts of the screen from its upper left corner. */
  async place(target: string) {
    let before = '';
    const { x, y } = await patiently(() => {
      const point = reach(this.find(target));
      const now = JSON.stringify(point);
      if (now !== before) {
        before = now;
        throw new Error(`${target} doesn't stand still`);
      }
      if (!stage.touches.accepts(point.x, point.y)) throw new Error(`${target} takes no touches yet`);
      return point;
    });
    const { width, height } = stage.visibleSize;
    return { x: x / width, y: 1 - y / height };
  }
}

/** Looks once a frame until it succeeds. */
async function patiently<T>(look: () => T): Promise<T> {
  const end = Date.now() + PATIENCE;
  while (true) {
    await new Promise(requestAnimationFrame);
    try {
      return look();
    } catch (error) {
      if (Date.now() > end) throw error;
    }
  }
}
