import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot, GDEnchantsInfo } from '../../generated/records';

/** Seconds for which the slot's enchantment is still active. */
export function secondsActive({ playerManager, timerManager }: GameApplication, slot: EMEquipSlot): number {
  return Math.max(0, timerManager.secondsLeft(playerManager.enchants.get(slot)?.endAt ?? 0));
}

export function activeSlots({ playerManager, timerManager }: GameApplication): EMEquipSlot[] {
  // The server may leave an empty entry.
  const enchants: ReadonlyMap<EMEquipSlot, GDEnchantsInfo | null> = playerManager.enchants;
  return [...enchants].flatMap(([slot, enchant]) => (enchant && !timerManager.hasCome(enchant.endAt) ? [slot] : []));
}

/** Whether the player wants more active time for a slot; he is asked when some of it would be lost or do nothing. */
export async function wantsTime(game: GameApplication, slot: EMEquipSlot, seconds: number): Promise<boolean> {
  const { EnchantsMaxActiveTime, EnchantsMaxActiveType } = game.staticConfig.SettingConfig;
  const reachesCap = secondsActive(game, slot) + seconds >= EnchantsMaxActiveTime;
  if (reachesCap && !(await ask(game, UIText.UIEnchanting_text_jixuFuMo_time))) return false;
  const active = activeSlots(game);
  const isOneTooMany = active.length >= EnchantsMaxActiveType && !active.includes(slot);
  return !isOneTooMany || ask(game, UIText.UIEnchanting_text_jixuFuMo);
}

export function ask({ guiManager }: GameApplication, strContent: string): Promise<boolean> {
  return guiManager.showConfirm({ strContent, showTwoBtns: true, showBtnClsoed: true });
}
