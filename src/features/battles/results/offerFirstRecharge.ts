import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';
import { whenAtRest } from '../../../ui/helpers/whenAtRest';

/** After a defeat the player may be shown the gift bag for his first recharge, now and then. */
export function offerFirstRecharge(game: GameApplication, winner: EMBattleTeamSide) {
  const { functionManager, guiManager, packageManager } = game;
  // The result also closes when the player leaves the game.
  if (!guiManager.uimain || winner !== EMBattleTeamSide.Right) return;
  const open = () => {
    functionManager.openEntry('UIFristRechargeGiftBag');
    packageManager.toSavePopUpUIRechageData();
  };
  whenAtRest(game, () => packageManager.isPopUpUIRechage(), open);
}
