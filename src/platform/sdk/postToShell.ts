import { ANDROID_PACKAGE } from '../../app/settings';
import { platformEnv } from '../platformEnv';

declare global {
  /** Put into the page by the mixed micro-client. */
  var android: { webviewSendMsgToAndroid(text: string): void } | undefined;
}

/** Hands a message to the app, by the way that it has for this. */
export function postToShell(action: string, extra: object) {
  const text = JSON.stringify({ action, extra });
  if (platformEnv.isMixMicroEnd) {
    globalThis.android?.webviewSendMsgToAndroid(text);
  } else if (platformEnv.isNativeIOSAPP) {
    callStatic({ className: 'SDKMessager', method: 'callNative:withMessage:', texts: ['sdk', text] });
  } else {
    callStatic({
      className: `${ANDROID_PACKAGE}/SDKBridge`,
      method: 'receiveMsgFromQSDK',
      signature: '(Ljava/lang/String;)V',
      texts: [text],
    });
  }
}

const callStatic: NonNullable<typeof nativeRuntime>['callStatic'] = (call) =>
  globalThis.nativeRuntime!.callStatic(call);
