/*
 * Starts the SDK through the native side and announces its results on the bridge's bus. `init`
 * merges the options into the shared configuration, waits for the native answer, emits the
 * start-up event and only then listens for native logins. Those are passed on over the bus to
 * whoever subscribed with `onLogin`, while the login calls themselves are plain native requests.
 */
import type { PlatformSdk } from '../PlatformSdk';
import { platformEnv } from '../platformEnv';
import type { NativeBridge } from './NativeBridge';
import { BusEvent, ENV } from './sdkConstants';
import { sdkConfig, sdkDebug } from './sdkLog';

/** What the apps' makers know the SDK by. */
const QSDK_VERSION = '1.5.5';
const QSDK_BUILD_TIME = '4/18/2023, 12:13:37 PM';
/** By the number that the apps give. */
const ENVIRONMENTS = [ENV.Production, ENV.Test];
const LINE = '/*************************/';

/** Start-up and logins. */
export const start = (bridge: NativeBridge) =>
  ({
    async init(options: object = {}) {
      // Changes the shared object in place, so a debug flag given here already governs the lines
      // logged below. Options that are left out keep their earlier values.
      Object.assign(sdkConfig, options);
      const { isHideIOSProtocol, apmPostArea } = sdkConfig;
      const rawInfo = await bridge.nativeRequest('game-init', {
        qsdkVersion: QSDK_VERSION,
        hideProtocolView: !!isHideIOSProtocol,
      });
      const { gameID: gameId, gameVersion, channel, distinctId, deviceInfo } = rawInfo;
      // 0 gives "Prod" and 1 gives "Test"; any other number gives an empty text.
      const env = ENVIRONMENTS[rawInfo.env] ?? '';
      // Not awaited: start-up goes on without the share data.
      bridge.nativeSend('wx-share-get-data');
      const config = { gameId, env, gameVersion, channel, apmPostArea };
      bridge.bus.emit(BusEvent.Init, { config, sysInfo: deviceInfo });

      sdkDebug(LINE);
      sdkDebug('Game Version: ', gameVersion);
      sdkDebug('Game GameId: ', gameId);
      sdkDebug('Game Env: ', env);
      sdkDebug('Game Channel: ', channel);
      sdkDebug('Apm Area: ', apmPostArea);
      sdkDebug('QSDK Version: ', QSDK_VERSION);
      sdkDebug('QSDK BuildTime: ', QSDK_BUILD_TIME);
      sdkDebug('QSDK Runtime: ', platformEnv.isMixMicroEnd ? 'web view' : 'native');
      sdkDebug(LINE);

      // A login without data becomes an empty object, because `onLogin` reads fields from it.
      bridge.nativeListen('sdk-get-userId', ({ extra }) => bridge.bus.emit(BusEvent.Login, extra ?? {}));
      return { distinctId, gameId, env, gameVersion, channel, rawInfo };
    },

    onLogin({ listener }) {
      // The spread comes last, so a `uniqueId` within `userSdk` wins over `userId`.
      bridge.bus.on(BusEvent.Login, (user) => listener({ userSdk: { uniqueId: user.userId, ...user.userSdk } }));
    },

    /** Lets the player choose how to log in. */
    dialogLogin({ isHiddenClose = false, agreeProtocol = false } = {}) {
      return bridge.nativeRequest('user_login_show_dialog', { isHiddenClose, agreeProtocol });
    },

    wechatLogin: () => bridge.nativeRequest('wx-getcode'),
    visitorLogin: () => bridge.nativeRequest('user-visitorlogin'),
  }) satisfies Partial<PlatformSdk>;
