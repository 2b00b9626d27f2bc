import { shallowRef } from '@vue/reactivity';
import { ClientUtil } from '../../../app/ClientUtil';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { MathUtil } from '../../../app/MathUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, Skeleton, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { getItemRow } from '../../../items/itemRows';
import { TokenGoal } from '../../../items/rewards/TokenGoal';
import { countdown } from '../../../ui/helpers/countdown';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';
import type { TradeBoard } from '../TradeBoard';
import { UITradeGameBuyCapacity } from './UITradeGameBuyCapacity';
import { UITradeGameUp } from './UITradeGameUp';
import { UITradeGameYaoYan } from './UITradeGameYaoYan';
import { UITradeTeam } from './UITradeTeam';

interface BoardData extends UITradeBaseData {
  /** The player sees the first boat come in. Else it lies there already. */
  isPlayEffect: boolean;
}

/** How many different boats there are. */
const LOOKS = 3;

/**
 * The harbour where traders play. A boat lies at the quay with its goods on a stall, and below is the player's
 * warehouse. When the next boat comes, a curtain covers the stall until it is there.
 */
export class UITradeGame extends Panel.with({
  money1_maoyibi: TokenGoal,
  iconMoney1: Sprite,
  labMoney1_mnaoyibi: Label,
  labMoney2_zuanshi: Label,
  /** Until the round ends. */
  labCD: Label,
  /** Boats come as "come1" to "come3", and likewise lie there and leave. */
  effectBoat: Skeleton,
  UITradeGameUp,
  UITradeGameYaoYan,
  /** The stall, and what covers it. */
  objShopItems: UIItemsEx,
  objCurtain: Node,
  objWaiting: Node,
  effectShop: Skeleton,
  labCangKu2: Label,
  /** The warehouse can't grow any more. */
  labCangKuNoCanKuoCang: Node,
  UIItemsEx,
}) {
  override depth = IPanelDepth.PanelOne;
  override showMask = false;
  private board!: TradeBoard;
  /** The boat that the player sees: its visit, and which of the looks it has. */
  private seq = 0;
  private look = 1;
  private isChanging = false;
  /** The stall follows that boat; while the next one is on its way it stays as it is. */
  private readonly isOpen = shallowRef(false);

  override onShow(game: GameApplication, { isPlayEffect, type }: BoardData) {
    const board = boardOf(game, type);
    this.board = board;
    this.showMoney();
    this.showStall();
    this.showWarehouse();
    countdown(game, this.scope, this.labCD, () => board.getRoundEndAt());

    this.seq = board.getBoat()?.seq ?? 0;
    // First of all, so that the notice slides away before it hears what the next boat tells.
    this.scope.watch(
      () => board.getBoat()?.seq ?? 0,
      () => this.newBoat(),
    );
    if (this.seq === 0) this.closeCurtain(false);
    else if (isPlayEffect) this.firstBoat();
    else this.lie();
    this.scope.follow(
      () => game.timerManager.hasCome(board.getRoundEndAt()),
      (isOver) => {
        if (isOver) this.gameOver();
      },
    );
  }

  // ---- What the player has

  private showMoney() {
    const { board, game, scope } = this;
    const { icon, resBundle } = getItemRow(game, board.coin);
    this.money1_maoyibi.itemId = board.coin;
    game.atlasManager.AttachImage(this.iconMoney1, icon, resBundle);
    const held = (itemId: number) => () => ClientUtil.formatNum(game.rootModel.getItemCount(itemId));
    scope.bind(this.labMoney1_mnaoyibi, 'string', held(board.coin));
    scope.bind(this.labMoney2_zuanshi, 'string', held(EMValueItemId.Diamond));
  }

  private showWarehouse() {
    const { board, game, scope } = this;
    scope.bind(this.labCangKu2, 'string', () => `${board.getBagCurCount()}/${board.getBagMaxCount()}`);
    scope.bind(this.labCangKuNoCanKuoCang, 'active', () => !board.canExtend());
    scope.follow(
      () => board.getBagList(),
      (stocks) => {
        const rows = stocks.map((data) => ({ type: board.type, data }));
        this.UIItemsEx.setDataNoDestoryItems(game, rows);
      },
    );
  }

  private showStall() {
    const { board, game } = this;
    this.scope.follow(
      () => (this.isOpen.value && board.getBoat()?.seq === this.seq ? board.getShopList() : null),
      (offers) => {
        const rows = offers?.map((data) => ({ type: board.type, data }));
        if (rows) this.objShopItems.setDataNoDestoryItems(game, rows);
      },
    );
  }

  // ---- Boats

  private get lookKey() {
    return `TradeGame_BoatId${this.game.rootModel.player!.id}`;
  }

  /** It has lain there before the player came. */
  private lie() {
    this.look = Number(this.game.clientSaveManager.read(this.lookKey)) || 1;
    this.effectBoat.play(`stand${this.look}`, true);
    this.openCurtain(false);
    this.UITradeGameYaoYan.updateItem(this.game, { type: this.board.type, flag: false });
  }

  private async firstBoat() {
    this.isChanging = true;
    this.UITradeGameYaoYan.updateItem(this.game, { type: this.board.type, flag: false });
    this.closeCurtain(false);
    await this.come(true);
  }

  /** One at a time: whichever has come meanwhile follows. Until the next one comes, the last one lies there. */
  private async newBoat() {
    const seq = this.board.getBoat()?.seq ?? 0;
    if (this.isChanging || seq === 0 || seq === this.seq) return;
    if (this.seq === 0) return this.firstBoat();
    this.isChanging = true;
    this.UITradeGameYaoYan.hide();
    this.closeCurtain(true);
    await this.effectBoat.play(`leave${this.look}`);
    if (this.isValid) await this.come();
  }

  private async come(isFirst = false) {
    const { board, game } = this;
    this.seq = board.getBoat()?.seq ?? 0;
    this.look = MathUtil.getRandom(1, LOOKS);
    game.clientSaveManager.save(new Map([[this.lookKey, String(this.look)]]));
    game.soundManager.palySound('trade_bell');
    if (isFirst) this.showSign();
    await this.effectBoat.play(`come${this.look}`);
    if (!this.isValid) return;
    this.effectBoat.play(`stand${this.look}`, true);
    if (!isFirst) this.UITradeGameYaoYan.updateItem(game, { type: board.type, flag: true });
    this.openCurtain(true);
    this.isChanging = false;
    this.newBoat();
  }

  // ---- The curtain

  /** From now on nothing on the stall can be tapped. */
  private async closeCurtain(isSeen: boolean) {
    this.UITradeGameUp.node.active = false;
    this.objCurtain.active = true;
    this.objWaiting.active = !isSeen;
    this.isOpen.value = false;
    if (isSeen) await this.effectShop.play('come');
    if (!this.isValid) return;
    this.objWaiting.active = true;
    this.effectShop.play('stand', true);
  }

  /** Tells of the boat above the stall. */
  private showSign() {
    this.UITradeGameUp.node.active = true;
    this.UITradeGameUp.updateItem(this.game, { type: this.board.type, index: this.look });
  }

  private async openCurtain(isSeen: boolean) {
    this.showSign();
    this.isOpen.value = true;
    this.objWaiting.active = false;
    if (isSeen) await this.effectShop.play('go');
    if (this.isValid) this.objCurtain.active = false;
  }

  // ---- The end

  private async gameOver() {
    await this.board.tellEnd();
    if (this.isValid) this.onBtnClosedClick();
  }

  // ---- Buttons

  onBtnTeamClick() {
    this.game.guiManager.pushPanelFrom(this, UITradeTeam, { type: this.board.type });
  }

  onBtnAddCangKu() {
    const { board, game } = this;
    const { guiManager, guiTipsManager, rootModel } = game;
    const refusal = board.getExtendRefusal();
    if (refusal) guiManager.showTips(refusal);
    else if (rootModel.getItemCount(board.coin) === 0)
      guiTipsManager.showTips('tips_UITradeGame_tradeMoneyIsNotEnough');
    else if (!board.canExtend()) guiManager.showTips(UIText.tips_UITradeGame_tradeCangKuIsFull);
    else guiManager.pushPanelFrom(this, UITradeGameBuyCapacity, { type: board.type });
  }

  onBtnAddZuanShi() {
    return this.game.functionManager.enter(EMFunctionType.Shop, EMUIShopType.MoneyShop);
  }
}
