import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';

/** After a defeat the player may be shown the gift bag for his first recharge, now and then. */
export function offerFirstRecharge(game: GameApplication, winner: EMBattleTeamSide) {
  const { functionManager, guiManager, packageManager } = game;
  // The result also closes when the player leaves the game.
  if (!guiManager.uimain) return;
  if (winner !== EMBattleTeamSide.Right || !packageManager.isPopUpUIRechage()) return;
  functionManager.openEntry('UIFristRechargeGiftBag');
  packageManager.toSavePopUpUIRechageData();
}
