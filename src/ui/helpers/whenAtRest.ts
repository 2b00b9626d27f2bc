import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GUIManagerEvents } from '../GUIManager';

/**
 * Opens what the player hasn't asked for, such as an offer, when he is on the main screen with nothing over it: at once, or
 * when he comes back there. So it never covers a fight, a round or a battle that runs, whichever feature that belongs to.
 */
export function whenAtRest({ guiManager, playerScope }: GameApplication, open: () => void) {
  const waiting = new Scope(open);
  playerScope.onEnd(() => waiting.dispose());
  const look = () => {
    if (!guiManager.isAtRest) return;
    waiting.dispose();
    open();
  };
  waiting.listen(guiManager, GUIManagerEvents.panelChange, look);
  look();
}
