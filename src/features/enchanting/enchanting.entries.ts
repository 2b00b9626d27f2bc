import { EMFunctionType } from '../../app/EMFunctionType';
import { EMEquipSlot } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';
import type { EnchantingData } from './UIEnchanting';

export default [
  entry<EnchantingData>(EMFunctionType.Enchants, {
    needs: 'playerEquips',
    locked: 'toOpenFuMo',
    open: ({ guiManager }, slot = { equipTypeId: EMEquipSlot.Helmet }) => guiManager.pushPanel('UIEnchanting', slot),
  }),
];
