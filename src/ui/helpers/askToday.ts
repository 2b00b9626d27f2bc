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
  const { guiManager, localStorageManager, timerManager } = game;
  const today = timerManager.todayTimes;
  if (localStorageManager.readServerData(key, 0) === today) return true;
  let isTicked = false;
  const agrees = await guiManager.showConfirmWithTitle({
    useDefalutStyleDesc: true,
    toggleOpt: { isSelect: false },
    ...question,
    confirmCallback: (ticked) => {
      isTicked = ticked;
    },
  });
  if (agrees && isTicked) localStorageManager.saveServerData(key, today);
  return agrees;
}
