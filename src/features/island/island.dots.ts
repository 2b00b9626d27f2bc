import { dots } from '../../ui/redDots/dots';

export default dots({
  HolidayIsland: {
    HolidayIslandCanJoinAct: ({ holidayIslandManager: manager }) =>
      manager.getJoinActiveCnt() > 0 && !manager.getIsTeamExistIn(),
    HolidayIslandTaskAward: ({ holidayIslandManager: manager }) => manager.hasTaskAward,
    // Points can be spent while he fishes.
    HolidayIslandBox: ({ holidayIslandManager: manager }) => manager.getIsTeamExistIn() && manager.fishBoxIsCanGrade(),
  },
  MainBtnFB: {
    HolidayIslandOpen: ({ holidayIslandManager: manager }) =>
      manager.canGetAward() || manager.hasTaskAward || (manager.getJoinActiveCnt() > 0 && !manager.getIsTeamExistIn()),
  },
});
