import { entry } from '../../../ui/entries/FeatureEntry';
import type { StageTips } from './UITurntableGameLevelTips';

export default [
  entry<StageTips>('UITurntableGameLevelTips', {
    open: ({ guiManager }, tips) => guiManager.pushPanel('UITurntableGameLevelTips', tips!),
  }),
];
