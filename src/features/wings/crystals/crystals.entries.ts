import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.WingCrystal, {
    isRed: ({ wingCrystalManager }) => wingCrystalManager.showRedInUIMain(),
  }),
];
