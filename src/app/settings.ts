import { version } from '../../package.json';

// What a build fixes. Its values come from environment variables: docs/publishing.md tells of each.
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
/** Nobody's money and nobody's account is at stake: a page's address says who plays, and payments succeed by themselves. */
export const IS_TRIAL = ENV !== 'product';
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

/** The platform SDK's script, which web pages bring along. */
export const PAGE_SDK = env.VITE_QSDK ?? '';
export const WALLKEY = env.VITE_WALL_KEY ?? '';
/** Unless named, they lie in the package. */
export const PICTURES = env.VITE_PICTURES ?? '';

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
