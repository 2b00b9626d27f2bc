import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import type { GameApplication } from '../../app/GameApplication';
import { SwitchKeys } from '../../app/SwitchKeys';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, tween } from '../../engine';
import { EMValueItemId } from '../../items/enums';
import { followGuide } from '../../ui/entries/followGuide';
import { UIMainFunctionBtn } from '../../ui/entries/UIMainFunctionBtn';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { EMUIAdapterType } from './EMUIAdapterType';

/** Seconds in which the group slides in, and after which its buttons stand still. */
const SLIDE_TIME = 0.2;
const GUIDE_DELAY = 0.25;

/** What a button leads to. */
interface Way {
  type: EMFunctionType;
  /** The operator can close it, and what players read then. */
  key?: SwitchKeys;
  closedTip?: keyof typeof UIText;
  /** The menu goes when the feature has opened. */
  closes?: boolean;
}

const WAYS = {
  btnTower: { type: EMFunctionType.Tower, key: SwitchKeys.Tower, closedTip: 'noOpenTips_tower' },
  btnWildBoss: { type: EMFunctionType.WildBoss },
  btnTurntable: { type: EMFunctionType.Turntable, closes: true },
  btnHunting: { type: EMFunctionType.Hunting, key: SwitchKeys.Hunt, closedTip: 'noOpenTips_hunt' },
  btnTrade: { type: EMFunctionType.Trade, key: SwitchKeys.Trade, closedTip: 'noOpenTips_trade' },
  btnIsland: { type: EMFunctionType.HolidayIsland, key: SwitchKeys.HolidayIsland, closedTip: 'UIMain_noOpenTips' },
  btnTaskGlory: { type: EMFunctionType.TaskGlory, closes: true },
  btnShop: { type: EMFunctionType.Shop },
  btnHelper: { type: EMFunctionType.Helper, key: SwitchKeys.Helper, closedTip: 'noOpenTips_helper', closes: true },
  btnPVP: { type: EMFunctionType.pvp, closes: true },
  btnPeak: { type: EMFunctionType.PeakArenaBtn, key: SwitchKeys.PeakArena, closedTip: 'noOpenTips', closes: true },
} satisfies Record<string, Way>;

type WayName = keyof typeof WAYS;

const GROUPS: Record<EMUIAdapterType, WayName[]> = {
  [EMUIAdapterType.FuBen]: ['btnTower', 'btnWildBoss', 'btnTurntable', 'btnHunting', 'btnTrade', 'btnIsland'],
  [EMUIAdapterType.Other]: ['btnTaskGlory', 'btnShop', 'btnHelper'],
  [EMUIAdapterType.Battle]: ['btnPVP', 'btnPeak'],
};

const buttons = Object.fromEntries(Object.keys(WAYS).map((name) => [name, UIMainFunctionBtn])) as Record<
  WayName,
  typeof UIMainFunctionBtn
>;

/** Slides in over the main screen with the functions that lie behind one of its buttons. */
export class UIAdapter extends Panel.with({
  ...buttons,
  anchor: Node,
  objFuBen: Node,
  objOther: Node,
  objBattle: Node,
  btnHuntCd: Label,
  btnHuntingEffect: Skeleton,
  btnTradeCd: Label,
  btnTradeEffect: Skeleton,
  btnIslandCd: Label,
  btnIslandEffect: Skeleton,
  pvpItemCount: Label,
  peakItemCount: Label,
  btnPeakOpenTime: Label,
}) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelOneMenu;
  type = EMUIAdapterType.FuBen;

  override onShow(game: GameApplication, type: EMUIAdapterType) {
    this.type = type;
    this.objFuBen.active = type === EMUIAdapterType.FuBen;
    this.objOther.active = type === EMUIAdapterType.Other;
    this.objBattle.active = type === EMUIAdapterType.Battle;
    for (const name of GROUPS[type]) this.showButton(name);

    const isReview = game.rootModel.isAppIosAudit();
    this.btnTurntable.node.active = !isReview;
    this.btnPeak.node.active = !isReview;
    if (type === EMUIAdapterType.FuBen) this.showRotating();
    if (type === EMUIAdapterType.Battle) this.showArenas();

    const { x } = this.anchor;
    this.anchor.x = type === EMUIAdapterType.Battle ? x - this.anchor.width : x + this.anchor.width;
    tween(this.anchor).to(SLIDE_TIME, { x }, 'quadOut').start();
    followGuide(this, GUIDE_DELAY);
  }

  /** A function that the operator has closed looks locked. */
  private showButton(name: WayName) {
    const button = this[name];
    const { type, key }: Way = WAYS[name];
    this.scope.watch(
      () => !key || this.game.switchManager.get(key),
      (isOn) => (isOn ? button.updateItem(this.game, type) : button.lock()),
      { immediate: true },
    );
    UITools.AddButtonEvent(button.btn, () => this.enter(WAYS[name]), this, true, this.game);
  }

  private async enter({ type, key, closedTip, closes }: Way) {
    const { functionManager, guiTipsManager, switchManager } = this.game;
    if (key && functionManager.isThere(type) && !switchManager.get(key)) {
      guiTipsManager.showTips(UIText[closedTip!], false);
      return;
    }
    const hasOpened = await functionManager.enter(type);
    if (hasOpened && closes && this.isValid) this.onBtnClosedClick();
  }

  // ---- Activities that take turns

  private showRotating() {
    const all = [
      [this.btnHunting, this.btnHuntCd, this.btnHuntingEffect],
      [this.btnTrade, this.btnTradeCd, this.btnTradeEffect],
      [this.btnIsland, this.btnIslandCd, this.btnIslandEffect],
    ] as const;
    for (const [button, label, effect] of all) {
      button.node.active = this.game.rootModel.isZvoZero();
      if (!button.node.active) continue;
      this.scope.bind(label, 'string', () => this.describeTime(button.data));
      this.scope.bind(effect.node, 'active', () => this.isRunning(button.data));
    }
  }

  /** How long the activity goes on, or how long until it begins. */
  private describeTime(type: EMFunctionType) {
    const { functionManager, rootModel } = this.game;
    const times = functionManager.timesOf(type);
    if (!times || !functionManager.IsOpen(type)) return '';
    const isRunning = this.isRunning(type);
    const left = Math.max(0, rootModel.getCDLeftTime(isRunning ? times.endAt : times.startAt));
    return TimeUtil.formatTimeChinese(left) + (isRunning ? UIText.houEnd : UIText.houOpen);
  }

  private isRunning(type: EMFunctionType) {
    const { functionManager, timerManager } = this.game;
    const times = functionManager.timesOf(type);
    const now = timerManager.timestamps.second;
    return Boolean(times) && functionManager.IsOpen(type) && times!.startAt <= now && now < times!.endAt;
  }

  // ---- Arenas

  private showArenas() {
    const { functionManager, rootModel } = this.game;
    const count = (itemId: number) => ClientUtil.formatNum(rootModel.getItemCount(itemId));
    this.scope.bind(this.pvpItemCount, 'string', () =>
      functionManager.IsOpen(EMFunctionType.pvp) ? count(EMValueItemId.Ticket) : '0',
    );
    const isPeakRunning = () => this.isRunning(EMFunctionType.PeakArenaBtn);
    this.scope.bind(this.peakItemCount.node.parent!, 'active', isPeakRunning);
    this.scope.bind(this.peakItemCount, 'string', () => count(EMValueItemId.CrossBattleTicket));
    this.scope.bind(this.btnPeakOpenTime, 'string', () => (isPeakRunning() ? '' : this.describePeakOpening()));
  }

  /** The day on which the peak arena opens. */
  private describePeakOpening() {
    const { functionManager, switchManager, rootModel } = this.game;
    const startAt = functionManager.timesOf(EMFunctionType.PeakArenaBtn)?.startAt;
    const isClosed = !rootModel.isZvoZero() || !switchManager.get(SwitchKeys.PeakArena);
    if (!startAt || isClosed || !functionManager.peakArenaConditionisOpen()) return '';
    const { year, mouth, day } = TimeUtil.getDataTimeFormat2(startAt);
    return `${year}/${mouth}/${day}\n${UIText.open}`;
  }
}
