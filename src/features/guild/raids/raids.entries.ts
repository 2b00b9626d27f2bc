import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIGuildRaid', {
    onMainScreen({ battleManager, guiManager }) {
      battleManager.openGuildBossResult = (data) => guiManager.pushPanel('UIGuildBossResult', data);
    },
  }),
];
