/*
 * Two entries that push pet panels, both needing `playerPet`; only the first passes its caller's
 * data on to the panel and has a red dot of its own.
 */
import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import type { PanelData } from '../../ui/Panel';
import type { UIPetEnterTips } from './details/UIPetEnterTips';

export default [
  entry<PanelData<UIPetEnterTips>>(EMFunctionType.Wet, {
    needs: 'playerPet',
    locked: 'toOpenWet',
    open: ({ guiManager }, data) => guiManager.pushPanel('UIPetEnterTips', data),
    isRed: ({ redPointManager }) => redPointManager.Pet,
  }),
  entry('UIPetMain', { needs: 'playerPet', open: ({ guiManager }) => guiManager.pushPanel('UIPetMain') }),
];
