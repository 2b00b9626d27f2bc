import { entry } from '../../ui/entries/FeatureEntry';

export default [entry('UIMailbox', { open: ({ guiManager }) => guiManager.pushPanel('UIMailbox') })];
