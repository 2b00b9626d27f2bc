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

/** What the client asks of its host, whichever it is. */
export type { BasePlatform as IPlatform } from './BasePlatform';
