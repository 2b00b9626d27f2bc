import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { SwitchKeys } from '../../app/SwitchKeys';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { followGuide } from '../../ui/entries/followGuide';
import { UIMainFunctionBtn } from '../../ui/entries/UIMainFunctionBtn';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { oneForEach } from '../../ui/oneForEach';
import { Panel } from '../../ui/Panel';
import { CheckKey } from '../../ui/redDots/CheckKey';
import { UITools } from '../../ui/UITools';
import { EMUIAdapterType } from './EMUIAdapterType';

/** Seconds in which the group slides in, and after which its buttons stand still. */
const SLIDE_TIME = 0.2;
const GUIDE_DELAY = 0.25;

/** What each button leads to, and its handler. */
const WAYS = {
  btnTower: [EMFunctionType.Tower, 'onBtnTower'],
  btnWildBoss: [EMFunctionType.WildBoss, 'onBtnWildBoss'],
  btnTurntable: [EMFunctionType.Turntable, 'onBtnTurntable'],
  btnHunting: [EMFunctionType.Hunting, 'onBtnHunting'],
  btnTrade: [EMFunctionType.Trade, 'onBtnTrade'],
  btnIsland: [EMFunctionType.HolidayIsland, 'onBtnIsland'],
  btnTaskGlory: [EMFunctionType.TaskGlory, 'onBtnTaskGlory'],
  btnShop: [EMFunctionType.Shop, 'onBtnShop'],
  btnHelper: [EMFunctionType.Helper, 'onBtnHelper'],
  btnPVP: [EMFunctionType.pvp, 'onBtnPVP'],
  btnPeak: [EMFunctionType.PeakArenaBtn, 'onBtnPeakArena'],
} as const;

type WayName = keyof typeof WAYS;

/** The operator can close these, and what players read then. */
const SWITCHES: { [K in WayName]?: [key: SwitchKeys, tip: keyof typeof UIText] } = {
  btnTower: [SwitchKeys.Tower, 'noOpenTips_tower'],
  btnHunting: [SwitchKeys.Hunt, 'noOpenTips_hunt'],
  btnTrade: [SwitchKeys.Trade, 'noOpenTips_trade'],
  btnIsland: [SwitchKeys.HolidayIsland, 'UIMain_noOpenTips'],
  btnHelper: [SwitchKeys.Helper, 'noOpenTips_helper'],
  btnPeak: [SwitchKeys.PeakArena, 'noOpenTips'],
};

const GROUPS: Record<EMUIAdapterType, WayName[]> = {
  [EMUIAdapterType.FuBen]: ['btnTower', 'btnWildBoss', 'btnTurntable', 'btnHunting', 'btnTrade', 'btnIsland'],
  [EMUIAdapterType.Other]: ['btnTaskGlory', 'btnShop', 'btnHelper'],
  [EMUIAdapterType.Battle]: ['btnPVP', 'btnPeak'],
};

/** Slides in over the main screen with the functions that lie behind one of its buttons. */
export class UIAdapter extends Panel.with({
  ...oneForEach(WAYS, UIMainFunctionBtn),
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
    showEntry(this.btnTurntable, !isReview);
    showEntry(this.btnPeak, !isReview);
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
    const [type, handler] = WAYS[name];
    this.scope.watch(
      () => this.isClosed(name),
      (isClosed) => (isClosed ? button.lock() : button.updateItem(this.game, type)),
      { immediate: true },
    );
    UITools.AddButtonEvent(button.btn, this[handler], this, true, this.game);
  }

  /** By the operator's switch. The peak arena is also closed on the server for reviews. */
  private isClosed(name: WayName) {
    const { rootModel, switchManager } = this.game;
    const [key] = SWITCHES[name] ?? [];
    return (key !== undefined && !switchManager.get(key)) || (name === 'btnPeak' && !rootModel.isZvoZero());
  }

  // ---- What the buttons open

  onBtnTower = () => this.enter('btnTower');
  onBtnWildBoss = () => this.enter('btnWildBoss');
  onBtnTurntable = () => this.leaveFor('btnTurntable');
  onBtnHunting = () => this.enter('btnHunting');
  onBtnTrade = () => this.enter('btnTrade');
  onBtnIsland = () => this.enter('btnIsland');
  onBtnTaskGlory = () => this.leaveFor('btnTaskGlory');
  onBtnShop = () => this.enter('btnShop');
  onBtnHelper = () => this.leaveFor('btnHelper');
  onBtnPVP = () => this.leaveFor('btnPVP');
  onBtnPeakArena = () => this.leaveFor('btnPeak');

  private async enter(name: WayName) {
    const { functionManager, guiTipsManager } = this.game;
    const [type] = WAYS[name];
    if (!functionManager.isThere(type) || !this.isClosed(name)) return functionManager.enter(type);
    guiTipsManager.showTips(UIText[SWITCHES[name]![1]], false);
    return false;
  }

  /** The menu goes when the feature has opened. */
  private async leaveFor(name: WayName) {
    const hasOpened = await this.enter(name);
    if (hasOpened && this.isValid) this.onBtnClosedClick();
  }

  // ---- Activities that take turns

  private showRotating() {
    const all = [
      ['btnHunting', this.btnHuntCd, this.btnHuntingEffect],
      ['btnTrade', this.btnTradeCd, this.btnTradeEffect],
      ['btnIsland', this.btnIslandCd, this.btnIslandEffect],
    ] as const;
    const isThere = this.game.rootModel.isZvoZero();
    for (const [name, label, effect] of all) {
      showEntry(this[name], isThere);
      if (!isThere) continue;
      const [type] = WAYS[name];
      this.scope.bind(label, 'string', () => (this.isClosed(name) ? '' : this.describeTime(type)));
      this.scope.bind(effect.node, 'active', () => !this.isClosed(name) && this.isShining(type));
    }
  }

  /** How long the activity goes on, or how long until it begins. */
  private describeTime(type: EMFunctionType) {
    const { functionManager, rootModel } = this.game;
    const times = functionManager.timesOf(type);
    if (!times || !functionManager.IsOpen(type)) return '';
    const isRunning = this.isRunning(type);
    const left = Math.max(0, rootModel.getCDLeftTime(isRunning ? times.endAt : times.startAt));
    const time = TimeUtil.formatTimeChinese(left);
    if (type !== EMFunctionType.HolidayIsland) return time + (isRunning ? UIText.houEnd : UIText.houOpen);
    const { UIMainRotationActivityIslandBtn_time_end, UIMainRotationActivityIslandBtn_time_open } = UIText;
    const text = isRunning ? UIMainRotationActivityIslandBtn_time_end : UIMainRotationActivityIslandBtn_time_open;
    return StringUtil.stringFormat(text, time);
  }

  private isRunning(type: EMFunctionType) {
    const { functionManager, timerManager } = this.game;
    const times = functionManager.timesOf(type);
    const now = timerManager.timestamps.second;
    return Boolean(times) && functionManager.IsOpen(type) && times!.startAt <= now && now < times!.endAt;
  }

  /** Draws the eye to an activity that runs; the island knows best when it is worth a visit. */
  private isShining(type: EMFunctionType) {
    if (type !== EMFunctionType.HolidayIsland) return this.isRunning(type);
    return (this.game.checkManager.get(CheckKey.HolidayIslandOpen)?.redShowCnt ?? 0) > 0;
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
    const { functionManager } = this.game;
    const startAt = functionManager.timesOf(EMFunctionType.PeakArenaBtn)?.startAt;
    if (!startAt || this.isClosed('btnPeak') || !functionManager.peakArenaConditionisOpen()) return '';
    const { year, mouth, day } = TimeUtil.getDataTimeFormat2(startAt);
    return `${year}/${mouth}/${day}\n${UIText.open}`;
  }
}

/** With its place, so that the others close up. */
function showEntry({ node }: UIMainFunctionBtn, isShown: boolean) {
  node.parent!.active = isShown;
}
