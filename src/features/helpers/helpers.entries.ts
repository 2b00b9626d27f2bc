import { EMFunctionType } from '../../app/EMFunctionType';
import type { PlayerScope } from '../../app/PlayerScope';
import { SwitchKeys } from '../../app/SwitchKeys';
import type { GameApplication } from '../../game/GameApplication';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Helper, {
    locked: 'toOpenHelper',
    closed: [SwitchKeys.Helper, 'noOpenTips_helper'],
    open({ guiManager, helperManager, playerManager }) {
      if (playerManager.AideIsOpen()) return guiManager.pushPanel('UIHelper');
      helperManager.openAideNoOpen();
      return false;
    },
    isRed: ({ helperManager }) => helperManager.showRedUIMain(),
    onMainScreen: closeForBan,
  }),
];

/** A ban takes the player out of the yard. */
function closeForBan({ guiManager, helperManager, playerManager }: GameApplication, scope: PlayerScope) {
  scope.watch(
    () => playerManager.getBanAideTo(),
    () => {
      if (playerManager.AideIsOpen() || !guiManager.findPanel('UIHelper')) return;
      helperManager.closedAllUI();
      helperManager.openAideNoOpen();
    },
  );
}
