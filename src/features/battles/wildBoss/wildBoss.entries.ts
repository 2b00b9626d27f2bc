import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.WildBoss, {
    needs: 'wildBossInfo',
    locked: 'toOpenBoss',
    open: ({ guiManager }) => guiManager.pushPanel('UIBoos'),
    isRed: ({ mapManager }) => mapManager.showBoosRed(),
  }),
];
