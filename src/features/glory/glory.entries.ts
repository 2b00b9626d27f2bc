import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.TaskGlory, {
    locked: 'toOpenTaskGlory',
    open: ({ guiManager }) => guiManager.pushPanel('UIGolry'),
    isRed: ({ gloryManager }) => gloryManager.showRed(),
  }),
];
