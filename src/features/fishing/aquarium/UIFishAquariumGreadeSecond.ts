import type { GameApplication } from '../../../game/GameApplication';
import { EMBounsType } from '../../../generated/records';
import { UIAddSpeed } from '../../../items/speedUp/UIAddSpeed';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';

/** Spends boost tickets on the level of the aquarium that is under way. */
export class UIFishAquariumGreadeSecond extends UIAddSpeed {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const box = game.fishManager.getFishBoxData()!;
    super.onShow(game, {
      get endAt() {
        return box.fishBoxUpgrading ? box.fishBoxUpgradeFinishAt : 0;
      },
      func: (count) => send(() => box.requestFishReduceFishBoxUpgradeTime(EMBounsType.None, count)),
    });
  }
}
