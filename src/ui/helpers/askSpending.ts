import { remembered } from '../../app/remembered';
import { Defer } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { UITipsConfirmData } from '../dialogs/UITipsConfirm';

interface Spending extends Omit<UITipsConfirmData, 'cb' | 'isToggle'> {
  /** What he is asked about: when it becomes something else the dialog closes, and the answer is no. */
  about?: () => unknown;
}

/**
 * Asks before something is spent, and shows its picture; unless the player agreed earlier today with "not again today"
 * ticked. `key` names the question among the values that are kept with him.
 */
export async function askSpending(game: GameApplication, key: string, question: Spending) {
  const today = game.timerManager.todayTimes;
  const agreedOn = remembered(key, 0);
  if (agreedOn.value === today) return true;
  return confirmSpending(game, question, (isTicked) => {
    if (isTicked) agreedOn.value = today;
  });
}

/** The same for who keeps that day himself: when the player agrees, `onAgreed` hears whether it is ticked. */
export async function confirmSpending(
  game: GameApplication,
  { about, ...question }: Spending,
  onAgreed: (isTicked: boolean) => void,
): Promise<boolean> {
  const answer = new Defer<boolean>();
  const read = about?.();
  const cb = (isTicked: boolean, isAgreed: boolean) => {
    if (isAgreed) onAgreed(isTicked);
    answer.resolve(isAgreed);
  };
  const panel = await game.guiManager.pushPanel('UITipsConfirm', { ...question, cb });
  if (about) panel?.closeOnChange(about, read);
  return panel ? answer.promise : false;
}
