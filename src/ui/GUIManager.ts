import { Debuger } from '../app/Debuger';
import { EMBundleName } from '../app/EMBundleName';
import {
  arrangeAll,
  type Component,
  componentName,
  componentNamed,
  Defer,
  guarded,
  instantiate,
  type Node,
  type Point,
  Sprite,
  stage,
  type Touch,
  TypedEmitter,
  tween,
} from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { UIConfirm, type UIConfirmData } from './dialogs/UIConfirm';
import { UIConfirmNew, type UIConfirmNewData } from './dialogs/UIConfirmNew';
import { UIConfirmWithTitle, type UIConfirmWithTitleData } from './dialogs/UIConfirmWithTitle';
import { UIWait } from './dialogs/UIWait';
import { endPress, lastPress, mayLeave } from './helpers/presses';
import { IPanelDepth } from './IPanelDepth';
import { layoutOf, makePanel } from './makePanel';
import { OPEN_SOUNDS } from './openSounds';
import { type Opening, Panel, type PanelClass, type PanelName, type PanelNamed } from './Panel';
import { PanelTouches } from './PanelTouches';
import { popIn } from './popIn';
import { floatTip } from './tips/floatTip';
import { UISceneChanged } from './transitions/UISceneChanged';
import { View } from './View';

export enum GUIManagerEvents {
  /** The scene-change curtain has gone. */
  sceneChangedHide = 0,
  /** A panel was opened or closed. */
  panelChange = 1,
}

/** Which picture the main screen shows behind full pages. */
export enum EMBlurryType {
  Main = 0,
  Fish = 1,
  HolidayIsLand = 2,
}

/** What the panel stack uses of the main screen. */
export interface MainScreen extends Panel {
  setBlurryBg(blurred: boolean): void;
  setBlurryImage(type: EMBlurryType): void;
}

/** The popup that describes an item. */
interface ItemDescription extends View {
  setData(game: GameApplication, item: unknown, worldPosition: Point): void;
}

/** A panel that still loads. */
interface Coming {
  name: string;
  /** The panel that it goes with. */
  from: Panel | null;
  dropped: Defer<null>;
}

/** Room that the host's menu button takes at the top of the screen, when the host doesn't tell. */
const MENU_TOP = 148;

/** Seconds in which the mask gets dark. It begins slowly, so that a short wait doesn't flicker. */
const MASK_TIME = 0.16;

/** Units that a finger moves at least when it swipes: that closes nothing. */
const SWIPE = 30;

/** The panel that a part of the screen lies in; null for what lies beside the stack. */
const panelOf = (part: Component | null) => part?.node.getComponentInParents(Panel) ?? null;

/** The stack of all open screens and dialogs, with its rules for mask, visibility and blur. */
export class GUIManager extends TypedEmitter {
  /** The stack, bottom first; drawn in this order. */
  private readonly panels: Panel[] = [];
  private readonly coming = new Set<Coming>();
  /** No panel has opened yet: the loading bar still asks for patience. */
  private isStarting = true;
  /** The main screen while it is open; it sets and clears this itself. */
  uimain: MainScreen | null = null;
  private UIDescribe: ItemDescription | null = null;
  /** A scene-change curtain is up, or about to be; then the curtain itself. */
  private loadingCceneChange = false;
  private curtain: UISceneChanged | null = null;
  private uiConfirmTimeBanFlag = 0;
  /** The panel that the mask lies under, while one asks for it. */
  private maskedPanel: Panel | undefined;
  /** The panel beside which a finger has come down. */
  private touchedBeside: Panel | undefined;
  private readonly maskOpacity: number;
  private readonly touches = new PanelTouches(
    () => this.emit('touch'),
    () => this.maskedPanel,
  );

  constructor(
    private readonly game: GameApplication,
    private readonly panelContainer: Node,
    private readonly tipsContainer: Node,
    private readonly itemTipsNode: Node,
    private readonly nodeMask: Node,
  ) {
    super();
    this.maskOpacity = nodeMask.opacity;
    stage.touches.guard = this.touches;
    nodeMask.on('touchstart', () => {
      this.touchedBeside = this.maskedPanel;
    });
    nodeMask.on('touchend', this.onTouchedBeside, this);
    game.tesselManager.on('error', this.uncover, this);
  }

  private onTouchedBeside({ distance }: Touch) {
    const panel = this.maskedPanel;
    // Another one may have opened under the finger, and a page may hide the one that the mask lies under.
    if (!panel?.closesOutside || !panel.node.active || panel !== this.touchedBeside || distance > SWIPE) return;
    if (mayLeave(panel)) panel.onBtnClosedClick();
  }

  /** Loads the layouts that must never need a wait indicator. */
  async start() {
    this.nodeMask.active = false;
    // The mask was there before any picture.
    const mask = this.nodeMask.getComponent(Sprite);
    if (mask) mask.image = 'ui_white';
    await this.game.assetsManager.getPrefab(UIWait.prefabUrl);
    await this.game.assetsManager.getPrefab(UISceneChanged.prefabUrl);
  }

  // ---- The stack

  /**
   * Opens a new panel on top, by its class or, where its code may still have to be loaded, by its name. Gives none when
   * its layout is missing (after a line in the log), and when it was closed or the player has left while it loaded.
   */
  pushPanel<P extends Panel>(type: PanelClass<P>, ...opening: Opening<P>): Promise<P | null>;
  pushPanel<N extends PanelName>(name: N, ...opening: Opening<PanelNamed<N>>): Promise<PanelNamed<N> | null>;
  async pushPanel(panel: PanelClass | PanelName, data?: unknown, bundleName?: string): Promise<Panel | null> {
    return this.open(null, panel, data, bundleName);
  }

  /**
   * Opens a panel that goes with the one that `part` lies in (a row, a pressed button, the panel itself): it closes with
   * it, and doesn't open any more when that has closed meanwhile. Without a part it stands for itself.
   */
  pushPanelFrom<P extends Panel>(
    part: Component | null,
    type: PanelClass<P>,
    ...opening: Opening<P>
  ): Promise<P | null>;
  pushPanelFrom<N extends PanelName>(
    part: Component | null,
    name: N,
    ...opening: Opening<PanelNamed<N>>
  ): Promise<PanelNamed<N> | null>;
  async pushPanelFrom(part: Component | null, panel: PanelClass | PanelName, data?: unknown, bundleName?: string) {
    return part?.isValid === false ? null : this.open(panelOf(part), panel, data, bundleName);
  }

  /** The one in which the player has pressed something in this moment. */
  get pressedPanel() {
    return lastPress()?.panel ?? null;
  }

  /** What all ways of opening come to. */
  async open(from: Panel | null, wanted: PanelClass | PanelName, data: unknown, bundle?: string, press = lastPress()) {
    const isNamed = typeof wanted === 'string';
    const path = layoutOf(wanted);
    const bundleName = bundle ?? (isNamed ? undefined : wanted.bundleName);
    const { player } = this;
    const coming: Coming = { name: isNamed ? wanted : componentName(wanted), from, dropped: new Defer() };
    this.coming.add(coming);
    // What a player has asked for who has left is nobody's, and so is what a panel opens while it closes.
    const isWanted = () => this.coming.has(coming) && from?.isValid !== false && (!player || player === this.player);
    const making = makePanel(this.game, wanted, bundleName, isWanted);
    const waiting = Promise.race([making, coming.dropped.promise]);
    if (!this.isStarting && wanted !== UIWait && !this.game.assetsManager.isReady(path, bundleName)) {
      // When it goes, the press has been answered by the panel.
      this.open(null, UIWait, { target: waiting }, undefined, null);
    }
    let panel: Panel | null = null;
    try {
      panel = await waiting;
      if (!isWanted()) panel?.node.destroy();
    } finally {
      this.coming.delete(coming);
    }
    if (!panel?.isValid) return null;
    panel.openedFrom = from;
    panel.openedBy = press;
    // Under the first page, such as the login panel, there is nothing that a finger on its way can have meant.
    const isFirst = this.panels.every((open) => open instanceof UIWait) && panel.depth <= IPanelDepth.PanelOne;
    const byItself = !press && !isFirst && panel.depth !== IPanelDepth.PanelMain;
    this.playOpenSound(path);
    // What they describe lies under it now.
    if (!(panel instanceof UIWait)) this.hideItemTips();
    this.isStarting = false;
    this.panels.push(panel);
    this.panelContainer.addChild(panel.node);
    endPress();
    // A panel with an error still gets its place and its mask, and can be closed.
    guarded(() => panel.onShow(this.game, data));
    arrangeAll();
    this.touches.onOpened(panel, byItself);
    if (panel.isValid) {
      popIn(panel);
      this.emit('shown', panel);
    }
    if (panel.isUrgent) this.uncover();
    this.applyRules();
    this.emit(GUIManagerEvents.panelChange);
    return panel;
  }

  private get player() {
    return this.game.rootModel?.player ?? null;
  }

  /** Closes a panel, and what was opened from it; with `ishideHand` the tutorial's hand goes too. */
  closePanel(panel: Panel | null, ishideHand = true) {
    // Agreed with the operator: also for one that has gone already. What comes after a wait has its own sound.
    if (!(panel instanceof UIWait)) this.playSound('panel_close');
    const index = panel ? this.panels.indexOf(panel) : -1;
    if (!panel || index < 0) return;
    // First of all, so that a panel that closes itself or all others while it goes does so once.
    this.panels.splice(index, 1);
    this.closeFrom(panel);
    guarded(() => panel.onHide());
    panel.scope.dispose();
    panel.node.destroy();
    panel.closed.resolve();
    this.applyRules();
    if (ishideHand) this.emit('hideHand');
    this.emit(GUIManagerEvents.panelChange);
  }

  /**
   * Closes all panels of these names, also those that still load, and what was opened from them: a guild, a run or a
   * round is over.
   */
  closePanels(...names: PanelName[]) {
    for (const name of names) {
      const type = componentNamed(name);
      this.closeWhere(
        (one) => one.name === name,
        (panel) => panel.constructor === type,
      );
    }
  }

  /** Closes all that was opened from a panel, also what still loads: the pages of its last tab, say. */
  closeFrom(panel: Panel) {
    this.closeWhere(
      ({ from }) => from === panel,
      ({ openedFrom }) => openedFrom === panel,
    );
  }

  private closeWhere(isComing: (one: Coming) => boolean, isOpen: (panel: Panel) => boolean) {
    for (const one of [...this.coming].filter(isComing)) this.drop(one);
    for (const panel of this.panels.filter(isOpen).reverse()) {
      // What its close button does is done, but nothing keeps it open.
      if (panel.isValid) guarded(() => panel.onBtnClosedClick());
      if (panel.isValid) this.closePanel(panel);
    }
  }

  private drop(coming: Coming) {
    this.coming.delete(coming);
    coming.dropped.resolve(null);
  }

  /** Closes from the bottom, so the main screen goes before the panels that stand on it. */
  closeAllPanel() {
    for (const one of [...this.coming]) this.drop(one);
    // None goes with another one, as if its close button had been pressed.
    for (const panel of this.panels) panel.openedFrom = null;
    while (this.panels.length > 0) this.closePanel(this.panels[0]);
    this.hideItemTips();
  }

  getPanels() {
    return this.panels;
  }

  /** The open panel of this name, the top-most one. */
  findPanel<N extends PanelName>(name: N) {
    const type = componentNamed(name);
    return this.panels.findLast((panel) => panel.constructor === type) as PanelNamed<N> | undefined;
  }

  getPanelIsTop(panel: Panel) {
    return this.panels.at(-1) === panel;
  }

  onlyShowWhitchPanel(panel: Panel) {
    return this.getPanelIsTop(panel);
  }

  onlyShowUIMain() {
    return this.uimain !== null && this.getPanelIsTop(this.uimain);
  }

  /** He is on the main screen, with nothing over it or on its way there. */
  get isAtRest() {
    return this.onlyShowUIMain() && this.coming.size === 0 && !this.isCovered;
  }

  private playOpenSound(path: string) {
    const sound = OPEN_SOUNDS[path.split('/')[2]];
    if (sound) this.playSound(sound);
  }

  private playSound(role: keyof GameTables['Sound']) {
    this.game.soundManager.palySound(String(this.game.staticConfig.SoundConfig[role]));
  }

  // ---- Rules after every change of the stack

  /** Panels call it when one of their own settings has changed. */
  applyRules() {
    this.raiseUrgent();
    this.checkPanelIndex();
    this.checkDrawerOrder();
    this.setUiMainBlurry();
  }

  /** While something urgent is open, the panels lie over the layers that otherwise cover them. */
  private raiseUrgent() {
    this.panels.sort((a, b) => Number(a.isUrgent) - Number(b.isUrgent));
    const layers = this.panelContainer.parent?.children.length ?? 0;
    this.panelContainer.siblingIndex = this.panels.at(-1)?.isUrgent ? layers - 1 : 0;
  }

  /** Puts the mask directly beneath the top-most panel that asks for it; full pages never get it. */
  private checkPanelIndex() {
    const { panels, nodeMask } = this;
    nodeMask.active = panels.length > 1;
    const masked = panels.findLastIndex((panel) => panel.showMask && panel.depth !== IPanelDepth.PanelOne);
    const maskedPanel = nodeMask.active ? panels[masked] : undefined;
    if (maskedPanel && !this.maskedPanel) this.darken();
    this.maskedPanel = maskedPanel;
    if (panels.length === 0) return;
    const order = panels.map((panel) => panel.node);
    order.splice(Math.max(masked, 0), 0, nodeMask);
    order.forEach((node, index) => {
      node.siblingIndex = index;
    });
  }

  private darken() {
    this.nodeMask.opacity = 1;
    tween(this.nodeMask).to(MASK_TIME, { opacity: this.maskOpacity }, 'quadIn').start();
  }

  /** Read from the top, only panels of falling depth stay visible. */
  private checkDrawerOrder() {
    let level = Number.POSITIVE_INFINITY;
    for (const panel of [...this.panels].reverse()) {
      if (panel.depth === IPanelDepth.PanelMain || panel.depth === IPanelDepth.PanelFour) continue;
      const visible = panel.depth < level;
      if (visible) level = panel.depth;
      panel.node.active = visible;
    }
  }

  private setUiMainBlurry() {
    if (!this.uimain || !this.panels.includes(this.uimain)) return;
    this.uimain.setBlurryBg(this.panels.some((panel) => panel.depth === IPanelDepth.PanelOne));
  }

  setUiMainBlurryImage(type: EMBlurryType) {
    if (this.uimain && this.panels.includes(this.uimain)) this.uimain.setBlurryImage(type);
  }

  // ---- Beside the stack

  /**
   * Lifts all that covers the panels: descriptions, the curtain, the fade. After a lost connection what was to lift
   * them won't come.
   */
  private uncover() {
    this.hideItemTips();
    this.curtain?.changeComplete();
    this.game.panelTransitionManager.leave();
  }

  /** Describes an item in a popup near a place on the screen. */
  async showItemTips(item: unknown, worldPosition: Point) {
    if (!this.UIDescribe) {
      const node = await this.addPrefab(this.itemTipsNode, 'prefabs/panels/UIDescribe');
      // Two taps while the layout loads make one popup.
      if (this.UIDescribe) node?.destroy();
      else this.UIDescribe = (node?.getComponent(View) as ItemDescription | undefined) ?? null;
    }
    if (!this.UIDescribe) return;
    this.UIDescribe.node.active = true;
    this.UIDescribe.setData(this.game, item, worldPosition);
  }

  /** Hides all descriptions there are. */
  hideItemTips() {
    for (const popup of this.itemTipsNode.children) popup.active = false;
  }

  /** Makes the nodes of a layout under a parent; none when the layout can't be loaded. */
  async addPrefab(parent: Node, path: string, bundleName: string = EMBundleName.Dynamic): Promise<Node | null> {
    const prefab = await this.game.assetsManager.getPrefab(path, bundleName);
    if (!prefab || !parent.isValid) return null;
    const node = instantiate(prefab);
    node.active = true;
    node.setPosition(0, 0);
    node.setScale(1);
    node.angle = 0;
    return parent.addChild(node);
  }

  /** A curtain hides the panels, or is about to; `sceneChangedHide` tells when it has lifted. */
  get isCovered() {
    return this.loadingCceneChange;
  }

  /**
   * Covers the screen with a curtain: `loadComplete` runs when it has come in, and it goes when the promise settles,
   * at once without one. A second call while a curtain is up is dropped, and gives false.
   */
  async showSceneChangeAction(promise: Promise<unknown> | null, text: string, loadComplete?: () => void) {
    if (this.loadingCceneChange) return false;
    this.loadingCceneChange = true;
    const hideCallBack = () => {
      this.loadingCceneChange = false;
      this.curtain = null;
      this.emit(GUIManagerEvents.sceneChangedHide);
    };
    const node = await this.addPrefab(this.tipsContainer, UISceneChanged.prefabUrl);
    const curtain = node?.getComponent(UISceneChanged);
    if (curtain) {
      this.curtain = curtain;
      curtain.setData(this.game, { promise, desc: text, loadComplete, hideCallBack });
      return true;
    }
    // Without a curtain the caller's switch still happens.
    node?.destroy();
    guarded(() => loadComplete?.());
    hideCallBack();
    return true;
  }

  /** The device's clock is wrong: back to the login panel, behind a dialog that stays. Once a run. */
  async openConfirmTimeBan() {
    if (this.uiConfirmTimeBanFlag !== 0) return;
    this.uiConfirmTimeBanFlag = 1;
    this.closeAllPanel();
    this.game.openLogin();
    await this.pushPanel(UIConfirm, {
      strContent: this.game.multilingualManager.nowTimeIsErrorPleaseTry,
      confirmCallback: null,
      cancelCallback: null,
      strBtnComfirml: '',
      strBtnCancel: '',
      showTwoBtns: false,
      showBtnClsoed: false,
      clickCanClose: false,
      isUrgent: true,
    });
    this.game.platform.traceLog('timeadjust', { c_step_str: 'adjustevent' });
  }

  /** The dialog stays until the client is started again. */
  closeConfirmTimeBan() {}

  /** Units from the top that the host's own menu button needs. */
  getWxMenuTop(bottomDiff: number) {
    const notch = this.game.platform.getNotchData();
    Debuger.LogContent('notchData:', notch);
    if (!notch?.wxMenuPosY || !notch.wxMenuHeight) return MENU_TOP + bottomDiff;
    return notch.wxMenuPosY - notch.wxMenuHeight + bottomDiff;
  }

  /** Floats a ready text over the screen; the times are extra seconds of its three phases. */
  showTips(text: string, worldPosition?: Point | null, time1 = 0, time2 = 0, time3 = 0) {
    return floatTip(this.game, this.tipsContainer, text, worldPosition, [time1, time2, time3]);
  }

  // ---- Questions

  /**
   * Asks the player; anything but the confirm button, a closed dialog included, means no. The question goes with the
   * panel whose button has led to it, and when what it is `about` changes.
   */
  showConfirm(data: UIConfirmData): Promise<boolean> {
    return this.ask(UIConfirm, data);
  }

  /** The same under a title of its own. */
  showConfirmNew(data: UIConfirmNewData): Promise<boolean> {
    return this.ask(UIConfirmNew, data);
  }

  showConfirmWithTitle(data: UIConfirmWithTitleData): Promise<boolean> {
    return this.ask(UIConfirmWithTitle, data);
  }

  private ask(type: PanelClass, data: UIConfirmData | UIConfirmWithTitleData) {
    const answer = new Defer<boolean>();
    const asked = {
      ...data,
      confirmCallback: (ticked: boolean) => {
        answer.resolve(true);
        data.confirmCallback?.(ticked);
      },
      cancelCallback: (ticked: boolean) => {
        answer.resolve(false);
        data.cancelCallback?.(ticked);
      },
    };
    const about = data.about?.();
    this.open(this.pressedPanel, type, asked)
      .then((dialog) => {
        if (data.about) dialog?.closeOnChange(data.about, about);
        return dialog?.closed.promise;
      })
      .then(() => answer.resolve(false), answer.reject);
    return answer.promise;
  }
}
