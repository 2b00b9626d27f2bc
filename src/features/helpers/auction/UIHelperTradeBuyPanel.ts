import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { RespAuctionList } from '../../../generated/records';
import { read } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIListView } from '../../../ui/lists/UIListView';
import { EMHelperTradeDownType as Order } from '../helperStates';
import type { UIHelperTradeBuyPanelPopListItemData } from './UIHelperTradeBuyPanelPopListItem';

/** The server sorts the whole market for each page: so many ms lie between two that the player asks for. */
const PAUSE = 5000;
/** Seconds after which he sees that a page is on its way. */
const PATIENCE = 0.25;

/** Helpers whom other players sell, page by page, in the order that the player asks for. */
export class UIHelperTradeBuyPanel extends UIItemTemplate.with({
  /** What the order is called, and what there is to choose from. */
  btn_poplistlab: Label,
  obj_arrow_up: Node,
  obj_arrow_down: Node,
  obj_poplistpanel: Node,
  items_pro: UIItemsEx,
  items_skill: UIItemsEx,

  UIListView,
  obj_onHaveHelper: Node,
  /** The page takes a moment. */
  objWait: Node,
  lab_page: Label,
}) {
  /** What was asked for last: answers to anything older come too late. */
  private wanted = '';
  /** When the player could last ask for something; 0: not yet. */
  private lastTime = 0;

  override dataChanged() {
    const { game, scope } = this;
    const { helperManager, rootModel } = game;
    const { buyDownPopType: type, buyDownPopTypeValue: value, curPage } = helperManager;
    type.value = Order.Unkonw;
    value.value = 0;
    curPage.value = 0;
    this.initPopList();
    scope.bind(this.btn_poplistlab, 'string', () => {
      const name = helperManager.getDownTypeName(type.value, value.value);
      return name ? StringUtil.stringFormat(UIText.Helper_anZhaoPaiXu, name) : UIText.Helper_moRenPaiXu;
    });
    scope.bind(this.lab_page, 'string', () => String(curPage.value + 1));
    this.load(0);
    // An answer may have been lost, and whoever has been sold meanwhile still stands there.
    scope.listen(rootModel, 'reconnect', () => this.load(curPage.value));
  }

  // ---- The order

  private initPopList() {
    const { game } = this;
    const { AideAttributeConfigList, AideSkillConfigList } = game.staticConfig;
    const choices = (type: Order, rows: readonly { id: number }[]) =>
      rows.map(({ id }): UIHelperTradeBuyPanelPopListItemData => ({ id, type, callback: () => this.sort(type, id) }));
    this.items_pro.setData(game, choices(Order.Attribute, AideAttributeConfigList));
    this.items_skill.setData(game, choices(Order.Skill, AideSkillConfigList));
    this.hideDownList();
  }

  onBtnPopListClick() {
    this.showDownList(!this.obj_poplistpanel.active);
  }

  hideDownList() {
    this.showDownList(false);
  }

  private showDownList(isOpen: boolean) {
    this.obj_poplistpanel.active = isOpen;
    this.obj_arrow_up.active = isOpen;
    this.obj_arrow_down.active = !isOpen;
  }

  private sort(type: Order, id: number) {
    if (!this.canSend()) return;
    const { helperManager } = this.game;
    helperManager.buyDownPopType.value = type;
    helperManager.buyDownPopTypeValue.value = id;
    this.hideDownList();
    return this.load(0);
  }

  // ---- The pages

  onBtnLeftClick() {
    const { value: page } = this.game.helperManager.curPage;
    if (page > 0 && this.canSend()) return this.load(page - 1);
  }

  /** Nobody knows the last page before he has seen the empty one behind it. */
  onBtnRightClick() {
    const { value: page } = this.game.helperManager.curPage;
    if (this.canSend()) return this.load(page + 1);
  }

  private canSend() {
    const { guiTipsManager, timerManager } = this.game;
    const now = timerManager.timestamps.second;
    if (this.lastTime > 0 && now - this.lastTime < PAUSE) {
      guiTipsManager.showTips('Helper_chuLiZhongYiHuiShi');
      return false;
    }
    this.lastTime = now;
    return true;
  }

  private async load(page: number) {
    const { helperManager } = this.game;
    const type = helperManager.buyDownPopType.value;
    const value = helperManager.buyDownPopTypeValue.value;
    const wanted = [type, value, page].join();
    this.wanted = wanted;
    this.scheduleOnce(this.showWait, PATIENCE);
    const answer = await read(async () => helperManager.getInfo()?.requestAuctionList(type, value, page));
    if (!this.isValid || wanted !== this.wanted) return;
    this.unschedule(this.showWait);
    this.objWait.active = false;
    if (answer) this.updateItems(answer, page);
  }

  private readonly showWait = () => {
    this.objWait.active = true;
  };

  private updateItems({ list }: RespAuctionList, page: number) {
    const { game } = this;
    const { buyDownPopType: type, buyDownPopTypeValue: value, curPage } = game.helperManager;
    const helpers = [...list]
      .sort(([a], [b]) => a - b)
      .flatMap(([, address]) => game.tesselManager.getEntity(address) ?? []);
    // Those with the skill come first: if the first one lacks it, nobody here has it.
    const isInVain = type.value === Order.Skill && !helpers[0]?.skill.has(value.value);
    const shown = isInVain ? [] : helpers;
    curPage.value = page;
    this.UIListView.clear();
    this.UIListView.setData(game, shown);
    this.obj_onHaveHelper.active = shown.length === 0;
  }
}
