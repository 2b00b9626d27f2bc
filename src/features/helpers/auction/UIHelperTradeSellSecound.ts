import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAcctAideWorker } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { send } from '../../../ui/helpers/send';
import { Panel } from '../../../ui/Panel';
import { worthOf } from '../helperRules';
import { EMHelperStateType } from '../helperStates';
import { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { UIHelperFigureItem } from '../roster/UIHelperFigureItem';
import { UIHelperItemList } from '../roster/UIHelperItemList';

/** Puts a helper up for sale: who it is, and for how much. */
export class UIHelperTradeSellSecound extends Panel.with({
  UIHelperItemList,
  /** Whoever was chosen, on the stage; until then it says that somebody has to be. */
  objChosen: Node,
  objChoose: Node,
  UIHelperFigureItem,
  labPro: Label,
  labSkill: Label,
  labPrice: Label,
}) {
  private helper: GDAcctAideWorker | null = null;
  private price = 0;

  override onShow(game: GameApplication) {
    this.setPrice(game.staticConfig.AideBaseConfig.aidePriceMin);
    this.UIHelperItemList.updateItem(game, {
      tytpe: EMUIHelperItemListType.ToSell,
      callback: (helper: GDAcctAideWorker) => this.choose(helper),
    });
  }

  private choose(helper: GDAcctAideWorker) {
    const { helperManager, staticConfig } = this.game;
    const { aidePriceMax, aidePriceMin } = staticConfig.AideBaseConfig;
    this.helper = helper;
    // What he is worth, until the player says otherwise.
    this.setPrice(Math.min(Math.max(aidePriceMin, worthOf(helper)), aidePriceMax));
    this.objChoose.active = false;
    this.objChosen.active = true;
    this.UIHelperFigureItem.updateItem(this.game, { gdAcctAideWorker: helper });
    this.labPro.string = helperManager.getBuyItemProDesc(helper, true);
    this.labSkill.string = helperManager.getBuyItemSkillDesc(helper, true);
  }

  private setPrice(price: number) {
    this.price = price;
    this.labPrice.string = String(price);
  }

  onBtnPriceClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperTradeSellSecoundChangedPrice', {
      number: this.price,
      callback: (price: number) => this.setPrice(price),
    });
  }

  onBtnSellClick() {
    const { helper } = this;
    const { guiTipsManager, helperManager } = this.game;
    if (!helper) return guiTipsManager.showTips('UIHelperTradeSellSecound_choose');
    // He can be looked at here, but not be sold twice.
    const isOnSale = helperManager.getStateByAccountId(helper.accountId) === EMHelperStateType.SellZhong;
    if (isOnSale) return guiTipsManager.showTips('UIHelperTradeSellSecound_isOnSale');
    return this.sell(helper);
  }

  private async sell({ accountId }: GDAcctAideWorker) {
    const { game, price } = this;
    const { guiTipsManager, helperManager, rootModel, staticConfig } = game;
    if (!(await this.isSure())) return;
    if (!rootModel.IsEnough(EMValueItemId.AideCoin, staticConfig.AideBaseConfig.aideShelveCost, true)) return;
    const isDone = await send(async () => helperManager.getInfo()?.requestAuctionUp(accountId, price));
    if (!isDone) return;
    guiTipsManager.showTips('UIHelperTradeSellSecound_done');
    if (this.isValid) this.onBtnClosedClick();
  }

  /** The market takes a fee. */
  private isSure() {
    return new Promise<boolean>((answer) => {
      const data = { confirmCallback: () => answer(true), cancelCallback: () => answer(false) };
      this.game.guiManager
        .pushPanelFrom(this, 'UITradeSellSecoundConfirm', data)
        .then((dialog) => dialog?.closed.promise)
        .then(() => answer(false));
    });
  }
}
