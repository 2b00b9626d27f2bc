import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { ItemMassSaleInfo } from '../../../items/trade/ItemMassSaleInfo';
import type { FireworksMarket } from './FireworksMarket';
import { itemCard } from './itemCard';
import { withoutFee } from './withoutFee';

/** Fireworks for an order that somebody has posted, paid in bound coins. */
export class FireworksEntrustMassSaleInfo extends ItemMassSaleInfo {
  readonly btnText = UIText.chuShou;
  readonly saleConfig = itemCard(this.game, EMValueItemId.Fireworks);
  readonly awardConfig = itemCard(this.game, EMValueItemId.FireBindCoin);
  readonly saleMinCnt = 1;

  constructor(
    game: GameApplication,
    readonly info: FireworksMarket,
  ) {
    super(game);
  }

  /** What one brings. */
  get price() {
    return withoutFee(this.game.staticConfig, this.info.price);
  }

  get saleMaxCnt() {
    const { cnt, finishNum } = this.info;
    return Math.max(Math.min(cnt - finishNum, this.saleOwnCnt), this.saleMinCnt);
  }

  get saleOwnCnt() {
    return this.game.rootModel.getItemCount(EMValueItemId.Fireworks);
  }

  async reqSale(count: number) {
    const { awards } = await this.game.actFireworksManager.marketSell(this.info.orderId, count);
    return awards;
  }
}
