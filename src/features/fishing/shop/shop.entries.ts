import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIFishShop', { needs: 'shopData', open: ({ guiManager }) => guiManager.pushPanel('UIFishShop') }),
  /** Packages for fishers are listed as all others are. */
  entry<number>('UIFishPackageDaily', {
    open: ({ guiManager }, shop) => guiManager.pushPanel('UIPackageDaily', shop!),
  }),
];
