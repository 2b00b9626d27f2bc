import type { GameApplication } from '../../game/GameApplication';
import type { IPlatform } from '../IPlatform';
import type { MiniGameRuntime } from '../MiniGameRuntime';

/**
 * A platform object of a real host, as the functions of this folder see it. They are the operations that hosts have
 * in common; a platform class takes those that fit it as its own members: `traceLog = traceLog`.
 */
export interface HostPlatform extends IPlatform {
  /** Set by `init`. */
  game?: GameApplication;
  /** The SDK runs. */
  initSuccess: boolean;
  /** The native apps have none. */
  readonly runtime?: MiniGameRuntime;
}

export interface MiniGamePlatform extends HostPlatform {
  readonly runtime: MiniGameRuntime;
}
