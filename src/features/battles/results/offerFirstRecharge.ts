import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';

/** After a defeat the player may be shown the gift bag for his first recharge, now and then. */
export function offerFirstRecharge({ functionManager, packageManager }: GameApplication, winner: EMBattleTeamSide) {
  if (winner !== EMBattleTeamSide.Right || !packageManager?.isPopUpUIRechage()) return;
  functionManager.openEntry('UIFristRechargeGiftBag');
  packageManager.toSavePopUpUIRechageData();
}
