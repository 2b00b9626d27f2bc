import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GUIManagerEvents } from '../GUIManager';

/**
 * Opens what the player hasn't asked for, such as an offer, when he is on the main screen with nothing over it: at once, or
 * when he comes back there and has seen all that he has won. So it never covers a fight, a round or a battle that runs,
 * whichever feature that belongs to.
 */
export function whenAtRest({ guiManager, messagePromptManager, playerScope }: GameApplication, open: () => void) {
  const waiting = new Scope(open);
  let isWaiting = true;
  const end = () => {
    isWaiting = false;
    waiting.dispose();
  };
  playerScope.onEnd(end);
  const look = async () => {
    if (!guiManager.isAtRest) return;
    await messagePromptManager.mayShow();
    if (!isWaiting || !guiManager.isAtRest) return;
    end();
    open();
  };
  waiting.listen(guiManager, GUIManagerEvents.panelChange, look);
  look();
}
