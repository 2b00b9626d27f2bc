import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { entry } from '../../ui/entries/FeatureEntry';
import { CheckKey } from '../../ui/redDots/CheckKey';

export default [
  entry(EMFunctionType.HolidayIsland, {
    locked: 'UIMain_toOpenIsland',
    closed: [SwitchKeys.HolidayIsland, 'UIMain_noOpenTips'],
    isClosedForReview: true,
    async open({ guiManager, holidayIslandManager }) {
      await holidayIslandManager.reqRefreshGroupTeamInfo();
      return guiManager.pushPanel('UIActivityHolidayIsland');
    },
    times({ holidayIslandManager }) {
      const startAt = holidayIslandManager.getActiveStartAt();
      return startAt ? { startAt, endAt: holidayIslandManager.getActiveEndAt() } : null;
    },
    isRed: ({ checkManager }) => checkManager.isRed(CheckKey.HolidayIslandOpen),
  }),
];
