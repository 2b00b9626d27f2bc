/** What happened to an advertisement, as the app tells it. */
export interface AdEvent {
  callbackName: string;
  placementId?: string;
  param?: unknown;
  error?: { errMsg: string };
  errCode?: number;
}

/** Whoever shows an advertisement names the callbacks that interest him. */
export type AdOptions = { id: string; style?: object } & {
  [callback: `on${string}`]: ((result?: any) => void) | undefined;
};

/** One showing of a video; the player earns its reward before he closes it. */
export interface Showing {
  hasReward: boolean;
}

type Tell = (options: AdOptions, event: AdEvent, showing: Showing) => void;
export type AdCallbacks = Record<string, Tell>;

const tell =
  (callback: `on${string}`): Tell =>
  (options, { param }) =>
    options[callback]?.(param);

// By the app's names for them.

export const REWARDED: AdCallbacks = {
  onReward(options, { param }, showing) {
    showing.hasReward = true;
    options.onReward?.(param);
  },
  onRewardedVideoAdPlayFailed: (options, { errCode, error }) =>
    options.onPlayFail?.({ errCode, errMsg: error?.errMsg }),
  onRewardedVideoAdClosed(options, { param }, { hasReward }) {
    if (hasReward) options.onFinishClose?.(param);
    else options.onQuitClose?.(param);
    options.onClose?.(param);
  },
  onRewardedVideoAdPlayStart: tell('onPlayStart'),
  onRewardedVideoAdPlayEnd: tell('onPlayEnd'),
  onRewardedVideoAdPlayClicked: tell('onClick'),
  onRewardDeepLinkOrJump: tell('onDeepLinkOrJump'),
};

/** The same events under the names of another network. */
const REWARDED_ELSEWHERE: AdCallbacks = {
  yh_adReward: REWARDED.onReward,
  yh_adPlayError: REWARDED.onRewardedVideoAdPlayFailed,
  yh_adClose: REWARDED.onRewardedVideoAdClosed,
  yh_adStart: REWARDED.onRewardedVideoAdPlayStart,
  yh_adFinish: REWARDED.onRewardedVideoAdPlayEnd,
  yh_click: REWARDED.onRewardedVideoAdPlayClicked,
};

export const BANNER: AdCallbacks = {
  onBannerShow: tell('onShowSuccess'),
  onBannerClose: tell('onClose'),
  onBannerAutoRefreshed: tell('onRefreshSuccess'),
  onBannerAutoRefreshFail: (options, { errCode, error }) => options.onRefreshFail?.({ errCode, error: error?.errMsg }),
  onBannerClicked: tell('onClick'),
  onBannerDeepLinkOrJump: tell('onDeepLinkOrJump'),
};

export const INTERSTITIAL: AdCallbacks = {
  onInterstitialAdShow: tell('onShowSuccess'),
  onInterstitialAdClose: tell('onClose'),
  onInterstitialAdVideoStart: tell('onPlayStart'),
  onInterstitialAdVideoEnd: tell('onPlayEnd'),
  onInterstitialAdVideoError: tell('onPlayFail'),
  onInterstitialAdClicked: tell('onClick'),
  onInterstitialDeepLinkOrJump: tell('onDeepLinkOrJump'),
};

export const VIDEO: AdCallbacks = {
  onVideoShow: tell('onShowSuccess'),
  onVideoShowSkip: tell('onSkip'),
  onVideoShowFail: tell('onShowFail'),
  onVideoReward: tell('onReward'),
  onVideoClose: tell('onClose'),
  onVideoClick: tell('onClick'),
};

export const ANY_AD: AdCallbacks = { ...REWARDED, ...REWARDED_ELSEWHERE, ...BANNER, ...INTERSTITIAL, ...VIDEO };
