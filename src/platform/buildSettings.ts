/*
 * What a build for a host fixes, from environment variables:
 *   VITE_WALL_KEY           key that the platform SDK is started with
 *   VITE_PICTURES           root of the pictures and sounds that hosts show and play themselves, ending in "/"
 *   VITE_SERVICE_ACCOUNT    WeChat id of the customer service
 *   VITE_HUAWEI_PACKAGE     package name of the Huawei quick game; _SIGN: its signature; _APP: its app id
 *   VITE_IOS_VERSION        version of the iOS app; VITE_IOS_BUNDLE: its bundle id
 *   VITE_APP_STORE          the store's public lookup service
 *   VITE_ANDROID_PACKAGE    package of the Android app that holds the SDK's bridge
 *   VITE_MONITOR            host of the monitoring service; VITE_MONITOR_TEST: that of its test system
 *   VITE_MONITOR_AREAS      prefixes of that host by area, separated by commas; the first one is empty
 *   VITE_PLATFORM_HOSTS     first labels of the maker's platform hosts, separated by commas
 */
const env: Partial<Record<string, string>> = import.meta.env ?? {};
const list = (text = '') => text.split(',');

export const WALLKEY = env.VITE_WALL_KEY ?? '';
export const PICTURES = env.VITE_PICTURES ?? '/';

export const SERVICE_ACCOUNT = env.VITE_SERVICE_ACCOUNT ?? 'Korvane';

export const HUAWEI_PACKAGE = {
  packageName: env.VITE_HUAWEI_PACKAGE ?? '',
  packageSign: env.VITE_HUAWEI_SIGN ?? '',
  appId: env.VITE_HUAWEI_APP ?? '',
};

export const IOS_VERSION = env.VITE_IOS_VERSION ?? '1.0.0';
export const IOS_BUNDLE = env.VITE_IOS_BUNDLE ?? '';
export const APP_STORE = env.VITE_APP_STORE ?? 'https://itunes.apple.com';
export const ANDROID_PACKAGE = env.VITE_ANDROID_PACKAGE ?? '';

export const MONITOR = { production: env.VITE_MONITOR ?? '', test: env.VITE_MONITOR_TEST ?? '' };
export const MONITOR_AREAS = list(env.VITE_MONITOR_AREAS);
export const PLATFORM_HOSTS = list(env.VITE_PLATFORM_HOSTS).filter(Boolean);
