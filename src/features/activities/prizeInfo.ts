import type { GameApplication } from '../../game/GameApplication';
import type { GDActivityWheelItemConfig } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';

/** How a prize looks wherever it is shown: the operator may give it a picture and a frame of its own. */
export function prizeInfo(game: GameApplication, { bg, icon, itemCount, itemId }: GDActivityWheelItemConfig) {
  const info = new ItemIconInfoEx(game, itemId, itemCount);
  return Object.assign(info, { icon: icon || info.icon, quality: bg || info.quality });
}
