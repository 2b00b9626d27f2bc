import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import type { PanelData } from '../../ui/Panel';
import type { UIMountTips } from './UIMountTips';

export default [
  entry<PanelData<UIMountTips>>(EMFunctionType.Mount, {
    locked: 'toOpenMount',
    /** The slot among the equipment tells what is in it; everybody else goes to the stable. */
    open: ({ guiManager }, slot) =>
      slot ? guiManager.pushPanel('UIMountTips', slot) : guiManager.pushPanel('UIMount'),
    isRed: ({ mountManager }) => mountManager.oflineGoldCurIsMax(),
  }),
];
