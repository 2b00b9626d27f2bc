import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { EMRewardState } from '../../items/enums';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { buyGoods } from '../shops/buying';
import { limitText } from '../shops/limitText';
import type { UIActivityShopCheckItemData } from './UIActivityShopCheckItemData';

/** A pack without a level shows a word instead. */
const LEVEL_SIZE = 22;
const WORD_SIZE = 26;

/**
 * A gift pack that opens with a level, beside a bar that leads to the next one. The page names all of them with
 * `checkFundList` of the shop manager first.
 */
export class UIActivityShopCheckItem extends UIItemTemplate.with({
  UIItemsEx,
  lab_limit: Label,
  // One of these stands at its end.
  obj_canBuy: Node,
  obj_noCanBuy: Node,
  obj_buySucc: Node,
  /** On the button: the price, or that it takes a free one. */
  lab: Label,
  // The level, while it is open and before.
  obj_open: Node,
  obj_closed: Node,
  lab_openValue: Label,
  lab_closedValue: Label,
  /** The bar: its whole, and the part that is done. */
  obj_slider: Node,
  slider_max: Node,
  slider: Node,
}) {
  declare data: UIActivityShopCheckItemData;

  override dataChanged() {
    const { game, scope } = this;
    const { data } = this.data;
    const { conf, info } = data;
    const { multilingualManager, shopManager } = game;
    this.UIItemsEx.setData(game, shopManager.getPackageData(data).list);
    const price = () => shopManager.getPriceHere(data);
    scope.bind(this.lab_limit, 'string', () => limitText(info.buyTimes, conf.limit));
    this.lab_limit.node.active = conf.limit > 0;
    scope.bind(this.lab, 'string', () => {
      const cost = price();
      return cost ? multilingualManager.getYuan(cost.costNum / 100) : UIText.get;
    });
    scope.follow(
      () => shopManager.getShopCheckIteState(data),
      (state) => {
        this.obj_canBuy.active = state === EMRewardState.CanGetReward;
        this.obj_noCanBuy.active = state === EMRewardState.NoCanReward;
        this.obj_buySucc.active = state === EMRewardState.GetRewardSucc;
      },
    );
    scope.bind(this.obj_open, 'active', () => shopManager.canBuy(data));
    scope.bind(this.obj_closed, 'active', () => !shopManager.canBuy(data));
    this.showLevel();
    this.showWay();
  }

  private showLevel() {
    const { data, str_defaultOn, str_title, str_title_end } = this.data;
    const level = this.game.shopManager.getFundLimitLevel(data);
    const text = level === 0 ? str_defaultOn : str_title + level + str_title_end;
    for (const label of [this.lab_openValue, this.lab_closedValue]) {
      label.string = text;
      label.fontSize = level === 0 ? WORD_SIZE : LEVEL_SIZE;
    }
  }

  /** How far the player is on the way to its neighbour. */
  private showWay() {
    const { rootModel, shopManager } = this.game;
    const { data, isTurn } = this.data;
    const neighbour = isTurn ? shopManager.getFristFund(data.goodsId) : shopManager.getNextFund(data.goodsId);
    this.obj_slider.active = neighbour !== null;
    if (!neighbour) return;
    this.obj_slider.y = Math.abs(this.obj_slider.y) * (isTurn ? 1 : -1);
    this.obj_slider.setScale(1, isTurn ? -1 : 1);
    const from = shopManager.getFundLimitLevel(data);
    const to = shopManager.getFundLimitLevel(neighbour);
    const [counted = 0] = neighbour.conf.check.keys();
    this.scope.bind(this.slider, 'height', () => {
      const level = rootModel.getItemCount(counted);
      const done = level >= to ? 1 : Math.max(0, level - from) / (to - from);
      return (to === from && level < to ? 0 : done) * this.slider_max.height;
    });
  }

  async onBtnBuyClick() {
    const { game } = this;
    const { data } = this.data;
    // A payment for what is still closed would bring nothing.
    if (game.shopManager.canBuy(data)) await buyGoods(game, data);
  }
}
