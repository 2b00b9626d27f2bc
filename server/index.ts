/** What the rules of a feature (`*.server.ts`) are written with. */
export type { Account } from './Accounts';
export type { Timer } from './Clock';
export type { Player } from './Player';
export {
  make,
  on,
  onAny,
  onLogin,
  onNewDay,
  onNewPlayer,
  type Rule,
  refuse,
  serve,
  serveAnyone,
  servePost,
  veteran,
  word,
} from './rules';
export type { Server } from './Server';
export type { Session } from './Session';
export { addressOf } from './World';
