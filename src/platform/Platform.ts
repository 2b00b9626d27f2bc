import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { Debuger } from '../app/Debuger';
import { IS_TRIAL } from '../app/settings';
import { host } from '../engine/host';
import type { SwitchQuery } from './PlatformSdk';
import { platformEnv } from './platformEnv';
import { RewardedVideos } from './RewardedVideos';

/** Storage key of the user that debug runs log in. */
export const DEBUG_USER = 'userId';

type Place = keyof typeof platformEnv;
/** Where an operation works, and what it does there. */
type Road<O, R> = [places: readonly Place[], run: (options: O) => R | Promise<R>];

const APPS = ['isNativeAPP', 'isMixMicroEnd'] as const;
const MINI_GAMES = ['isWX', 'isTT', 'isQQ', 'isHW'] as const;
const ANDROID_APPS = ['isNativeAndroidAPP', 'isMixMicroEndAndroid'] as const;

const isIn = (places: readonly Place[]) => places.some((place) => platformEnv[place]);

/** Takes the first road that is open here and rejects without one. In a debug run everything succeeds with nothing. */
function route<O = any, R = any>(tag: string, ...roads: Road<O, R>[]) {
  return async (options?: O): Promise<R> => {
    log(tag);
    if (platformEnv.isDebug) return undefined as R;
    const road = roads.find(([places]) => isIn(places));
    return road ? road[1](options as O) : Promise.reject();
  };
}

/** For operations that do nothing where they don't work. */
function onlyIn<O = any, R = any>(tag: string, places: readonly Place[], run: (options: O) => R) {
  return (options?: O): R | undefined => {
    log(tag);
    return isIn(places) ? run(options as O) : undefined;
  };
}

/** Options stay out of the log: some are nobody else's business. */
const log = (tag: string) => Debuger.LogContent(`[platform] ${tag}`);

/** Which payment belongs to which host; the first that fits counts. */
const PAYMENTS: [tag: string, places: readonly Place[], pay: (options: unknown) => Promise<unknown>][] = [
  ['android pay', ANDROID_APPS, (options) => QSDK.dialogPay(options)],
  ['ios pay', ['isNativeIOSAPP'], (options) => QSDK.applePay(options)],
  ['wx | hw pay', ['isWX', 'isHW'], (options) => QSDK.pay(options)],
  ['h5 pay', ['isNonMixMicroEnd'], (options) => QSDK.pay(options)],
  ['tt pay', ['isTT'], (options) => QSDK.pay(options)],
  ['qq pay', ['isQQ'], (options) => QSDK.pay(options)],
  ['h5-public pay', ['isH5PageGame'], (options) => QSDK.pay(options)],
];

/** Sends calls to the platform SDK wherever the host supports them. */
export class Platform {
  init(options: object) {
    return QSDK.init(options);
  }

  readonly user = {
    login: route(
      'user.login',
      [[...MINI_GAMES, 'isH5PageGame'], (options) => QSDK.login(options)],
      [APPS, () => QSDK.dialogLogin()],
    ),
    multiPlatformLogin: route(
      'user.multiPlatformLogin',
      [APPS, (options) => QSDK.dialogLogin(options)],
      [['isH5PageGame'], () => QSDK.login()],
    ),
    /** Without asking the player, where the host can do so. A debug run has a user of its own. */
    async weakLogin(options: object = {}): Promise<Record<string, unknown>> {
      log('user.weakLogin');
      if (platformEnv.isDebug) return getDebugUser();
      if (isIn([...MINI_GAMES, 'isH5PageGame'])) return QSDK.weakLogin(options);
      if (isIn(APPS)) return QSDK.dialogLogin(options);
      throw '登录失败, 暂不支持该平台';
    },
    updateInfo: route('user.updateInfo', [MINI_GAMES, (options) => QSDK.updateUserInfo(options)]),
    createInfoBtn: (options: object) => QSDK.createUserInfoButton(options),
  };

  readonly gm = {
    getNotice: route(
      'gm.getNotice',
      [APPS, (options) => QSDK.getNoticeInfo(options)],
      [['isWX', 'isNonMixMicroEnd', 'isTT', 'isQQ'], (options) => QSDK.getNotice(options)],
    ),
    getSwitchData: (query: SwitchQuery) => QSDK.checkSwitches(query),
  };

  readonly realName = {
    getInfo: route('realName.getInfo', [APPS, () => QSDK.getRealNameInfo()]),
  };

  readonly antiAddiction = {
    listen: (options: { listener(): void }) => QSDK.onAntiAddiction(options),
  };

  readonly track = {
    gameLog: (event: Parameters<typeof QSDK.gameTrack>[0]) => QSDK.gameTrack(event),
  };

  readonly share = {
    shareMsg: route('share.shareMsg', [[...MINI_GAMES, ...APPS], (options) => QSDK.share(options)]),
    onShare: onlyIn('share.onShare', ['isWX', 'isQQ'], (options) => QSDK.onShare(options)),
    onTimeline: onlyIn('share.onTimeline', ['isWX', 'isQQ'], (options) => QSDK.onShareTimeline(options)),
    getShareData: route('share.getShareData', [
      ['isWX', 'isNativeAPP', 'isQQ', 'isHW'],
      (options) => QSDK.getShareData(options),
    ]),
    wxShareMicroApp: route('app.wxShareMicroApp', [
      [...APPS, 'isNonMixMicroEnd'],
      (options) => QSDK.wxShareMicroApp(options),
    ]),
    decodeShareTicket: route('share.decodeShareTicket', [['isWX'], () => QSDK.decodeShareTicket()]),
    overseaMultiPlatformShare: route('share.overseaMultiPlatformShare', [
      APPS,
      (options) => QSDK.overseaMultiPlatformShare(options),
    ]),
  };

  readonly ui = {
    showAlert: onlyIn('ui.showAlert', ['isNativeAPP'], (options) => QSDK.showAlert(options)),
    exitApp: onlyIn('ui.exitApp', APPS, () => QSDK.exitApp()),
    onShow: onlyIn('ui.onShow', [...APPS, 'isWX', 'isTT'], (options) => QSDK.onShow(options)),
    onHide: onlyIn('ui.onHide', [...APPS, 'isWX', 'isTT'], (options) => QSDK.onHide(options)),
    async showUserProtocol() {
      log('ui.showUserProtocol');
      if (isIn(APPS)) openPage({ isShowUserProtocol: true });
      else if (platformEnv.isHW) await QSDK.showUserProtocol();
    },
    async showPrivacyPolicy() {
      if (isIn(APPS)) openPage({ isShowUserPrivacy: true });
      else if (platformEnv.isHW) await QSDK.showPrivacyPolicy();
    },
  };

  readonly customer = {
    openMiniApp: route('customer.openMiniApp', [['isWX'], (options) => QSDK.openCustomerMiniApp(options)]),
    openConversation: route('customer.openConversation', [
      ['isWX'],
      (options: object) => QSDK.openCustomerServiceConversation(options),
    ]),
    createContactButton: route('customer.createContactButton', [
      ['isTT'],
      (options: object) => QSDK.createContactButton(options),
    ]),
    getGSInfo: route('customer.getGSInfo', [['isWX'], () => QSDK.getGSInfo()]),
    /** After a successful `getGSInfo`. */
    jumpGSCustomer: route('customer.jumpGSCustomer', [['isWX'], () => QSDK.jumpGSCustomer()]),
    openOverseasCustomer: onlyIn('customer.openOverseasCustomer', ['isNativeAPP'], (options) =>
      QSDK.openOverseasCustomer(options),
    ),
  };

  readonly file = {
    saveImage: route('file.saveImage', [
      [...APPS, 'isNonMixMicroEnd', 'isWX', 'isQQ', 'isTT'],
      (options) => QSDK.saveImage(options),
    ]),
    getPath: route('file.getPath', [ANDROID_APPS, (options) => QSDK.getFilePath(options)]),
    download: onlyIn('file.download', ANDROID_APPS, (options) => QSDK.downloadFile(options)),
  };

  readonly device = {
    getBrightness: route('device.getBrightness', [['isNativeAPP', 'isWX', 'isTT'], () => QSDK.getBrightness()]),
    setBrightness: route('device.setBrightness', [
      ['isNativeAPP', 'isWX', 'isTT'],
      (options) => QSDK.setBrightness(options),
    ]),
    getBattery: route('device.getBattery', [['isNativeAPP', 'isWX', 'isTT'], () => QSDK.getBattery()]),
    getNetworkType: route('ui.getNetworkType', [['isNativeAPP', 'isWX', 'isTT'], () => QSDK.getNetworkType()]),
    setClipboard: onlyIn('device.setClipboard', APPS, (options) => QSDK.setClipboard(options)),
    setKeepScreenOn: route('device.setKeepScreenOn', [
      [...APPS, 'isWX', 'isTT'],
      (options) => QSDK.setKeepScreenOn(options),
    ]),
  };

  readonly tool = {
    getGameRecorderManager: route('tool.getGameRecorderManager', [['isTT'], () => QSDK.getGameRecorderManager()]),
    openWebview: () => QSDK.openWebview(),
    getSecretKey: route('tool.getSecretKey', [
      ['isWX', 'isNativeAPP'],
      (options: { secretKeyType: string }) => QSDK.getKeyByKeyType(options),
    ]),
    getPayCurrency: route('tool.getPayCurrency', [['isNativeAPP'], (options) => QSDK.getPayCurrency(options)]),
    debugInfo(message: string, ...values: unknown[]) {
      if (platformEnv.isWX) QSDK.debug(message, ...values);
    },
  };

  readonly miniProgram = {
    /** Whether the player keeps the game among his own mini programs. */
    checkIsAddedToMyMiniProgram(): Promise<unknown> {
      log('miniProgram.checkIsAddedToMyMiniProgram');
      return platformEnv.isWX ? QSDK.checkIsAddedToMyMiniProgram() : Promise.reject();
    },
  };

  readonly apple = {
    onPaySupplement: (options: { listener(): void }) => QSDK.onPaySupplement(options),
  };

  readonly ad = { video: new RewardedVideos() };

  /** A published page without the SDK has nobody who takes the money. In a trial payments succeed by themselves. */
  get canPay() {
    return IS_TRIAL || !platformEnv.isDebug;
  }

  /** Resolves when the player has paid. */
  async pay(options: unknown): Promise<unknown> {
    if (platformEnv.isDebug && this.canPay) return;
    const payment = PAYMENTS.find(([, places]) => isIn(places));
    if (!payment) return Promise.reject();
    const [tag, , pay] = payment;
    log(tag);
    return pay(options);
  }
}

/** The player reads it or doesn't; the game doesn't wait. */
function openPage(page: object) {
  QSDK.openWebview(page).catch((error) => console.warn('The page did not open:', error));
}

/**
 * The user of debug runs stays the same on this device. In a published game his id is all that proves who he is: nobody
 * can guess it, and his name doesn't tell it.
 */
function getDebugUser() {
  let id = host.storage.getItem(DEBUG_USER);
  if (!id) {
    id = IS_TRIAL ? String(host.now()) : `${host.now()}-${bytesToHex(randomBytes(16))}`;
    host.storage.setItem(DEBUG_USER, id);
  }
  return { id, name: id.split('-')[0], authed: !!host.storage.getItem('_fakeAuthed') };
}

export const platform = new Platform();
