import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDTradeBoatShop } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import type { UITradeBaseData } from '../TradeBaseType';
import { proceeds } from '../tradeRules';
import { showTradeGoods } from './showTradeGoods';
import { TradeDeal } from './TradeDeal';

/** Buys goods from the boat: as many as the player can pay and has room for. */
export class UITradeGameGoodsBuy extends TradeDeal.with({
  icon: Sprite,
  labName: Label,
  labPrice: Label,
  labRoom: Label,
  count: UIEditBox,
  cost: UICostIdNumTemplate,
}) {
  private goodsId = 0;

  override onShow(game: GameApplication, { data: offer, type }: UITradeBaseData & { data: GDTradeBoatShop }) {
    const { goodsId } = offer;
    this.begin(game, type, goodsId);
    const { board, scope } = this;
    this.goodsId = goodsId;
    // The boat may have left while this was loading.
    if (!board.getShopList().includes(offer)) {
      this.boatLeaves();
      return;
    }
    showTradeGoods(game, goodsId, this.icon, this.labName);
    const room = () => board.getBagMaxCount() - board.getBagCurCount();
    const most = () => {
      const affordable = offer.price > 0 ? Math.floor(game.rootModel.getItemCount(board.coin) / offer.price) : room();
      return Math.max(1, Math.min(room(), affordable));
    };
    scope.bind(this.labPrice, 'string', () => StringUtil.stringFormat(UIText.UITradeGameGoodsBuy_price, offer.price));
    scope.bind(this.labRoom, 'string', () => StringUtil.stringFormat(UIText.UITradeGameGoodsBuy_room, room()));
    this.count.setData(game, {
      min: 1,
      get max() {
        return most();
      },
      cur: 1,
    });
    scope.follow(
      () => proceeds(offer.price, this.count.curValue),
      (coins) => this.cost.setData(game, board.coin, coins, true),
    );
  }

  async onBtnBuyClick() {
    const { board, game, goodsId, seq } = this;
    const { curValue } = this.count;
    await board.requestBuy(seq, goodsId, curValue);
    game.soundManager.palySound('trade_load');
    game.guiTipsManager.showTips(UIText.buySucc, false);
  }
}
