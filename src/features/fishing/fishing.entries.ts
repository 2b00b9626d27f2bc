import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Fish, {
    needs: 'fishBase',
    locked: 'toOpenFish',
    open: ({ fishManager }) => fishManager.enterFishMain(),
    isRed: ({ fishEntrustManager, packageManager, redPointManager }) =>
      redPointManager.Fish ||
      fishEntrustManager.fishHaveResult.value ||
      (packageManager.showBtnFishPackage() &&
        (packageManager.showFishCardRed() || packageManager.showFishPackagDailyRed())),
    onMainScreen: ({ fishEntrustManager, fishManager }, scope) => {
      fishManager.refreshDaily(scope);
      fishEntrustManager.start(scope);
    },
  }),

  entry(EMFunctionType.Atlas, {
    locked: 'toOpenAtlas',
    open: ({ guiManager }) => guiManager.pushPanel('UIFishAtlas'),
  }),
];
