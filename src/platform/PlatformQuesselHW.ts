import { HUAWEI_PACKAGE, VERSION } from '../app/settings';
import type { GameApplication } from '../game/GameApplication';
import { type IPlatform, OperatorType, PlatformType } from './IPlatform';
import { ask } from './MiniGameRuntime';
import { once } from './once';
import { platform as sdk } from './Platform';
import * as account from './shared/account';
import * as device from './shared/device';
import * as events from './shared/events';
import * as sharing from './shared/sharing';
import * as start from './shared/start';
import * as videos from './shared/videos';

/** The Huawei quick game. */
export class PlatformQuesselHW implements IPlatform {
  /** Fetched by `init`; logins use it. */
  loginData = '';
  uniqueId = '';
  isAudit = false;
  type = PlatformType.HW;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game?: GameApplication;
  initSuccess = false;
  readonly runtime = globalThis.qg!;

  forceUpdata = async () => {};

  async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = 'mirvonew_mix-1';
    this.hearLogins();
    await start.startSdk(this, {
      env: QSDK.ENV.Production,
      gameId: 'mirvohw_mix',
      gameVersion: VERSION,
      ...HUAWEI_PACKAGE,
    });
    this.setOnShare();
    this.hearHost();
    this.loginData = await this.login();
  }

  private readonly hearLogins = once(() => start.hearLogins(this));

  private readonly hearHost = once(() => this.runtime.onShow!((event) => start.welcomeBack(this, event)));

  showProtocol = async () => {};

  login = account.login;
  getLaunchOptions = account.getLaunchOptions;
  getLastUserKey = account.getNoUserKey;
  decodeShareTicket = account.decodeShareTicket;
  setGameUserInfo = account.setGameUserInfo;
  authorize = account.authorize;
  updateUserInfo = account.authorize;
  onAddictionQuit = device.nothing;
  logout = device.nothing;
  deleteAccount = account.deleteAccount;

  traceLog = events.traceLog;
  checkSwitch = events.checkSwitch;
  checkSwitchs = events.checkSwitchs;

  share = sharing.share;
  getShareQuery = sharing.getShareQuery;
  setOnShare = sharing.setOnShare;
  setSubscribe = sharing.setSubscribe;
  getSubscribeState = device.getSubscribeState;
  playAdVideo = videos.playAdVideo;
  preloadAd = videos.preloadAd;

  toMiniProgramById = device.no;
  goCustomer = device.goCustomer;
  jumpCustomerService = device.jumpCustomerService;
  showCommentIos = device.nothing;
  getNotchData = device.nothing;
  getNativeSystemHost = device.getNativeSystemHost;
  getNativeSystemInfo = device.getNativeSystemInfo;
  copyString = device.copyString;
  uploadFile = device.readPicture;

  showAuthButton = device.nothing;
  hideAuthButton = device.nothing;
  createGameCircleBtn = device.nothing;
  hideGameCircleBtn = device.nothing;

  showUserProtocol = () => sdk.ui.showUserProtocol();
  showPrivacyPolicy = () => sdk.ui.showPrivacyPolicy();

  /** Puts the game on the device's home screen. False when it is there already. */
  async makeDeskLink(): Promise<boolean> {
    if (await ask<boolean>((answer) => this.runtime.hasShortcutInstalled(answer))) return false;
    const message = 'Adds the shortcut to the desktop for convenient use next time.';
    await ask((answer) => this.runtime.installShortcut({ message, ...answer }));
    return true;
  }
}
