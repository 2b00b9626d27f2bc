import { entry } from '../../ui/entries/FeatureEntry';
import type { PanelData } from '../../ui/Panel';
import type { UITitleTips } from './UITitleTips';

export default [
  entry<PanelData<UITitleTips>>('UITitleTips', {
    open: ({ guiManager }, data) => guiManager.pushPanel('UITitleTips', data),
    isRed: ({ titleManager }) => titleManager.showRed(),
    // A title in effect is worn by itself while there is no other.
    onMainScreen({ rootModel, titleManager }, scope) {
      scope.follow(
        () => titleManager.titleToWear,
        () => titleManager.wearFirst(),
      );
      scope.listen(rootModel, 'reconnect', () => titleManager.wearFirst());
    },
  }),
  entry('UITitle', { open: ({ guiManager }) => guiManager.pushPanel('UITitle') }),
];
