import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityHarvest, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityHarvestNew'),
    isOpen: ({ activityHarvestNewManager }) => activityHarvestNewManager.activeIsOpen(),
    isRed: ({ activityHarvestNewManager }) => activityHarvestNewManager.showRedInUIMain(),
  }),
];
