import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.NewPlayer, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityNewPlayer'),
    isOpen: ({ activityNewPlayerManager }) => activityNewPlayerManager.activeIsOpen(),
    isRed: ({ activityNewPlayerManager: party }) => party.showSignInRed() || party.showTaskRed(),
  }),
];
