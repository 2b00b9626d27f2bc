import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Hunting, {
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
