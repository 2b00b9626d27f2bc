import { Defer } from '../../engine';
import type { PlatformSdk } from '../PlatformSdk';
import {
  type AdCallbacks,
  type AdEvent,
  type AdOptions,
  ANY_AD,
  BANNER,
  INTERSTITIAL,
  REWARDED,
  type Showing,
  VIDEO,
} from './adCallbacks';
import { decodeBase64 } from './decodeBase64';
import { isIos } from './isIos';
import type { Meta, NativeBridge } from './NativeBridge';

/** What was last loaded for a place of advertisements. */
interface Placement extends Showing {
  status: 'loading' | 'loaded' | 'loadFail';
  load: Defer<unknown>;
  /** Shown as soon as it is loaded. */
  isImmediateShow: boolean;
  showOption?: AdOptions;
}

/** In the app's own units. */
const FRAME = { left: 0, top: 0, width: 320, height: 50 };

const withPlacement = (options: AdOptions) => ({ ...options, placementId: options.id });
const withFrame = (options: AdOptions) => ({ ...withPlacement(options), extra: { ...FRAME, ...options.style } });

export function advertisements(bridge: NativeBridge) {
  const placementTable = new Map<string, Placement>();

  // ---- Loading

  function preloadAd(options: AdOptions): Promise<unknown> {
    const { id } = options;
    const known = placementTable.get(id);
    if (known?.status === 'loading') return known.load.promise;
    const placement: Placement = {
      status: 'loading',
      load: new Defer<unknown>(),
      hasReward: false,
      isImmediateShow: false,
    };
    placementTable.set(id, placement);
    bridge.nativeSendAndListen('preload_ad', withPlacement(options), ({ extra, meta }) => {
      const named = placementTable.get(extra?.placementId);
      if (meta?.errCode !== 0) fail(named ?? placement, meta);
      else if (named) onLoadEvent(named, extra);
    });
    return placement.load.promise;
  }

  function onLoadEvent(placement: Placement, event: AdEvent) {
    const { callbackName } = event;
    if (callbackName === 'onAdFailed' || callbackName === 'yh_loadFailed') fail(placement, event);
    if (callbackName !== 'onAdLoaded' && callbackName !== 'yh_loadSuccess') return;
    placement.status = 'loaded';
    placement.load.resolve(event);
    if (placement.isImmediateShow) showAd(placement.showOption!);
  }

  function fail(placement: Placement, reason: AdEvent | Meta | undefined) {
    placement.status = 'loadFail';
    placement.load.reject(reason);
    if (placement.isImmediateShow) placement.showOption!.onLoadFail?.(reason);
  }

  // ---- Showing

  function showAd(options: AdOptions) {
    const placement = placementTable.get(options.id);
    if (!placement) {
      options.onShowFail?.({ errMsg: 'makesure preload before show' });
      return;
    }
    placement.showOption = options;
    if (placement.status === 'loading') placement.isImmediateShow = true;
    if (placement.status !== 'loaded') return;
    // A reward counts for the showing that earned it.
    placement.hasReward = false;
    bridge.nativeSendAndListen('show_ad', withFrame(options), ({ extra }) => {
      const shown = placementTable.get(extra?.placementId);
      if (shown?.status === 'loaded' && shown.showOption) tell(ANY_AD, shown.showOption, extra, shown);
    });
  }

  function tell(callbacks: AdCallbacks, options: AdOptions, event: AdEvent, showing: Showing = { hasReward: false }) {
    const isEncoded = event.error && typeof event.param === 'string' && !isIos();
    const param = isEncoded ? decodeBase64(event.param as string) : event.param;
    callbacks[event.callbackName]?.(options, { ...event, param }, showing);
  }

  /** Also keeps one that is still loading from being shown. */
  function hideAd(options: AdOptions) {
    const placement = placementTable.get(options.id);
    if (placement?.status === 'loading') placement.isImmediateShow = false;
    return bridge.nativeRequest('hide_topon_banner', withPlacement(options));
  }

  // ---- One mediation's own operations

  /** Settles when the app tells of this placement. */
  async function preload(action: string, payload: { id: string }, success: string) {
    const answer: AdEvent = await bridge.nativeRequest(action, payload);
    if (answer.placementId !== payload.id || answer.callbackName !== success) throw answer;
    return answer;
  }

  /** Tells of this placement only, unless told otherwise. */
  function show(action: string, options: AdOptions, callbacks: AdCallbacks, isAnyPlacement = false) {
    const showing = { hasReward: false };
    bridge.nativeSendAndListen(action, withPlacement(options), ({ extra }) => {
      if (isAnyPlacement || extra?.placementId === options.id) tell(callbacks, options, extra, showing);
    });
  }

  return {
    preloadAd: ((options: AdOptions) => (options.id ? preloadAd(options) : undefined)) as PlatformSdk['preloadAd'],
    showAd: ((options: AdOptions) => options.id && showAd(options)) as unknown as PlatformSdk['showAd'],
    hideAd,

    preloadBannerAd: (options: AdOptions) => preload('preload_topon_banner_ad', withFrame(options), 'onBannerLoaded'),
    preloadInterstitialAd: (options: AdOptions) =>
      preload('preload_topon_interstitial_video_ad', withPlacement(options), 'onInterstitialAdLoaded'),
    preloadVideoAd: (options: AdOptions) =>
      preload('preload_topon_reward_video_ad', withPlacement(options), 'onRewardedVideoAdLoaded'),
    showBannerAd: (options: AdOptions) => show('show_topon_banner', options, BANNER, true),
    closeBannerAd: (options: AdOptions) => bridge.nativeRequest('hide_topon_banner', withPlacement(options)),
    showInterstitialAd: (options: AdOptions) => show('show_topon_interstitial_ad', options, INTERSTITIAL),
    showVideoAd: (options: AdOptions) => show('show_topon_reward_video_ad', options, REWARDED),

    /** A second network's rewarded video. */
    show233Ad(options: AdOptions) {
      bridge.nativeSendAndListen('show_ad_233', { ...options, advId: options.id }, ({ extra }) =>
        VIDEO[extra?.callbackName]?.(options, extra, { hasReward: false }),
      );
    },
  };
}
