import { EMEquipSlot } from '../generated/records';
import { EMFunctionType } from './EMFunctionType';

/** Slots that belong to a function of their own, which the player has to unlock. */
export const SLOT_FUNCTIONS: Readonly<Partial<Record<EMEquipSlot, EMFunctionType>>> = {
  [EMEquipSlot.Mythic]: EMFunctionType.Mythic,
  [EMEquipSlot.GemSlot]: EMFunctionType.Gem,
  [EMEquipSlot.Wing]: EMFunctionType.Wing,
  [EMEquipSlot.Mounts]: EMFunctionType.Mount,
  [EMEquipSlot.Pet]: EMFunctionType.Wet,
};
