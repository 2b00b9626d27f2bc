import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry<{ succ?: () => void }>('UIHelperDelGuZhuConfrim', {
    open: ({ guiManager }, data = {}) => guiManager.pushPanel('UIHelperDelGuZhuConfrim', data),
  }),
];
