import { delay } from '../../app/time';
import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GUIManagerEvents } from '../GUIManager';
import { isAsking } from './presses';

/** Milliseconds in which he does nothing: between two chests, or on the way to his next button, he isn't at rest. */
const PAUSE = 3000;

/**
 * Opens what the player hasn't asked for, such as an offer, when he pauses on the main screen with nothing over it, has seen
 * all that he has won, and isn't led anywhere. So it never covers a fight, a round or a battle that runs, whichever feature
 * that belongs to, nor takes a press that was meant for something else. By then the offer may be over, or he may have
 * found it himself: only what `isDue` opens.
 *
 *     whenAtRest(
 *       game,
 *       () => !shopManager.isSellOut(entry),
 *       () => guiManager.pushPanel('UIPackagePopUp', entry),
 *     );
 */
export function whenAtRest(game: GameApplication, isDue: () => boolean, open: () => void) {
  const { guideManager, guiManager, playerScope, showRewardManager } = game;
  const waiting = new Scope(open);
  /** Each thing that he does begins a new pause. */
  let pauses = 0;
  const end = () => {
    pauses++;
    waiting.dispose();
  };
  playerScope.onEnd(end);
  const pause = async () => {
    const own = ++pauses;
    do await delay(PAUSE);
    while (isAsking());
    await showRewardManager.whenSeen();
    if (own !== pauses || !guiManager.isAtRest || guideManager.guideData.value) return;
    end();
    if (isDue()) open();
  };
  waiting.listen(guiManager, GUIManagerEvents.panelChange, pause);
  waiting.listen(guiManager, 'touch', pause);
  pause();
}

/** Milliseconds after a touch in which the next one may be on its way. */
const NEXT_TOUCH = 800;

/**
 * Resolves when nobody has touched the screen for a moment, nor waits for what he has pressed: what opens then takes no
 * press that was meant for something else.
 */
export async function handsAtRest({ guiManager }: GameApplication) {
  const touches = new Scope(guiManager);
  let isTouched = false;
  touches.listen(guiManager, 'touch', () => {
    isTouched = true;
  });
  do {
    isTouched = false;
    await delay(NEXT_TOUCH);
  } while (isTouched || isAsking());
  touches.dispose();
}
