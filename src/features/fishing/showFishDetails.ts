import type { GameApplication } from '../../game/GameApplication';
import { FishItemInfo } from './FishItemInfo';

/** Tells more about a kind of fish, once the player has caught one. */
export function showFishDetails(game: GameApplication, fishId: number) {
  const { fishManager, guiManager, guiTipsManager } = game;
  if (fishManager.getFishAtlas(fishId)) guiManager.pushPanel('UIFishDetailsSecond', new FishItemInfo(game, fishId));
  else guiTipsManager.showTips('UIPetAtlasSingleItem_noget');
}
