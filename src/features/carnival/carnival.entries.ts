import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Active, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivity'),
    isOpen: ({ activityManager }) => activityManager.activeIsOpen(),
    isRed: ({ activityManager }) => activityManager.showActiveLandingRed() || activityManager.showActiveOpenBoxRed(),
  }),
];
