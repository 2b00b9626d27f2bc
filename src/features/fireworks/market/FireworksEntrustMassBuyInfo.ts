import { shallowRef } from '@vue/reactivity';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { ItemMassBuyInfo } from '../../../items/trade/ItemMassBuyInfo';
import type { FireworksMarket } from './FireworksMarket';
import { itemCard } from './itemCard';

/** Fireworks of one order, or of the keeper, for fire coins. */
export class FireworksEntrustMassBuyInfo extends ItemMassBuyInfo {
  readonly btnText = UIText.buy;
  readonly awardConfig = shallowRef(itemCard(this.game, EMValueItemId.Fireworks));
  readonly costConfig = shallowRef(itemCard(this.game, EMValueItemId.FireCoin));
  readonly buyMinCnt = 1;

  constructor(
    game: GameApplication,
    readonly info: FireworksMarket,
  ) {
    super(game);
  }

  get price() {
    return this.info.price;
  }

  /** What is left of the order, and what the player can pay. */
  get buyMaxCnt() {
    const { cnt, finishNum, price } = this.info;
    return Math.floor(Math.max(Math.min(cnt - finishNum, this.costOwnCnt / price), this.buyMinCnt));
  }

  get costOwnCnt() {
    return this.game.rootModel.getItemCount(EMValueItemId.FireCoin);
  }

  async reqBuy(count: number) {
    const { actFireworksManager: manager } = this.game;
    const { orderId } = this.info;
    const { awards } = await (orderId ? manager.marketBuy(orderId, count) : manager.marketBuyNpc(count));
    return awards;
  }
}
