import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import type { PanelData } from '../../ui/Panel';
import type { UIMythicTipsOtherPLayer } from './UIMythicTipsOtherPLayer';

export default [
  // Without data it is about the own mythic.
  entry<PanelData<UIMythicTipsOtherPLayer>>(EMFunctionType.Mythic, {
    open: ({ guiManager }, data) =>
      data ? guiManager.pushPanel('UIMythicTipsOtherPLayer', data) : guiManager.pushPanel('UIMythicTips'),
    isRed: ({ mythicsManager, redPointManager }) => redPointManager.mythicRedPoint || mythicsManager.redShow(),
  }),
];
