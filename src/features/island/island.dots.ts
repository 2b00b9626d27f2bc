import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots({
  HolidayIsland: whileOpen(EMFunctionType.HolidayIsland, {
    HolidayIslandCanJoinAct: ({ holidayIslandManager: manager }) =>
      manager.getJoinActiveCnt() > 0 && !manager.getIsTeamExistIn(),
    HolidayIslandTaskAward: ({ holidayIslandManager: manager }) => manager.hasTaskAward,
    // Points can be spent while he fishes.
    HolidayIslandBox: ({ holidayIslandManager: manager }) => manager.getIsTeamExistIn() && manager.fishBoxIsCanGrade(),
  }),
  MainBtnFB: whileOpen(EMFunctionType.HolidayIsland, {
    HolidayIslandOpen: ({ holidayIslandManager: manager }) =>
      manager.canGetAward() || manager.hasTaskAward || (manager.getJoinActiveCnt() > 0 && !manager.getIsTeamExistIn()),
  }),
});
