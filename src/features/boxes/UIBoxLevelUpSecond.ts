import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType } from '../../generated/records';
import { UIAddSpeed } from '../../items/speedUp/UIAddSpeed';
import { send } from '../../ui/helpers/send';

/** Spends boost tickets on the level of the treasure box that is under way. */
export class UIBoxLevelUpSecond extends UIAddSpeed {
  override onShow(game: GameApplication) {
    const { playerManager, rootModel } = game;
    super.onShow(game, {
      get endAt() {
        return playerManager.boxUpgrading ? playerManager.boxUpgradeFinishAt : 0;
      },
      func: (count) => send(() => rootModel.player!.requestReduceBoxUpgradeTime(EMBounsType.None, count)),
    });
  }
}
