import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Map, {
    locked: 'toOpenMap',
    open: ({ guiManager }) => guiManager.pushPanel('UIExploreSecond'),
    isRed: ({ redPointManager }) => redPointManager.mapRedPoint,
  }),
];
