import { EMFunctionType } from '../../app/EMFunctionType';
import { EMEquipSlot } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';
import type { PanelData } from '../../ui/Panel';
import type { UIWingTips } from './tips/UIWingTips';

export default [
  entry<Partial<PanelData<UIWingTips>>>(EMFunctionType.Wing, {
    needs: 'playerEquips',
    locked: 'toOpenWing',
    /** Slots among somebody's equipment tell what is in them. */
    open: ({ guiManager, rootModel }, slot) => {
      const target = slot?.target ?? rootModel.getWearEquip(EMEquipSlot.Wing);
      return target ? guiManager.pushPanel('UIWingTips', { ...slot, target }) : guiManager.pushPanel('UIWingChanged');
    },
    isRed: ({ redPointManager, wingCrystalManager }) =>
      redPointManager.wingRedPoint || wingCrystalManager.showRedInUIMain(),
  }),
];
