import type { Button } from '../../engine';

/** Seconds. */
const REST = 1;

/** Lets buttons rest for a moment since they do something else now: who taps on hasn't seen that yet. */
export function restChanged(...buttons: Button[]) {
  for (const button of buttons) {
    button.interactable = false;
    // With another change the rest begins anew.
    button.unscheduleAllCallbacks();
    button.scheduleOnce(() => {
      button.interactable = true;
    }, REST);
  }
}
