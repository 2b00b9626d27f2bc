import { PAGE_SDK } from '../app/settings';
import type { MiniGameRuntime } from './MiniGameRuntime';

const MIX = /mix_micro_end_(ios|android)/;
/** The maker's other apps that show the game as a web page. */
const NON_MIX = /QuesselApp|reZiz|QuesselApk|ruZer/;

const userAgent = () => globalThis.navigator?.userAgent ?? '';

/** Web pages inside these hosts see the same global, but not the runtime of a game. */
const isRuntime = (runtime: MiniGameRuntime | undefined) => typeof runtime?.getSystemInfoSync === 'function';

/** Where the client runs. */
export const platformEnv = {
  get isQQ() {
    return isRuntime(globalThis.qq);
  },
  /** QQ offers WeChat's runtime as well. */
  get isWX() {
    return !this.isQQ && isRuntime(globalThis.wx);
  },
  /** ByteDance. */
  get isTT() {
    return isRuntime(globalThis.tt);
  },
  /** Huawei. */
  get isHW() {
    return isRuntime(globalThis.qg);
  },

  get isNativeAPP() {
    return !!globalThis.nativeRuntime;
  },
  get isNativeIOSAPP() {
    return globalThis.nativeRuntime?.os === 'ios';
  },
  get isNativeAndroidAPP() {
    return globalThis.nativeRuntime?.os === 'android';
  },

  /** A browser, be it one inside an app. */
  get isH5() {
    return !(this.isQQ || this.isWX || this.isTT || this.isHW || this.isNativeAPP);
  },
  /** The maker's app that shows the game as a web page and offers the SDK to it. */
  get isMixMicroEnd() {
    return MIX.test(userAgent());
  },
  get isMixMicroEndAndroid() {
    return MIX.exec(userAgent())?.[1] === 'android';
  },
  get isNonMixMicroEnd() {
    return NON_MIX.test(userAgent());
  },
  /** The web page of an official account, which brings the SDK along. */
  get isH5PageGame() {
    return this.isH5 && !this.isDebug && !this.isMixMicroEnd && !this.isNonMixMicroEnd;
  },
  /** There is no host, and so no SDK either, not even one that is still to come. */
  get isDebug() {
    return this.isH5 && !globalThis.QSDK && !PAGE_SDK;
  },
};
