import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';
import { UIBoos } from './UIBoos';

export default [
  entry(EMFunctionType.WildBoss, {
    open: ({ guiManager }) => guiManager.pushPanel(UIBoos),
    isRed: ({ mapManager }) => mapManager.showBoosRed(),
  }),
];
