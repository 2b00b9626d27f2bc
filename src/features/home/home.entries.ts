import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { entry } from '../../ui/entries/FeatureEntry';
import { tellHomeNews } from './tellHomeNews';

export default [
  entry(EMFunctionType.Home, {
    needs: 'home',
    locked: 'toOpenHome',
    open(game) {
      const { homeManager, playerManager, subscribeManager } = game;
      if (!playerManager.HomeIsOpen()) return tellBan(game);
      const home = homeManager.getCurrentHome();
      // Hosts ask only right after the player's tap.
      if (!home || homeManager.isMyHome(home)) subscribeManager.callSubscribeFrame('UIHome');
      return home ? homeManager.showCurrentHome() : homeManager.visit();
    },
    isRed: ({ homeManager, playerManager }) => playerManager.HomeIsOpen() && homeManager.isRed(),
    // Agreed with the operator: home alone calls the player before he can go there.
    isRedWhileLocked: true,
    onMainScreen: tellHomeNews,
  }),
];

/** A player who is banned from his home reads until when. */
function tellBan({ guiManager, playerManager }: GameApplication) {
  const end = StringUtil.formatDate(playerManager.getBanHomeTo(), UIText.dateAndTime);
  const strContent = StringUtil.stringFormat(UIText.UIMain_homeBanned, end);
  guiManager.pushPanel(UIConfirm, { strContent, showBtnClsoed: true });
  return false;
}
