import { type IPlatform, PlatformType } from './IPlatform';
import { PlatformDebug } from './PlatformDebug';
import { PlatformQuessel } from './PlatformQuessel';
import { PlatformQuesselByte } from './PlatformQuesselByte';
import { PlatformQuesselHW } from './PlatformQuesselHW';
import { PlatformQuesselIos } from './PlatformQuesselIos';
import { PlatformQuesselQQ } from './PlatformQuesselQQ';
import { platformEnv } from './platformEnv';
import { loadNativeSdk } from './sdk/loadNativeSdk';

/** The platform object of the host that the client runs on. */
export function getPlatform(): IPlatform {
  if (platformEnv.isQQ) return new PlatformQuesselQQ();
  if (platformEnv.isWX) return new PlatformQuessel();
  if (platformEnv.isTT) return new PlatformQuesselByte();
  if (platformEnv.isHW) return new PlatformQuesselHW();
  if (!platformEnv.isMixMicroEnd && !platformEnv.isNativeAPP) return new PlatformDebug();

  loadNativeSdk();
  if (platformEnv.isMixMicroEnd) return new PlatformQuesselIos(PlatformType.ANDROID_MIX);
  return new PlatformQuesselIos(platformEnv.isNativeAndroidAPP ? PlatformType.ANDROID : PlatformType.IOS);
}
