import { Debuger } from '../app/Debuger';
import { StringUtil } from '../app/StringUtil';
import { APP_STORE, IOS_BUNDLE, IOS_VERSION } from '../app/settings';
import { host, stage } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { AuditType, type LaunchOptions, type NotchData, PlatformType, SharePoint } from './IPlatform';
import { callService } from './NativeServices';
import { once } from './once';
import { platform as sdk } from './Platform';
import { readPageQuery } from './readPageQuery';
import { SdkPlatform } from './SdkPlatform';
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
export class PlatformQuesselIos extends SdkPlatform {
  /** The apps' switches are all kept under one system. */
  protected readonly system = 'ios';
  /** What the app was opened with, the last time. */
  private launchParams: Record<string, string> = {};
  private systemInfo: Record<string, unknown> | undefined;

  constructor(readonly type = PlatformType.IOS) {
    super();
  }

  protected override get auditKey() {
    return this.type === PlatformType.IOS ? AuditType.auditNativeIos : AuditType.auditNativeAnd;
  }

  // ---- Start

  /** Rejects when the store has a newer app, after opening its page there, and when the store can't be reached. */
  override async forceUpdata() {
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

  override async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = this.type === PlatformType.IOS ? 'mirvonew_mix-iOS' : 'mirvonew_mix-1';
    this.hearApp();
    const answer = await this.startSdk(this.startOptions('mirvonew_mix'));
    this.systemInfo ??= answer?.rawInfo.deviceInfo;
    this.setOnShare();
  }

  private readonly hearApp = once(() => {
    this.hearLogins();
    QSDK.onQueryChange({
      listener: (query) => {
        this.launchParams = query;
      },
    });
    sdk.apple.onPaySupplement({ listener: () => Debuger.LogContent('苹果支付补单成功') }).catch(() => {});
  });

  // ---- The account

  override async login() {
    const user = await sdk.user.weakLogin({ isHiddenClose: true });
    const { adFrom = '', uid = '' } = this.getLaunchOptions().params;
    return JSON.stringify({ ...user, adFrom, uid });
  }

  override getLaunchOptions(): LaunchOptions {
    return { params: { ...readPageQuery(), ...this.launchParams } };
  }

  override getLastUserKey() {
    return this.getSecretKey();
  }

  /** Name and picture of the player's WeChat account. */
  override async authorize() {
    const { userName, userIcon } = await QSDK.wechatLogin();
    return JSON.stringify({ userName, userIcon });
  }

  /** The app quits when the anti-addiction service asks for it. */
  override onAddictionQuit() {
    this.hearAddictionService();
  }

  private readonly hearAddictionService = once(() => {
    sdk.antiAddiction.listen({ listener: () => this.exitApp() }).catch(warn);
  });

  exitApp() {
    sdk.ui.exitApp()?.catch(warn);
  }

  override logout() {
    callService('logout').catch(warn);
  }

  // ---- Shares

  /** There is one card for everything. */
  override share() {
    return this.shareCard(SharePoint.Default, this.getShareQuery());
  }

  override getShareQuery() {
    const uid = this.game?.rootModel?.player?.uid ?? 0;
    return uid > 0 ? `uid=${uid}` : undefined;
  }

  // ---- The device

  override goCustomer(playerId: string, playerName: string, playerLevel: number, rechargeTotalAmount: number) {
    return sdk.customer.openMiniApp({ playerId, playerName, playerLevel, rechargeTotalAmount }).then(
      () => true,
      () => false,
    );
  }

  override getNotchData(): NotchData {
    const isHigh = stage.visibleSize.height > USUAL_HEIGHT;
    return { ...this.readNotch(), wxMenuPosY: isHigh ? 150 : 84, wxMenuHeight: 64 };
  }

  override getNativeSystemInfo() {
    return this.systemInfo;
  }

  override copyString(text: string) {
    sdk.device.setClipboard({ text })?.catch(warn);
  }

  /** The apps let nobody choose a picture. */
  override async uploadFile() {
    return '';
  }
}

const warn = (error: unknown) => console.warn('The app refused:', error);
