import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Wing, {
    isRed: ({ redPointManager, wingCrystalManager }) =>
      redPointManager.wingRedPoint || wingCrystalManager.showRedInUIMain(),
  }),
];
