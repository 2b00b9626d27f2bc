import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityWeeklyNew, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityWeeklyNew'),
    isOpen: ({ activityWeeklyNewManager }) => activityWeeklyNewManager.activityWeekIsOpen(),
    isRed: ({ activityWeeklyNewManager }) => activityWeeklyNewManager.showRedInUIMain(),
  }),
];
