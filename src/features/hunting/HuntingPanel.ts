import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import type { HuntingManager } from './HuntingManager';

type Slot = Extract<keyof HuntingManager, `UIHunting${string}`>;

/** A panel that closes when the hunt ends. */
export class HuntingPanel extends Panel {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;

  /** The manager knows it while it is open. */
  protected keepIn({ huntingManager }: GameApplication, slot: Slot) {
    huntingManager[slot] = this as never;
    this.closed.promise.then(() => {
      if (huntingManager[slot] === (this as unknown)) huntingManager[slot] = null;
    });
  }
}
