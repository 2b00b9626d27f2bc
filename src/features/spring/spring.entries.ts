import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityHolidaySpring, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityHolidaySpring'),
    isOpen: ({ activityHolidaySpringManager }) => activityHolidaySpringManager.activeIsOpen(),
    isRed: ({ activityHolidaySpringManager }) => activityHolidaySpringManager.showRedInUIMain(),
  }),
];
