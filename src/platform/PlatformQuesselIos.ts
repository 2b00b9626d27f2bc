import { StringUtil } from '../app/StringUtil';
import { APP_STORE, IOS_BUNDLE, IOS_VERSION } from '../app/settings';
import { host, stage } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { type IPlatform, type LaunchOptions, type NotchData, OperatorType, PlatformType } from './IPlatform';
import type { HostButton } from './MiniGameRuntime';
import { callService } from './NativeServices';
import { once } from './once';
import { platform as sdk } from './Platform';
import { readPageQuery } from './readPageQuery';
import * as account from './shared/account';
import { hideAuthButton, showAuthButton } from './shared/authButton';
import * as device from './shared/device';
import * as events from './shared/events';
import * as sharing from './shared/sharing';
import * as start from './shared/start';
import * as videos from './shared/videos';
import { withinTime } from './withinTime';

/** Units; phones with a notch show more. */
const USUAL_HEIGHT = 1334;
/** Milliseconds that the store has to answer in. */
const STORE_PATIENCE = 10_000;

interface StoreEntry {
  version?: string;
  /** The app's page in the store. */
  trackViewUrl: string;
}

/** The native apps: iOS, Android, and the mixed micro-client, which shows the game as a web page. */
export class PlatformQuesselIos implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game?: GameApplication;
  initSuccess = false;
  authButton: HostButton | null = null;
  /** What the app was opened with, the last time. */
  private launchParams: Record<string, string> = {};
  private systemInfo: Record<string, unknown> | undefined;

  constructor(readonly type = PlatformType.IOS) {}

  // ---- Start

  /** Rejects when the store has a newer app, after opening its page there, and when the store can't be reached. */
  async forceUpdata() {
    if (this.type !== PlatformType.IOS) return;
    const app = await withinTime(this.readStore(), STORE_PATIENCE);
    if (!app?.version || StringUtil.compareVersion(app.version, IOS_VERSION) !== 1) return;
    globalThis.nativeRuntime!.openUrl(app.trackViewUrl);
    throw new Error('The store has a newer version');
  }

  /** Nothing when its answer is of no use. */
  private async readStore(): Promise<StoreEntry | undefined> {
    // The time keeps caches from answering.
    const response = await host.fetch(`${APP_STORE}/cn/lookup?bundleId=${IOS_BUNDLE}&timeStamp=${host.now()}`);
    try {
      return response.ok ? (await response.json()).results[0] : undefined;
    } catch {
      return undefined;
    }
  }

  async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = this.type === PlatformType.IOS ? 'mirvonew_mix-iOS' : 'mirvonew_mix-1';
    this.hearApp();
    const answer = await start.startSdk(this, start.startOptions('mirvonew_mix'));
    this.systemInfo ??= answer?.rawInfo.deviceInfo;
    this.setOnShare();
  }

  private readonly hearApp = once(() => {
    start.hearLogins(this);
    QSDK.onQueryChange({
      listener: (query) => {
        this.launchParams = query;
      },
    });
    sdk.apple.onPaySupplement({ listener: () => console.log('苹果支付补单成功') }).catch(() => {});
  });

  showProtocol = async () => {};

  // ---- The account

  async login() {
    const user = await sdk.user.weakLogin({ isHiddenClose: true });
    const { adFrom = '', uid = '' } = this.getLaunchOptions().params;
    return JSON.stringify({ ...user, adFrom, uid });
  }

  getLaunchOptions(): LaunchOptions {
    return { params: { ...readPageQuery(), ...this.launchParams } };
  }

  getLastUserKey = account.getSecretKey;
  decodeShareTicket = account.decodeShareTicket;
  setGameUserInfo = account.setGameUserInfo;

  /** Name and picture of the player's WeChat account. */
  async authorize() {
    const { userName, userIcon } = await QSDK.wechatLogin();
    return JSON.stringify({ userName, userIcon });
  }

  updateUserInfo = () => this.authorize();

  /** The app quits when the anti-addiction service asks for it. */
  onAddictionQuit = once(() => {
    sdk.antiAddiction.listen({ listener: () => this.exitApp() }).catch(warn);
  });

  exitApp() {
    sdk.ui.exitApp()?.catch(warn);
  }

  logout() {
    callService('logout').catch(warn);
  }

  deleteAccount = account.deleteAccount;

  // ---- Events and switches

  traceLog = events.traceLog;
  checkSwitch = events.checkSwitch;
  checkSwitchs = events.checkSwitchs;

  // ---- Shares and videos

  share = sharing.shareDefault;

  getShareQuery() {
    const uid = this.game?.rootModel?.player?.uid ?? 0;
    return uid > 0 ? `uid=${uid}` : undefined;
  }

  setOnShare = sharing.setOnShare;
  setSubscribe = device.no;
  getSubscribeState = async () => null;
  playAdVideo = videos.playAdVideo;
  preloadAd = videos.preloadAd;

  // ---- The device

  toMiniProgramById = device.no;

  goCustomer(playerId: string, playerName: string, playerLevel: number, rechargeTotalAmount: number) {
    return sdk.customer.openMiniApp({ playerId, playerName, playerLevel, rechargeTotalAmount }).then(
      () => true,
      () => false,
    );
  }

  jumpCustomerService = device.no;

  showCommentIos() {
    callService('requestRating').catch(warn);
  }

  getNotchData(): NotchData {
    const isHigh = stage.visibleSize.height > USUAL_HEIGHT;
    return { ...device.readNotch(), wxMenuPosY: isHigh ? 150 : 84, wxMenuHeight: 64 };
  }

  getNativeSystemHost = device.getNativeSystemHost;

  getNativeSystemInfo() {
    return this.systemInfo;
  }

  copyString(text: string) {
    sdk.device.setClipboard({ text })?.catch(warn);
  }

  /** The apps let nobody choose a picture. */
  uploadFile = async () => '';

  showAuthButton = showAuthButton;
  hideAuthButton = hideAuthButton;
  createGameCircleBtn = device.nothing;
  hideGameCircleBtn = device.nothing;
}

const warn = (error: unknown) => console.warn('The app refused:', error);
