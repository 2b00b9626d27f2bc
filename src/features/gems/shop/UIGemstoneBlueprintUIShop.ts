import { Button, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { buyForMoney, showBought } from '../../shops/buying';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { UIGemstoneBlueprintPanel } from '../blueprint/UIGemstoneBlueprintPanel';

/** Sells blueprints, common and rare ones. The chosen one is described below. */
export class UIGemstoneBlueprintUIShop extends Panel.with({
  UIItemsEx1: UIItemsEx,
  UIItemsEx2: UIItemsEx,
  objItem: Node,
  objNoItem: Node,
  UIGemstoneBlueprintPanel,
  btnBuy: Button,
  btnBuyUICostIdNum: UICostIdNumTemplate,
  objFree: Node,
  objBuySucc: Node,
}) {
  override showMask = false;
  override goesOn = true;

  override onShow(game: GameApplication) {
    const { gemstoneManager, shopManager } = game;
    const { btnBuyUICostIdNum, scope } = this;
    gemstoneManager.select_UIGemstoneBlueprintShopItemData.value = null;
    this.UIItemsEx1.setData(game, shopManager.getShoopGoods(EMUIShopType.BlueprintOrdinaryShop));
    this.UIItemsEx2.setData(game, shopManager.getShoopGoods(EMUIShopType.BlueprintRareShop));
    scope.bind(this.objItem, 'active', () => this.entry !== null);
    scope.bind(this.objNoItem, 'active', () => this.entry === null);
    scope.follow(
      () => this.entry?.conf.showAwardType,
      (templateId) => templateId && this.UIGemstoneBlueprintPanel.updateItem(game, templateId),
    );
    const isSoldOut = () => !!this.entry && shopManager.isSellOut(this.entry);
    scope.bind(this.objBuySucc, 'active', isSoldOut);
    scope.bind(this.btnBuy.node, 'active', () => !isSoldOut());
    scope.follow(
      () => this.price,
      (price) => {
        this.objFree.active = !price;
        btnBuyUICostIdNum.node.active = !!price;
        if (!price) return;
        if (shopManager.isCashPrice(price)) {
          btnBuyUICostIdNum.showText(game.multilingualManager.getYuan(price.costNum / 100));
        } else btnBuyUICostIdNum.setData(game, price.costId, price.costNum, true);
      },
    );
  }

  private get entry() {
    return this.game.gemstoneManager.select_UIGemstoneBlueprintShopItemData.value;
  }

  /** Null: free. */
  private get price() {
    return this.entry && this.game.shopManager.getPriceHere(this.entry);
  }

  async onBtnBuyClick() {
    const { entry, game, price } = this;
    if (!entry || game.shopManager.isSellOut(entry)) return;
    if (game.shopManager.isCashPrice(price)) await buyForMoney(game, entry);
    else showBought(game, await game.rootModel.player!.requestShopBuy(1, entry.goodsId));
  }
}
