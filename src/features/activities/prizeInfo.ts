import type { GameApplication } from '../../game/GameApplication';
import type { GDActivityWheelItemConfig } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';

/** How a prize looks wherever it is shown: the operator says its quality there, and may give it a picture of its own. */
export function prizeInfo(game: GameApplication, { bg, icon, itemCount, itemId, quality }: GDActivityWheelItemConfig) {
  const info = new ItemIconInfoEx(game, itemId, itemCount);
  const frame = quality > 0 ? `icon_quality_0${quality}` : info.quality;
  return Object.assign(info, { icon: icon || info.icon, quality: bg || frame });
}
