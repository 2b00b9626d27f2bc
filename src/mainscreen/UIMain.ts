import { playerNumberText } from '../app/amounts';
import { EMFunctionType } from '../app/EMFunctionType';
import { Button, host, Label, Node, reportError, Sprite, stage } from '../engine';
import { UIMainBox } from '../features/boxes/UIMainBox';
import { UIActivityHolloween } from '../features/drone/UIActivityHolloween';
import { UIMainEquipItem } from '../features/equipment/UIMainEquipItem';
import { MountedPlayer } from '../features/mounts/MountedPlayer';
import { lookAtPlayer } from '../features/profile/lookAtPlayer';
import { PlayerIcon } from '../features/profile/PlayerIcon';
import { UIPlayerIcon } from '../features/profile/UIPlayerIcon';
import { EmUIPlayerInfoShowScoreType } from '../features/profile/UIPlayerInfoData';
import { UIPlayerProItems } from '../features/profile/UIPlayerProItems';
import { UIPlayerTitleAndGlory } from '../features/titles/UIPlayerTitleAndGlory';
import type { GameApplication } from '../game/GameApplication';
import { showFunctions } from '../ui/entries/showFunctions';
import { UIMainEffectBtns } from '../ui/entries/UIMainEffectBtns';
import { UIMainFunctionBtn } from '../ui/entries/UIMainFunctionBtn';
import { EMBlurryType, type MainScreen } from '../ui/GUIManager';
import { IPanelDepth } from '../ui/IPanelDepth';
import { Panel } from '../ui/Panel';
import { CheckKey } from '../ui/redDots/CheckKey';
import { ExpBar } from './ExpBar';
import { UIMenu } from './menus/UIMenu';
import { UITask } from './tasks/UITask';
import { UIMainRotationActivityTradeBtn } from './UIMainRotationActivityTradeBtn';
import { PurchaseClaims } from './watchers/PurchaseClaims';
import { ScreenRecorder } from './watchers/ScreenRecorder';
import { UIMainListener } from './watchers/UIMainListener';
import { initquesselVerify, initUiVerification } from './watchers/verification';

/** The shop's tab (EMUIShopType) where diamonds are sold. */
const DIAMOND_TAB = 9;
/** Seconds after which the first heartbeat tells how far the two clocks are apart. */
const FIRST_HEARTBEAT = 3;
/** Width divided by height; taller windows have room for the big menu button. */
const TALL = 0.562;

/** The ground that full pages lie on. */
const BLURRY_COLORS = {
  [EMBlurryType.Main]: '#ffffff',
  [EMBlurryType.Fish]: '#a8dcff',
  [EMBlurryType.HolidayIsLand]: '#ffe6ac',
};

/** What the login panel hands over: nothing so far. */
export type UIMainData = Record<string, never>;

/** The screen from which a player reaches everything. It stays at the bottom of the panels while he is logged in. */
export class UIMain
  extends Panel.with({
    /** Lies over the scene while full pages are open. */
    blurry: Sprite,

    head: UIPlayerIcon,
    labName: Label,
    labLevel: Label,
    labExp: Label,
    expSlider: Node,
    expFullSlider: Node,
    hideUid: Label,

    PayerIcon: PlayerIcon,
    mounted: MountedPlayer,
    equips: [UIMainEquipItem],
    btnTitle: Button,
    /** On that button: his title and his glory. */
    UIPlayerTitleAndGlory,
    objTitleRed: Node,
    btn_point: Button,
    UIPlayerProItems,

    box: UIMainBox,
    UITask,
    drone: UIActivityHolloween,

    /** The functions in the row below the figure. */
    functions: Node,
    // Activities that take turns: one of them shows at a time.
    UIMainRotationActivityHuntingBtn: UIMainFunctionBtn,
    UIMainRotationActivityTradeBtn,
    btnRotationIsland: UIMainFunctionBtn,
    effectBtns: UIMainEffectBtns,

    btnMenu: Node,
    btnMenuBig: Node,
    redMail: Node,
    redBigMail: Node,
    btnRecord: Node,
  })
  implements MainScreen
{
  override showMask = false;
  static override prefabUrl = 'prefabs/panels/UIMain';
  override depth = IPanelDepth.PanelMain;

  // ---- Show and hide

  override onShow(game: GameApplication) {
    game.guiManager.uimain = this;

    this.showPlayer();
    this.showEntries();
    this.hideBtnMenu();
    this.box.onShow(game, this);
    this.UITask.updateItem(game, null);
    this.drone.updateItem(game, null);

    new UIMainListener(this);
    initUiVerification(this);
    initquesselVerify(this);
    new ScreenRecorder(this, this.btnRecord);
    const claims = new PurchaseClaims(this);
    this.schedule(() => claims.watchPay(), 1);

    this.startServices();
  }

  override onHide() {
    this.game.guiManager.uimain = null;
  }

  /** What runs beside the screen as soon as the player is in the game. */
  private startServices() {
    const { assetsManager, functionManager, localStorageManager, platform, rootModel, shareManager, tesselManager } =
      this.game;
    if (functionManager.isThere(EMFunctionType.Fish)) assetsManager.startPreloadBundle();
    shareManager?.setInvitedIdCode();
    tesselManager.lastTimestamp = Number(localStorageManager.readData('Time_Adjust_Flag', 0));
    this.scheduleOnce(() => tesselManager.makeHeartbeat(), FIRST_HEARTBEAT);
    platform.traceLog('systemInfo', {
      c_step_str: 'systemInfo',
      c_data_str: platform.getNativeSystemHost(),
      c_data_str1: JSON.stringify(platform.getNativeSystemInfo()),
    });
    rootModel.initCanPayIos();
    this.updateServerTime();
    platform.preloadAd();
  }

  private async updateServerTime() {
    const { rootModel, tesselManager } = this.game;
    try {
      const { st } = await rootModel.player!.requestGetServerTime();
      tesselManager.serverTimeDiff = st - host.now();
    } catch (error) {
      reportError(error, 'The server did not tell its time:');
    }
    // A frame later every clock shows the server's time.
    if (this.isValid) this.scheduleOnce(() => this.game.functionManager.startFeatures());
  }

  // ---- The player

  private showPlayer() {
    const { game, scope } = this;
    const { playerManager, rootModel } = game;
    scope.follow(
      () => rootModel.getMyUserInfo()?.avatar ?? '',
      (avatar) => this.head.setIcon(game, avatar),
    );
    scope.bind(this.labName, 'string', () => rootModel.getMyUserInfo()?.name ?? '');
    scope.bind(this.labLevel, 'string', () => playerManager.getPlayerLevel(playerManager.level));
    scope.bind(this.hideUid, 'string', () => playerNumberText(rootModel.player?.uid ?? 0));

    const bar = new ExpBar(this.expSlider, this.expFullSlider, this.labExp);
    scope.follow(
      // The level may be unknown yet, or known only to a newer version of the game.
      () => [playerManager.player.exp, game.staticConfig.getRoleLevelConfigById(playerManager.level)?.exp] as const,
      ([exp, max]) => bar.setExp(exp, max),
    );

    this.PayerIcon.updateItem(game, null);
    this.mounted.updateItem(game, null);
    for (const slot of this.equips) slot.updateItem(game, slot.data);
    this.btnTitle.node.active = game.functionManager.isThere('UITitleTips');
    this.UIPlayerTitleAndGlory.updateItem(game, rootModel.player);
    this.UIPlayerProItems.init(game, rootModel.player!);
    this.btn_point.node.active = game.functionManager.isThere('UIPlayerOtherPros');
  }

  // ---- Ways into the features

  private showEntries() {
    const { game, scope } = this;
    const { checkManager, functionManager, rotationActManager } = game;
    showFunctions(this, this.node, (type) => this.enter(type));
    const hasTurn = ({ data }: UIMainFunctionBtn) => rotationActManager.mainUIShowFunctionType === data;
    const trade = this.UIMainRotationActivityTradeBtn;
    for (const tile of [this.UIMainRotationActivityHuntingBtn, this.btnRotationIsland]) {
      scope.bind(tile.node, 'active', () => hasTurn(tile));
    }
    // Agreed with the operator: of the three only the trade's button goes while it is closed.
    scope.bind(trade.node, 'active', () => hasTurn(trade) && !functionManager.isClosed(trade.data));

    scope.bind(this.redMail, 'active', () => checkManager.isRed(CheckKey.MainMenu));
    scope.bind(this.redBigMail, 'active', () => checkManager.isRed(CheckKey.MainMenu));
    scope.bind(this.objTitleRed, 'active', () => functionManager.isRed('UITitleTips'));

    // Agreed with the operator: hidden ones have their turn, too.
    this.effectBtns.buttons = this.functions.getComponentsInChildren(UIMainFunctionBtn).map(({ btn }) => btn);
    this.effectBtns.updateItem(game, null);
  }

  private enter(type: EMFunctionType, data?: unknown) {
    return this.game.functionManager.enter(type, data);
  }

  onBtnHomeClick() {
    return this.enter(EMFunctionType.Home);
  }

  onBtnRecharge() {
    return this.enter(EMFunctionType.Recharge);
  }

  /** The shop, on one of its tabs. */
  showShop(type: number) {
    return this.enter(EMFunctionType.Shop, type);
  }

  /** More diamonds. */
  onBtnAdddDamondsClick() {
    return this.showShop(DIAMOND_TAB);
  }

  onBtnHeadClick() {
    return this.game.functionManager.openEntry('UISetting');
  }

  /** Looks at a player by his id; for the console. */
  testLookPlayer(id: string) {
    return lookAtPlayer(this.game, id, undefined, EmUIPlayerInfoShowScoreType.none);
  }

  onBtnTitle() {
    return this.game.functionManager.openEntry('UITitleTips');
  }

  onBtnPoint() {
    return this.game.functionManager.openEntry('UIPlayerOtherPros');
  }

  /** Opens a box, or shows the piece that waits in it. */
  onBtnBoxClick() {
    return this.box.onBtnBoxClick();
  }

  // ---- The menu and the ground

  onBtnMenuClick() {
    this.game.guiManager.pushPanel(UIMenu);
  }

  /** Tall windows show the big menu button, others the small one. */
  hideBtnMenu() {
    const { width, height } = stage.visibleSize;
    const isShown = !this.game.rootModel.isAppIosAudit();
    this.btnMenuBig.active = isShown && width / height < TALL;
    this.btnMenu.active = isShown && !this.btnMenuBig.active;
  }

  /** Under full pages only a quiet ground shows; the screen goes on all the same. */
  setBlurryBg(isBlurry: boolean) {
    this.blurry.node.active = isBlurry;
  }

  setBlurryImage(blurryType: EMBlurryType) {
    this.blurry.color = BLURRY_COLORS[blurryType];
  }
}
