import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityFish, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityFishTask'),
    isOpen: ({ activityFishManager }) => activityFishManager.activeIsOpen(),
    isRed: ({ activityFishManager }) => activityFishManager.showRedInUIMain(),
  }),
];
