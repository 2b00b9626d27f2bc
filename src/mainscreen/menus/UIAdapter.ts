import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { showFunctions } from '../../ui/entries/showFunctions';
import { UIMainFunctionBtn } from '../../ui/entries/UIMainFunctionBtn';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { CheckKey } from '../../ui/redDots/CheckKey';
import { describeTimes } from '../describeTimes';
import { EMUIAdapterType } from './EMUIAdapterType';

/** Seconds in which the group slides in. */
const SLIDE_TIME = 0.2;

/** After these the menu goes; the others open above it. */
const LEAVING: readonly EMFunctionType[] = [
  EMFunctionType.Turntable,
  EMFunctionType.TaskGlory,
  EMFunctionType.Helper,
  EMFunctionType.pvp,
  EMFunctionType.PeakArenaBtn,
];

/** Slides in over the main screen with the functions that lie behind one of its buttons. */
export class UIAdapter extends Panel.with({
  anchor: Node,
  objFuBen: Node,
  objOther: Node,
  objBattle: Node,
  btnTower: UIMainFunctionBtn,
  btnTurntable: UIMainFunctionBtn,
  btnHunting: UIMainFunctionBtn,
  btnHuntCd: Label,
  btnHuntingEffect: Skeleton,
  btnTrade: UIMainFunctionBtn,
  btnTradeCd: Label,
  btnTradeEffect: Skeleton,
  btnIsland: UIMainFunctionBtn,
  btnIslandCd: Label,
  btnIslandEffect: Skeleton,
  btnPeak: UIMainFunctionBtn,
  pvpItemCount: Label,
  peakItemCount: Label,
  btnPeakOpenTime: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelOneMenu;
  type = EMUIAdapterType.FuBen;

  override onShow(game: GameApplication, type: EMUIAdapterType) {
    this.type = type;
    const groups = {
      [EMUIAdapterType.FuBen]: this.objFuBen,
      [EMUIAdapterType.Other]: this.objOther,
      [EMUIAdapterType.Battle]: this.objBattle,
    };
    for (const group of Object.values(groups)) group.active = group === groups[type];
    showFunctions(this, groups[type], (type) => this.enter(type));

    const isReview = game.rootModel.isAppIosAudit();
    showEntry(this.btnTurntable, !isReview);
    showEntry(this.btnPeak, !isReview);
    if (type === EMUIAdapterType.FuBen) {
      this.followTower();
      this.showRotating();
    }
    if (type === EMUIAdapterType.Battle) this.showArenas();

    const { x } = this.anchor;
    this.anchor.x = type === EMUIAdapterType.Battle ? x - this.anchor.width : x + this.anchor.width;
    tween(this.anchor).to(SLIDE_TIME, { x }, 'quadOut').start();
  }

  /** The menu stays while nothing opens. The tutorial's hand goes on where it leads. */
  private async enter(type: EMFunctionType) {
    const hasOpened = await this.game.functionManager.enter(type);
    if (hasOpened && LEAVING.includes(type) && this.isValid) this.game.guiManager.closePanel(this, false);
  }

  /** The operator may close it, and open it again, while the menu is there. */
  private followTower() {
    const { btnTower, game } = this;
    this.scope.follow(
      () => game.functionManager.isClosed(btnTower.data),
      (isClosed) => (isClosed ? btnTower.lock() : btnTower.updateItem(game, btnTower.data)),
    );
  }

  // ---- Activities that take turns

  private showRotating() {
    const { checkManager, functionManager, rootModel } = this.game;
    const all = [
      [this.btnHunting, this.btnHuntCd, this.btnHuntingEffect],
      [this.btnTrade, this.btnTradeCd, this.btnTradeEffect],
      [this.btnIsland, this.btnIslandCd, this.btnIslandEffect],
    ] as const;
    for (const [tile, label, effect] of all) {
      const type = tile.data;
      showEntry(tile, rootModel.isZvoZero());
      // Agreed with the operator: it stays so until the menu opens again.
      if (functionManager.isClosed(type)) {
        tile.lock();
        label.string = '';
        continue;
      }
      this.scope.bind(label, 'string', () => describeTimes(this.game, type));
      // Draws the eye to an activity that runs; the island knows best when it is worth a visit.
      this.scope.bind(effect.node, 'active', () =>
        type === EMFunctionType.HolidayIsland
          ? checkManager.isRed(CheckKey.HolidayIslandOpen)
          : functionManager.IsOpen(type) && functionManager.isRunning(type),
      );
    }
  }

  // ---- Arenas

  private showArenas() {
    const { functionManager, rootModel } = this.game;
    const count = (itemId: number) => ClientUtil.formatNum(rootModel.getItemCount(itemId));
    this.scope.bind(this.pvpItemCount, 'string', () =>
      functionManager.IsOpen(EMFunctionType.pvp) ? count(EMValueItemId.Ticket) : '0',
    );
    const isPeakRunning = () =>
      functionManager.IsOpen(EMFunctionType.PeakArenaBtn) && functionManager.isRunning(EMFunctionType.PeakArenaBtn);
    this.scope.bind(this.peakItemCount.node.parent!, 'active', isPeakRunning);
    this.scope.bind(this.peakItemCount, 'string', () => count(EMValueItemId.CrossBattleTicket));
    this.scope.bind(this.btnPeakOpenTime, 'string', () => (isPeakRunning() ? '' : this.describePeakOpening()));
  }

  /** The day on which the peak arena opens. */
  private describePeakOpening() {
    const { functionManager } = this.game;
    const startAt = functionManager.timesOf(EMFunctionType.PeakArenaBtn)?.startAt;
    if (!startAt || !functionManager.canEnter(EMFunctionType.PeakArenaBtn)) return '';
    const { year, mouth, day } = TimeUtil.getDataTimeFormat2(startAt);
    return `${year}/${mouth}/${day}\n${UIText.open}`;
  }
}

/** With its place, so that the others close up. */
function showEntry({ node }: UIMainFunctionBtn, isShown: boolean) {
  node.parent!.active = isShown;
}
