import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import { CheckKey } from '../../ui/redDots/CheckKey';

export default [
  entry(EMFunctionType.ActivityHoliday51, {
    async open({ activityHoliday51Manager, guiManager }) {
      return (await activityHoliday51Manager.requestResetHole()) && guiManager.pushPanel('UIActivityHoliday51');
    },
    isOpen: ({ activityHoliday51Manager }) => activityHoliday51Manager.activeIsOpen(),
    isRed: ({ checkManager }) => checkManager.isRed(CheckKey.HolidayIsland),
  }),
];
