import { version } from '../../package.json';

/*
 * What a build fixes. Its values come from environment variables; docs/mini-games.md has those of mini games alone.
 *   VITE_ENV      "develop", "test" or "product"; unless given, a build is "product" and everything else "develop"
 *   VITE_AREA     the sales area; empty for the home area
 *   VITE_CDN      root of the content network, ending in "/"; VITE_CDN_BACKUP and VITE_CDN_BACKUP_BYTE (ByteDance host)
 *   VITE_LANGUAGES  "on" lets players choose between Chinese and English; without it all is Chinese
 *   VITE_IDENTITY   root of the service that checks real names; builds accept only an https address
 *   VITE_FACES    hosts that players' faces come from, separated by commas; without it any goes, and whoever has one there
 *                 learns who looks at him
 *   VITE_SERVERS  login gateways by deployment: {"product": "wss://…", "product_plus": "wss://…"}
 *
 * The hosts' own:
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

/** What holds without these variables. A build knows nothing of the local server of `npm start`. */
const defaults = import.meta.env?.PROD
  ? { env: 'product', servers: { product: '/ws' } }
  : {
      env: 'develop',
      servers: { dev: '/ws', test: '/ws', product: '/ws' },
    };

/** The client's version, as players see it. */
export const VERSION: string = version;
export const ENV = env.VITE_ENV ?? defaults.env;
export const AREA = env.VITE_AREA ?? '';
/** Whether players can choose a language. */
export const LANGUAGES = env.VITE_LANGUAGES === 'on';

// Roots end in "/"; a path follows them directly.
export const REMOTE_SERVER_ROOT = env.VITE_CDN ?? '/';
export const REMOTE_SERVER_ADDRESS = env.VITE_CDN_BACKUP ?? REMOTE_SERVER_ROOT;
export const REMOTE_SERVER_ADDRESS_BYTE = env.VITE_CDN_BACKUP_BYTE ?? REMOTE_SERVER_ADDRESS;
/** Stored battle reports lie here. */
export const CDN_ADDRESS = REMOTE_SERVER_ROOT;

/** Hosts that players' faces may come from; empty: any. */
export const FACE_HOSTS = list(env.VITE_FACES).filter(Boolean);

/** WebSocket address of each deployment's login gateway. */
export const SERVERS: Readonly<Record<string, string>> = env.VITE_SERVERS
  ? JSON.parse(env.VITE_SERVERS)
  : defaults.servers;

/**
 * Where a player's name and the number of his card are sent to be checked. Only the local server's stand-in does without
 * encryption; null: a build has no safe address.
 */
export const identityService = (address: string | undefined, isBuild: boolean) =>
  !isBuild ? (address ?? '') : address?.startsWith('https://') ? address : null;
export const IDENTITY_SERVICE = identityService(env.VITE_IDENTITY, !!import.meta.env?.PROD);

// ---- The hosts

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
