import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot } from '../../generated/records';

/** The appearances of a slot that the player has got and not yet looked at; none for slots whose pieces don't show. */
export function newAppearancesOf({ messagePromptManager }: GameApplication, slot: number) {
  switch (slot) {
    case EMEquipSlot.Weapon:
      return messagePromptManager.showWeaponHuanHuaRedMap.value;
    case EMEquipSlot.Shield:
      return messagePromptManager.showShieldHuanHuaRedMap.value;
    case EMEquipSlot.Helmet:
      return messagePromptManager.showHelmetHuanHuaRedMap.value;
    case EMEquipSlot.Armor:
      return messagePromptManager.showArmorHuanHuaRedMap.value;
    default:
      return undefined;
  }
}
