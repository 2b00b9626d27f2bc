import type { GameApplication } from '../game/GameApplication';

/** The kind of host that the client runs on. */
export enum PlatformType {
  WEB = 'WEB',
  WECHAT = 'WECHAT',
  QQ = 'QQ',
  BYTE = 'BYTE',
  IOS = 'IOS',
  /** The web page inside the mixed micro-client. */
  ANDROID_MIX = 'ANDROID_MIX',
  ANDROID = 'ANDROID',
  HW = 'HW',
}

/** The maker's own apps. */
export const isNativeApp = (type: PlatformType) =>
  [PlatformType.IOS, PlatformType.ANDROID_MIX, PlatformType.ANDROID].includes(type);

/** Who runs the accounts; sent with logins. */
export enum OperatorType {
  LOCAL = 'LOCAL',
  WECHAT_DRUVIK = 'WECHAT_DRUVIK',
  WECHAT_QUESSEL = 'WECHAT_QUESSEL',
  IOS_QUESSEL = 'IOS_QUESSEL',
}

/** Switches that put the client into review mode. */
export enum AuditType {
  auditNativeIos = 'auditNativeIos',
  auditNativeAnd = 'auditNativeAnd',
  audit = 'audit',
}

/** Why a rewarded video is played. */
export enum AdBonusPoint {
  Default = 'default',
  AdBuyBox = 'AdBuyBox',
  AdShopBuy = 'AdShopBuy',
  UpgradeBox = 'UpgradeBox',
  OfflineGoldAddSpeed = 'OfflineGoldAddSpeed',
  UITurntable = 'UITurntable',
  HolloweenAD = 'HolloweenAD',
  HolloweenADZuanShi = 'HolloweenADZuanShi',
  GuildTaskResh = 'GuildTaskResh',
  HomeReoureResh = 'HomeReoureResh',
}

/** What a share invites to. */
export enum SharePoint {
  Default = 'default',
  Invite = 'invite',
  Trade = 'trade',
  Fireworks = 'fireworks',
  Helper = 'helper',
  Helper_ZengSongXinWu = 'helperZengSongXinWu',
  Helper_EventZhuLi = 'helperEventZhuLi',
  Turntable = 'turntable',
  None = 'none',
}

export interface LaunchOptions {
  /** The host's launch scene. */
  scene?: number;
  params: Record<string, string>;
}

/** The host's own menu button, in view units. */
export interface NotchData {
  wxMenuPosY: number;
  wxMenuHeight: number;
  /** The screen is at least twice as high as wide. */
  result?: boolean;
  bangsHeight?: number;
  bangsWidth?: number;
}

export interface UserKey {
  encryptKey: string;
  /** -1 when there is none. */
  version: number;
  iv: string;
}

export interface ShareTicket {
  iv: string;
  encryptedData: string;
  valid: boolean;
  errMsg: string;
  activityKey: string;
}

type Callback = (result?: any) => void;

/** What the client asks of its host, whichever it is. */
export interface IPlatform {
  /** Login data that the host gave before it was asked. */
  loginData: string;
  uniqueId: string;
  /** Review mode; written by `checkSwitch` for the host's review switch. */
  isAudit: boolean;
  type: PlatformType;
  operatorType: OperatorType;
  /** Placement of rewarded videos. */
  adVideoUnit: string;

  /** The store's version check; rejects when the player must update first. */
  forceUpdata(): Promise<void>;
  init(game: GameApplication): Promise<void>;
  /** The user agreement that a host asks for under review. */
  showProtocol(): Promise<void>;

  login(): Promise<string>;
  getLaunchOptions(): LaunchOptions;
  /** Only asked on WeChat. */
  getLastUserKey(): Promise<UserKey>;
  decodeShareTicket(): Promise<ShareTicket>;
  setGameUserInfo(info: { roleId: string }): void;
  onAddictionQuit(): void;
  logout(): void;
  /** Rejects when the account couldn't be deleted. */
  deleteAccount(): Promise<void>;
  /** A token for the update of picture and name. */
  authorize(success: Callback, fail: Callback): Promise<string>;
  updateUserInfo(success: Callback, fail: Callback): Promise<string>;

  /** Sends an analytics event; never throws. */
  traceLog(eventName: string, properties: Record<string, unknown>): void;
  checkSwitch(key: string, params: Record<string, unknown>, defaultValue: boolean): Promise<boolean>;
  /** One answer for each key; rejects when the query fails. */
  checkSwitchs(keys: string[], params: Record<string, unknown>, defaultValues: boolean[]): Promise<boolean[]>;

  share(point: SharePoint, tradeInvite: string): Promise<boolean>;
  getShareQuery(point: SharePoint, tradeInvite: string): string | undefined;
  setOnShare(): void;
  /** Whether rewarded videos can be played here at all. */
  readonly hasVideos: boolean;
  /** True only when the video was watched to its end. */
  playAdVideo(point: AdBonusPoint): Promise<boolean>;
  preloadAd(): void;
  setSubscribe(playerId: string, templateIds: string[]): Promise<boolean>;
  getSubscribeState(): Promise<unknown>;

  toMiniProgramById(appId: string, path: string, extraData: unknown): Promise<boolean>;
  goCustomer(uid: string, name: string, level: number, totalRecharge: number): Promise<boolean>;
  /** Customer service, with a card in the conversation that the player can send. */
  jumpCustomerService(
    sessionFrom: string,
    showMessageCard: boolean,
    sendMessageTitle: string,
    sendMessagePath: string,
    sendMessageImg: string,
  ): Promise<boolean>;
  showCommentIos(): void;
  getNotchData(): NotchData | undefined;
  /** What the host's own menu button takes of the upper right corner, in units; nothing where nobody tells. */
  getMenuCorner(): { width: number; height: number } | undefined;
  getNativeSystemHost(): string;
  getNativeSystemInfo(): Record<string, unknown> | undefined;
  copyString(text: string): void;
  /** The picture that the player chose, as Base64 text. */
  uploadFile(options: { count: number }): Promise<string>;

  // Buttons that the host lays over the game, in points of the screen from its upper left corner.

  /** Asks for name and picture. `onTap` gets an answer with `userInfo` when the player agrees. */
  showAuthButton(x: number, y: number, width: number, height: number, onTap: (result: any) => void): void;
  hideAuthButton(): void;
  createGameCircleBtn(x: number, y: number, width: number, height: number): void;
  hideGameCircleBtn(): void;
}
