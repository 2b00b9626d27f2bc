import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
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
  }),
];
