import { isCovered, type Node, type Rect, stage } from '../engine';
import { hostRect } from './hostRect';
import type { MiniGamePlatform } from './MiniGamePlatform';

interface LaidButton {
  platform: MiniGamePlatform;
  /** The button lies over this node. */
  place: Node;
  /** Draws it; in points of the screen from its upper left corner. */
  show: (left: number, top: number, width: number, height: number) => void;
  hide: () => void;
}

/** Where a button was in the last frame. */
interface State {
  box?: Rect;
  isShown: boolean;
}

/**
 * The buttons that hosts draw. They lie over all that the game draws and don't move with it, so each is there only
 * while its place rests and nothing covers it.
 */
class HostButtons {
  private readonly buttons = new Map<LaidButton, State>();

  /** Keeps a button over its place until the returned function is called. */
  lay(button: LaidButton): () => void {
    if (this.buttons.size === 0) stage.on('frame', this.update, this);
    this.buttons.set(button, { isShown: false });
    return () => this.remove(button);
  }

  private remove(button: LaidButton) {
    const state = this.buttons.get(button);
    if (!state) return;
    this.buttons.delete(button);
    if (this.buttons.size === 0) stage.offCtx(this);
    if (state.isShown) button.hide();
  }

  private update() {
    for (const [button, state] of this.buttons) {
      const { place } = button;
      if (!place.isValid) {
        this.remove(button);
        continue;
      }
      const box = place.worldBox();
      const isFree = isSame(box, state.box) && place.activeInHierarchy && !isCovered(place);
      state.box = box;
      if (isFree === state.isShown) continue;
      state.isShown = isFree;
      if (isFree) {
        const { left, top, width, height } = hostRect(place, button.platform.getNativeSystemInfo());
        button.show(left, top, width, height);
      } else button.hide();
    }
  }
}

function isSame(a: Rect, b: Rect | undefined) {
  return !!b && a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;
}

export const hostButtons = new HostButtons();
