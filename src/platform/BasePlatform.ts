import type { GameApplication } from '../game/GameApplication';
import {
  type AdBonusPoint,
  type LaunchOptions,
  type NotchData,
  OperatorType,
  type PlatformType,
  type SharePoint,
  type ShareTicket,
  type UserKey,
} from './IPlatform';

type Callback = (result?: any) => void;

/**
 * What the client asks of its host, whichever it is, and what every host answers until its class knows better: nothing
 * can be shared, watched or asked for.
 */
export abstract class BasePlatform {
  /** Login data that the host gave before it was asked. */
  loginData = '';
  uniqueId = '';
  /** Review mode; written by `checkSwitch` for the host's review switch. */
  isAudit = false;
  abstract type: PlatformType;
  operatorType = OperatorType.WECHAT_QUESSEL;
  /** Placement of rewarded videos. */
  adVideoUnit = 'tellgrim_mix-1';
  /** Whether rewarded videos can be played here at all. */
  hasVideos = false;
  /** Set by `init`. */
  game?: GameApplication;

  /** The store's version check; rejects when the player must update first. */
  async forceUpdata() {}

  async init(game: GameApplication) {
    this.game = game;
  }

  /** The user agreement that a host asks for under review. */
  async showProtocol() {}

  // ---- The account

  abstract login(): Promise<string>;
  abstract getLaunchOptions(): LaunchOptions;

  /** Only asked on WeChat. */
  async getLastUserKey(): Promise<UserKey> {
    return { encryptKey: '', version: -1, iv: '' };
  }

  async decodeShareTicket(): Promise<ShareTicket> {
    return { iv: '', encryptedData: '', valid: false, errMsg: '', activityKey: '' };
  }

  setGameUserInfo(_info: { roleId: string }) {}

  onAddictionQuit() {}

  logout() {}

  /** Rejects when the account couldn't be deleted. */
  async deleteAccount() {
    throw new Error('Accounts can’t be deleted on this host');
  }

  /** A token for the update of picture and name. */
  async authorize(_success: Callback, _fail: Callback): Promise<string> {
    return '';
  }

  updateUserInfo(success: Callback, fail: Callback): Promise<string> {
    return this.authorize(success, fail);
  }

  // ---- Events and switches

  /** Sends an analytics event; never throws. */
  traceLog(_eventName: string, _properties: Record<string, unknown>) {}

  async checkSwitch(_key: string, _params: Record<string, unknown>, defaultValue: boolean) {
    return defaultValue;
  }

  /** One answer for each key; rejects when the query fails. */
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

  /** True only when the video was watched to its end. */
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

  /** Customer service, with a card in the conversation that the player can send. */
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

  /** What the host's own menu button takes of the upper right corner, in units; nothing where nobody tells. */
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

  /** The picture that the player chose, as Base64 text. */
  async uploadFile(_options: { count: number }): Promise<string> {
    throw new Error('This host has no pictures to choose from');
  }

  // ---- Buttons that the host lays over the game, in points of the screen from its upper left corner

  /** Asks for name and picture. `onTap` gets an answer with `userInfo` when the player agrees. */
  showAuthButton(_x: number, _y: number, _width: number, _height: number, _onTap: (result: any) => void) {}

  hideAuthButton() {}

  createGameCircleBtn(_x: number, _y: number, _width: number, _height: number) {}

  hideGameCircleBtn() {}
}
