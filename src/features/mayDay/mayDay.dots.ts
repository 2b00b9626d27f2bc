import { dots } from '../../ui/redDots/dots';

export default dots({
  HolidayIsland: {
    IslandDigReward: ({ activityHoliday51Manager: manager }) => manager.activeIsOpen() && manager.canClaimStep(),
  },
});
