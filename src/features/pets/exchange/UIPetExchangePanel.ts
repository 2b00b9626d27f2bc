import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { PetDebrisType, type PetExchange } from './PetExchange';

/** Debris buys pets, and free eggs buy tickets. */
export class UIPetExchangePanel extends Panel.with({ list: UIListView }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { PetDebrisConfigList, SettingConfig } = game.staticConfig;
    const needCount = SettingConfig.PetEggsExchangedForPetCoupons;
    const offers: PetExchange[] = PetDebrisConfigList.map((debrisData) => ({ type: PetDebrisType.debris, debrisData }));
    if (needCount) {
      const freeEggExchangeData = {
        needId: EMValueItemId.FreeEgg,
        needCount,
        targetPropsId: EMValueItemId.PetTicket,
      };
      offers.unshift({ type: PetDebrisType.freeEggExchangeTicket, freeEggExchangeData });
    }
    this.list.setData(game, offers);
  }
}
