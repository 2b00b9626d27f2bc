import { PlatformType } from '../IPlatform';
import { FakeApp } from './FakeApp';
import type { FakeHost } from './FakeHost';
import { FakeMiniGame } from './FakeMiniGame';

export type { FakeHost };
export { FakeApp, FakeMiniGame };

/** A stand-in for any host but the plain browser, for `fakeHost(PlatformType.QQ).install()`. */
export function fakeHost(type: Exclude<PlatformType, PlatformType.WEB>): FakeHost {
  switch (type) {
    case PlatformType.IOS:
    case PlatformType.ANDROID:
    case PlatformType.ANDROID_MIX:
      return new FakeApp(type);
    default:
      return new FakeMiniGame(type);
  }
}
export { startPlatform } from './startPlatform';
