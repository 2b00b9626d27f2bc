import { remembered } from '../../app/remembered';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { UIConfirmWithTitleData } from '../dialogs/UIConfirmWithTitle';

/**
 * Asks the player, unless he agreed earlier today with "don't ask again today" ticked:
 *
 *     if (await askToday(game, 'shopRefresh', { richTextDesc: '…' })) send(…);
 *
 * `key` names the question among the values that are kept with the player.
 */
export async function askToday(game: GameApplication, key: string, question: UIConfirmWithTitleData) {
  const { guiManager, timerManager } = game;
  const today = timerManager.todayTimes;
  const agreedOn = remembered(key, 0);
  if (agreedOn.value === today) return true;
  let isTicked = false;
  const agrees = await guiManager.showConfirmWithTitle({
    textTitle: UIText.tishi,
    useDefalutStyleDesc: true,
    toggleOpt: { isSelect: false },
    ...question,
    confirmCallback: (ticked) => {
      isTicked = ticked;
    },
  });
  if (agrees && isTicked) agreedOn.value = today;
  return agrees;
}
