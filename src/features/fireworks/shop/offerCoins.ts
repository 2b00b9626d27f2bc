import { getShortageText } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { getItemRow } from '../../../items/itemRows';

/** The player lacks fire coins: he reads so, or is asked whether to go and buy some. Resolves with whether he goes. */
export async function offerCoins(game: GameApplication) {
  const { actFireworksManager: manager, guiManager } = game;
  const lacks = (text: string, itemId: number) => getShortageText(getItemRow(game, itemId), text);
  if (!manager.supportPayment()) {
    guiManager.showTips(lacks(UIText.fireworksLacks, EMValueItemId.FireBindCoin));
    return false;
  }
  const goes = await guiManager.showConfirm({
    strContent: lacks(UIText.fireworksLacksBuy, EMValueItemId.FireCoin),
    showBtnClsoed: true,
    about: () => manager.activeIsOpen(),
  });
  if (goes) guiManager.pushPanel('UIActFireworksGift');
  return goes;
}
