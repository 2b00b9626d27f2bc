import type { GameApplication } from '../game/GameApplication';
import {
  type AdBonusPoint,
  type IPlatform,
  type LaunchOptions,
  type NotchData,
  OperatorType,
  type PlatformType,
  type SharePoint,
  type ShareTicket,
  type UserKey,
} from './IPlatform';

/** What every host answers until its class knows better: nothing can be shared, watched or asked for. */
export abstract class BasePlatform implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  abstract type: PlatformType;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  hasVideos = false;
  /** Set by `init`. */
  game?: GameApplication;

  async forceUpdata() {}

  async init(game: GameApplication) {
    this.game = game;
  }

  async showProtocol() {}

  // ---- The account

  abstract login(): Promise<string>;
  abstract getLaunchOptions(): LaunchOptions;

  async getLastUserKey(): Promise<UserKey> {
    return { encryptKey: '', version: -1, iv: '' };
  }

  async decodeShareTicket(): Promise<ShareTicket> {
    return { iv: '', encryptedData: '', valid: false, errMsg: '', activityKey: '' };
  }

  setGameUserInfo(_info: { roleId: string }) {}

  onAddictionQuit() {}

  logout() {}

  async deleteAccount() {
    throw new Error('Accounts can’t be deleted on this host');
  }

  async authorize(): Promise<string> {
    return '';
  }

  updateUserInfo(): Promise<string> {
    return this.authorize();
  }

  // ---- Events and switches

  traceLog(_eventName: string, _properties: Record<string, unknown>) {}

  async checkSwitch(_key: string, _params: Record<string, unknown>, defaultValue: boolean) {
    return defaultValue;
  }

  async checkSwitchs(_keys: string[], _params: Record<string, unknown>, defaultValues: boolean[]) {
    return defaultValues;
  }

  // ---- Shares and videos

  async share(_point: SharePoint, _tradeInvite: string) {
    return false;
  }

  getShareQuery(_point: SharePoint, _tradeInvite: string): string | undefined {
    return undefined;
  }

  setOnShare() {}

  async playAdVideo(_point: AdBonusPoint) {
    return false;
  }

  preloadAd() {}

  async setSubscribe(_playerId: string, _templateIds: string[]) {
    return false;
  }

  async getSubscribeState(): Promise<unknown> {
    return null;
  }

  // ---- The device

  async toMiniProgramById(_appId: string, _path: string, _extraData: unknown) {
    return false;
  }

  async goCustomer(_uid: string, _name: string, _level: number, _totalRecharge: number) {
    return false;
  }

  async jumpCustomerService(
    _sessionFrom: string,
    _showMessageCard: boolean,
    _sendMessageTitle: string,
    _sendMessagePath: string,
    _sendMessageImg: string,
  ) {
    return false;
  }

  showCommentIos() {}

  getNotchData(): NotchData | undefined {
    return undefined;
  }

  getMenuCorner(): { width: number; height: number } | undefined {
    return undefined;
  }

  getNativeSystemHost(): string {
    return this.type;
  }

  getNativeSystemInfo(): Record<string, unknown> | undefined {
    return undefined;
  }

  copyString(_text: string) {}

  async uploadFile(_options: { count: number }): Promise<string> {
    throw new Error('This host has no pictures to choose from');
  }

  // ---- Buttons that the host draws

  showAuthButton(_x: number, _y: number, _width: number, _height: number, _onTap: (result: any) => void) {}

  hideAuthButton() {}

  createGameCircleBtn(_x: number, _y: number, _width: number, _height: number) {}

  hideGameCircleBtn() {}
}
