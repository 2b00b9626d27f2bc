import { EMFunctionType } from '../../../app/EMFunctionType';
import type { GDBattleTarget } from '../../../generated/records';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry('UIFishAtlas', { open: ({ guiManager }) => guiManager.pushPanel('UIFishAtlas') }),
  entry(EMFunctionType.FishGrid, {
    needs: 'fishBox',
    locked: 'toOpenFish',
    open: ({ guiManager }) => guiManager.pushPanel('UIFishAttributeTip'),
  }),
  entry<GDBattleTarget>('UIFishAttributeTipOtherPlayer', {
    open: ({ guiManager }, target) => guiManager.pushPanel('UIFishAttributeTipOtherPlayer', target!),
  }),
];
