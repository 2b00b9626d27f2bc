import { EMFunctionType } from '../app/EMFunctionType';
import { StringUtil } from '../app/StringUtil';
import { SwitchKeys } from '../app/SwitchKeys';
import { Button, host, Label, Node, Sprite, stage } from '../engine';
import { UIMainBox } from '../features/boxes/UIMainBox';
import { UIMainEquipItem } from '../features/equipment/UIMainEquipItem';
import { UIConfirmAuthorization } from '../features/platform/UIConfirmAuthorization';
import { PlayerIcon } from '../features/profile/PlayerIcon';
import { UIPlayerIcon } from '../features/profile/UIPlayerIcon';
import type { GameApplication } from '../game/GameApplication';
import { EMEquipSlot, UIUpdateType } from '../generated/records';
import { PlatformType } from '../platform/IPlatform';
import { UIConfirm } from '../ui/dialogs/UIConfirm';
import { followGuide } from '../ui/entries/followGuide';
import { UIMainEffectBtns } from '../ui/entries/UIMainEffectBtns';
import { UIMainFunctionActiveBtn } from '../ui/entries/UIMainFunctionActiveBtn';
import { UIMainFunctionBtn } from '../ui/entries/UIMainFunctionBtn';
import { EMBlurryType, type MainScreen } from '../ui/GUIManager';
import { IPanelDepth } from '../ui/IPanelDepth';
import { oneForEach } from '../ui/oneForEach';
import { Panel } from '../ui/Panel';
import { CheckKey } from '../ui/redDots/CheckKey';
import { UITools } from '../ui/UITools';
import { ExpBar } from './ExpBar';
import { UIMenu } from './menus/UIMenu';
import { UITask } from './tasks/UITask';
import { UIMainBtnActivitys } from './UIMainBtnActivitys';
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
/** Seconds in which the tutorial's hand waits for the screen to stand still. */
const GUIDE_DELAY = 0.25;

/** The ground that full pages lie on. */
const BLURRY_COLORS = {
  [EMBlurryType.Main]: '#ffffff',
  [EMBlurryType.Fish]: '#a8dcff',
  [EMBlurryType.HolidayIsLand]: '#ffe6ac',
};

/** What each button leads to, and its handler. */
const FUNCTIONS = {
  btnMap: [EMFunctionType.Map, 'onBtnExploreClick'],
  btnFuBtn: [EMFunctionType.FuBen, 'onBtnFuBtn'],
  btnPvp: [EMFunctionType.ModuleArena, 'onBtnPvplick'],
  btnFish: [EMFunctionType.Fish, 'onBtnFish'],
  btnHomeEX: [EMFunctionType.Home, 'onBtnHomeClick'],
  btnGuild: [EMFunctionType.Guild, 'onBtnGuild'],
  btnOther: [EMFunctionType.Other, 'onBtnOther'],
  btnFishGrid: [EMFunctionType.FishGrid, 'onBtnFishGrid'],
  btnAtlas: [EMFunctionType.Atlas, 'onBtnAtlas'],
} as const;
const ACTIVITIES = {
  btnRecharge: [EMFunctionType.Recharge, 'onBtnRecharge'],
  btnPackage: [EMFunctionType.Package, 'onBtnPackageClick'],
  btnPackagePopUp: [EMFunctionType.PackagePopUp, 'onBtnPackagePopUp'],
  btnActive: [EMFunctionType.Active, 'onBtnAcrive'],
  btnActivityCombineServer: [EMFunctionType.ActivityCombineServer, 'onBtnActivityCombineServer'],
  btnActivityInviteFriends: [EMFunctionType.ActivityInviteFriends, 'onBtnActivityInviteFriends'],
  btnActivityHarvest: [EMFunctionType.ActivityHarvest, 'onBtnActivityHarvest'],
  btnActivityFireworks: [EMFunctionType.FireWorks, 'onBtnActivityFireworksClick'],
  UIMainActivityWeeklyNew: [EMFunctionType.ActivityWeeklyNew, 'onBtnActivityWeeklyNew'],
} as const;
/** One of them shows at a time. */
const ROTATING = {
  UIMainRotationActivityHuntingBtn: [EMFunctionType.Hunting, 'onBtnHunting'],
  UIMainRotationActivityTradeBtn: [EMFunctionType.Trade, 'onBtnTrade'],
  btnRotationIsland: [EMFunctionType.HolidayIsland, 'onBtnIsland'],
} as const;

/** The slots around the figure, in layout order. */
export const SHOWN_SLOTS = [
  ...[EMEquipSlot.Helmet, EMEquipSlot.Armor, EMEquipSlot.Shoulders],
  ...[EMEquipSlot.Legs, EMEquipSlot.Glove, EMEquipSlot.Boot],
  ...[EMEquipSlot.Weapon, EMEquipSlot.Shield, EMEquipSlot.Necklace],
  ...[EMEquipSlot.Bracer, EMEquipSlot.Belt, EMEquipSlot.Artifact],
  ...[EMEquipSlot.GemSlot, EMEquipSlot.Mythic, EMEquipSlot.Wing, EMEquipSlot.Mounts, EMEquipSlot.Pet],
];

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
    equips: [UIMainEquipItem],
    btnTitle: Button,
    objTitleRed: Node,
    btn_point: Button,

    box: UIMainBox,
    UITask,

    ...oneForEach(FUNCTIONS, UIMainFunctionBtn),
    ...oneForEach(ACTIVITIES, UIMainFunctionActiveBtn),
    ...oneForEach(ROTATING, UIMainFunctionBtn),
    UIMainBtnActivitys,
    effectBtns: UIMainEffectBtns,

    btnMenu: Node,
    btnMenuBig: Node,
    redMail: Node,
    redBigMail: Node,
    btnRecord: Node,
  })
  implements MainScreen
{
  static override prefabUrl = 'prefabs/panels/UIMain';
  override depth = IPanelDepth.PanelMain;

  // ---- Show and hide

  override onShow(game: GameApplication) {
    game.guiManager.uimain = this;
    game.functionManager.clearMarks();

    this.showPlayer();
    this.showEntries();
    this.hideBtnMenu();
    this.box.updateItem(game, this);
    this.UITask.updateItem(game, null);
    followGuide(this, GUIDE_DELAY);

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
      console.warn('The server did not tell its time:', error);
    }
    // A frame later every clock shows the server's time.
    if (this.isValid) this.scheduleOnce(() => this.game.functionManager.startFeatures());
  }

  // ---- The player

  private showPlayer() {
    const { game, scope } = this;
    const { playerManager, rootModel } = game;
    scope.watch(
      () => rootModel.getMyUserInfo()?.avatar ?? '',
      (avatar) => this.head.setIcon(game, avatar),
      { immediate: true },
    );
    scope.bind(this.labName, 'string', () => rootModel.getMyUserInfo()?.name ?? '');
    scope.bind(this.labLevel, 'string', () => playerManager.getPlayerLevel(playerManager.level));
    this.hideUid.string = String(rootModel.player!.uid);

    const bar = new ExpBar(this.expSlider, this.expFullSlider, this.labExp);
    const getMax = () => game.staticConfig.getRoleLevelConfigById(playerManager.level)!.exp;
    scope.watch(
      () => `${playerManager.player.exp}/${getMax()}`,
      () => bar.setExp(playerManager.player.exp, getMax()),
      { immediate: true },
    );

    this.PayerIcon.updateItem(game, null);
    this.equips.forEach((item, index) => {
      item.updateItem(game, SHOWN_SLOTS[index]);
    });
    this.btnTitle.node.active = game.functionManager.isThere('UITitleTips');
    this.btn_point.node.active = game.functionManager.isThere('UIPlayerOtherPros');
  }

  // ---- Ways into the features

  private showEntries() {
    const { game, scope } = this;
    const { functionManager } = game;
    for (const [name, [type, handler]] of Object.entries({ ...FUNCTIONS, ...ACTIVITIES, ...ROTATING })) {
      const button = this[name as keyof typeof FUNCTIONS];
      button.updateItem(game, type);
      UITools.AddButtonEvent(button.btn, this[handler], this, true, game);
    }
    this.UIMainBtnActivitys.updateItem(game, null);
    this.initRotationActivity();
    this.initRedPoint();

    const ways = Object.keys(FUNCTIONS).map((name) => this[name as keyof typeof FUNCTIONS]);
    const getOpen = () => ways.filter(({ data }) => functionManager.canEnter(data));
    scope.watch(
      () => getOpen().length,
      () => {
        this.effectBtns.buttons = getOpen().map(({ btn }) => btn);
      },
      { immediate: true },
    );
    this.effectBtns.updateItem(game, null);
  }

  /** Shows the activity whose turn it is. */
  private initRotationActivity() {
    const { rotationActManager } = this.game;
    for (const [name, [type]] of Object.entries(ROTATING)) {
      const { node } = this[name as keyof typeof ROTATING];
      this.scope.bind(node, 'active', () => rotationActManager.mainUIShowFunctionType === type);
    }
  }

  /** The dots that no function's button carries. */
  private initRedPoint() {
    const { checkManager, functionManager } = this.game;
    const isMenuRed = () => (checkManager.get(CheckKey.MainMenu)?.redShowCnt ?? 0) > 0;
    this.scope.bind(this.redMail, 'active', isMenuRed);
    this.scope.bind(this.redBigMail, 'active', isMenuRed);
    this.scope.bind(this.objTitleRed, 'active', () => functionManager.isRed('UITitleTips'));
  }

  private enter({ data }: { data: EMFunctionType }) {
    return this.game.functionManager.enter(data);
  }

  onBtnExploreClick = () => this.enter(this.btnMap);
  onBtnFuBtn = () => this.enter(this.btnFuBtn);
  onBtnFish = () => this.enter(this.btnFish);
  onBtnGuild = () => this.enter(this.btnGuild);
  onBtnOther = () => this.enter(this.btnOther);
  onBtnFishGrid = () => this.enter(this.btnFishGrid);
  onBtnAtlas = () => this.enter(this.btnAtlas);
  onBtnRecharge = () => this.enter(this.btnRecharge);
  onBtnPackageClick = () => this.enter(this.btnPackage);
  onBtnPackagePopUp = () => this.enter(this.btnPackagePopUp);
  onBtnAcrive = () => this.enter(this.btnActive);
  onBtnActivityCombineServer = () => this.enter(this.btnActivityCombineServer);
  onBtnActivityInviteFriends = () => this.enter(this.btnActivityInviteFriends);
  onBtnActivityHarvest = () => this.enter(this.btnActivityHarvest);
  onBtnActivityWeeklyNew = () => this.enter(this.UIMainActivityWeeklyNew);
  onBtnTrade = () => this.enter(this.UIMainRotationActivityTradeBtn);
  onBtnIsland = () => this.enter(this.btnRotationIsland);

  /** Opens the home, unless the player is banned from it. */
  async onBtnHomeClick() {
    const { functionManager, guiManager, playerManager, multilingualManager } = this.game;
    if (functionManager.tellsWhyNot(EMFunctionType.Home)) return;
    if (playerManager.HomeIsOpen()) {
      await functionManager.enter(EMFunctionType.Home);
      return;
    }
    const end = StringUtil.formatDate(playerManager.getBanHomeTo(), 'yyyy年MM月dd日 hh:mm:ss');
    const strContent = StringUtil.stringFormat(multilingualManager.UIMain_homeBanned, end);
    guiManager.pushPanel(UIConfirm, { strContent, showBtnClsoed: true });
  }

  /** Opponents see each other's names and pictures, so the player must have shared his. */
  onBtnPvplick() {
    const { functionManager, guiManager, platform, rootModel, multilingualManager } = this.game;
    if (functionManager.tellsWhyNot(EMFunctionType.ModuleArena)) return;
    const enter = () => functionManager.enter(EMFunctionType.ModuleArena);
    if (rootModel.isAppIosAudit() || rootModel.player!.authed || platform.type === PlatformType.WEB) {
      enter();
      return;
    }
    guiManager.pushPanel(UIConfirmAuthorization, {
      content: multilingualManager.authorizationToEnterGame,
      isTouchClose: true,
      updateType: UIUpdateType.HeadAndNick,
      succcallback: enter,
      failcallback: () => {},
    });
  }

  /** Silent while the operator has switched it off. */
  onBtnHunting() {
    const { functionManager, switchManager } = this.game;
    if (switchManager.get(SwitchKeys.Hunt)) functionManager.enter(EMFunctionType.Hunting);
  }

  /** Tells the level that it takes. */
  onBtnActivityFireworksClick() {
    const { functionManager, staticConfig, guiTipsManager, multilingualManager } = this.game;
    if (functionManager.IsOpen(EMFunctionType.FireWorks)) {
      functionManager.enter(EMFunctionType.FireWorks);
      return;
    }
    const task = staticConfig.getMainTaskConfigById(staticConfig.SettingConfig.UnlockFireworks);
    if (!task) return;
    const text = StringUtil.stringFormat(multilingualManager.UIMain_fireworksLevel, task.targetValue1);
    guiTipsManager.showTips(text, false);
  }

  /** The shop, on one of its tabs. */
  showShop(type: number) {
    return this.game.functionManager.enter(EMFunctionType.Shop, type);
  }

  /** More diamonds. */
  onBtnAdddDamondsClick() {
    return this.showShop(DIAMOND_TAB);
  }

  onBtnHeadClick() {
    return this.game.functionManager.openEntry('UISetting');
  }

  onBtnTitle() {
    return this.game.functionManager.openEntry('UITitleTips');
  }

  onBtnPoint() {
    return this.game.functionManager.openEntry('UIPlayerOtherPros');
  }

  /** Opens a box, or shows the piece that waits in it. */
  onBtnBoxClick() {
    this.box.onBtnBoxClick();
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
