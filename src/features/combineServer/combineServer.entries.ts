import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityCombineServer, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityCombineServer'),
    isOpen: ({ activityCombineServerManager }) => activityCombineServerManager.activeIsOpen(),
    isRed: ({ activityCombineServerManager: manager }) => manager.showSignInRed() || manager.showTaskRed(),
  }),
];
