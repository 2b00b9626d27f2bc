import { ref } from '@vue/reactivity';
import { ClientUtil } from '../../app/ClientUtil';
import { MathUtil } from '../../app/MathUtil';
import { StringUtil } from '../../app/StringUtil';
import { delay } from '../../app/time';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, type Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDExtractMythicResult, RespExtractMythics } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { countdown } from '../../ui/helpers/countdown';
import { Repeater } from '../../ui/helpers/Repeater';
import { send } from '../../ui/helpers/send';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { lightSteps, TILES } from './lightSteps';
import { UIMythicItem } from './UIMythicItem';
import { UIMythicLog } from './UIMythicLog';
import { UIMythicSuit } from './UIMythicSuit';

const COLUMNS = 5;
/** Seconds that the light rests on each further tile that was won, and on those between them. */
const REVEAL = 1;
const PASS = 0.05;
/** Seconds until the board shows what was won. */
const SETTLE = 1;
/** Width of a full stage of a suit. */
const STAGE_WIDTH = 68;

/** How a draw is paid. */
enum CostType {
  Free = -1,
  Ticket = 0,
}

/** The board on which mythics are drawn: a light runs over it, and stops on what was won. */
export class UIMythic extends Panel.with({
  money_Item: Label,
  money_WanNengItem: Label,

  // The stage that each suit has reached: a number and a bar.
  labQuality2: Label,
  imgQuality2: Node,
  labQuality3: Label,
  imgQuality3: Node,
  labQuality6: Label,
  imgQuality6: Node,

  /** The tiles, in the order of the light. */
  UIItemsEx,
  /** When the free draws come back. */
  objCDParent: Node,
  labCD: Label,

  btnFree: Button,
  freeLab: Label,
  btnItem: Button,
  itemUICostNum: UICostIdNumTemplate,
  /** The tick of the box that keeps drawing. */
  objCancel: Node,
  btn_continuousGetAward: Button,

  /** Lies over everything during a draw, but for what ends the chain. */
  objMakNoCanClick: Node,
  obj_continuousGetAward: Node,
}) {
  override goesOn = true;

  /** From the request until the board shows what was won. Its numbers rest meanwhile, so that they don't tell too early. */
  readonly isDrawing = ref(false);
  /** While draws are under way nothing else can be done. */
  private readonly draws = new Repeater(this);
  /** The box is ticked: the next draw begins a chain. */
  private readonly continuousGetAward = ref(false);
  /** What the ticket counter shows during a draw. */
  private readonly ticketsLeft = ref(0);
  /** Where the light stands. */
  private showItemIndex = 0;
  private tiles: UIMythicItem[] = [];

  // ---- Show and hide

  override onShow(game: GameApplication) {
    game.mythicsManager.uiMythic = this;
    this.itemUICostNum.setData(game, EMValueItemId.MythicTicket, 1, true);
    this.watchBoard();
    this.showCounters();
    this.showDraws();
    this.showSuits();
  }

  override onHide() {
    this.game.mythicsManager.uiMythic = null;
  }

  /** Not while the light runs: its player would miss what he has won. */
  override onBtnClosedClick() {
    if (!this.isDrawing.value) super.onBtnClosedClick();
  }

  /** The server may put other mythics on the board; during a draw the light runs over the one that was there. */
  private watchBoard() {
    const { mythicsManager } = this.game;
    let shown: number[][] = [];
    this.scope.follow(
      () => {
        if (this.isDrawing.value) return shown;
        return mythicsManager.getList().map(({ tileId, itemId }) => [tileId, itemId]);
      },
      (tiles) => {
        shown = tiles;
        this.showBoard();
      },
    );
  }

  private showBoard() {
    const { game, UIItemsEx: board } = this;
    board.setData(game, game.mythicsManager.getList());
    this.tiles = board.items.map((node) => node.getComponent(UIMythicItem)!);
    // Every second line runs back, so that the light never jumps from one side to the other.
    for (let line = 0; line < board.items.length; line += COLUMNS) {
      const nodes = board.items.slice(line, line + COLUMNS);
      for (const node of (line / COLUMNS) % 2 ? nodes.reverse() : nodes) board.objItemParent.addChild(node);
    }
  }

  private showCounters() {
    const { rootModel } = this.game;
    const held = (id: EMValueItemId) => rootModel.getItemCount(id);
    this.scope.bind(this.money_Item, 'string', () =>
      ClientUtil.formatNum(this.isDrawing.value ? this.ticketsLeft.value : held(EMValueItemId.MythicTicket)),
    );
    this.bindAtRest(this.scope, this.money_WanNengItem, 'string', () =>
      ClientUtil.formatNum(held(EMValueItemId.MythicUniversalFragment)),
    );
  }

  private showDraws() {
    const { game, scope } = this;
    const { mythicsManager } = game;
    scope.bind(this.btnFree, 'interactable', () => mythicsManager.freeDraws > 0);
    scope.bind(this.freeLab, 'string', () =>
      StringUtil.stringFormat(UIText.UIMythic_freeLeft, mythicsManager.freeDraws),
    );
    countdown(game, scope, this.labCD, () => mythicsManager.info?.nextRefreshAt ?? 0);
    scope.bind(this.objCancel, 'active', () => this.continuousGetAward.value);
    scope.bind(this.obj_continuousGetAward, 'active', () => this.draws.isRunning);
    // It would stick out behind the button that ends the chain.
    scope.bind(this.itemUICostNum.node, 'active', () => !this.draws.isRunning);
    scope.bind(this.objMakNoCanClick, 'active', () => this.draws.isBusy);
  }

  private showSuits() {
    const { game, scope } = this;
    const { mythicsManager, staticConfig } = game;
    const { mythicsStageLevel: stage } = staticConfig.SettingConfig;
    const bars = [
      [2, this.labQuality2, this.imgQuality2],
      [3, this.labQuality3, this.imgQuality3],
      [6, this.labQuality6, this.imgQuality6],
    ] as const;
    for (const [quality, label, bar] of bars) {
      const levels = () => mythicsManager.getLevelPro().get(quality)!;
      this.bindAtRest(scope, label, 'string', () => (levels() > 0 ? String(levels()) : ''));
      this.bindAtRest(scope, bar, 'active', () => levels() > 0);
      // A full stage shows as full, and only the next level begins another.
      this.bindAtRest(scope, bar, 'width', () => (STAGE_WIDTH * (levels() && ((levels() - 1) % stage) + 1)) / stage);
    }
  }

  /** Keeps a property equal to the getter's value, except during a draw. */
  bindAtRest<T extends object, K extends keyof T>(scope: Scope, target: T, property: K, getter: () => T[K]) {
    scope.bind(target, property, () => (this.isDrawing.value ? target[property] : getter()));
  }

  // ---- Its buttons

  onBtnLogClick() {
    this.game.guiManager.pushPanel(UIMythicLog);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('神器'));
  }

  onBtnQualityData() {
    this.game.guiManager.pushPanel(UIMythicSuit);
  }

  onBtnFreeClick() {
    return this.draw(CostType.Free);
  }

  onBtnItemClick() {
    return this.draw(CostType.Ticket);
  }

  onBtnContinuous() {
    this.continuousGetAward.value = !this.continuousGetAward.value;
  }

  /** Begins a chain at once. */
  onBtnContinuousGetAward() {
    this.continuousGetAward.value = !this.continuousGetAward.value;
    return this.draw(this.nextCost);
  }

  onBtnStopContinuous() {
    this.game.guiTipsManager.showTips('continuityChouRewardEnd');
    this.endChain();
  }

  private endChain() {
    this.continuousGetAward.value = false;
    this.draws.stop();
  }

  // ---- Drawing

  private get nextCost() {
    return this.game.mythicsManager.freeDraws > 0 ? CostType.Free : CostType.Ticket;
  }

  private async draw(cost: CostType) {
    if (!this.game.mythicsManager.info) return;
    let next = cost;
    const step = async () => {
      const isDrawn = await this.drawOnce(next);
      next = this.nextCost;
      return isDrawn;
    };
    await (this.continuousGetAward.value ? this.draws.start(step) : this.draws.once(step));
  }

  /** False: the draw failed, and the player knows why. */
  private async drawOnce(cost: CostType): Promise<boolean> {
    const { rootModel } = this.game;
    const isPaid = cost === CostType.Ticket;
    if (isPaid && !rootModel.IsEnough(EMValueItemId.MythicTicket, 1, true)) {
      this.endChain();
      return false;
    }
    this.ticketsLeft.value = rootModel.getItemCount(EMValueItemId.MythicTicket);
    this.isDrawing.value = true;
    const response = await send(() => rootModel.player!.requestExtractMythics(cost));
    if (response && isPaid) this.ticketsLeft.value--;
    if (response && this.isValid) await this.playAnim(response);
    this.isDrawing.value = false;
    if (!response) return false;
    // The board shows its numbers before the next draw stops them.
    await delay(0);
    return true;
  }

  private async playAnim({ result }: RespExtractMythics) {
    const [main, ...further] = Array.from({ length: result.size }, (_, key) => result.get(key)!);
    const target = main ? this.findIndex(main.templateId) : -1;
    // A tile that has come with this draw shows when the board does.
    if (target < 0) return;
    await this.runLight(target);
    if (!this.isValid) return;
    if (further.length > 0) await this.reveal(main, further);
    else this.show(main);
    await delay(SETTLE * 1000);
  }

  /** The board's place of a tile. */
  private findIndex(tileId: number) {
    return this.tiles.findIndex((tile) => tile.data.tileId === tileId);
  }

  /** Resolves when the light has stopped there. */
  private async runLight(target: number) {
    for (const tile of this.tiles) tile.clearState();
    const slowing = this.continuousGetAward.value ? 0 : MathUtil.getRandom(3, 5);
    for (const seconds of lightSteps(this.showItemIndex, target, slowing)) {
      this.tiles[this.showItemIndex].selectEffect(seconds);
      if (seconds > PASS) this.game.soundManager.palySound('mythic_step');
      this.showItemIndex = (this.showItemIndex + 1) % TILES;
      await delay(seconds * 1000);
      if (!this.isValid) return;
    }
    this.tiles[target].selectEffect(0, true);
  }

  /** Goes over the board once more, and stops on each further tile that was won. */
  private async reveal(main: GDExtractMythicResult, further: GDExtractMythicResult[]) {
    let revealed = 0;
    let index = 0;
    for (; index < this.tiles.length && revealed < further.length; index++) {
      const tile = this.tiles[index];
      const landing = further.find(({ templateId }) => templateId === tile.data.tileId);
      if (landing) {
        revealed++;
        tile.selectEffect(0, true);
        this.show(landing);
      } else if (tile.data.tileId !== main.templateId) tile.selectEffect(PASS);
      await delay(1000 * (landing ? REVEAL : PASS));
      if (!this.isValid) return;
    }
    this.showItemIndex = revealed === further.length ? Math.min(index, further.length - 1) : 0;
  }

  /** What a landing has brought flies out of its tile. */
  private show(landing: GDExtractMythicResult) {
    this.game.soundManager.palySound('mythic_won');
    this.tiles[this.findIndex(landing.templateId)].showWon(landing);
    for (const tileId of landing.changedMythicTicketProduct.keys()) this.tiles[this.findIndex(tileId)]?.showTickets();
  }
}
