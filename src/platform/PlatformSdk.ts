import type { HostButton } from './MiniGameRuntime';

/** An operation whose options and answer belong to its caller. */
type Forwarded = (options?: any) => Promise<any>;

export interface SwitchQuery {
  switchIdList: readonly string[];
  params: Record<string, unknown>;
}

export interface VideoOptions {
  id: string;
  /** Watched to its end. */
  onFinishClose?(result?: unknown): void;
  onQuitClose?(result?: unknown): void;
  onShowFail?(reason?: unknown): void;
  onPlayFail?(reason?: unknown): void;
  /** The video was still loading when it was to be shown, and couldn't be loaded. */
  onLoadFail?(reason?: unknown): void;
}

export interface ShareAnswer {
  errMsg?: string;
  /** The host doesn't tell whether the player shared; then the time that he was away for it counts, in ms. */
  isFake?: boolean;
  diffTime?: number;
  successDiff?: number;
}

export interface TraceEvent {
  logType?: number;
  eventType?: unknown;
  eventName: string;
  customData?: Record<string, unknown>;
}

/** Whom the account plays, and where. */
export interface GameInfo {
  roleId: string;
  roleName?: string;
  roleLevel: number;
  zoneId: number;
  zoneName: string;
  chapter: number;
}

export interface CustomerData {
  playerId: string;
  playerName: string;
  playerLevel: number;
  rechargeTotalAmount: number;
  playerCreateTime: string;
}

/**
 * The maker's platform SDK, as far as the client calls it. Its build for the native apps is part of this client; the
 * other hosts bring theirs. Each lacks what its host can't do: calling that fails like any other failure.
 */
export interface PlatformSdk {
  ENV: { Production: unknown; Test: unknown };
  EventType: { Track: unknown };
  /** Flags: they can be combined. */
  LogType: { TGA: number; STD: number };
  /** Any value that isn't listed means off. */
  SwitchStatus: { Opened: unknown; NotConfigured: unknown };

  init(options: object): Promise<any>;
  onLogin(options: { listener(user: { userSdk?: { uniqueId: string } }): void }): void;
  /** Logs in without asking the player. */
  weakLogin(options: object): Promise<Record<string, unknown>>;
  login: Forwarded;
  dialogLogin: Forwarded;
  /** In the apps, with the player's WeChat account. */
  wechatLogin: Forwarded;
  visitorLogin: Forwarded;
  updateUserInfo: Forwarded;
  /** Resolves when the player's account is gone. */
  deleteAccount?(): Promise<unknown>;
  getRealNameInfo: Forwarded;
  createUserInfoButton(options: object): HostButton;

  gameTrack(event: TraceEvent): void;
  checkSwitches(query: SwitchQuery): Promise<Record<string, unknown>>;
  postGameInfo?(info: GameInfo): void;
  getNotice: Forwarded;
  getNoticeInfo: Forwarded;

  share(options: object): Promise<ShareAnswer | undefined>;
  onShare(options: object): void;
  onShareTimeline(options: object): void;
  getShareData: Forwarded;
  wxShareMicroApp: Forwarded;
  overseaMultiPlatformShare: Forwarded;
  decodeShareTicket(): Promise<any>;
  /** New launch parameters arrive from outside. */
  onQueryChange(options: { listener(query: Record<string, string>): void }): void;
  requestSubscribeMessage(options: {
    templateIdList: readonly string[];
    playerId: string;
  }): Promise<{ acceptIdList: string[] }>;

  preloadAd(options: { id: string }): Promise<unknown>;
  showAd(options: VideoOptions): void;

  pay: Forwarded;
  dialogPay: Forwarded;
  applePay: Forwarded;
  getPayCurrency: Forwarded;
  /** A payment that had been left hanging was delivered. */
  onPaySupplement(options: { listener(): void }): Promise<unknown>;

  openCustomerServiceConversation(options: object): Promise<unknown>;
  openCustomerMiniApp: Forwarded;
  createContactButton(options: object): Promise<HostButton>;
  getGSInfo: Forwarded;
  jumpGSCustomer: Forwarded;
  openOverseasCustomer: Forwarded;

  /** Asks the player to rate the game. */
  requestRating?(): Promise<unknown>;
  showAlert(options: object): void;
  exitApp(): Promise<unknown>;
  onShow(options?: any): void;
  onHide(options?: any): void;
  openWebview: Forwarded;
  showUserProtocol: Forwarded;
  showPrivacyPolicy: Forwarded;
  /** The anti-addiction service tells the player to quit. */
  onAntiAddiction(options: { listener(): void }): Promise<unknown>;

  saveImage: Forwarded;
  getFilePath: Forwarded;
  downloadFile(options: object): void;
  getBrightness: Forwarded;
  setBrightness: Forwarded;
  getBattery: Forwarded;
  getNetworkType: Forwarded;
  setClipboard: Forwarded;
  setKeepScreenOn: Forwarded;
  getGameRecorderManager: Forwarded;
  getKeyByKeyType(options: { secretKeyType: string }): Promise<{ secretKey: string }>;
  debug(message: string, ...values: unknown[]): void;
  checkIsAddedToMyMiniProgram: Forwarded;
}
