import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIGuildRaid', {
    open: ({ guiManager }) => guiManager.pushPanel('UIGuildRaid'),
    onMainScreen({ battleManager, guiManager }) {
      battleManager.openGuildBossResult = (data) => guiManager.pushPanel('UIGuildBossResult', data);
    },
  }),
];
