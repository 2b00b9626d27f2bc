import type { VideoOptions } from './PlatformSdk';

/** Rewarded videos. Every video that couldn't be shown is reported, also when the SDK only knows from its loading. */
export class RewardedVideos {
  private readonly failed = new Map<string, unknown>();

  async preload(options: { id: string }) {
    try {
      const video = await QSDK.preloadAd(options);
      this.failed.delete(options.id);
      return video;
    } catch (error) {
      this.failed.set(options.id, error);
      throw error;
    }
  }

  show(options: VideoOptions) {
    const { id, onShowFail } = options;
    if (this.failed.has(id)) onShowFail?.(this.failed.get(id));
    else QSDK.showAd({ onLoadFail: onShowFail, ...options });
  }
}
