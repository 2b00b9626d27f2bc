import { platform as sdk } from '../Platform';
import type { HostPlatform } from './HostPlatform';

/** Shows a rewarded video and gets the next one ready. */
export async function playAdVideo(this: HostPlatform): Promise<boolean> {
  const isWatched = await watchVideo(this.adVideoUnit);
  this.preloadAd();
  return isWatched;
}

async function watchVideo(id: string): Promise<boolean> {
  try {
    await sdk.ad.video.preload({ id });
    return await new Promise((resolve) => {
      const fail = () => resolve(false);
      sdk.ad.video.show({
        id,
        onFinishClose: () => resolve(true),
        onQuitClose: fail,
        onShowFail: fail,
        onPlayFail: fail,
      });
    });
  } catch {
    return false;
  }
}

export function preloadAd(this: HostPlatform) {
  // Playing loads it again, and tells the player if there is none.
  sdk.ad.video.preload({ id: this.adVideoUnit }).catch(() => {});
}
