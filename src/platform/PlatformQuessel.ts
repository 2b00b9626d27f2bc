import type { GameApplication } from '../game/GameApplication';
import { type GameCircleButton, type IPlatform, OperatorType, PlatformType, type UserKey } from './IPlatform';
import { ask, type HostButton } from './MiniGameRuntime';
import { once } from './once';
import { platform as sdk } from './Platform';
import * as account from './shared/account';
import { hideAuthButton, showAuthButton } from './shared/authButton';
import * as device from './shared/device';
import * as events from './shared/events';
import * as sharing from './shared/sharing';
import * as start from './shared/start';
import * as videos from './shared/videos';

/** The WeChat mini game. */
export class PlatformQuessel implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  type = PlatformType.WECHAT;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game?: GameApplication;
  initSuccess = false;
  authButton: HostButton | null = null;
  gameCircleBtn: GameCircleButton | null = null;
  readonly runtime = globalThis.wx!;

  forceUpdata = async () => {};

  async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = 'mirvonew_mix-1';
    this.hearLogins();
    await start.startSdk(this, {
      ...start.startOptions('mirvonew_mix'),
      usePrivateShare: true,
      isGameTGALogUseRoleId: true,
    });
    this.setOnShare();
    this.hearHost();
    await sdk.user.weakLogin({});
  }

  private readonly hearLogins = once(() => start.hearLogins(this));

  private readonly hearHost = once(() => {
    start.offerUpdates(this);
    start.saveMemory(this);
    start.hearReturns(this, (event) => start.welcomeBack(this, event));
  });

  showProtocol = async () => {};

  login = account.login;
  getLaunchOptions = account.getLaunchOptions;
  decodeShareTicket = account.decodeShareTicket;
  setGameUserInfo = account.setGameUserInfo;
  authorize = account.authorize;
  updateUserInfo = account.authorize;
  onAddictionQuit = device.nothing;
  logout = device.nothing;
  deleteAccount = account.deleteAccount;

  async getLastUserKey(): Promise<UserKey> {
    try {
      const { encryptKey, version, iv } = await ask<UserKey>((answer) =>
        this.runtime.getUserCryptoManager().getLatestUserKey(answer),
      );
      return { encryptKey, version, iv };
    } catch {
      return account.getNoUserKey();
    }
  }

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

  toMiniProgramById = device.toMiniProgramById;
  goCustomer = device.goCustomer;
  jumpCustomerService = device.jumpCustomerService;
  showCommentIos = device.nothing;
  getNativeSystemHost = device.getNativeSystemHost;
  getNativeSystemInfo = device.getNativeSystemInfo;
  copyString = device.copyString;
  uploadFile = device.readPicture;

  getNotchData() {
    return device.readMenuButton(this, { bottom: 84, height: 32 });
  }

  showAuthButton = showAuthButton;
  hideAuthButton = hideAuthButton;

  /** Nothing of it can be seen: the game draws what lies underneath. */
  createGameCircleBtn(left: number, top: number, width: number, height: number) {
    if (this.gameCircleBtn) return;
    const button = this.runtime.createGameClubButton({
      type: 'text',
      text: '',
      image: '',
      icon: '',
      style: {
        left,
        top,
        width,
        height,
        backgroundColor: '',
        borderColor: '',
        borderWidth: 0,
        borderRadius: 0,
        color: '#ffffff',
        textAlign: 'center',
        fontSize: 30,
        lineHeight: 30,
      },
    });
    button.show();
    this.gameCircleBtn = {
      show: () => button.show(),
      hide: () => button.hide(),
      destroy: () => {
        button.destroy();
        this.gameCircleBtn = null;
      },
    };
  }

  hideGameCircleBtn() {
    this.gameCircleBtn?.hide();
  }
}
