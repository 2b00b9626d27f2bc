import { callService } from '../NativeServices';
import type { PlatformSdk } from '../PlatformSdk';
import { platformEnv } from '../platformEnv';
import { advertisements } from './advertisements';
import { device } from './device';
import { Apm } from './monitoring/Apm';
import { NativeBridge } from './NativeBridge';
import { notices } from './notices';
import { SdkBus } from './SdkBus';
import { SdkRecorder } from './SdkRecorder';
import { ApiType, BusEvent, ENV, EventType, LogType, SwitchStatus } from './sdkConstants';
import { sharing } from './sharing';
import { start } from './start';
import { switches } from './switches';

declare global {
  var LIB: object | undefined;
  /** The mixed micro-client calls it with each message. */
  var androidSendMsgToWebview: ((text: string) => void) | undefined;
}

/** Publishes the platform SDK of the native apps, where everything is done by the app. Does nothing the second time. */
export function loadNativeSdk() {
  if (globalThis.QSDK) return;
  globalThis.LIB = { EventType: BusEvent, ApiType };
  const bus = new SdkBus();
  const bridge = new NativeBridge(bus);
  const isPage = platformEnv.isMixMicroEnd;
  if (isPage) globalThis.androidSendMsgToWebview = (text) => bridge.receive(text);
  monitor(bus);

  const sdk = {
    ENV,
    EventType,
    LogType,
    SwitchStatus,
    ...start(bridge),
    ...sharing(bridge),
    ...notices(bridge),
    ...switches(bridge),
    ...device(bridge),
    ...advertisements(bridge),
    createRecorder: (options?: object) => new SdkRecorder(bridge, options),

    dialogPay: (options: unknown) => callService('dialogPay', options),
    applePay: (options: unknown) => callService('applePay', options),
    exitApp: () => callService('exitApp'),
    openWebview: (options: unknown) => callService('openWebview', options),
    onAntiAddiction: (options: unknown) => callService('onAntiAddiction', options),
    onPaySupplement: (options: unknown) => callService('onPaySupplement', options),
    setClipboard: (options: unknown) => callService('setClipboard', options),
    requestRating: () => callService('requestRating'),
    deleteAccount: () => callService('deleteAccount'),

    ...(!isPage && {
      onMessage(channel: string, text: string) {
        if (channel === 'sdk') bridge.receive(text);
      },
    }),
  };
  // What the apps can't do is missing.
  const offered: Partial<PlatformSdk> = sdk;
  globalThis.QSDK = offered as PlatformSdk;
}

function monitor(bus: SdkBus) {
  const apm = new Apm();
  bus.on(BusEvent.Init, ({ config, sysInfo }) => {
    apm.init({ ...config, Debug: config.env !== ENV.Production });
    apm.setSysInfo(sysInfo);
  });
  bus.on(BusEvent.Login, ({ userId }) => apm.setUserInfo({ userId }));
}
