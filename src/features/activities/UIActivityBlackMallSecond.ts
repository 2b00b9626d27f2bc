import type { CostIdNumData } from '../../app/DataTypes';
import { UIText } from '../../app/UIText';
import { Button, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { offerDiamonds } from '../shops/buying';
import type { BlackMallGoodsEntry } from './BlackMallGoodsEntry';

/** The goods that bring a ticket for the arena. */
const ARENA_TICKET = 1010;

/** Asks before goods of an activity's market are bought. The page that offers them buys. */
export class UIActivityBlackMallSecond extends Panel.with({
  icon: UIItemIconEx,
  labName: Label,
  labDesc: Label,
  cost: UICostIdNumTemplate,
  btnBuy: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private goods!: BlackMallGoodsEntry;
  /** Null: free. */
  private price: CostIdNumData | null = null;

  override onShow(game: GameApplication, goods: BlackMallGoodsEntry) {
    const { playerActivityManager, shopManager } = game;
    const { itemCount, itemId, price } = goods.conf;
    this.goods = goods;
    this.price = shopManager.getShopGoodsPrice(price);
    const item = getItemRow(game, itemId);
    this.icon.setData(game, new ItemIconInfoEx(game, itemId, itemCount));
    this.labName.string = item.name;
    this.labDesc.string = item.desc;
    if (this.price?.costNum) this.cost.setData(game, this.price.costId, this.price.costNum, true);
    else this.cost.showText(UIText.free);
    this.closeOnChange(() => goods.data.goodsId, goods.conf.goodsId);
    this.closeOnChange(() => playerActivityManager.isBlackMallSellOut(goods), false);
  }

  async onBtnBuyClick() {
    const { game, goods, price } = this;
    const { guiTipsManager, playerActivityManager, rootModel } = game;
    const hasAllTickets = rootModel.getItemCount(EMValueItemId.Ticket) >= rootModel.getMaxTicketCount();
    if (goods.data.goodsId === ARENA_TICKET && hasAllTickets) {
      guiTipsManager.showTips('ticketIsMax');
    } else if (price && !rootModel.IsEnough(price.costId, price.costNum)) {
      // Diamonds can be bought.
      if (price.costId !== EMValueItemId.Diamond) rootModel.IsEnough(price.costId, price.costNum, true);
      else if (await offerDiamonds(game)) this.onBtnClosedClick();
    } else if (playerActivityManager.clickBlackMallItemCallBack) {
      const bought = playerActivityManager.clickBlackMallItemCallBack(goods);
      this.onBtnClosedClick();
      await bought;
    }
  }
}
