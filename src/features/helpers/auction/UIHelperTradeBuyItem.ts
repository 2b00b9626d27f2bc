import { Label, Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';
import { UIHelperPlayerIconNameLevelItem } from '../roster/UIHelperPlayerIconNameLevelItem';

/** A helper whom somebody sells. What the player has ordered the market by stands in his row. */
export class UIHelperTradeBuyItem extends UIListItem.with({
  UIHelperPlayerIconItem: UIHelperPlayerIconNameLevelItem,
  lab_pro: Label,
  lab_skill: Label,
  lab_price: Label,
  obj_guoqi: Node,
  obj_sellsucc: Node,
}) {
  declare data: GDAcctAideWorker;

  private get isSold() {
    return this.data.auctionPrice === 0;
  }

  private get isOver() {
    return this.game.timerManager.hasCome(this.data.auctionEndTime);
  }

  override dataChanged() {
    const { data: helper, game, scope } = this;
    const { helperManager } = game;
    this.UIHelperPlayerIconItem.updateItem(game, helper);
    scope.bind(this.lab_pro, 'string', () => helperManager.getBuyItemProDesc(helper));
    scope.bind(this.lab_skill, 'string', () => helperManager.getBuyItemSkillDesc(helper));
    scope.bind(this.lab_price, 'string', () => String(helper.auctionPrice));
    scope.bind(this.obj_sellsucc, 'active', () => this.isSold);
    scope.bind(this.obj_guoqi, 'active', () => this.isOver && !this.isSold);
  }

  onBtnClick() {
    const { data: helper, game } = this;
    const { guiManager, guiTipsManager, rootModel } = game;
    if (this.isSold) return guiTipsManager.showTips('Helper_yiShouChu');
    if (this.isOver) return guiTipsManager.showTips('Helper_yiGuoQi');
    if (helper.playerIdMaster === rootModel.player?.id) return guiTipsManager.showTips('Helper_buNengGouMaiZiJi');
    const data = new UIHelperItemSecoundData(helper, EMUIHelperItemSecoundType.BuyHelperItem);
    guiManager.pushPanelFrom(this, 'UIHelperItemSecound', data);
  }
}
