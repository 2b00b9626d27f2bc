import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIFishAquariumEnter', {
    needs: 'fishBox',
    open: ({ guiManager }) => guiManager.pushPanel('UIFishAquariumEnter'),
  }),
  entry('UIFishAquariumInfo', { open: ({ guiManager }, data) => guiManager.pushPanel('UIFishAquariumInfo', data) }),
];
