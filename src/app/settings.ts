import { version } from '../../package.json';

/*
 * What a build fixes. Its values come from environment variables:
 *   VITE_ENV      "develop", "test" or "product"; unless given, a build is "product" and everything else "develop"
 *   VITE_AREA     the sales area; empty for the home area
 *   VITE_CDN      root of the content network, ending in "/"; VITE_CDN_BACKUP and VITE_CDN_BACKUP_BYTE (ByteDance host)
 *   VITE_SERVERS  login gateways by deployment: {"product": "wss://…", "product_plus": "wss://…"}
 */
const env: Partial<Record<string, string>> = import.meta.env ?? {};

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

// Roots end in "/"; a path follows them directly.
export const REMOTE_SERVER_ROOT = env.VITE_CDN ?? '/';
export const REMOTE_SERVER_ADDRESS = env.VITE_CDN_BACKUP ?? REMOTE_SERVER_ROOT;
export const REMOTE_SERVER_ADDRESS_BYTE = env.VITE_CDN_BACKUP_BYTE ?? REMOTE_SERVER_ADDRESS;
/** Stored battle reports lie here. */
export const CDN_ADDRESS = REMOTE_SERVER_ROOT;

/** WebSocket address of each deployment's login gateway. */
export const SERVERS: Readonly<Record<string, string>> = env.VITE_SERVERS
  ? JSON.parse(env.VITE_SERVERS)
  : defaults.servers;
