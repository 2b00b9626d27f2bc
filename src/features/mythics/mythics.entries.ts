import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Mythic, {
    needs: 'mythicInfo',
    locked: 'toOpenMythic',
    open: ({ guiManager }) => guiManager.pushPanel('UIMythicTips'),
    isRed: ({ mythicsManager, redPointManager }) => redPointManager.mythicRedPoint || mythicsManager.redShow(),
  }),
];
