import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import type { GemTipsData } from './UIGemTips';

export default [
  entry<GemTipsData>(EMFunctionType.Gem, {
    /** The slot among the equipment tells what is in it; everybody else goes to the workshop. */
    open: ({ guiManager }, slot) =>
      slot ? guiManager.pushPanel('UIGemTips', slot) : guiManager.pushPanel('UIGemPanel'),
  }),
  // A tab of the workshop.
  entry(EMFunctionType.GemHeCheng),
];
