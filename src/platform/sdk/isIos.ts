import { platformEnv } from '../platformEnv';

/** Also tells the iOS app that shows the game as a web page. */
export function isIos() {
  return platformEnv.isNativeIOSAPP || (platformEnv.isMixMicroEnd && !platformEnv.isMixMicroEndAndroid);
}
