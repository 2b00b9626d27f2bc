import { StringUtil } from '../../app/StringUtil';
import { delay } from '../../app/time';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { buyForMoney } from '../shops/buying';
import { EMPackageFundType } from './EMPackageFundType';
import { FUNDS } from './funds';
import type { UIPackageFundItemLevelData } from './UIPackageFundItemLevel';

/** Steps that can be seen when the panel opens. */
const AT_ONCE = 6;
/** Name of its text and of its picture. */
const LOOKS = {
  [EMPackageFundType.Old]: 'fund_old',
  [EMPackageFundType.PlayerLevel]: 'fund_level',
  [EMPackageFundType.BoxLevel]: 'fund_box',
} as const;

/** A growth fund: what each level brings to everybody, and to those who have bought the fund. */
export class UIPackageFund extends Panel.with({
  tex: Sprite,
  word: Label,
  btnBuy: Button,
  btnBuyLab: Label,
  /** Once it is bought. */
  objBuySucc: Node,
  /** What moves: the steps, and their levels beside them. */
  steps: Node,
  UIItemsEx,
  levelUIItemsEx: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { atlasManager, multilingualManager, packageManager, shopManager } = game;
    const type = packageManager.curPackageFundType.value;
    packageManager.uiPackageFund = this;
    atlasManager.AttachImage(this.tex, LOOKS[type]);
    this.word.string = UIText[LOOKS[type]];

    const price = this.goods && shopManager.getShopGoodsPrice(this.goods.info.price);
    const yuan = multilingualManager.getYuan((price?.costNum ?? 0) / 100);
    this.btnBuyLab.string = StringUtil.stringFormat(UIText.UIPackageFund_unlock, yuan);
    const isBought = () => packageManager.isFundBought(type);
    this.scope.bind(this.btnBuy.node, 'active', () => !isBought() && this.goods !== undefined);
    this.scope.bind(this.objBuySucc, 'active', isBought);

    const steps = packageManager.getPackageFundList(type);
    const levels = steps.map((data, index): UIPackageFundItemLevelData => ({ data, nextdata: steps[index + 1] }));
    this.UIItemsEx.setData(game, steps.slice(0, AT_ONCE));
    this.levelUIItemsEx.setData(game, levels.slice(0, AT_ONCE));
    // The lists grow by themselves, but not what they stand in.
    this.steps.height = this.UIItemsEx.node.height;
    this.addOthers(levels.slice(AT_ONCE));
  }

  /** One in each frame: all of them at once would hold the screen up. */
  private async addOthers(levels: UIPackageFundItemLevelData[]) {
    for (const level of levels) {
      await delay(0);
      if (!this.isValid) return;
      this.UIItemsEx.add(level.data);
      this.levelUIItemsEx.add(level);
      this.steps.height = this.UIItemsEx.node.height;
    }
  }

  override onHide() {
    this.game.packageManager.uiPackageFund = null;
  }

  /** What sells the fund. */
  private get goods() {
    const { packageManager, shopManager } = this.game;
    const goods = shopManager.getShoopGoods(FUNDS[packageManager.curPackageFundType.value].shop);
    return goods.find((entry) => !shopManager.isSellOut(entry));
  }

  /** Also the way on from each step. */
  onBtnMoneyClick() {
    const { game, goods } = this;
    if (goods) return buyForMoney(game, goods);
  }
}
