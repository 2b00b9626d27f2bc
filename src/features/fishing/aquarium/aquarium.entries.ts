import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIFishAquariumEnter', { open: ({ guiManager }) => guiManager.pushPanel('UIFishAquariumEnter') }),
  entry('UIFishAquariumInfo', { open: ({ guiManager }, data) => guiManager.pushPanel('UIFishAquariumInfo', data) }),
];
