import { host } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { type IPlatform, type LaunchOptions, type NotchData, OperatorType, PlatformType } from './IPlatform';
import { DEBUG_USER, platform as sdk } from './Platform';
import { readPageQuery } from './readPageQuery';
import * as account from './shared/account';
import { no, nothing } from './shared/device';

/** A plain browser: no SDK behind it, so nothing can be shared, watched or paid. */
export class PlatformDebug implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  type = PlatformType.WEB;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game!: GameApplication;

  forceUpdata = async () => {};

  async init(game: GameApplication) {
    this.game = game;
  }

  showProtocol = async () => {};

  // ---- The account

  /** The user that the page's address names, else one that this browser keeps. */
  async login(): Promise<string> {
    const known = await sdk.user.weakLogin();
    const { user } = readPageQuery();
    return JSON.stringify(user ? { ...known, id: user, name: user } : known);
  }

  getLaunchOptions(): LaunchOptions {
    return { params: readPageQuery() };
  }

  getLastUserKey = account.getNoUserKey;
  decodeShareTicket = account.getNoShareTicket;
  setGameUserInfo = nothing;
  onAddictionQuit = nothing;
  logout = nothing;

  /** The next login makes a new one. */
  async deleteAccount() {
    host.storage.removeItem(DEBUG_USER);
  }

  authorize = async () => '';
  updateUserInfo = async () => '';

  // ---- Events and switches

  traceLog = nothing;

  async checkSwitch(_key: string, _params: Record<string, unknown>, defaultValue: boolean) {
    return defaultValue;
  }

  async checkSwitchs(_keys: string[], _params: Record<string, unknown>, defaultValues: boolean[]) {
    return defaultValues;
  }

  // ---- Shares and videos

  share = no;
  getShareQuery = () => undefined;
  setOnShare = nothing;
  playAdVideo = no;
  preloadAd = nothing;
  setSubscribe = no;
  getSubscribeState = async () => null;

  // ---- The device

  toMiniProgramById = no;
  goCustomer = no;
  jumpCustomerService = no;
  showCommentIos = nothing;
  getNotchData = (): NotchData | undefined => undefined;
  getNativeSystemHost = () => '';
  getNativeSystemInfo = () => undefined;

  copyString(text: string) {
    navigator.clipboard?.writeText(text).catch((error) => console.warn('Not copied:', error));
  }

  async uploadFile(): Promise<string> {
    throw new Error('This host has no pictures to choose from');
  }

  showAuthButton = nothing;
  hideAuthButton = nothing;
  createGameCircleBtn = nothing;
  hideGameCircleBtn = nothing;
}
