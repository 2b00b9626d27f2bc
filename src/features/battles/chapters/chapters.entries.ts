import { EMFunctionType } from '../../../app/EMFunctionType';
import { entry } from '../../../ui/entries/FeatureEntry';
import { UIExploreSecond } from './UIExploreSecond';

export default [
  entry(EMFunctionType.Map, {
    open: ({ guiManager }) => guiManager.pushPanel(UIExploreSecond),
    isRed: ({ redPointManager }) => redPointManager.mapRedPoint,
  }),
];
