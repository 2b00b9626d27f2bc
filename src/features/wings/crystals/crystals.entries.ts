import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.WingCrystal, {
    locked: 'toOpenWingCrystal',
    open: ({ guiManager }) => guiManager.pushPanel('UIWingInlayCrystal'),
    isRed: ({ wingCrystalManager }) => wingCrystalManager.showRedInUIMain(),
  }),
];
