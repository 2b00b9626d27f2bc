import { entry } from '../../../ui/entries/FeatureEntry';

export default [entry('UIFishShop', { open: ({ guiManager }) => guiManager.pushPanel('UIFishShop') })];
