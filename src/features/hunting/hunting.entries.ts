import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Hunting, {
    locked: 'toOpenHunt',
    closed: [SwitchKeys.Hunt, 'noOpenTips_hunt'],
    isClosedForReview: true,
    open: ({ guiManager }) => guiManager.pushPanel('UIHunting'),
    times({ huntingManager }) {
      const startAt = huntingManager.getActiveStartAt();
      return startAt ? { startAt, endAt: huntingManager.getActiveEndAt() } : null;
    },
    // An award waits when the hunt is over: then he is in none.
    isRed: ({ huntingManager }) =>
      huntingManager.showGameEndRed() || (huntingManager.isJoin() && huntingManager.showTargetRed()),
  }),
];
