import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { countdown } from '../../../ui/helpers/countdown';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { EMUIHelperItemSecoundType as Type } from './EMUIHelperItemSecoundType';
import { UIHelperFigureItem } from './UIHelperFigureItem';
import { UIHelperInfo } from './UIHelperInfo';
import type { UIHelperItemSecoundData } from './UIHelperItemSecoundData';

/** Shows a helper, with what can be done with him there where the player has found him. */
export class UIHelperItemSecound extends Panel.with({
  UIHelperFigureItem,
  UIHelperInfo,

  btn_buy: Button,
  btn_buy_UICostIdNum: UICostIdNumTemplate,
  btn_paiqian: Button,
  btn_chehui_paiqian: Button,

  // Of one who is posted. He stays for a while; until then the buttons are grey and say so
  obj_bushu: Node,
  obj_bushuBtns: Node,
  obj_bushuBtns_gray: Node,
  bushu_cdParent: Node,
  bushu_cd: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  private showData!: UIHelperItemSecoundData;

  override onShow(game: GameApplication, showData: UIHelperItemSecoundData) {
    this.showData = showData;
    const { data: helper, type } = showData;
    this.UIHelperFigureItem.updateItem(game, { gdAcctAideWorker: helper });
    this.UIHelperInfo.updateItem(game, helper);
    this.btn_buy.node.active = type === Type.BuyHelperItem;
    this.btn_paiqian.node.active = type === Type.ToPaiQian;
    this.btn_chehui_paiqian.node.active = type === Type.ToPaiQianCheHui;
    this.obj_bushu.active = type === Type.ToBuSHu;
    if (type === Type.BuyHelperItem) this.offer(game);
    if (type === Type.ToBuSHu) this.initBuShu(game);
  }

  // ---- To buy

  /** The seller may change it. */
  private get price() {
    return this.showData.data.auctionPrice;
  }

  private offer(game: GameApplication) {
    const { helperManager } = game;
    // Bought, also when the answer got lost.
    this.closeOnChange(() => helperManager.getHelperInfoById(this.showData.data.id) !== null);
    this.scope.follow(
      () => this.price,
      (price) => {
        // Nothing: somebody else was faster, as the player reads when he taps.
        if (price > 0) this.btn_buy_UICostIdNum.setData(game, EMValueItemId.AideCoin, price, true);
      },
    );
  }

  async onBtnBuyClick() {
    const { guiTipsManager, helperManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.AideCoin, this.price, true)) return;
    const isBought = await helperManager.getInfo()?.requestAuctionBuy(this.showData.data.id);
    if (isBought) guiTipsManager.showTips('buySucc');
  }

  // ---- To explore

  onBtnPaiQianClick() {
    return this.finish(this.showData.callback_paiqian);
  }

  onBtnCheHuiPaiQianClick() {
    return this.finish(this.showData.callback_chehui_paiqian);
  }

  // ---- At his post

  private initBuShu(game: GameApplication) {
    const end = () => this.showData.bushudata?.deployCdEndAt ?? 0;
    countdown(game, this.scope, this.bushu_cd, end);
    this.scope.follow(
      () => game.timerManager.hasCome(end()),
      (isFree) => {
        this.obj_bushuBtns.active = isFree;
        this.obj_bushuBtns_gray.active = !isFree;
        this.bushu_cdParent.active = !isFree;
      },
    );
  }

  onBtnBuShuTiHuanClick() {
    return this.finish(this.showData.callback_bushu_tihuan);
  }

  onBtnBuShuCheHuiClick() {
    return this.finish(this.showData.callback_bushu_chehui);
  }

  onBtnBuShuTiHuanGrayClick() {
    this.game.guiTipsManager.showTips('Helper_buShuShiJianWeiDao');
  }

  onBtnBuShuCheHuiGrayClick() {
    this.game.guiTipsManager.showTips('Helper_buShuCDWeiDaoNoCheHui');
  }

  /** Closed first, so that what follows belongs to the place where the player has found the helper. */
  private finish(callback?: () => unknown) {
    this.onBtnClosedClick();
    return callback?.();
  }
}
