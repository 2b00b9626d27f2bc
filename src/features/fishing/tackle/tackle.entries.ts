import type { EMFishSlot } from '../../../generated/records';
import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  entry<EMFishSlot>('UIFishEquip', { open: ({ guiManager }, slot) => guiManager.pushPanel('UIFishEquip', slot!) }),
  entry('UIFishEquipProperty', { open: ({ guiManager }) => guiManager.pushPanel('UIFishEquipProperty') }),
];
