import { SwitchKeys } from '../../app/SwitchKeys';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { UITabEx } from '../../ui/widgets/UITabEx';
import { EMUIShopType } from './EMUIShopType';

/** The shops in the lists of the first tab: time tickets, arena tickets, enchanting. */
const DAILY_SHOPS = [EMUIShopType.GemShop, 7, 8];

/** The market: daily offers, goods for gold, and diamonds for money. */
export class UIShop extends Panel.with({
  btn1GemShop: UITabEx,
  btn2DiamondsShop: UITabEx,
  btn3: UITabEx,
  objRedGemShop: Node,
  objRedDiamondsShop: Node,

  /** When the first two tabs get new goods. */
  objPanel1GemShop: Node,
  objPanel1GemShopCDParent: Node,
  objPanel1GemShopCD: Label,
  objPanel2DiamondsShop: Node,
  objPanel2DiamondsShopCDParent: Node,
  objPanel2DiamondsShopCD: Label,

  /** The three lists of the first tab. */
  objScrollView_Shop1: Node,
  lab_JiaSuJuan: Label,
  UIItemsEx_JiaSuJuan: UIItemsEx,
  lab_TiaoZhanJuan: Label,
  UIItemsEx_TiaoZhanJuan: UIItemsEx,
  lab_FuMo: Label,
  UIItemsEx_FuMo: UIItemsEx,

  /** The list of the others. */
  objScrollView: Node,
  UIItemsEx,
}) {
  override closesOutside = true;
  override goesOn = true;
  /** The chosen tab; -1 before the first. */
  curType = -1;

  override onShow(game: GameApplication, type: number) {
    const { rootModel, shopManager, switchManager } = game;
    shopManager.uiShop = this;
    this.watchTab(EMUIShopType.GemShop, this.objRedGemShop, this.objPanel1GemShopCDParent, this.objPanel1GemShopCD);
    this.watchTab(
      EMUIShopType.DiamondsShop,
      this.objRedDiamondsShop,
      this.objPanel2DiamondsShopCDParent,
      this.objPanel2DiamondsShopCD,
    );
    this.scope.bind(this.btn3.node, 'active', () => switchManager.get(SwitchKeys.Payment) || rootModel.isAppIosAudit());

    const tabs: [UITabEx, EMUIShopType][] = [
      [this.btn1GemShop, EMUIShopType.GemShop],
      [this.btn2DiamondsShop, EMUIShopType.DiamondsShop],
      [this.btn3, EMUIShopType.MoneyShop],
    ];
    for (const [tab, shop] of tabs) tab.addButtonEvent(() => this.setType(shop), null);
    const [chosen] = tabs.find(([, shop]) => shop === type) ?? tabs[0];
    chosen.OnclickWithoutMusic();
  }

  override onHide() {
    this.game.shopManager.uiShop = null;
  }

  /** A dot while something can be had for nothing or for a video, and the time until the goods are renewed. */
  private watchTab(shop: EMUIShopType, red: Node, holder: Node, label: Label) {
    const { shopManager, timerManager } = this.game;
    this.scope.bind(red, 'active', () => shopManager.hasGifts(shop));
    const resetAt = () => shopManager.getShoopInfo(shop).nextResetAt;
    this.scope.bind(holder, 'active', () => resetAt() !== 0 && !timerManager.hasCome(resetAt()));
    countdown(this.game, this.scope, label, resetAt);
  }

  setType(type: EMUIShopType) {
    if (type === this.curType) return;
    this.curType = type;
    const { game } = this;
    const { shopManager } = game;
    const isDaily = type === EMUIShopType.GemShop;
    this.objPanel1GemShop.active = isDaily;
    this.objPanel2DiamondsShop.active = type === EMUIShopType.DiamondsShop;
    this.objScrollView_Shop1.active = isDaily;
    this.objScrollView.active = !isDaily;
    if (!isDaily) {
      this.UIItemsEx.setData(game, shopManager.getShoopGoods(type));
      return;
    }
    const titles = [this.lab_JiaSuJuan, this.lab_TiaoZhanJuan, this.lab_FuMo];
    const lists = [this.UIItemsEx_JiaSuJuan, this.UIItemsEx_TiaoZhanJuan, this.UIItemsEx_FuMo];
    for (const [index, shop] of DAILY_SHOPS.entries()) {
      titles[index].string = shopManager.getShopName(shop);
      lists[index].setData(game, shopManager.getShoopGoods(shop));
    }
  }
}
