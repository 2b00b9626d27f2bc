import { entry } from '../../../ui/entries/FeatureEntry';

export default [entry('UIFishOrder', { open: ({ guiManager }) => guiManager.pushPanel('UIFishOrder') })];
