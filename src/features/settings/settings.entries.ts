import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry('UISetting', { open: ({ guiManager }) => guiManager.pushPanel('UISetting') }),
  entry('UIPromptBoxRealNameSystem', {
    open: async ({ guiManager }) => {
      const confirmCallback = () => form?.onBtnClosedClick();
      const form = await guiManager.pushPanel('UIPromptBoxRealNameSystem', { confirmCallback });
      return form;
    },
  }),
];
